import type { ParseKeys, TFunction } from 'i18next';
import { z } from 'zod';
import { asText } from '@/core/format';
import { startsWithoutSpace, typedAmount } from './rules';
import type { MarketEntry, UnitPart } from './unitDetails';
import { AmountType, calculateTotalAmount } from './unitPrices';

/** What a unit's form holds in lists of their own: parts of the unit, and what it costs. */
export const unitEntries = {
  area: { title: 'unitForm.unitAreaBreakdown', list: 'areas', most: 5 },
  rooms: { title: 'unitForm.additionalRooms', list: 'rooms', most: 5 },
  rental: { title: 'unitForm.rentalDetails', list: 'marketplace.rent', most: 1 },
  sale: { title: 'unitForm.saleDetails', list: 'marketplace.sale', most: 1 },
} as const satisfies Record<string, { title: ParseKeys; list: string; most: number }>;

export type UnitEntryKind = keyof typeof unitEntries;

/** Any of them: a part has its names and its size or number, a price its amounts. */
export type UnitEntry = UnitPart & MarketEntry;

export type PartKind = 'area' | 'rooms';
export type PriceKind = 'rental' | 'sale';

export const isPartKind = (kind: UnitEntryKind): kind is PartKind => kind === 'area' || kind === 'rooms';

const englishName = /^[A-Za-z0-9 ]+$/;
const arabicName = /^[\u0600-\u06FF\s0-9]+$/;

const names = (t: TFunction, part: 'area' | 'room') => {
  const name = (pattern: RegExp, required: string, letters: string) =>
    z
      .string()
      .min(1, required)
      .max(20, t(`unitForm.${part}NameInEnglishCannotExceed`))
      .regex(pattern, letters)
      .regex(startsWithoutSpace, t('unitForm.cannotStartWithSpaces'));
  return {
    name_en: name(
      englishName,
      t(`unitForm.${part}NameInEnglishIsRequired`),
      t(`unitForm.${part}NameInEnglishLetters`),
    ),
    name_ar: name(
      arabicName,
      t(`unitForm.${part}NameInArabicIsRequired`),
      t(`unitForm.${part}NameInArabicLetters`),
    ),
  };
};

type PartSchema = (texts: { t: TFunction }) => z.ZodType<PartValues, PartValues>;

export const areasSchema: PartSchema = ({ t }) =>
  z.object({
    ...names(t, 'area'),
    /** Square metres. */
    value: typedAmount(t, {
      required: t('unitForm.areaSizeIsRequired'),
      negative: t('unitForm.areaSizeMustBe'),
      notNumeric: t('unitForm.areaSizeMustBeNumeric'),
      decimals: t('unitForm.areaSizeMustHaveAtMostTwoDecimalPlaces'),
      zero: t('unitForm.areaCannotBeZero'),
    }),
  });

export const roomsSchema: PartSchema = ({ t }) => z.object({ ...names(t, 'room'), value: z.number() });

export type PartValues = { name_en: string; name_ar: string; value: string | number };

export const partDefaultValues = (kind: PartKind, part?: UnitPart): PartValues => ({
  name_en: part?.name_en ?? '',
  name_ar: part?.name_ar ?? '',
  value: kind === 'rooms' ? Number(part?.value ?? 1) : asText(part?.value),
});

export const getMarketplaceSchema = ({ t }: { t: TFunction }) =>
  z.object({
    amount_type: z.string(),
    market_net_area: z.string(),
    /** Without tax. */
    value: typedAmount(t, {
      required: t('unitForm.amountIsRequired'),
      negative: t('unitForm.amountMustBe'),
      notNumeric: t('unitForm.amountMustBeNumeric'),
      decimals: t('unitForm.amountMustHaveAtMostTwoDecimalPlaces'),
      zero: t('unitForm.amountCannotBeZero'),
    }),
    tax_rate: typedAmount(t, {
      required: t('unitForm.taxRateIsRequired'),
      negative: t('unitForm.taxRateMustBePositive'),
      notNumeric: t('unitForm.taxMustBeNumeric'),
      decimals: t('unitForm.taxMustHaveAtMostTwoDecimalPlaces'),
    }).refine(text => Number(text) <= 100, t('unitForm.taxRateMustBe')),
    deposit: typedAmount(t, {
      required: t('unitForm.bookingDepositIsRequired'),
      negative: t('unitForm.bookingDepositMustBe'),
      notNumeric: t('unitForm.bookingDepositMustBeNumeric'),
      decimals: t('unitForm.bookingDepositMustHaveAtMostTwoDecimalPlaces'),
    }),
  });

export type PriceValues = z.infer<ReturnType<typeof getMarketplaceSchema>>;

export const priceDefaultValues = (entry?: MarketEntry): PriceValues => ({
  amount_type: entry?.amount_type ?? AmountType.TOTAL,
  market_net_area: '',
  value: asText(entry?.price),
  tax_rate: asText(entry?.tax_rate),
  deposit: asText(entry?.deposit),
});

/** The entry as the unit's form holds it. An amount so small that its total is 0 leaves the total as it was. */
export const priceEntry = (values: PriceValues, netArea: string, before?: MarketEntry) => ({
  ...values,
  total_amount: entryTotal(values, netArea) || (before?.total_amount ?? ''),
  price: values.value,
});

export const entryTotal = ({ amount_type, value, tax_rate }: PriceValues, netArea: string) =>
  calculateTotalAmount({ amountType: amount_type, priceAmount: value, taxRate: tax_rate, netArea });
