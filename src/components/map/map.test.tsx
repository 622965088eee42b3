import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import { Linking } from 'react-native';
import { Provider } from 'react-redux';
import { AlertHelper } from '@/core/alerts';
import { outsideHttp } from '@/core/client';
import { mngmtHttp } from '@/core/http';
import { defineRoutes } from '@/core/navigation';
import { store } from '@/core/store/store';
import { addressOf, type GeocodeAnswer } from '@/data/places';
import { isMapPosition, type MapPosition, openMap } from '@/data/position';
import { getRentalAmount, updatePropertyLocation } from '@/data/unitRequests';
import type { Region } from '@/device/MapView';
import { i18n, languageReady } from '@/localization/i18n';
import { LocationMap } from './LocationMap';
import { defaultSpans } from './useMapPosition';

/**
 * Jest lifts the mock factories above the imports and lets them use an outer variable only if its
 * name begins with "mock".
 */
let mockMap: {
  onRest: (region: Region) => void;
  onMoveStart: () => void;
  marker?: object;
  initialRegion?: object;
};
jest.mock('@/device/MapView', () => ({
  // Assigned on each render, so callbacks and marker have to be read from mockMap afresh after
  // each step; a copy kept from earlier would be stale.
  MapView: (props: typeof mockMap) => {
    mockMap = props;
    return null;
  },
}));
jest.mock('@/device/geolocation', () => ({ readPosition: async () => 'refused' }));

// Jest waits for the returned promise, so the tests look up translated labels only once the
// language is there.
beforeAll(() => languageReady);
// This forgets recorded calls, not what a spy was told to answer: an implementation set in one
// test lasts until another replaces it.
beforeEach(jest.clearAllMocks);

const position: MapPosition = {
  latitude: 24.76,
  longitude: 46.64,
  latitudeDelta: 0.02,
  longitudeDelta: 0.01,
  formattedAddress: '7210 King Fahd Road, Riyadh',
  districtName: 'Al Aqiq, Riyadh',
  mapsLink: 'https://maps.example/',
  place_id: 'aqiq',
};
/**
 * Lacks just the place_id, which is enough for isMapPosition to refuse it and for the card to show
 * nothing.
 */
const { place_id, ...sevenFields } = position;

test.each([
  ['a whole record', position, true],
  ['seven fields', sevenFields, false],
  ['eight fields without coordinates', { ...position, latitude: null }, false],
  ['a text', 'King Fahd Road', false],
  ['nothing', null, false],
])('%s as a position: %p', (_case, value, expected) => expect(isMapPosition(value)).toBe(expected));

// The tax is a percentage on top: 1000 with 15 gives 1150.00. A rent that comes as text loses its
// fraction, so "1000.75" gives 1000.00, and a missing tax counts like 0.
test.each([
  [{ annual_rent: 1000, vat: 15 }, '1150.00'],
  [{ annual_rent: '1000.75' }, '1000.00'],
  [{ annual_rent: 1000, vat: 0 }, '1000.00'],
])('the rent of %p is %s', (unit, amount) => expect(getRentalAmount(unit)).toBe(amount));

const refusal = { status: 422, data: { message: 'No such unit' } } as AxiosResponse;

// The expected alerts are functions because this table is built before beforeAll has run, when the
// translations may not be loaded yet. An error without a response stands for a lost connection,
// and one marked isTold must not be reported again.
test.each([
  ['refused', new AxiosError('', '', undefined, null, refusal), () => [['', 'No such unit']]],
  ['lost', new AxiosError(), () => [[i18n.t('common.error'), i18n.t('common.noConnection')]]],
  ['told already', Object.assign(new AxiosError(), { isTold: true }), () => []],
])('a position of a unit whose saving was %s', async (_case, failure, expected) => {
  const told = jest.spyOn(AlertHelper, 'showError');
  jest.spyOn(mngmtHttp, 'put').mockRejectedValue(failure);
  // The very same error has to reach the caller, even after the user has been told of it.
  await expect(updatePropertyLocation(12, position)).rejects.toBe(failure);
  expect(told.mock.calls).toEqual(expected());
});

/**
 * Builds a geocoding answer with one result; the parts become its address components in the given
 * order.
 */
const answerOf = (formatted_address: string, ...parts: string[]): { data: GeocodeAnswer } => ({
  data: {
    results: [
      { formatted_address, place_id: 'id', address_components: parts.map(long_name => ({ long_name })) },
    ],
  },
});

