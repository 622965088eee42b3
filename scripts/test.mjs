import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from './build.mjs';
import { browser, install, run } from './setup.mjs';

install();
process.env.CHROMIUM_PATH = await browser();

const reports = mkdtempSync(join(tmpdir(), 'kivo-'));
const [units, tour, journeys] = ['units', 'tour', 'journeys'].map(name => join(reports, `${name}.json`));
process.env.PLAYWRIGHT_JSON_OUTPUT_FILE = journeys;

run('npx', 'biome', 'check', '--error-on-warnings');
run('npx', 'tsc');
run('npx', 'jest', '--json', '--outputFile', units);
run('npm', 'run', 'tour', '--', '--json', '--outputFile', tour);
build('web');
run('npx', 'playwright', 'test');
build('android', 'ios');
run('node', 'scripts/projects.mjs');

const read = report => JSON.parse(readFileSync(report, 'utf8'));
const passed = read(units).numPassedTests + read(tour).numPassedTests + read(journeys).stats.expected;
console.log(`\n${passed} passed, 0 failed`);
