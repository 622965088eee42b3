import { useState } from 'react';
import type { ListedCountry } from '@/data/countries';
import { MIN_PHONE_NUMBER_LENGTH, textOf } from '../data/account';
import { useCodeRequest } from './useCodeRequest';

type SignInForm = {
  /** The sheet and the screen each name the country in a form of their own. */
  bodyFor: (country: string) => object;
  onSent?: () => void;
  onFailure: (text: string) => void;
};

/** The properties of the phone field and of the button that ask for a member's code. */
export function useSignInForm({ bodyFor, onSent, onFailure }: SignInForm) {
  const request = useCodeRequest();
  const [number, setNumber] = useState('');
  const [country, setCountry] = useState('SA');

  const send = () =>
    request.begin(
      { phone_number: number, privacy_policy_accept: true, ...bodyFor(country) },
      { onSent, cbErr: failure => onFailure(textOf(failure)) },
    );

  return {
    field: {
      value: number,
      onChangeText: setNumber,
      onChangeCountry: ({ cca2 }: ListedCountry) => setCountry(cca2),
    },
    button: { disabled: number.length < MIN_PHONE_NUMBER_LENGTH, loading: request.isSending, onPress: send },
  };
}
