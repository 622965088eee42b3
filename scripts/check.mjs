/*
 * Runs style, types, floors and changed tests, stopping at the first failure.
 */
import { install, run } from './setup.mjs';

install();
run('npx', 'biome', 'check', '--error-on-warnings');
run('npx', 'tsc');
run('node', 'scripts/floors.mjs');
run('npx', 'jest', '--onlyChanged', '--passWithNoTests');
