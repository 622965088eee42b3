import { getRatingTime, getTagsTitles, summaryOf } from './reviews';

jest.mock('@/core/theme/scale', () => ({ ...jest.requireActual('@/core/theme/scale'), IS_RTL: false }));

afterEach(() => jest.restoreAllMocks());

test.each<[Record<string, number | string>, string, number, number[]]>([
  [{ 4: 1, 5: '3' }, '4.8', 4, [75, 25]],
  [{ 4: 13, 5: 7 }, '4.4', 20, [35, 65]],
  [{ 1: 0, 5: '0' }, '0.0', 0, [0, 0]],
])('the counts %j have the mean %s', (counts, shownAverage, total, shares) => {
  expect(summaryOf(counts)).toMatchObject({ shownAverage, total, rows: shares.map(share => ({ share })) });
});

test('tags are named in their order, and unknown ones left out', () => {
  expect(getTagsTitles([3, 9, '0'])).toBe('Appearance , Service Speed');
});

test.each([
  ['2026-03-01T11:59:00.400Z', '60 seconds ago'],
  ['2026-03-01 11:59:00', '1 minutes ago'],
  ['2026-03-01 11:58:30', '2 minutes ago'],
  ['2026-03-01 12:05:00', '5 minutes ago'],
  ['2026-03-01T12:00:00+03:00', '3 hours ago'],
  ['2026-01-31 12:00:00', '29 days ago'],
  ['2026-01-15 12:00:00', '2 months ago'],
  ['2025-01-25 12:00:00', '1 years ago'],
  ['lately', undefined],
  [undefined, undefined],
])('at noon in UTC on 1 March 2026, a review of %s is from %s', (written, age) => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.UTC(2026, 2, 1, 12));
  expect(getRatingTime(written)).toBe(age);
});
