// The tour itself: it sees each kind of fault, and the libraries of the phone run in it.
import { useQuery } from '@tanstack/react-query';
import { getCalendars } from 'expo-calendar';
import { CameraView, useCameraPermissions } from 'expo-camera';
import { setStringAsync } from 'expo-clipboard';
import { useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentType, createElement as mockElement, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Modal, Platform, Pressable } from 'react-native';
import { BarChart, LineChart, PieChart } from 'react-native-gifted-charts';
import { Text } from '@/components/Text';
import { getData, mngmtHttp } from '@/core/http';
import { navigationRef } from '@/core/navigation';
import { download } from '@/device/download';
import { share } from '@/device/share';
import { i18n } from '@/localization/i18n';
import { known } from '../../platform/known';
import { press, scan, see } from './hands';
import { platformAddress } from './phone/network';
import { rest } from './time';
import { visit } from './walk';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use only outer variables whose
 * names begin with "mock", in either case. Hence this name and the alias of createElement.
 */
let MockScreen: ComponentType;
jest.mock('@/shell/screens/Maintenance', () => ({
  __esModule: true,
  // Reads the variable at each drawing, so a screen planted later is shown without mocking the
  // module again.
  default: () => mockElement(MockScreen),
}));

type Options = Parameters<typeof visit>[1] & { steps?: () => Promise<void> };

/**
 * Puts the component in place of the Maintenance screen, then visits it as admin. The assignment
 * must come before the visit, and it lasts until another test plants its own. `steps` belongs to
 * the visit; the other options are passed on.
 */
function plant(screen: ComponentType, { steps, ...options }: Options = {}) {
  MockScreen = screen;
  return visit({ route: 'Maintenance', who: 'admin', steps }, options);
}

const unit = `rf/units/${known.units.home}`;

/**
 * Returns `never`, so the same function fits as a component, a timer's callback and a press
 * handler.
 */
const planted = (): never => {
  throw new Error('planted');
};

const doing = (act: () => unknown) => () => {
  // Runs once, after the first drawing. `void` drops the result, since React would take a returned
  // value for a clean-up function.
  useEffect(() => void act(), []);
  return null;
};

/**
 * The path is the key as well, so two reads of the same path share one cached answer.
 */
const useRead = <Data,>(path: string) =>
  useQuery({ queryKey: [path], queryFn: () => getData<Data>(mngmtHttp, path) });

/**
 * Draws nothing until the data has come, so `text` never gets undefined for the record.
 */
const saying = (text: (data: { name: string }) => string, path: string) => () => {
  const { data } = useRead<{ name: string }>(path);
  return data && <Text>{text(data)}</Text>;
};

function Asking() {
  const [times, setTimes] = useState(0);
  // Each answer raises `times`, and the changed number starts the effect again: 0 asks and becomes
  // 1, 1 asks and becomes 2, without end.
  useEffect(() => void getData(mngmtHttp, 'rf/modules').then(() => setTimes(times + 1)), [times]);
  return null;
}

// Each row gives a name, a screen with one fault and what must be told of it. The first pattern
// needs the `s` flag because the faults are joined by line breaks, which a plain dot doesn't
// cross.
test.each<[string, ComponentType, RegExp]>([
  ['an error while drawing', planted, /planted.*the crash screen/s],
  ['an error in a timer', doing(() => setTimeout(planted, 500)), /planted/],
  ['a console.error', doing(() => console.error('planted')), /planted/],
  ['a spinner that stays', () => <ActivityIndicator />, /A spinner stays/],
  ['requests without end', Asking, /never stops asking/],
  ['an unknown request', saying(String, 'rf/nowhere'), /GET \S+\/rf\/nowhere is unknown/],
  ['a missing record', saying(String, 'rf/units/99999999'), /is refused/],
  ['a key without a text', () => <Text>{i18n.t('common.planted' as 'yes')}:</Text>, /a key.*common\.planted/],
  ['a key that is not looked up', () => <Text>common.cancel</Text>, /a key.*common\.cancel/],
])('%s is a fault', async (_, screen, told) => {
  // Only the expected fault has to be among those found; others may stand beside it.
  expect((await plant(screen)).join('\n')).toMatch(told);
});

test('an error in a press is a fault', async () => {
  const screen = () => <Pressable aria-label="here" onPress={planted} />;
  expect((await plant(screen, { steps: () => press('here') })).join()).toMatch(/Error: planted/);
});

/** Switches a module, and takes no press while it then reads. */
function Switch({ readsAfter }: { readsAfter?: string }) {
  // A ref changes at once, whereas state would wait for the next drawing and let a quick second
  // press through.
  const isRunning = useRef(false);
  async function press() {
    if (isRunning.current) return;
    isRunning.current = true;
    const sent = mngmtHttp.post('rf/modules/change-status/1');
    // Both outcomes become a word, so a refused change throws nothing here and can be compared
    // with `readsAfter`.
    const outcome = await sent.then(
      () => 'success',
      () => 'refusal',
    );
    // The lock is still on during this read, which is the fault to be found: with 'refusal', a
    // refused change reads the modules, and a press in that time is ignored. Without `readsAfter`
    // neither word matches, and the lock is lifted as soon as the change is answered.
    if (outcome === readsAfter) await getData(mngmtHttp, 'rf/modules');
    isRunning.current = false;
  }
  return <Pressable aria-label="here" onPress={press} />;
}

