import type { TFunction } from 'i18next';
import { invoiceBody, invoiceSchema, invoiceValues } from './invoiceSettings';

const schema = invoiceSchema(((key: string) => key.replace('settings.invoiceSetting.', '')) as TFunction);

// Numbers where texts are expected, as the platform may send them.
const stored = invoiceValues({
  id: 1,
  company_name: 'Vora',
  address: 'Riyadh',
  vat: 0,
  vat_number: 310245881700003 as never,
  cr_number: 1010458817 as never,
});

test.each([
  [{}, undefined],
  [{ companyName: ' ' }, 'required.companyName'],
  [{ address: '' }, 'required.address'],
  [{ vat: '' }, 'required.vat'],
  [{ vat: 'none' }, 'required.vat'],
  [{ vat: '.5' }, 'required.vat'],
  [{ vatNo: '' }, 'required.vatNo'],
  [{ vatNo: '31024588170000' }, 'wrongLength.vatNo'],
  [{ vatNo: '3102458817000030' }, 'wrongLength.vatNo'],
  [{ vatNo: '31024588170000x' }, 'digitsOnly.vatNo'],
  [{ crNo: '10104588170' }, 'wrongLength.crNo'],
])('%j is answered with %s', (typed, message) => {
  expect(schema.safeParse({ ...stored, ...typed }).error?.issues[0]?.message).toBe(message);
});

test('the rate is the whole number at the start, on whichever side its sign stands', () => {
  const rates = ['0', ' 15%', '%15', '٪ 15', '7.5'].map(vat => invoiceBody({ ...stored, vat }).vat);
  expect(rates).toEqual([0, 15, 15, 15, 7]);
});
