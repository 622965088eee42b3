// What a row can do with the phone. Each waits until the application has come to rest.
import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';
import type { ParseKeys } from 'i18next';
import type { AccessibilityState } from 'react-native';
import { mngmtHttp } from '@/core/http';
import { navigationRef, type RouteName } from '@/core/navigation';
import { store } from '@/core/store/store';
import type { PushMessage } from '@/device/push';
import { i18n } from '@/localization/i18n';
import { push } from './phone/libraries';
import { send, type View } from './phone/renderer';
import { fibersAround, isField, isWindow, namesAround, shownViews, wordsOf } from './phone/views';
import { call, changes, code, type Person, phoneOf } from './platform';
import { rest } from './time';

/** The key of a text, or what stands on the screen or in a label: word for word, or as a pattern. */
export type Words = ParseKeys | (string & {}) | RegExp;

const isInDrawer = (view: View) => namesAround(view).includes('DrawerContent');

/** What lies beneath a window or in the closed drawer can't be reached. */
function withinReach() {
  const views = shownViews();
  const window = views.findLast(view => isWindow(view) || view.type === 'RNSFullWindowOverlay');
  if (window) return shownViews([window]);
  const history = navigators().flatMap(state => state.history ?? []) as { type: string }[];
  const isDrawerOpen = history.some(({ type }) => type === 'drawer');
  return views.filter(view => isDrawerOpen || !isInDrawer(view));
}

function find(words: Words, views = withinReach()) {
  if (words instanceof RegExp) return views.findLast(view => wordsOf(view).some(text => words.test(text)));
  const wanted = String(
    i18n.t(words, { ns: ['translation', 'market'], defaultValue: words, saveMissing: false }),
  ).trim();
  return views.findLast(view => wordsOf(view).includes(wanted));
}

export const shows = (words: Words) => Boolean(find(words));

function need(words: Words, views?: View[]) {
  const view = find(words, views);
  if (view) return view;
  throw new Error(
    `"${words}" is not there, only: ${[...new Set(withinReach().flatMap(wordsOf))].join(' | ')}`,
  );
}

export const see = (words: Words) => void need(words);

export type ControlState = 'open' | 'locked' | 'busy' | 'gone';

/** Something done by hand, and what has become of the control that it was done to. */
export type Step = { words: Words; act: () => Promise<void>; state: () => ControlState };

export const hand = { onStep: async (_step: Step) => {} };

/** The control that says the words: the components around it tell it from others. */
function controlAt(words: Words): { state: ControlState; place?: string } {
  const views = withinReach();
  const view = find(words, views);
  if (!view) return { state: 'gone' };
  const holdsIt = (other: View) =>
    other.props.accessible === true && !other.type.includes('Text') && shownViews([other]).includes(view);
  const control = views.findLast(holdsIt) ?? view;
  const { busy, disabled } = (control.props.accessibilityState ?? {}) as AccessibilityState;
  return { state: busy ? 'busy' : disabled ? 'locked' : 'open', place: namesAround(control).join() };
}

async function step(words: Words, touch: () => Promise<void>) {
  const { place } = controlAt(words);
  const state = () => {
    const control = controlAt(words);
    return control.place === place ? control.state : 'gone';
  };
  const act = async () => {
    changes.areWatched = true;
    await touch();
    changes.areWatched = false;
  };
  await act();
  await hand.onStep({ words, act, state });
}

let handTime = 0;

/** By the clock of its touches, a second passes between two of them. */
async function tap(words: Words, pause = 1000) {
  const view = need(words);
  handTime += pause;
  const touch = { identifier: 0, target: view.tag, pageX: 1, pageY: 1, timestamp: handTime };
  send(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
  send(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
  await rest();
}

/** Touches the last view that says the words, and so on for each. */
export async function press(...all: Words[]) {
  for (const words of all) await step(words, () => tap(words));
}

/** Presses as many people do: a second tap follows on the spot, where something else has come under the finger. */
export async function pressTwice(words: Words, somethingElse: Words) {
  await tap(words);
  await tap(somethingElse, 300);
}

/** The list in front rolls, until the touch that follows at once. */
export function roll() {
  const list = withinReach().findLast(({ type }) => type === 'RCTScrollView');
  if (!list) throw new Error('There is no list.');
  for (const event of ['topMomentumScrollBegin', 'topMomentumScrollEnd']) send(list, event);
}

let typed = 0;

/** Types into the field with this label or placeholder. */
export const fill = (words: Words, text: string) =>
  step(words, async () => {
    send(need(words, withinReach().filter(isField)), 'topChange', { text, eventCount: ++typed });
    await rest();
  });

/** A property that a component of the screen in front was given, such as the form that it hands on. */
export function propOf<Value>(name: string, passes = (_value: Value) => true) {
  const fibers = withinReach().flatMap(fibersAround);
  const values = fibers.map(({ memoizedProps }) => memoizedProps?.[name] as Value | undefined);
  const value = values.find(value => value && passes(value));
  if (!value) throw new Error(`Nothing on the screen has the property "${name}".`);
  return value;
}

/** Holds a QR code before the camera. */
export async function scan(data: string) {
  propOf<(event: object) => void>('onBarcodeScanned')({ nativeEvent: { type: 'qr', data } });
  await rest();
}

export async function pressMessage(message: PushMessage) {
  push.kept = [message];
  for (const handler of push.onPressed) handler(message);
  await rest();
}

/** From the first screen on, with the code. */
export async function signIn(person: Person) {
  await fill(/./, phoneOf(person));
  await press('signIn.signIn');
  await fill('verifyPhone.title', code);
  if (shows('enableFaceID')) await press('common.yes');
}

/** The data of an answer, as whoever is signed in gets it in this walk. */
export const read = <Data>(path: string, client = mngmtHttp) =>
  call<Data>(client.getUri({ url: path }), store.getState().user.access_token);

/** The first record of a list. */
export async function first<Record>(path: string, client = mngmtHttp) {
  const data = await read<Record[] | { list?: Record[]; data?: Record[] }>(path, client);
  const [record] = Array.isArray(data) ? data : (data.list ?? data.data ?? []);
  if (!record) throw new Error(`${path} lists nothing.`);
  return record;
}

type State = NavigationState | PartialState<NavigationState>;

/** The navigators that lead to the screen in front, from the outermost. */
export function navigators(state: State | undefined = navigationRef.getRootState()): State[] {
  const inner = state?.routes[state.index ?? 0]?.state;
  return state ? [state, ...(inner ? navigators(inner) : [])] : [];
}

/** The screen in front, after the stacks and tabs that it lies in. */
export const routesInFront = () => navigators().map(({ routes, index = 0 }) => routes[index]?.name);

/** Goes to the last of the routes, which lies within those before it. */
export async function open(path: RouteName[], params?: object) {
  const [name = '', ...inner] = path;
  const target = navigators().find(({ routeNames }) => routeNames?.includes(name))?.key;
  if (target) {
    const nested = inner.reduceRight((params, screen) => ({ screen, params }), params);
    navigationRef.dispatch({ ...CommonActions.navigate(name, nested), target });
  }
  await rest();
  const shown = routesInFront();
  if (!path.every(route => shown.includes(route))) {
    throw new Error(`${path.join(' > ')} has not opened; in front is ${shown.join(' > ')}.`);
  }
}
