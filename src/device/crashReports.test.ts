/*
 * Runs the hooks that startCrashReports hands to a replaced Sentry.init, and checks that
 * breadcrumbs and exceptions lose the queries of their addresses.
 */
import * as Sentry from '@sentry/react-native';

jest.mock('@sentry/react-native', () => ({ init: jest.fn() }));

test('a crash report names no more of an address than its path', () => {
  const { startCrashReports } = jest.requireActual<typeof import('./crashReports')>('./crashReports');
  startCrashReports();
  const [options] = jest.mocked(Sentry.init).mock.lastCall ?? [];
  const found = 'https://platform.example/contacts?search=1089345671';
  // Here the address stands within a sentence: the query has to go up to the next space, and the
  // word after it has to stay.
  const key = 'GET https://maps.example/geocode?latlng=24.7,46.6&key=secret failed';
  expect(
    options?.beforeBreadcrumb?.({
      type: 'http',
      message: key,
      data: { url: found, status: 200, arguments: [key] },
    }),
  ).toEqual({
    type: 'http',
    message: 'GET https://maps.example/geocode failed',
    data: {
      url: 'https://platform.example/contacts',
      status: 200,
      arguments: ['GET https://maps.example/geocode failed'],
    },
  });
  const event = { type: undefined, exception: { values: [{ value: key }] } };
  // The undefined type can be left out here, since toEqual ignores such properties.
  expect(options?.beforeSend?.(event, {})).toEqual({
    exception: { values: [{ value: 'GET https://maps.example/geocode failed' }] },
  });
});
