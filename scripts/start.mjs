/*
 * Starts Expo's development server on port 8081 or that of --port; --gallery prints the gallery's
 * address and drops --web.
 */
import { spawn } from 'node:child_process';
import { freePort, install, people } from './setup.mjs';

install();
const port = await freePort(8081);
const page = process.argv.includes('--gallery') ? 'gallery' : '';
console.log(`\nhttp://localhost:${port}/${page}\n${page ? '' : people}`);
spawn('npx', ['expo', 'start', ...(page ? [] : ['--web']), '--localhost', '--port', String(port)], {
  stdio: 'inherit',
});
