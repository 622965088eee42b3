import { install, run } from './setup.mjs';

install();
run('npx', 'biome', 'check', '--error-on-warnings');
run('npx', 'tsc');
run('npx', 'jest', '--onlyChanged', '--passWithNoTests');
