import { existsSync, readdirSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { install, run } from './setup.mjs';

/** Bundles the application as it ships: `web` for the browser, `android` and `ios` for the phones. */
export function build(...platforms) {
  const isWeb = platforms[0] === 'web';
  const folder = `dist/${platforms[0]}`;
  // Crash reports come from phones, and can't be read without the maps.
  const maps = isWeb ? [] : ['--source-maps'];
  run('npx', 'expo', 'export', ...platforms.flatMap(name => ['-p', name]), '--output-dir', folder, ...maps);
  if (isWeb) nameWithoutDensity(join(folder, 'assets'));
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
