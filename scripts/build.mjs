import { existsSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { fail, install, run } from './setup.mjs';

/** Bundles the application as it ships: `web` for the browser, `android` and `ios` for the phones. */
export function build(...platforms) {
  const isWeb = platforms[0] === 'web';
  const folder = `dist/${platforms[0]}`;
  // Crash reports come from phones, and can't be read without the maps.
  const maps = isWeb ? [] : ['--source-maps'];
  run('npx', 'expo', 'export', ...platforms.flatMap(name => ['-p', name]), '--output-dir', folder, ...maps);
  if (!isWeb) return;
  nameWithoutDensity(join(folder, 'assets'));
  prepareFirstLoad(folder);
}

/**
 * What the page itself loads. The rooms and the charts come in files of their own, unless something imports them where
 * the first screen needs it.
 */
function prepareFirstLoad(folder) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const files = [...page.matchAll(/src="([^"]+\.js)"/g)].map(([, name]) => join(folder, name));
  const scripts = files.map(file => readFileSync(file, 'utf8'));

  const megabytes = scripts.join('').length / 1e6;
  const limit = 1.4;
  if (megabytes > limit) {
    fail(
      `The first screen loads ${megabytes.toFixed(1)} MB of code, ${limit} at most: what has it begun to import?`,
    );
  }
  // A browser then compiles them whole beside the page's own thread, not function by function on it.
  for (const [index, file] of files.entries()) {
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${scripts[index]}`);
  }
}

/** The web build asks for its pictures without the density that the only file of each is named by. */
function nameWithoutDensity(folder) {
  for (const file of readdirSync(folder, { recursive: true })) {
    const plain = join(folder, file.replace(/@[23]x\./, '.'));
    if (!existsSync(plain)) renameSync(join(folder, file), plain);
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  install();
  build(...process.argv.slice(2));
}
