import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { catchHandler } from '@/core/marketHttp';
import type { MarketProfileRecord } from '@/core/store/marketplace';
import { useAppDispatch } from '@/core/store/store';
import { changeAccount, signOut } from './account';

const digitsOf = (text?: string | number | null) => String(text ?? '').replace(/\D/g, '');

/** The digits of a number, without a calling code that is known here. */
export const parsePhoneNumber = (text: string) => digitsOf(text).replace(/^(1|44|49|966)/, '');

/** A number that is held without its calling code may itself begin like one. */
export function nationalNumberOf({ phone_number, dial_code }: MarketProfileRecord) {
  const code = digitsOf(dial_code);
  return phone_number && code && digitsOf(phone_number).startsWith(code)
    ? parsePhoneNumber(phone_number)
    : phone_number;
}

export function useDeleteAccount() {
  const dispatch = useAppDispatch();
  return useChange({
    send: ({ id }: { id: number }) => changeAccount(pathTo('visitors', id), {}),
    onSuccess: () => dispatch(signOut()),
    tell: catchHandler,
  });
}
