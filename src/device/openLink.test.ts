import { Linking } from 'react-native';
import { AlertHelper } from '@/core/alerts';
import { isWebAddress, openAnswer, openLink } from './openLink';

test.each([
  ['https://files.example/lease.pdf', true, true],
  ['tel:+966500000001', true, false],
  ['mailto:office@vora.example', true, false],
  ['kivo://AddMainRequestsType', false, false],
  ['whatsapp://send?phone=1', false, false],
  ['javascript:alert(1)//https://', false, false],
  ['file:///data/user/0/secret.pdf', false, false],
  [null, false, false],
])('%p from the server opens: %p, loads: %p', async (address, opens, loads) => {
  const open = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  const showError = jest.spyOn(AlertHelper, 'showError').mockClear();
  await openLink(address);
  expect([open.mock.calls.length, showError.mock.calls.length]).toEqual(opens ? [1, 0] : [0, 1]);
  expect(isWebAddress(address)).toBe(loads);

  open.mockClear();
  await openAnswer(Promise.resolve(address)).catch(() => {});
  expect(open).toHaveBeenCalledTimes(Number(loads));
});
