/*
 * Tests of the drop-down, the nationality picker, the calendar and the moment picker, driven by
 * presses and typed text as a user would. The drop-down tests go through a small host component
 * that owns the state and copies it to a module variable, where the assertions read it.
 * Rerendering the host with other options stands for a list that has changed or a search that was
 * answered. The calendar tests run on a fixed clock and record the callbacks in one list, so that
 * their order can be checked too.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ParseKeys } from 'i18next';
import { type ComponentProps, useState } from 'react';
import { Provider } from 'react-redux';
import { queryClient } from '@/core/query';
import { storeCountries } from '@/core/session';
import { store } from '@/core/store/store';
import { i18n, languageReady } from '@/localization/i18n';
import { AppDropDown, type DropDownOption } from './AppDropDown';
import { KivoDatePicker } from './KivoDatePicker';
import { KivoNationalityPicker } from './KivoNationalityPicker';
import { MomentPicker } from './MomentPicker';

// Returning the promise makes Jest wait for the translations, which the queries below look up by
// key.
beforeAll(() => languageReady);

const riyadh = { id: 1, name: 'Riyadh' };
const jeddah = { id: 2, name: 'Jeddah' };
const dammam = { id: 3, name: 'Dammam' };

type Settings = Partial<ComponentProps<typeof AppDropDown<DropDownOption, unknown>>>;

/**
 * Written on each render of the host, so a test reads the latest choice here.
 */
let value: unknown;

/**
 * The settings are spread last and can replace even the data built from the options. The start
 * counts on mounting alone, so a rerender without it keeps the value.
 */
function City({ options, start, ...settings }: Settings & { options: DropDownOption[]; start?: unknown }) {
  const state = useState<unknown>(start);
  value = state[0];
  return (
    <AppDropDown title="City" placeholder="Choose" state={state} data={{ data: options }} {...settings} />
  );
}

/**
 * Only the beginning of the name is matched, because a choice is added to it, as in "City,
 * Jeddah".
 */
const field = () => screen.getByRole('button', { name: /^City/ });

// Riyadh alone gives 1 and a lock. A second option unlocks the field, and Jeddah gives 2. When
// Dammam is the sole option left, its 3 replaces the 2 that was picked by hand.
test('an only option is chosen and locks the field as long as it stays the only one', () => {
  render(<City options={[riyadh]} />);
  expect(value).toBe(1);
  expect(field()).toBeDisabled();

  screen.rerender(<City options={[riyadh, jeddah]} />);
  expect(field()).toBeEnabled();
  fireEvent.press(field());
  fireEvent.press(screen.getByText('Jeddah'));
  expect(value).toBe(2);

  screen.rerender(<City options={[dammam]} />);
  expect(value).toBe(3);
  expect(field()).toBeDisabled();
});

// The last two columns are the value after mounting and whether the field can be used after the
// rerender.
test.each<[string, Settings, DropDownOption[], unknown, boolean]>([
  ['without the automatic choice', { autoSelect: false }, [riyadh], undefined, true],
  ['mounted disabled', { disabled: true }, [riyadh, jeddah], undefined, false],
])('a field %s keeps its state', (_, settings, options, expected, enabled) => {
  render(<City options={options} {...settings} />);
  expect(value).toBe(expected);
  // The flag comes after the settings and so overrides them. The field that was mounted disabled
  // is expected to stay so although it now gets false.
  screen.rerender(<City options={[riyadh, jeddah, dammam]} {...settings} disabled={false} />);
  if (enabled) expect(field()).toBeEnabled();
  else expect(field()).toBeDisabled();
});

