// Imports point one way: to the floors below, and never at the screens of a room.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fail } from './setup.mjs';

/** From the ground up. What shares a floor doesn't know of each other, but on the first. */
const floors = [
  ['core', 'localization', 'device'],
  ['data'],
  ['icons'],
  ['components'],
  ['accounts'],
  ['properties'],
  ['visitors', 'facilities', 'engagement', 'marketplace'],
  ['requests'],
  ['accounting'],
  ['contacts', 'dashboards'],
  ['leasing', 'settings'],
  ['shell'],
  ['gallery'],
];

const floorOf = folder => floors.findIndex(floor => floor.includes(folder));
const imported = /(?:from|import) '([@.][^']*)'/g;

const faults = new Set();
for (const name of readdirSync('src', { recursive: true })) {
  const [folder] = name.split('/');
  if (!/\/.*\.tsx?$/.test(name)) continue;
  if (floorOf(folder) < 0) {
    faults.add(`src/${folder} has no floor in scripts/floors.mjs.`);
    continue;
  }

  for (const [, source] of readFileSync(join('src', name), 'utf8').matchAll(imported)) {
    const path = source.startsWith('@/') ? source.slice(2) : join(dirname(name), source);
    const [target] = path.split('/');
    if (floorOf(target) < 0 || target === folder) continue;
    const isBelow = floorOf(target) < floorOf(folder) || floorOf(target) === 0;
    if (!isBelow || (source.includes('/screens/') && folder !== 'shell')) {
      faults.add(`src/${name} imports '${source}', against the floors in scripts/floors.mjs.`);
    }
  }
}
if (faults.size > 0) fail([...faults].join('\n'));
