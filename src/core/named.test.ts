/*
 * Checks the Arabic branch of the joining: null, empty and absent names vanish before the comma
 * goes in.
 */
import { getNames, joinNames } from './named';

jest.mock('./theme/scale', () => ({ IS_RTL: true }));

test('Arabic lists take the Arabic comma, and leave no gap for a missing name', () => {
  expect(joinNames(['الرياض', null, '', 'الياسمين'])).toBe('الرياض، الياسمين');
  expect(getNames([{ name: 'فيلا 1' }, {}, { name: 'فيلا 2' }])).toBe('فيلا 1، فيلا 2');
});