// The string "2" must match the numeric id 2, and without a value the name is the bare title.
test.each([
  ['2', 'City, Jeddah'],
  [undefined, 'City'],
])('a search on the server leaves the value %p, its label and the lock alone', (start, name) => {
  const setSearchText = jest.fn();
  render(<City options={[riyadh, jeddah]} start={start} setSearchText={setSearchText} />);
  fireEvent.press(field());
  fireEvent.changeText(screen.getByPlaceholderText(i18n.t('contacts.searchPlaceholder')), 'dam');
  // The caller hears of an empty search before the typed one.
  expect(setSearchText.mock.calls).toEqual([[''], ['dam']]);

  // Jeddah has left the list, yet the value "2" and its label must survive; nor may Dammam, now
  // the sole option, be chosen or lock the field.
  screen.rerender(<City options={[dammam]} setSearchText={setSearchText} />);
  expect(value).toBe(start);
  expect(screen.getByRole('button', { name })).toBeEnabled();
});

test('the one option that a search has left locks nothing, and what `onOpen` returns is ignored', () => {
  const settings = { setSearchText: jest.fn(), onOpen: async () => {} };
  render(<City options={[riyadh, jeddah]} {...settings} />);
  fireEvent.press(field());
  fireEvent.changeText(screen.getByPlaceholderText(i18n.t('contacts.searchPlaceholder')), 'dam');
  screen.rerender(<City options={[dammam]} {...settings} />);
  fireEvent.press(screen.getByText('Dammam'));
  expect(value).toBe(3);
  expect(field()).toBeEnabled();
});

/**
 * A query gives null where a get would throw, so the absence of the message can be asserted as
 * well.
 */
const nothingFound = () => screen.queryByText(i18n.t('noResultFound', { ns: 'market' }));

test('a search goes through all pages of its list before it says that it has found nothing', () => {
  const loadMore = jest.fn();
  // The options satisfy the host's own prop; the data beside them replaces what the host would
  // build and adds the paging.
  const page = (hasNextPage: boolean, ...options: DropDownOption[]) => ({
    options,
    data: { data: options, loadMore, hasNextPage },
  });
  render(<City {...page(true, riyadh, jeddah)} />);
  fireEvent.press(field());
  expect(loadMore).not.toHaveBeenCalled();
  fireEvent.changeText(screen.getByPlaceholderText(i18n.t('contacts.searchPlaceholder')), 'abha');
  // Opening the list has loaded nothing; a search without a match in the loaded page asks for the
  // next one, and the message holds back meanwhile.
  expect(loadMore).toHaveBeenCalledTimes(1);
  expect(nothingFound()).toBeNull();
  screen.rerender(<City {...page(false, riyadh, jeddah, dammam)} />);
  expect(loadMore).toHaveBeenCalledTimes(2);
  expect(nothingFound()).not.toBeNull();
});

// The same empty list has two messages: one before anything is typed, the other once there is a
// search text.
test('a search on the server that finds nothing says so, and an empty list that it is empty', () => {
  render(<City options={[]} setSearchText={() => {}} />);
  fireEvent.press(field());
  screen.getByText(i18n.t('noDataAvailable'));
  fireEvent.changeText(screen.getByPlaceholderText(i18n.t('contacts.searchPlaceholder')), 'abha');
  expect(nothingFound()).not.toBeNull();
});

test('a country is found by small letters, and by the word that the keyboard has completed with a blank', () => {
  // The picker reads its countries from the store, so they are put there before it is rendered.
  // The cast lets records with just two fields through the type check.
  store.dispatch(
    storeCountries([
      { Iso2: 'SA', Name: 'Saudi Arabia' },
      { Iso2: 'EG', Name: 'Egypt' },
    ] as never),
  );
  render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <KivoNationalityPicker setValue={() => {}} />
      </QueryClientProvider>
    </Provider>,
  );
  fireEvent.press(screen.getByRole('button'));
  // Each text replaces the one before in the same box and yields the names still on view; "x"
  // leaves none, which joins to an empty string.
  const found = ['Saudi arabia', 'Egypt ', 'x'].map(text => {
    fireEvent.changeText(screen.getByPlaceholderText(i18n.t('search')), text);
    return ['Saudi Arabia', 'Egypt'].filter(name => screen.queryByText(name)).join();
  });
  expect(found).toEqual(['Saudi Arabia', 'Egypt', '']);
  expect(nothingFound()).not.toBeNull();
});

