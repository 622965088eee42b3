import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from './build.mjs';
import { browser, install, run } from './setup.mjs';

install();
process.env.CHROMIUM_PATH = await browser();

const reports = mkdtempSync(join(tmpdir(), 'kivo-'));
const [units, journeys] = [join(reports, 'units.json'), join(reports, 'journeys.json')];
process.env.PLAYWRIGHT_JSON_OUTPUT_FILE = journeys;

run('npx', 'biome', 'check', '--error-on-warnings');
run('npx', 'tsc');
run('npx', 'jest', '--json', '--outputFile', units);
build('web');
run('npx', 'playwright', 'test');
build('android', 'ios');
run('node', 'scripts/projects.mjs');

const { numPassedTests } = JSON.parse(readFileSync(units, 'utf8'));
const { stats } = JSON.parse(readFileSync(journeys, 'utf8'));
console.log(`\n${numPassedTests + stats.expected} passed, 0 failed`);
