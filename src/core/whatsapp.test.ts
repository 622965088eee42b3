import { Linking } from 'react-native';
import { AlertHelper } from './alerts';
import { storeCountries } from './session';
import { store } from './store/store';
import { openWhatsUpNumber } from './whatsapp';

test.each([
  ['551234567', undefined, '966551234567'],
  ['551234567', 'AE', '971551234567'],
  ['966551234567', 'SA', '966966551234567'],
  ['+971551234567', 'SA', '971551234567'],
  ['00971551234567', 'SA', '971551234567'],
  ['551234567', 'XX', '966920000000'],
  [null, 'SA', '966920000000'],
])('the chat with %p of %p goes to %s', (number, country, phone) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  store.dispatch(
    storeCountries([
      { Iso2: 'SA', Dial: '966', Name: 'Saudi Arabia' },
      { Iso2: 'AE', Dial: '+971', Name: 'United Arab Emirates' },
    ]),
  );
  openWhatsUpNumber(number, country);
  expect(new URL(String(open.mock.lastCall)).searchParams.get('phone')).toBe(phone);
});

test('a phone without WhatsApp says that nothing has opened', async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No application opens whatsapp:.'));
  const showError = jest.spyOn(AlertHelper, 'showError');
  await openWhatsUpNumber('551234567');
  expect(showError).toHaveBeenCalledTimes(1);
});
