// Measures, never fails: how soon the first screen can be used, and how a long list scrolls.
import { mkdirSync, writeFileSync } from 'node:fs';
import { build } from './build.mjs';
import { browser, install, run } from './setup.mjs';

install();
const executablePath = await browser();
build('web');
const folder = 'dist/web/bench';
mkdirSync(folder);
for (const page of ['oneLine', 'rows']) {
  const bundle = ['--bundle-output', `${folder}/${page}.js`, '--assets-dest', folder];
  run(
    'npx',
    'expo',
    'export:embed',
    '--platform',
    'web',
    '--dev',
    'false',
    '--entry-file',
    `bench/${page}.tsx`,
    ...bundle,
  );
  writeFileSync(
    `${folder}/${page}.html`,
    `<!doctype html><style>html,body,#root{height:100%;margin:0}#root{display:flex}</style>
    <div id="root"></div><script src="${page}.js"></script>`,
  );
}

const { startServer } = await import('./platform.mjs');
const { chromium } = await import('@playwright/test');
const { address, stop } = await startServer();
const chrome = await chromium.launch({ executablePath });

async function slowPage() {
  const page = await chrome.newPage({ viewport: { width: 390, height: 844 } });
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return page;
}

/** Milliseconds until the element is there and takes input. */
async function timeUntil(path, role) {
  const page = await slowPage();
  const start = performance.now();
  await page.goto(address + path, { waitUntil: 'commit' });
  const element = page.getByRole(role).first();
  await (role === 'textbox' ? element.fill('5') : element.waitFor());
  const time = performance.now() - start;
  await page.context().close();
  return time;
}

const median = times => times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)];

const times = { line: [], signIn: [] };
for (let turn = 0; turn < 7; turn++) {
  times.line.push(await timeUntil('/bench/oneLine.html', 'heading'));
  times.signIn.push(await timeUntil('/', 'textbox'));
}
const [line, signIn] = [median(times.line), median(times.signIn)];

/** Mounted rows and missed frames while a fast thumb scrolls. */
async function scroll() {
  const page = await slowPage();
  await page.goto(`${address}/bench/rows.html`);
  await page.getByTestId('row').first().waitFor();
  const scrolled = await page.evaluate(async () => {
    const list = [...document.querySelectorAll('*')].find(
      ({ scrollHeight, clientHeight }) => scrollHeight > clientHeight * 20,
    );
    const frame = () => new Promise(requestAnimationFrame);
    const frames = [];
    let mounted = 0;
    let last = await frame();
    for (let turn = 0; turn < 600; turn++) {
      list.scrollTop += 80;
      const now = await frame();
      frames.push(now - last);
      last = now;
      mounted = Math.max(mounted, document.querySelectorAll('[data-testid=row]').length);
    }
    const missed = frames.reduce((sum, time) => sum + Math.max(0, Math.round(time / (1000 / 60)) - 1), 0);
    return { mounted, missed, frames: frames.length };
  });
  await page.context().close();
  return scrolled;
}

const runs = [await scroll(), await scroll(), await scroll()];
const missed = median(runs.map(run => run.missed));

await chrome.close();
stop();

console.log(`
With the processor slowed four times:
  one line of text   ${Math.round(line)} ms
  sign-in screen     ${Math.round(signIn)} ms   ${(signIn / line).toFixed(2)} times as long
  5,000 rows         ${Math.max(...runs.map(run => run.mounted))} mounted at most, ${missed} frames missed in ${runs[0].frames}`);
