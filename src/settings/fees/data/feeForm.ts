import type { TFunction } from 'i18next';
import { z } from 'zod';
import { requiredText } from '@/core/rules';

export function addOrEditFeesSchema(t: TFunction) {
  const name = (missing: string, letters: RegExp, otherLetters: string) =>
    requiredText(missing).regex(letters, otherLetters).max(20, t('nameCannotExceed20Characters'));
  return z.object({
    arabic_fee_name: name(
      t('arabicNameIsRequired'),
      /^[\u0600-\u06FF\d\s]*$/,
      t('nameCanOnlyContainArabicLettersNumbersAndSpace'),
    ),
    english_fee_name: name(
      t('englishNameIsRequired'),
      /^[a-zA-Z\d\s]*$/,
      t('nameCanOnlyContainLettersNumbersAndSpace'),
    ),
  });
}
