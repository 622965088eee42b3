/*
 * Pins down the number handling of the performance charts: suffixes and rounding, the scale for
 * ordinary, negative and empty data, month labels, and totals of mixed values.
 */
import { countsTotal, formatNumber, pointsOf, scaleOf } from './performance';

test.each([
  [999, '999.0 '],
  [1000, '1.0 K'],
  [1150, '1.2 K'],
  [999_999, '1000.0 K'],
  [2_500_000_000, '2.5 B'],
  [3e15, '3000.0 T'],
])('%d is labelled "%s"', (number, label) => {
  expect(formatNumber(number)).toBe(label);
});

// For 3 and '10000' the top is 10000 * 1.1 = 11000, and each label adds a fifth, 2200.
test.each([
  [[3, '10000'], '0|2.2 K|4.4 K|6.6 K|8.8 K|11.0 K'],
  [[500, null], '0|110.0 |220.0 |330.0 |440.0 |550.0 '],
  [[-20, -5], '0| | | | | '],
  [[], '0| | | | | '],
])('the scale of %j', (values, labels) => {
  const scale = scaleOf(pointsOf(values.map(value => ({ value }))));
  expect(scale.labels.join('|')).toBe(labels);
  expect(scale.top).toBeGreaterThan(0);
});

test('English months are cut to three letters, and Arabic ones are not', () => {
  const points = pointsOf([{ name: 'September' }, { name: 'سبتمبر' }, { name: null }]);
  expect(points.map(({ label }) => label)).toEqual(['Sep', 'سبتمبر', '']);
});

test('a total counts every field, sent as a text or not', () => {
  expect(countsTotal({ new: '2', delayed: null, reopened: 3 })).toBe(5);
});