// Typed in Arabic digits, ١٢ has to find both "فيلا ١٢" and "Villa 12", and to drop Riyadh.
test('a search finds a name in whatever digits it is written', () => {
  render(<City options={[riyadh, { id: 4, name: 'فيلا ١٢' }, { id: 5, name: 'Villa 12' }]} />);
  fireEvent.press(field());
  fireEvent.changeText(screen.getByPlaceholderText(i18n.t('contacts.searchPlaceholder')), '١٢');
  expect(screen.queryByText('Riyadh')).toBeNull();
  screen.getByText('فيلا ١٢');
  screen.getByText('Villa 12');
});

// With a category_id the value is the record itself, but from transactions it is the plain id,
// here 2.
test.each([
  ['a record with a category whole', { ...jeddah, category_id: 3 }, {}, { ...jeddah, category_id: 3 }],
  ['its id where cards belong to transactions', { ...jeddah, category_id: 3 }, { from: 'transactions' }, 2],
])('the choice hands over %s', (_, option, settings, expected) => {
  render(<City options={[riyadh, option]} hasCustomItem {...settings} />);
  fireEvent.press(field());
  // The first checkbox is left out, so Riyadh isn't picked on the way to Jeddah.
  for (const mark of screen.getAllByRole('checkbox').slice(1)) fireEvent.press(mark);
  expect(value).toEqual(expected);
  screen.getByRole('button', { name: 'City, Jeddah' });
});

