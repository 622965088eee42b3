import type { TFunction } from 'i18next';
import { z } from 'zod';

export const startsWithoutSpace = /^(?!\s)/;

const twoDecimals = /^\d+(\.\d{0,2})?$/;

type AmountMessages = {
  required?: string;
  negative: string;
  notNumeric: string;
  decimals: string;
  zero?: string;
};

/** A number as it was typed. An empty text breaks only the rule that something is required. */
export const typedAmount = (t: TFunction, { required, zero, ...messages }: AmountMessages) =>
  z
    .string()
    .regex(startsWithoutSpace, t('unitForm.cannotStartWithSpaces'))
    .refine(text => !required || text !== '', required)
    .refine(text => !(Number.parseFloat(text) < 0), messages.negative)
    .refine(text => !Number.isNaN(Number(text)), messages.notNumeric)
    .refine(text => text === '' || twoDecimals.test(text), messages.decimals)
    .refine(text => !zero || Number.parseFloat(text) !== 0, zero);
