import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppRegistry, Platform } from 'react-native';
import type { RouteName, RouteParams } from '@/core/navigation';
import { logOut, saveUserData } from '@/core/session';
import { store } from '@/core/store/store';
import '../../index';
import { enough, tryAgain } from './again';
import { fault, faults } from './faults';
import { hand, open, press, shows, type Words } from './hands';
import { emptyStore, keychain, push } from './phone/libraries';
import { releaseReads } from './phone/network';
import { stopSurface } from './phone/renderer';
import { changes, connect, type Person, sessionOf } from './platform';
import { rest } from './time';

type Made<Params> = Params | (() => Params | Promise<Params>);

type RowOf<Name extends RouteName> = {
  route: Name;
  who: Person | 'signedOut';
  /** The stack or tab that it lies in; of several, the outermost first. */
  in?: RouteName | RouteName[];
  /** What sets this row apart from others of its route. */
  title?: string;
  /** Brings the application into the state in which the route exists. */
  before?: () => unknown;
  /** Pressed in turn; among nulls, as far as they are there. */
  press?: Words[];
  /** What follows the presses, with whole records only. */
  steps?: () => unknown;
  /** The row is about a request that the platform refuses. */
  isRefused?: true;
} & (undefined extends RouteParams[Name]
  ? { params?: Made<RouteParams[Name]> }
  : { params: Made<RouteParams[Name]> });

export type Row = { [Name in RouteName]: RowOf<Name> }[RouteName];

export const pathOf = (row: Row) => [row.in ?? [], row.route].flat();

let rootTag = 1;

async function start(who: Row['who']) {
  if (who !== 'signedOut') await store.dispatch(saveUserData(await sessionOf(who)));
  store.dispatch(emptyStore);
  rootTag += 10;
  AppRegistry.runApplication('main', { rootTag, fabric: true, initialProps: {} });
  await rest();
}

/** Leaves nothing to the next visit. */
async function stop() {
  stopSurface(rootTag);
  await rest();
  await store.dispatch(logOut());
  await AsyncStorage.clear();
  keychain.clear();
  push.kept = [];
  await jest.advanceTimersByTimeAsync(20_000);
}

/** Starts the application anew, opens the row's route, and tells what has gone wrong. */
export async function visit(row: Row, { nulls = false, again }: { nulls?: boolean; again?: number } = {}) {
  faults.clear();
  jest.setSystemTime(jest.getRealSystemTime());
  connect({ nulls, mayBeRefused: row.isRefused || again !== undefined });
  const openRow = async () =>
    open(pathOf(row), typeof row.params === 'function' ? await row.params() : row.params);
  try {
    await start(row.who);
    if (row.before) {
      await row.before();
      await rest();
    }
    await openRow();
    if (again !== undefined) tryAgain(again, openRow);
    for (const words of row.press ?? []) {
      if (nulls && !shows(words)) break;
      await press(words);
    }
    if (!nulls) await row.steps?.();
  } catch (error) {
    if (error !== enough) fault(error);
  }
  hand.onStep = async () => {};
  releaseReads();
  await stop();
  return [...faults];
}

/** Where the row's visit has changed something: visits that make each change again. One phone is enough for them. */
async function visitAgain(row: Row) {
  const found: string[] = [];
  if (Platform.OS !== 'ios') return found;
  for (const again of changes.sent.keys()) found.push(...(await visit(row, { again })));
  return found;
}

/** A room's part of the table. */
export function walk(rows: Row[]) {
  for (const nulls of [false, true]) {
    describe(nulls ? 'nulls' : 'whole', () => {
      for (const row of rows) {
        test([pathOf(row).join(' > '), row.who, row.title].filter(Boolean).join(', '), async () => {
          const found = await visit(row, { nulls });
          if (!nulls && found.length === 0) found.push(...(await visitAgain(row)));
          const stack = found.join('\n\n');
          if (stack) throw Object.assign(new Error(stack), { stack });
        });
      }
    });
  }
}
