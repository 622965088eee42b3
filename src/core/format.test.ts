import {
  addCommasToPrice,
  convertArabicNumbersToEnglish,
  extractRequestType,
  formatNumbers,
  parseArabic,
} from './format';

test.each([
  [null, undefined, '--'],
  [0, undefined, '0'],
  [999, undefined, '999'],
  [-1234, undefined, '-1,234'],
  [2500.75, undefined, '2,500.75'],
  ['1000000.1234', 'SAR', 'SAR 1,000,000.1234'],
])('the price %p in %p is written %p', (value, currency, text) => {
  expect(addCommasToPrice(value, currency)).toBe(text);
});

test.each([
  [-1234.5, '1,234.50'],
  ['1500000', '1,500,000.00'],
  [999.999, '1,000.00'],
  [1.005, '1.01'],
  [0, '0.00'],
  [null, '--'],
  ['n/a', '--'],
])('the amount %p is written %p', (value, text) => {
  expect(formatNumbers(value)).toBe(text);
});

test('digits typed in Arabic or Persian become ASCII, and what is empty stays as it is', () => {
  expect(parseArabic('+٩٦٦ ٥۰۱')).toBe('+966 501');
  expect(parseArabic('١٬٢٥٠٫٥ ر.س')).toBe('1250.5 ر.س');
  expect([null, 0, '', '۱۲'].map(convertArabicNumbersToEnglish)).toEqual([null, 0, '', '12']);
});

test('a link names its route after the slashes', () => {
  expect(extractRequestType('kivo://AddMainRequestsType')).toBe('AddMainRequestsType');
  expect(extractRequestType('AddMainRequestsType')).toBeNull();
  expect(() => extractRequestType('')).toThrow('Input must be a string');
});
