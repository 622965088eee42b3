/*
 * Serves the finished web build on port 8080 or that of --port, and prints who can sign in.
 */
import { existsSync } from 'node:fs';
import { fail, freePort, option, people } from './setup.mjs';

if (!existsSync('dist/web/index.html')) fail('There is no web build yet: npm run build:web makes it.');
const port = await freePort(8080);
const { startServer } = await import('./platform.mjs');
const { address } = await startServer(port, option('--host'));
console.log(`${address}\n${people}`);