test.each([undefined, 'refusal', 'success'])(
  'a change that waits for what is read after its %s',
  async readsAfter => {
    const screen = () => <Switch readsAfter={readsAfter} />;
    const told = `After its ${readsAfter}, POST /rf/modules/change-status/1 isn't sent again: the press is ignored.`;
    // Without a read after the change the list must be empty; otherwise it must hold exactly this
    // one fault.
    expect(await plant(screen, { steps: () => press('here'), again: 0 })).toEqual(readsAfter ? [told] : []);
  },
);

test('a spinner on a screen behind is none', async () => {
  // The spinner is on Maintenance, to which `params` navigates, while the route visited is
  // NewProfile. The same spinner in front is a fault in the table above.
  MockScreen = ActivityIndicator;
  const params = () => void navigationRef.navigate('Maintenance');
  expect(await visit({ route: 'NewProfile', who: 'admin', params })).toEqual([]);
});

// How a name of null becomes each word: printed as it is, it gives "null"; `null?.trim()` gives
// undefined; undefined + 1 gives NaN; and a Date made from undefined is invalid.
test.each<[string, (data: { name: string }) => string]>([
  ['null', ({ name }) => `${name}`],
  ['undefined', ({ name }) => `${name?.trim()}`],
  ['NaN', ({ name }) => `${name?.length + 1}`],
  ['Invalid Date', ({ name }) => String(new Date(name?.length))],
])('"%s" is a fault that only the nulls bring out', async (word, text) => {
  // The real record has a name, so the same screen must pass first. Only the second visit, with
  // nulls, may find the fault, and no other beside it.
  expect(await plant(saying(text, unit))).toEqual([]);
  expect(await plant(saying(text, unit), { nulls: true })).toEqual([`It shows "${word}".`]);
});

/**
 * One press plays all three ways. 'beside' keeps the first window open as the second opens;
 * 'instead' hides the first in the same drawing, so it is still leaving; 'after' opens the second
 * only once `onDismiss` has told that the first is gone.
 */
function Windows({ way }: { way: string }) {
  const [isPressed, setIsPressed] = useState(false);
  const [isGone, setIsGone] = useState(false);
  return (
    <>
      <Modal visible={!isPressed || way === 'beside'} onDismiss={() => setIsGone(true)}>
        <Pressable aria-label="here" onPress={() => setIsPressed(true)} />
      </Modal>
      <Modal visible={way === 'after' ? isGone : isPressed} />
    </>
  );
}

test.each([
  ['beside another', 'beside', /is open/],
  ['while another leaves', 'instead', /is still leaving/],
  ['once another has gone', 'after', undefined],
])('a window that opens %s', async (_, way, told) => {
  const found = await plant(() => <Windows way={way} />, { steps: () => press('here') });
  // The rule is the iPhone's alone, so on Android the list must be empty for every way.
  expect(found).toEqual(told && Platform.OS === 'ios' ? [expect.stringMatching(told)] : []);
});

const data = [{ value: 1, label: 'a bar' }, { value: 2 }];

/**
 * Puts the native sides from libraries.ts to use on one screen: some by drawing, the rest in
 * `serve` after a press.
 */
function Services() {
  const [permission] = useCameraPermissions();
  const player = useVideoPlayer('film.mp4', started => started.play());
  const [told, tell] = useState('');
  async function serve() {
    // Each step is awaited, so 'served' appears only if none of them has failed. Without any
    // calendar the first would be skipped.
    await (await getCalendars())[0]?.createEvent({ title: 'A visit' });
    await share({ title: 'A unit', message: 'To let' });
    await setStringAsync('A number');
    // The address lies on the platform, so the download is answered like any other request.
    await download(`${platformAddress}/pages/terms/vora`, 'terms.pdf');
    tell('served');
  }
  return (
    <>
      {permission?.granted && <CameraView onBarcodeScanned={({ data }) => tell(data)} />}
      <VideoView player={player} />
      <BarChart data={data} isAnimated />
      <LineChart data={data} />
      <PieChart data={data} />
      <Pressable aria-label="here" onPress={serve} />
      <Text>{told}</Text>
    </>
  );
}

// The order of the steps matters: the scanned code and 'served' are shown in the same text, and
// the second replaces the first.
test('camera, video, charts, calendar, sharing, clipboard and downloads have their native side', async () => {
  async function steps() {
    see('a bar');
    await scan('a code');
    see('a code');
    await press('here');
    // An iPhone's preview waits for the share sheet to leave.
    await rest();
    see('served');
  }
  // Being drawn isn't enough: a console.error from any of these libraries would be in the list
  // too.
  expect(await plant(Services, { steps })).toEqual([]);
});
