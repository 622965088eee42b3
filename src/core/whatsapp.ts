import { CancelledError } from '@tanstack/react-query';
import { openOwnLink } from '@/device/openLink';
import { AlertHelper } from './alerts';
import BrandConfig from './config/tenant';
import { countriesQuery } from './countries';
import { mapErrors } from './errors';
import { queryClient } from './query';
import { store } from './store/store';

const greeting = 'السلام عليكم ورحمة الله وبركاته';
const international = /^(\+|00)/;

/** The number with its dial prefix, or the support number where the company's can't be formed. */
async function phoneOf(number?: string | null, countryCode?: string | null) {
  if (!number) return BrandConfig.supportNumber;
  if (international.test(number)) return number;
  const known = store.getState().user.countries;
  const countries = known.length > 0 ? known : await queryClient.fetchQuery(countriesQuery);
  const country = countries.find(({ Iso2 }) => Iso2 === (countryCode || 'SA'));
  return country?.Dial ? country.Dial + number : BrandConfig.supportNumber;
}

/** Opens a chat with the company, the greeting typed in. */
export async function openWhatsUpNumber(number?: string | null, countryCode?: string | null) {
  try {
    const phone = (await phoneOf(number, countryCode)).replace(international, '');
    const chat = `whatsapp://send?text=${encodeURIComponent(greeting)}&phone=${encodeURIComponent(phone)}`;
    if (!(await openOwnLink(chat))) AlertHelper.showError();
  } catch (failure) {
    // Who has signed out meanwhile asks no more.
    if (!(failure instanceof CancelledError)) mapErrors(failure);
  }
}
