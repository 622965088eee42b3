import dayjs from 'dayjs';
import { mngmtHttp } from '@/core/http';
import { axiosAPI } from '@/core/marketHttp';
import { clearUserData } from '@/core/store/marketplace';
import { store } from '@/core/store/store';
import {
  fetchListPropertiesAction,
  fetchPropertyDetailsAction,
  fetchPropertyFilters,
  isPropertyLoading,
  selectPropertiesList,
  selectPropertyDetails,
  selectPropertyFilterData,
} from './catalogue';
import { convertDateToWords } from './dayWords';
import { noUnitFilter, validateForm } from './filters';
import { objectionToReceipt } from './payment';
import { prepareFilterRequestBody, type UnitSearchFilter } from './search';

const fromToday = (days: number, pattern: string) => dayjs().add(days, 'day').locale('en').format(pattern);

test.each([
  ['priceRange', '', '', undefined],
  ['priceRange', '12.', '12.50', undefined],
  ['priceRange', 'cheap', '5', undefined],
  ['priceRange', '0', '', 'priceZeroError'],
  ['priceRange', '1.234', '', 'priceDecimalError'],
  ['priceRange', '', '1.2.3', 'priceDecimalError'],
  ['priceRange', '-1', '', 'priceNegativeError'],
  ['priceRange', '-1', '0', 'priceZeroError'],
  ['priceRange', '10.123', '9', 'priceMinMaxError'],
  ['unitArea', '0', '5', undefined],
  ['unitArea', '-1', '', 'areaMinNegativeError'],
  ['unitArea', '5', '0', 'areaMaxZeroError'],
  ['unitArea', '100', '99', 'areaMinMaxError'],
] as const)('%s from "%s" to "%s": %s', (name, min, max, message) => {
  expect(validateForm({ ...noUnitFilter, [name]: { min, max } })).toEqual({ [name]: message });
});

test.each<[UnitSearchFilter, object]>([
  [{}, {}],
  [{ page: 2, query: '', numberOfBedrooms: 0, dateListed: [4] }, { page: 2 }],
  [
    { area: [40, 400], budget: [1, 500] },
    { 'budgeRange[0]': 1, 'budgeRange[1]': 500 },
  ],
  [{ area: [undefined, '90'] }, { 'areaRange[1]': '90' }],
  [{ furnishingType: [1, 3] }, { 'furnishingStatus[0]': 0, 'furnishingStatus[1]': 2 }],
  [{ dateListed: [2, 3] }, { date: fromToday(-7, 'YYYY-MM-DD') }],
  [
    { is_buy: 'rent', petFriendly: 0, neighbourhoods: [7] },
    { is_buy: 0, petFriendly: 0, 'location[0]': 7 },
  ],
])('a search for %j asks %j', (filter, query) => {
  expect(prepareFilterRequestBody(filter, [40, 400], [1, 900])).toStrictEqual(query);
});

test.each([
  [-10, expect.stringMatching(/ days ago$/)],
  [-6, fromToday(-6, '[Last] dddd')],
  [-1, 'Yesterday'],
  [0, 'Today'],
  [6, fromToday(6, 'dddd')],
  [7, expect.stringMatching(/^in \d days$/)],
])('%i days from today, in words', (days, words) => {
  expect(convertDateToWords(fromToday(days, 'D-M-YYYY'))).toEqual(words);
});

test.each([
  [[5_242_880], 'application/pdf', undefined],
  [[5_242_880, 1], 'image/gif', 'maxSizeMsg'],
  [[], 'image/gif', 'notValidFileType'],
  [[1, 1, 1], 'image/svg+xml', 'maxFilesMsg'],
])('beside receipts of %j bytes, one of %s: %s', (sizes, mime, objection) => {
  const held = sizes.map((size, id) => ({ id, size, url: '', name: '', mime: 'image/png' }));
  expect(objectionToReceipt(held, mime)).toBe(objection);
});

describe('the store', () => {
  afterEach(() => {
    jest.restoreAllMocks();
    store.dispatch(clearUserData());
  });
  const answers = (data: object, code = 200) =>
    jest.spyOn(axiosAPI, 'get').mockResolvedValue({ data: { code, data } });

  test('adds later pages without repeating a row, keeps them after a refusal, and begins anew at the first', async () => {
    const search = async (current_page: number, ids: number[], code?: number) => {
      answers({ list: ids.map(id => ({ id })), paginator: { current_page } }, code);
      await store.dispatch(fetchListPropertiesAction({ body: {} }));
      return selectPropertiesList(store.getState()).list?.map(({ id }) => id);
    };
    await search(1, [1, 2]);
    expect(await search(2, [2, 3])).toEqual([1, 2, 3]);
    expect(await search(1, [9], 422)).toEqual([1, 2, 3]);
    expect(isPropertyLoading(store.getState())).toBe(false);
    expect(await search(1, [4])).toEqual([4]);
  });

  test('takes only the unit that was asked for last, and forgets it with the member', async () => {
    const answer: ((id: number) => void)[] = [];
    jest
      .spyOn(mngmtHttp, 'get')
      .mockImplementation(() => new Promise(give => answer.push(id => give({ data: { data: { id } } }))));
    const reads = [1, 2].map(id => store.dispatch(fetchPropertyDetailsAction({ id })));
    while (answer.length < 2) await Promise.resolve();
    answer[1]?.(2);
    await reads[1];
    answer[0]?.(1);
    await reads[0];
    expect(selectPropertyDetails(store.getState())).toEqual({ id: 2 });

    store.dispatch(clearUserData());
    expect(selectPropertyDetails(store.getState())).toEqual({});
  });

  test('turns the labelled values of the filters into choices', async () => {
    answers({ amenities: { Pool: 103 }, furnishingStatus: { Furnished: 0 }, area: { min: 1, max: 2 } });
    await store.dispatch(fetchPropertyFilters({}));
    expect(selectPropertyFilterData(store.getState())).toEqual({
      amenities: [{ id: 103, name: 'Pool' }],
      furnishingStatus: [{ id: 1, name: 'Furnished' }],
      area: { min: 1, max: 2 },
    });
  });
});
