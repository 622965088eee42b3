/*
 * Runs all the checks. Style, types and floors come first, and a failure there ends the run; then
 * the tests go on while the builds run beside them, and their failures gather in `failed` to be
 * told together. The final count is added up from JSON reports in a temporary folder.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { browser, fail, install, run } from './setup.mjs';

install();
process.env.CHROMIUM_PATH = await browser();

const reports = mkdtempSync(join(tmpdir(), 'kivo-'));
const [units, tour, journeys] = ['units', 'tour', 'journeys'].map(name => join(reports, `${name}.json`));
process.env.PLAYWRIGHT_JSON_OUTPUT_FILE = journeys;

run('npx', 'biome', 'check', '--error-on-warnings');
run('npx', 'tsc');
run('node', 'scripts/floors.mjs');

const failed = [];

/** Says whether a command has passed. One that runs `aside` of others speaks only when it has failed. */
async function passes([command, ...options], { aside = false } = {}) {
  const child = spawn(command, options, { stdio: aside ? 'pipe' : 'inherit' });
  const said = [];
  // With 'inherit' the child has no streams here, hence the `?.`.
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', text => said.push(text));
  const [status] = await once(child, 'close');
  if (status !== 0) failed.push(`${Buffer.concat(said)}\nFailed: ${[command, ...options].join(' ')}`);
  return status === 0;
}

// A bundler leaves most cores idle for half of its time, so the builds run beside the tests.
const aside = (...command) => passes(command, { aside: true });
const web = aside('node', 'scripts/build.mjs', 'web');
/**
 * A failed command resolves to false and doesn't reject, so the phones are built even after a
 * failed web build, but never beside it.
 */
const phones = web
  .then(() => aside('node', 'scripts/build.mjs', 'android', 'ios'))
  .then(() => aside('node', 'scripts/projects.mjs'));

await passes(['npx', 'jest', '--json', '--outputFile', units]);
await passes(['npm', 'run', 'tour', '--', '--json', '--outputFile', tour]);
// The journeys need the web build; if it failed, that is already in `failed`.
if (await web) await passes(['npx', 'playwright', 'test']);
await phones;
if (failed.length > 0) fail(failed.join('\n\n'));

const read = report => JSON.parse(readFileSync(report, 'utf8'));
const passed = read(units).numPassedTests + read(tour).numPassedTests + read(journeys).stats.expected;
console.log(`\n${passed} passed, 0 failed`);
