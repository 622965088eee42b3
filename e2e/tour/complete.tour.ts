/*
 * Checks that the tour's rows miss no screen and no route. Loading the room files with a mocked
 * `walk` gathers their rows without running them, while a spy on `defineRoutes` gathers the
 * declared screens. One test compares the two lists; the other really visits some of the rows and
 * notes which routes the navigators register.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import * as navigation from '@/core/navigation';
import { navigators } from './hands';
import { pathOf, visit, walk } from './walk';

jest.mock('./walk', () => ({ ...jest.requireActual('./walk'), walk: jest.fn() }));
const defineRoutes = jest.spyOn(navigation, 'defineRoutes');

// The spy has to be in place before the rooms load, and an `import` would run ahead of it.
require('@/shell/rooms');
for (const file of readdirSync(join(__dirname, 'rooms'))) require(`./rooms/${file}`);

/**
 * Both lists are taken while the file loads, since `clearMocks` empties the recorded calls before
 * each test.
 */
const rows = jest.mocked(walk).mock.calls.flat(2);
const declared = defineRoutes.mock.calls.flatMap(([loaders]) =>
  Object.entries(loaders as Record<string, () => Promise<{ default: unknown }>>),
);

test('every screen of a room has a row', async () => {
  const screens = new Map<string, Set<unknown>>();
  for (const [name, load] of declared) {
    // Two different components under one name make a set of 2, so rows in a single place (1 < 2)
    // get the name reported.
    screens.set(name, new Set(screens.get(name)).add((await load()).default));
  }
  // Where two screens share a name, they lie in two stacks.
  const placesOf = (name: string) =>
    new Set(rows.filter(row => pathOf(row).includes(name as never)).map(row => String(row.in)));

  expect(screens.size).toBeGreaterThan(0);
  expect([...screens].filter(([name, { size }]) => placesOf(name).size < size).map(([name]) => name)).toEqual(
    [],
  );
});

test('every route of a navigator has a row', async () => {
  const registered = new Set<string>();
  const steps = () => {
    for (const name of navigators().flatMap(({ routeNames = [] }) => routeNames)) registered.add(name);
  };
  const met = new Set<string>();
  for (const row of rows) {
    // Another person may have other tabs, and a route that no room declares may be a navigator.
    const marks = [row.who, String(row.in), declared.some(([name]) => name === row.route) ? '' : row.route];
    if (marks.every(mark => met.has(mark))) continue;
    for (const mark of marks) met.add(mark);
    await visit({ ...row, press: [], steps });
  }
  const toured = new Set<string>(['Drawer', ...rows.flatMap(pathOf)]);

  expect(registered).toContain('Tabs');
  expect([...registered].filter(name => !toured.has(name))).toEqual([]);
});
