import { AxiosError } from 'axios';
import { Linking } from 'react-native';
import { AlertHelper } from './alerts';
import { mngmtHttp } from './http';
import { logOut, storeCountries } from './session';
import { store } from './store/store';
import { openWhatsUpNumber } from './whatsapp';

const countries = [
  { Iso2: 'SA', Dial: '966', Name: 'Saudi Arabia' },
  { Iso2: 'AE', Dial: '+971', Name: 'United Arab Emirates' },
];

test('a press before the countries are known reads them first, and only who is still there hears that it could not', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const showError = jest.spyOn(AlertHelper, 'showError');
  const get = jest.spyOn(mngmtHttp, 'get').mockRejectedValueOnce(new AxiosError());
  await openWhatsUpNumber('551234567');
  expect([open.mock.calls.length, showError.mock.calls.length]).toEqual([0, 1]);

  get.mockReturnValueOnce(new Promise(() => {}));
  const pressed = openWhatsUpNumber('551234567');
  await store.dispatch(logOut());
  await pressed;
  expect([open.mock.calls.length, showError.mock.calls.length]).toEqual([0, 1]);

  get.mockResolvedValueOnce({ data: { message: countries } });
  await openWhatsUpNumber('551234567');
  expect(String(open.mock.lastCall)).toMatch(/phone=966551234567$/);
  showError.mockRestore();
});

test.each([
  ['551234567', undefined, '966551234567'],
  ['551234567', 'AE', '971551234567'],
  ['966551234567', 'SA', '966966551234567'],
  ['+971551234567', 'SA', '971551234567'],
  ['00971551234567', 'SA', '971551234567'],
  ['551234567', 'XX', '966920000000'],
  [null, 'SA', '966920000000'],
])('the chat with %p of %p goes to %s', async (number, country, phone) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  store.dispatch(storeCountries(countries));
  await openWhatsUpNumber(number, country);
  expect(new URL(String(open.mock.lastCall)).searchParams.get('phone')).toBe(phone);
});

test('a phone without WhatsApp says that nothing has opened', async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No application opens whatsapp:.'));
  const showError = jest.spyOn(AlertHelper, 'showError');
  await openWhatsUpNumber('551234567');
  expect(showError).toHaveBeenCalledTimes(1);
});
