/*
 * Checks two rules of RouteStack against a real navigation container: a screen that acts while it
 * is covered leaves the message in front alone, and opening a record twice adds a second screen
 * only if the parameters mean something else. Each case opens routes through the shared reference,
 * then compares the names in the root state. The stub screens draw nothing and leave their
 * navigation objects in a shared table, which lets a test act from a covered screen.
 */
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { navigationRef, type RouteTable } from '@/core/navigation';
import { RouteStack } from './RouteStack';

type Navigation = { goBack: () => void; popTo: (name: string) => void; navigate: (name: string) => void };

/** What each screen could do when an answer comes. */
const screens: Record<string, Navigation> = {};
/**
 * A later screen of the same name overwrites the entry, so the table holds the navigation object
 * of the one rendered last.
 */
const screen = (name: string) => () => {
  screens[name] = useNavigation() as unknown as Navigation;
  return null;
};

const inner = { Form: screen('Form') } as unknown as RouteTable;
const routes = {
  List: screen('List'),
  Record: screen('Record'),
  // Form has its own navigator, so going back from it has to remove Settings from the outer stack.
  Settings: () => <RouteStack routes={inner} />,
  Message: screen('Message'),
} as unknown as RouteTable;

type Ref = { navigate: (name: string, params?: object) => void; getRootState: () => { routes: Shown[] } };
type Shown = { name: string; params?: object };
const ref = navigationRef as unknown as Ref;
/**
 * Reads the root routes alone: Settings appears here, the Form inside it does not.
 */
const shown = () => ref.getRootState().routes.map(({ name }) => name);

function start(...opened: [name: string, params?: object][]) {
  render(
    <NavigationContainer ref={navigationRef}>
      <RouteStack routes={routes} />
    </NavigationContainer>,
  );
  // Each step has an act of its own, so a screen is rendered and has stored its navigation object
  // before the next one covers it.
  for (const to of opened) act(() => ref.navigate(...to));
}

// In the second case the stack is List, Record, Settings, Message; going back from Form takes out
// Settings and leaves List, Record, Message. In the last case Message is already open, so no
// second one is added.
test.each([
  ['a screen that goes back', 'Record', (from: Navigation) => from.goBack(), ['List', 'Message']],
  ['one in a stack of its own', 'Form', (from: Navigation) => from.goBack(), ['List', 'Record', 'Message']],
  ['one that leads on', 'Record', (from: Navigation) => from.popTo('List'), ['List', 'Message']],
  [
    'one that opens it',
    'Record',
    (from: Navigation) => from.navigate('Message'),
    ['List', 'Record', 'Message'],
  ],
])('%s under a message leaves that in front', (_name, from, leave, left) => {
  start(['Record'], ...(from === 'Form' ? [['Settings'] as [string]] : []), ['Message']);
  act(() => leave(screens[from] as Navigation));
  expect(shown()).toEqual(left);
});

const building = { id: 1 };

// The last column is the number of Record screens expected above List. A shared number is not
// enough: 1 as a building's and 1 as an edited unit's stay apart. The number 1 and the text '1'
// count as one record, and so does extra data brought along under the same transactionId.
test.each([
  ['another kind with the same number', { type: 'communities', ID: 1 }, { type: 'buildings', ID: 1 }, 2],
  ['a new unit of a building, and the unit of its number', { building }, { editData: { id: 1 } }, 2],
  ['a tenant, and a subtenant of a lease', { editData: { id: 1 } }, { leaseID: 1 }, 2],
  ['another purpose', { requestID: 1 }, { requestID: 1, raise: true }, 2],
  ['another number', { id: 1 }, { id: 2 }, 2],
  ['the same record', { id: 1 }, { id: '1' }, 1],
  ['the same, brought along', { transactionId: 1 }, { transactionId: 1, transactionData: { id: 1 } }, 1],
])('%s', (_name, first, second, count) => {
  start(['Record', first], ['Record', second]);
  // A count of 2 expands to List, Record, Record.
  expect(shown()).toEqual(['List', ...Array(count).fill('Record')]);
});