describe('the calendar', () => {
  // Months count from 0, so now is 5 March 2026, 13:30 local time. The days and times expected
  // below are set against this moment.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 5, 13, 30) }));
  afterEach(() => jest.useRealTimers());

  // One list for the three callbacks, so that their order shows; opening a calendar empties it.
  const calls: unknown[][] = [];
  const told =
    (name: string) =>
    (...values: unknown[]) => {
      calls.push([name, ...values]);
    };
  const open = (settings: Partial<ComponentProps<typeof KivoDatePicker>>) => {
    calls.length = 0;
    render(
      <KivoDatePicker
        show
        setShow={told('show')}
        onConfirm={told('confirm')}
        onCancel={told('cancel')}
        {...settings}
      />,
    );
  };
  const press = (name: ParseKeys) => fireEvent.press(screen.getByRole('button', { name: i18n.t(name) }));
  // The blanks around the number keep day 5 from matching 15 or 25.
  const pressDay = (day: number) =>
    fireEvent.press(screen.getByRole('button', { name: new RegExp(` ${day} .* 2026$`) }));

  test('hands over the day, then closes', () => {
    open({});
    expect(screen.getByRole('button', { name: i18n.t('common.confirm') })).toBeDisabled();
    pressDay(5);
    press('common.confirm');
    // The cancel callback runs after a confirmed day too, as the last of the three.
    expect(calls).toEqual([['confirm', '05/03/2026'], ['show', false], ['cancel']]);
  });

  test('refuses a time that has passed, and hands over the clock time as picked', () => {
    // The slot of 01:30 PM is exactly the fixed now on the 5th and already counts as passed: an
    // alert appears and no callback runs, so the calendar stays open. On the 6th the same slot is
    // accepted.
    open({ hasTime: true, generatedTimeSlots: ['01:30 PM', '02:00 PM'] });
    pressDay(5);
    press('newAnnouncement.select');
    press('common.save');
    press('common.confirm');
    screen.getByRole('alert');
    expect(calls).toEqual([]);

    pressDay(6);
    expect(screen.queryByRole('alert')).toBeNull();
    expect(screen.getByRole('button', { name: i18n.t('common.confirm') })).toBeDisabled();
    press('newAnnouncement.select');
    press('common.save');
    press('common.confirm');
    // The picked 01:30 PM stands as 13:30 in front of the Z: the string carries the clock time as
    // it was chosen.
    expect(calls[0]).toEqual(['confirm', '2026-03-06T13:30:00.000Z']);
  });

  test('forgets the time when the day changes, also on the way back', () => {
    open({ hasTime: true });
    pressDay(6);
    press('newAnnouncement.select');
    press('common.save');
    pressDay(7);
    pressDay(6);
    expect(screen.getByRole('button', { name: i18n.t('common.confirm') })).toBeDisabled();
  });

  test('tells every month to a caller that loads it', () => {
    const setCurrentMonth = jest.fn(async () => {});
    open({ setCurrentMonth });
    fireEvent.press(screen.getByRole('button', { name: 'أبريل 2026' }));
    // The month on view is told on opening, without a press, and a month is named by its first
    // day.
    expect(setCurrentMonth.mock.calls).toEqual([['2026-03-01'], ['2026-04-01']]);
  });

  test('counts on a day of such a caller only as long as its month says that it is free', () => {
    // The presence of setCurrentMonth makes this a caller that loads its months, and buttonLoading
    // says that the month is still on its way.
    const settings = { show: true, hasTime: true, setShow() {}, onConfirm() {}, setCurrentMonth() {} };
    const asksTime = () => screen.queryByText(i18n.t('newAnnouncement.select')) !== null;
    open({ ...settings, buttonLoading: true });
    pressDay(20);
    expect(asksTime()).toBe(false);
    screen.rerender(<KivoDatePicker {...settings} />);
    expect(asksTime()).toBe(true);
    // The 20th of March is still picked while April is on view, but the time is asked for again
    // only back in March.
    for (const month of ['أبريل 2026', 'مارس 2026']) {
      fireEvent.press(screen.getByRole('button', { name: month }));
      expect(asksTime()).toBe(month === 'مارس 2026');
    }
    // The answer for the month may arrive after the day was picked; marked as disabled there, the
    // day no longer leads to a time.
    screen.rerender(<KivoDatePicker {...settings} markedDate={{ '2026-03-20': { disabled: true } }} />);
    expect(asksTime()).toBe(false);
  });

  // Without a list of times, and with a retry on offer, the 7th must not be called empty. With a
  // list that names only the 6th, the 7th has no times and says so, while the 6th asks for one.
  test('says so when a day offers no times, and nothing of days that could not be read', () => {
    const settings = { hasTime: true, timeCondition: true };
    const saysNone = () => screen.queryByText(i18n.t('noTimeAvailable')) !== null;
    open({ ...settings, onRetry() {} });
    pressDay(7);
    expect(saysNone()).toBe(false);
    screen.unmount();
    open({ ...settings, customTimeList: { '2026-03-06': ['14:00'] } });
    pressDay(7);
    expect(saysNone()).toBe(true);
    expect(screen.queryByText(i18n.t('newAnnouncement.select'))).toBeNull();
    pressDay(6);
    screen.getByText(i18n.t('newAnnouncement.select'));
  });

  const at = (day: number, hour: number, minute: number) => new Date(2026, 2, day, hour, minute);

  // Times go in steps of five minutes, rounded up: 13:31 becomes 13:35. From 23:59 that would
  // leave the day, so 23:55 is taken. An earliest time of 23:58 leaves no later step on the 5th,
  // so the 6th at 0:00 is the answer.
  test.each([
    ['the next five minutes', at(5, 13, 31), undefined, at(5, 13, 35)],
    ['the last of a day that ends at 23:59', at(5, 23, 59), at(5, 10, 0), at(5, 23, 55)],
    ['the first after an earliest time late in the evening', at(5, 20, 0), at(5, 23, 58), at(6, 0, 0)],
  ])('begins with %s', (_, start, minimumDate, expected) => {
    const onConfirm = jest.fn();
    render(<MomentPicker mode="datetime" onClose={() => {}} {...{ start, minimumDate, onConfirm }} />);
    press('common.confirm');
    expect(onConfirm.mock.calls).toEqual([[expected]]);
  });
});
