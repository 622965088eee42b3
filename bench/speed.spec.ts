import type { BrowserContextOptions, Page } from '@playwright/test';
import { arabic, test as journey, open, people, signIn, tab } from '../e2e/journey';

const SLOWDOWN = 4;
const STARTS = 7;
const SCROLLS = 3;
const FRAMES = 600;
const POINTS_A_FRAME = 40;

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
}

type Phone = <Result>(
  use: (page: Page) => Promise<Result>,
  storageState?: BrowserContextOptions['storageState'],
) => Promise<Result>;

const test = journey.extend<{ phone: Phone }>({
  viewport: { width: 390, height: 844 },
  // A page with nothing in its caches, and nothing of what watches a journey.
  phone: ({ browser }, provide) =>
    provide(async (use, storageState) => {
      const page = await browser.newPage({ storageState });
      return use(page).finally(() => page.close());
    }),
});

const say = (name = '', figure: string) => console.log(`  ${name.padEnd(20)}${figure}`);

/**
 * Waits in the page until such an element, with these words, has been drawn. A locator would look only twice a
 * second, and slow the page down by looking.
 */
const drawn = ([selector, words = '']: string[]) =>
  new Promise<void>(done => {
    const look = () => {
      const isThere = [...document.querySelectorAll(String(selector))].some(
        element => element.textContent?.includes(words) && !element.closest('[aria-hidden=true]'),
      );
      requestAnimationFrame(isThere ? () => done() : look);
    };
    look();
  });

test('how soon the first screens can be used', async ({ phone }) => {
  const storedBy = (number: string) =>
    phone(async page => {
      await signIn(page, number);
      return page.context().storageState();
    });
  // A resident's home shows this only once the platform has answered.
  const home = ['[role=heading]', arabic.dashboard.main.quickAccess];
  const screens = [
    { name: 'one line of text', path: '/bench/oneLine.html', sign: ['[role=heading]', 'One line of text'] },
    { name: 'sign-in screen', sign: ['input'] },
    { name: "a manager's home", stored: await storedBy(people.manager), sign: home },
    { name: "a tenant's home", stored: await storedBy(people.tenant), sign: home },
  ];

  // They take turns, so that a busy moment hits them all.
  const times = screens.map((): number[] => []);
  for (let turn = 0; turn < STARTS; turn++) {
    for (const [index, { path = '/', stored, sign }] of screens.entries()) {
      await phone(async page => {
        await slowDown(page);
        const start = performance.now();
        await page.goto(path, { waitUntil: 'commit' });
        await page.evaluate(drawn, sign);
        times[index]?.push(performance.now() - start);
      }, stored);
    }
  }
  const medians = times.map(median);
  for (const [index, time] of medians.entries()) {
    const ratio = index ? `   ${(time / (medians[0] ?? 1)).toFixed(2)} times as long` : '';
    say(screens[index]?.name, `${Math.round(time)} ms${ratio}`);
  }
});

/** A fast thumb on the longest list in view. It runs in the page, so it uses nothing around it. */
async function thumb([frames, step]: readonly [number, number]) {
  const [list] = [...document.querySelectorAll('div')]
    .filter(view => view.clientHeight > 0 && getComputedStyle(view).overflowY === 'auto')
    .sort((a, b) => b.scrollHeight - a.scrollHeight);
  if (!list) throw new Error('There is no list.');
  let missed = 0;
  let last = await new Promise(requestAnimationFrame);
  for (let frame = 0; frame < frames; frame++) {
    list.scrollTop += step;
    const now = await new Promise(requestAnimationFrame);
    missed += Math.max(0, Math.round((now - last) / (1000 / 60)) - 1);
    last = now;
  }
  return { missed, points: list.scrollTop };
}

test('how long lists scroll', async ({ phone }) => {
  const lists = {
    units: async (page: Page) => {
      await open(page, 'Tabs/propertiesTab');
      await tab(page, arabic.units).tap();
      await page.getByText(arabic.unitForm.unitType).first().waitFor();
    },
    requests: async (page: Page) => {
      await open(page, 'Tabs/requestsTab');
      await page.getByText(arabic.requests.ticketID).first().waitFor();
    },
  };
  for (const [name, show] of Object.entries(lists)) {
    const runs = [];
    for (let turn = 0; turn < SCROLLS; turn++) {
      const run = phone(async page => {
        await signIn(page, people.admin);
        await show(page);
        await slowDown(page);
        return page.evaluate(thumb, [FRAMES, POINTS_A_FRAME] as const);
      });
      runs.push(await run);
    }
    const [missed, points] = [median(runs.map(run => run.missed)), median(runs.map(run => run.points))];
    say(`list of ${name}`, `${missed} frames missed in ${FRAMES}, over ${Math.round(points)} points`);
  }
});