test('an address names the district and the city as far as they are known', async () => {
  const get = jest.spyOn(outsideHttp, 'get');
  // The answers are queued and served in this order, which is why the three calls below are
  // awaited one after the other. The name is made of the second and third components: four parts
  // give "Al Aqiq, Riyadh", two give "Al Aqiq", none gives an empty name.
  for (const parts of [['Street', 'Al Aqiq', 'Riyadh', 'Saudi Arabia'], ['Street', 'Al Aqiq'], []]) {
    get.mockResolvedValueOnce(answerOf('There', ...parts));
  }
  const found = [await addressOf(position), await addressOf(position), await addressOf(position)];
  expect(found.map(({ districtName }) => districtName)).toEqual(['Al Aqiq, Riyadh', 'Al Aqiq', '']);
  // An answer without results must reject, for the position hook reports a missing address through
  // the error of its query.
  get.mockResolvedValueOnce({ data: { results: [] } });
  await expect(addressOf(position)).rejects.toThrow();
});

test('directions open the maps application, or else the browser', async () => {
  // The first attempt fails and the second succeeds, so both addresses are recorded. The ampersand
  // must arrive as %26, or it would end the query within the address.
  const open = jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no application'));
  open.mockResolvedValueOnce(true);
  await openMap({ ...position, formattedAddress: 'Unit 4 & 5' });
  expect(open.mock.calls.flat()).toEqual([
    'maps:0,0?q=Unit%204%20%26%205@24.76,46.64',
    expect.stringMatching(/^https:.*query=24.76,46.64$/),
  ]);
});

test.each([
  [undefined, ['مشاركة', 'عرض الاتجاهات']],
  ['directions', ['عرض الاتجاهات']],
  ['none', []],
] as const)('the card with the buttons "%s"', (buttonGroup, names) => {
  const card = render(<LocationMap position={{ ...position, districtName: '' }} buttonGroup={buttonGroup} />);
  expect(card.queryAllByRole('button').map(button => button.props.accessibilityLabel)).toEqual(names);
  expect(card.getByText('--')).toBeTruthy();
  // The same card is given an incomplete record and has to vanish altogether, not just lose its
  // buttons.
  card.rerender(<LocationMap position={sevenFields} buttonGroup={buttonGroup} />);
  expect(card.toJSON()).toBeNull();
});

// Null and 0 both count as missing, since withSpans falls back with || and not with ??.
test.each([null, 0])('a stored place with the spans %p is shown with its surroundings', span => {
  render(<LocationMap position={{ ...position, latitudeDelta: span, longitudeDelta: span }} />);
  expect(mockMap.initialRegion).toMatchObject(defaultSpans);
});

const Root = createNativeStackNavigator();
const Tab = createNativeStackNavigator();
const Form = () => null;
/**
 * The form lies one level deeper than the picker, while the root stack knows a screen of the same
 * name. The param own: 1 marks this one, so a test can tell which of the two got the result.
 */
const FormStack = () => (
  <Tab.Navigator>
    <Tab.Screen name="AddNewRequest" component={Form} initialParams={{ own: 1 }} />
  </Tab.Navigator>
);

