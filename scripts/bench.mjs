// Measures, never fails: how soon the first screens can be used, how long lists scroll, what the phones carry.
import { mkdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { build } from './build.mjs';
import { browser, install, run } from './setup.mjs';

install();
// The Playwright run further down inherits this, and browserOnPath() takes it before searching
// PATH.
process.env.CHROMIUM_PATH = await browser();
build('web');
build('android', 'ios');

const folder = 'dist/web/bench';
// Has to follow build('web'), which makes dist/web: without `recursive`, mkdirSync throws when the
// parent folder is missing.
mkdirSync(folder);
const files = ['--entry-file', 'bench/oneLine.tsx', '--bundle-output', `${folder}/oneLine.js`];
run('npx', 'expo', 'export:embed', '--platform', 'web', '--dev', 'false', '--assets-dest', folder, ...files);
writeFileSync(
  `${folder}/oneLine.html`,
  `<!doctype html><style>html,body,#root{height:100%;margin:0}#root{display:flex}</style>
  <div id="root"></div><script src="oneLine.js"></script>`,
);

console.log('\nWith the processor slowed four times:');
run('npx', 'playwright', 'test', '--config', 'bench');

const { fileMetadata } = JSON.parse(readFileSync('dist/android/metadata.json', 'utf8'));
for (const [system, { bundle }] of Object.entries(fileMetadata)) {
  // Millions of bytes, not mebibytes: a bundle of 5,340,000 bytes is shown as 5.3 MB.
  const megabytes = statSync(`dist/android/${bundle}`).size / 1e6;
  console.log(`  ${`${system} bundle`.padEnd(20)}${megabytes.toFixed(1)} MB`);
}
