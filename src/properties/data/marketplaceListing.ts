import type { TFunction } from 'i18next';
import { z } from 'zod';
import { useChange } from '@/core/change';
import { mngmtHttp } from '@/core/http';
import { type HeldFile, idsOf } from '@/data/heldFiles';
import { PropertiesQueryKeys } from './propertiesList';
import type { UnitAmenity, UnitDetailsModel } from './unitDetails';
import { AmountType } from './unitPrices';

const twoDecimals = /^\d+(\.\d{1,2})?$/;

/** A number that was typed; one that never was has a message of its own. */
const amount = (t: TFunction, required: string) =>
  z
    .string(required)
    .refine(text => text.trim() !== '' && !Number.isNaN(Number(text)), t('dashboard.ownerFlow.phoneNotValid'))
    .regex(twoDecimals, t('mustBeDecimalWithTwoPlaces'));

export const AddingUnitListingValidationSchema = (t: TFunction) =>
  z.object({
    listing_type: z.enum(['rent', 'sale']),
    amount_type: z.enum(AmountType),
    value: amount(t, t('valueIsRequired')),
    tax_rate: amount(t, `${t('unitForm.applicableTax')} ${t('isRequired')}`).refine(
      text => Number(text) <= 100,
      t('unitForm.taxRateMustBe'),
    ),
    deposit: amount(t, `${t('unitForm.bookingDeposit')} ${t('isRequired')}`),
    description: z.string().max(1000, t('maximumNumberOfCharacters')).optional(),
    floor_plans: z.custom<HeldFile[]>(),
    /** Those of the unit that are shown. */
    features: z.array(z.number()),
  });

export type ListingValues = z.infer<ReturnType<typeof AddingUnitListingValidationSchema>>;

const textOf = (value?: string | number | null) => (value == null ? undefined : String(value));

/** Begins with what the unit costs already: its rent, else its sale price. */
export function listingDefaultValues(unit?: UnitDetailsModel): Partial<ListingValues> {
  const { rent, sale } = unit?.marketplaceData ?? {};
  const entry = rent ?? sale;
  return {
    listing_type: sale && !rent ? 'sale' : 'rent',
    amount_type: !entry || entry.amount_type === AmountType.TOTAL ? AmountType.TOTAL : AmountType.SQM,
    value: textOf(entry?.price),
    tax_rate: textOf(entry?.tax_rate),
    deposit: textOf(entry?.deposit),
    floor_plans: [],
    features: [],
  };
}

export const listingBody = (
  rf_unit_id: number | undefined,
  { listing_type, value, tax_rate, deposit, floor_plans, features, ...listing }: ListingValues,
  offered: UnitAmenity[],
) => ({
  ...listing,
  rf_unit_id,
  type: listing_type,
  price: Number(value),
  deposit: Number(deposit),
  tax_rate: Number(tax_rate),
  floor_plan_ids: idsOf(floor_plans),
  features:
    offered.length > 0 &&
    offered.map(({ id }) => ({ rf_specification_id: id, value: Number(features.includes(id)) })),
});

export const useAddOrUpdateMarketPlaceInUnit = () =>
  useChange({
    send: ({ body }: { body: ReturnType<typeof listingBody> }) =>
      mngmtHttp.post('/rf/units/market-place', body),
    refreshes: [[PropertiesQueryKeys.UNIT_DETAILS]],
  });