describe('The picker', () => {
  const navigation = createNavigationContainerRef<Record<string, object>>();
  const { GoogleMap } = defineRoutes({ GoogleMap: () => import('./GoogleMap') });

  const alerts: string[] = [];
  // All presses fall into one act, so a second one lands before React has rendered what the first
  // one caused. The button is looked up once for the same reason.
  const confirm = (times = 1) =>
    act(async () => {
      const button = screen.getByRole('button', { name: 'تأكيد الموقع' });
      for (let press = 0; press < times; press++) fireEvent.press(button);
    });
  // Gives the deepest focused route: the form inside requestsTab, or GoogleMap while the picker is
  // still open.
  const openForm = () => navigation.getCurrentRoute();
  // A move is a start followed by a rest. The rest reports a latitude span of 1, which the picker
  // is expected not to take over.
  const moveTo = (latitude: number) =>
    act(async () => {
      mockMap.onMoveStart();
      mockMap.onRest({ ...position, latitude, latitudeDelta: 1 });
    });

  async function open(params: object) {
    alerts.length = 0;
    AlertHelper.setDropDown({ alertWithType: (_type, title) => alerts.push(title) });
    // A new client for each opening keeps addresses from being reused between tests, as the hook
    // never lets them go stale. The infinite gcTime avoids clean-up timers that would outlive a
    // test.
    const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
    render(
      <Provider store={store}>
        <QueryClientProvider client={client}>
          <NavigationContainer ref={navigation}>
            <Root.Navigator>
              <Root.Screen name="requestsTab" component={FormStack} />
              <Root.Screen name="GoogleMap" component={GoogleMap} />
              <Root.Screen name="AddNewRequest" component={Form} />
            </Root.Navigator>
          </NavigationContainer>
        </QueryClientProvider>
      </Provider>,
    );
    await act(async () => navigation.navigate('GoogleMap', { prevScreenName: 'AddNewRequest', ...params }));
    // The screen is loaded by a dynamic import, so its button appears only after a wait.
    await screen.findByRole('button', { name: 'تأكيد الموقع' });
  }

  // Two presses must give one request, one alert and one return. The saving fails, yet the form
  // has its position, so the return doesn't depend on it. The unit's id, 12, comes from
  // data.model_id, and a category of 0 is left out of the params.
  test('hands a stored position back at once, to the very form that asked, and saves it for the unit', async () => {
    const put = jest.spyOn(mngmtHttp, 'put').mockRejectedValue(new Error('no connection'));
    const prevScreenState = { data: { model_id: 12 }, comeFrom: 'home' };
    await open({
      location: position,
      updateUnitLocation: true,
      prevScreenState,
      subCategoryID: 4,
      mainCategoryID: 0,
    });
    await confirm(2);
    expect(openForm()).toMatchObject({
      name: 'AddNewRequest',
      params: { own: 1, position, ...prevScreenState, subCategoryID: 4 },
    });
    expect(openForm()?.params).not.toHaveProperty('mainCategoryID');
    // A single root route shows that the picker is gone and that no second form was pushed onto
    // the root stack.
    expect(navigation.getRootState()?.routes).toHaveLength(1);
    expect(put.mock.calls).toEqual([['/rf/units/maps/12', { map: position }]]);
    expect(alerts).toHaveLength(1);
  });

  test('shows the surroundings of a stored place that lacks its spans', async () => {
    await open({ location: { ...position, latitudeDelta: null, longitudeDelta: null } });
    expect(mockMap.initialRegion).toMatchObject(defaultSpans);
  });

  test('just closes when its form has been saved and left, though another one lies there', async () => {
    await open({ location: position });
    const routesNow = () => navigation.getRootState()?.routes ?? [];
    const show = (...routes: object[]) =>
      act(async () => navigation.reset({ index: routes.length - 1, routes } as never));
    // First a picker is mounted above a form in the root stack, then that form is taken away. The
    // last route is passed on with its key, so the same picker stays mounted. On confirming, the
    // form inside the tab must keep its bare { own: 1 }, though it has the name that was asked
    // for.
    const [tab = {}, { params } = {}] = routesNow();
    await show(tab, { name: 'AddNewRequest' }, { name: 'GoogleMap', params });
    await show(tab, routesNow().at(-1) ?? {});
    await confirm();
    expect([routesNow().length, openForm()?.params]).toEqual([1, { own: 1 }]);
  });

  test('takes the address of the place where the map has come to rest, and no earlier one', async () => {
    // Holds one resolver for each request, so the test decides when an answer arrives. An
    // untouched stored place asks for no address; hence the first entry belongs to latitude 25 and
    // the second to 26.
    const answers: ((answer: object) => void)[] = [];
    jest.spyOn(outsideHttp, 'get').mockImplementation(() => new Promise(resolve => answers.push(resolve)));
    await open({ location: position });
    await moveTo(25);
    await moveTo(26);
    await act(async () => answers.at(0)?.(answerOf('Too late')));
    // The late answer belongs to the query for 25 while the map rests at 26, so there is still no
    // whole place to mark or confirm.
    expect(mockMap.marker).toBeUndefined();
    await confirm();
    expect([openForm()?.name, alerts]).toEqual(['GoogleMap', ['الرجاء اختيار الموقع']]);

    await act(async () => answers.at(1)?.(answerOf('Here')));
    await screen.findByText('Here');
    await confirm();
    expect(openForm()?.params).toMatchObject({
      position: { latitude: 26, latitudeDelta: 0.02, formattedAddress: 'Here' },
    });
  });

  test('takes no place while the one that was looked for is read, and leaves a user who has moved on', async () => {
    let arrive: (place: object) => void = () => {};
    const answers = {
      autocomplete: { data: { predictions: [{ place_id: 'olaya', description: 'Al Olaya' }] } },
      details: new Promise(resolve => {
        arrive = resolve;
      }),
      geocode: answerOf('Here'),
    };
    // Picks the answer whose name occurs in the requested path. The lookup happens at each call,
    // so a promise put into details later is the one used next.
    jest
      .spyOn(outsideHttp, 'get')
      .mockImplementation(async path => Object.entries(answers).find(([name]) => path.includes(name))?.[1]);
    const lookFor = async () => {
      fireEvent.changeText(screen.getByLabelText(i18n.t('search')), 'Olaya');
      fireEvent.press(await screen.findByText('Al Olaya'));
    };
    await open({ location: position });
    await lookFor();
    await confirm();
    expect([openForm()?.name, alerts]).toEqual(['GoogleMap', ['الرجاء اختيار الموقع']]);
    // Details without a result leave the earlier place standing.
    await act(async () => arrive({ data: {} }));
    expect(mockMap.marker).toMatchObject(sevenFields);

    answers.details = new Promise(resolve => {
      arrive = resolve;
    });
    await lookFor();
    await moveTo(27);
    // The user has moved to 27 before these details arrive, so the point 1, 1 must not pull the
    // map away.
    await act(async () => arrive({ data: { result: { geometry: { location: { lat: 1, lng: 1 } } } } }));
    expect(mockMap.marker).toMatchObject({ latitude: 27, formattedAddress: 'Here' });
  });
});
