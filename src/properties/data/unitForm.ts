/*
 * Carries a unit from the server into an editable form and back. Queries supply the choices,
 * `unitDefaultValues` turns a stored unit or nothing into form values, and the schema checks them.
 * `TransformCreateUnit` then builds the body that `useCreateOrUpdateUnit` sends. The net area
 * links the parts: it is a specification kept as typed text, and prices per square metre are
 * worked out again from it just before sending.
 */
import { useQuery } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import type { UseFormReturn } from 'react-hook-form';
import { z } from 'zod';
import { ApiLinks } from '@/core/apiLinks';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { asText } from '@/core/format';
import { getData, mngmtHttp } from '@/core/http';
import { orMaybeSaved } from '@/core/lostSaves';
import { DEFAULT_STALE_TIME_5_MINUTES } from '@/core/query';
import type { FromServer } from '@/core/records';
import { type HeldFile, idsOf } from '@/data/heldFiles';
import { isMapPosition, type MapPosition } from '@/data/position';
import { i18n } from '@/localization/i18n';
import { detailsKeys, type Named, PropertiesQueryKeys } from './propertiesList';
import { startsWithoutSpace, typedAmount } from './rules';
import type { MarketEntry, UnitAmenity, UnitDetailsModel, UnitPart } from './unitDetails';
import { AmountType, calculateTotalAmount } from './unitPrices';

/**
 * The category a new unit starts in. A stored unit keeps its own, as the default steps in only for
 * null or undefined.
 */
export const RESIDENTIAL_CATEGORY = 2;

/** The specifications that the application knows by their ids. */
export const SpecificationIds = { AREA: 4, ELECTRICITY: 11, WATER: 12 } as const;

/**
 * These serve as computed keys in the schema and in the default values, so the two must keep using
 * the same ids.
 */
const { AREA, ELECTRICITY, WATER } = SpecificationIds;
const { PROPERTIES_LIST } = PropertiesQueryKeys;

/**
 * Its `id` is what the form's `specifications` are keyed by; `formatSpecsBasedOnType` matches the
 * two.
 */
export type UnitSpecificationField = Named &
  FromServer<{
    input_type: string;
    /** Of a counter; none or 0 is no bound. */
    max: number;
    /** Of a choice. */
    options: Named[];
  }>;

/** What the form for a unit offers. */
export type UnitFormMetadata = FromServer<{
  /** Each names its list of specifications, and its options are the types of its units. */
  categories: (Named & { type: string; options: Named[] })[];
  communities: (Named & { map: MapPosition })[];
  /**
   * The key is the `type` of a category, not its id.
   */
  specifications: { [categoryType: string]: UnitSpecificationField[] };
  amenities_residential: UnitAmenity[];
  amenities_commercial: UnitAmenity[];
}>;

/**
 * The key has no parameters because the choices do not depend on a unit. Opening the form again
 * within five minutes uses the cached answer.
 */
export const useUnitInputs = () =>
  useQuery({
    queryKey: [PropertiesQueryKeys.UNIT_INPUTS],
    queryFn: () => getData<UnitFormMetadata>(mngmtHttp, '/rf/units/create/'),
    staleTime: DEFAULT_STALE_TIME_5_MINUTES,
  });

export type CommunityBuilding = Named & FromServer<{ map: MapPosition; year_build: number }>;

/**
 * The community is part of the key, so each has its own cached list and a change of community does
 * not show the buildings of the former one as its own. Without a community, nothing is requested.
 */
export const useCommunityBuildings = (communityID: number | null) =>
  useQuery({
    queryKey: ['CommunityBuildings', communityID],
    queryFn: () =>
      getData<CommunityBuilding[]>(mngmtHttp, '/rf/buildings/', { rf_community_id: communityID }),
    enabled: Boolean(communityID),
  });

/**
 * A function, because the messages are translated when the schema is built. `z.custom` without a
 * check gives a field its type but accepts whatever it holds. With `Boolean` it refuses null and
 * 0, although the type admits null so that an empty form can be expressed.
 */
export const unitFormSchema = ({ t }: { t: TFunction }) => {
  // The limit counts characters, not digits, and letters pass too. The value must be a text or
  // undefined, which is why stored meter numbers go through `asText` before they enter the form.
  const meterNumber = (tooLong: string) =>
    z.string().regex(startsWithoutSpace, t('unitForm.cannotStartWithSpaces')).max(17, tooLong).optional();

  // Where several checks of a field fail, their messages come in the order written here, and the
  // form shows the first. For the year both checks are needed: ' 1900' converts to 1900 and would
  // pass the second one alone.
  return z.object({
    photos_preview: z.custom<HeldFile[]>(),
    category_id: z.number(),
    type: z.custom<number | null>(Boolean, t('unitForm.unitTypeIsRequired')),
    rf_community_id: z.custom<number | null>(Boolean, t('unitForm.communityIsRequired')),
    rf_building_id: z.number().nullable(),
    name: z
      .string()
      .regex(startsWithoutSpace, t('unitForm.cannotStartWithSpaces'))
      .max(20, t('unitForm.unitNameCannotExceed'))
      .min(1, t('unitForm.unitNameIsRequired')),
    /** A number as it came from the unit or its building, or a text as it was typed. */
    year_build: z
      .custom<string | number>()
      .refine(year => startsWithoutSpace.test(asText(year)), t('unitForm.yearBuiltCannotStartWithSpaces'))
      .refine(year => isYearBuilt(asText(year)), t('unitForm.yearShouldBeYear')),
    map: z.custom<MapPosition | null>(),
    /** By the id of what is specified: rooms, baths, floors. */
    specifications: z
      .object({
        [AREA]: typedAmount(t, {
          negative: t('unitForm.netUnitAreaCannotBeNegative'),
          notNumeric: t('unitForm.netUnitAreaMustBe'),
          decimals: t('unitForm.netUnitAreaMustBe'),
          zero: t('unitForm.netUnitAreaCannotBeZero'),
        }).optional(),
        [ELECTRICITY]: meterNumber(t('unitForm.electricityMeterNoCannotExceed')),
        [WATER]: meterNumber(t('unitForm.waterMeterNoCannotExceed')),
      })
      .catchall(z.custom<string | number | null>()),
    areas: z.custom<UnitPart[]>(),
    rooms: z.custom<UnitPart[]>(),
    /** At most one entry each. */
    marketplace: z.object({ rent: z.custom<MarketEntry[]>(), sale: z.custom<MarketEntry[]>() }),
    features: z.custom<UnitAmenity[]>(),
    documents_preview: z.custom<HeldFile[]>(),
    floor_plan_preview: z.custom<HeldFile[]>(),
  });
};

/**
 * Derived from the schema, so a required field added there must also get a value in
 * `unitDefaultValues`, or the code does not compile.
 */
export type UnitFormValues = z.infer<ReturnType<typeof unitFormSchema>>;
export type UnitForm = UseFormReturn<UnitFormValues>;

/** The unit's square metres, as they were typed. */
export const netAreaIn = (form: UnitForm) => form.getValues(`specifications.${AREA}`) ?? '';

/**
 * An empty text passes, since the year is optional and is sent as null. 'abc' becomes NaN and
 * '2000.5' is no whole number, so both fail. The current year is read at each check and is itself
 * allowed.
 */
function isYearBuilt(text: string) {
  const year = Number(text);
  return text === '' || (Number.isInteger(year) && year >= 1900 && year <= new Date().getFullYear());
}

/**
 * The form keeps rent and sale as lists while a stored unit has one entry or none of each. `entry`
 * in `TransformCreateUnit` takes the entry out again.
 */
const listOf = <Item>(item: Item | null | undefined) => (item ? [item] : []);

/** The form for a new unit, or for a stored one. */
export const unitDefaultValues = (unit?: UnitDetailsModel): UnitFormValues => ({
  photos_preview: unit?.images ?? [],
  category_id: unit?.category_id ?? RESIDENTIAL_CATEGORY,
  type: unit?.type_id ?? null,
  rf_community_id: unit?.rf_community_id ?? null,
  rf_building_id: unit?.rf_building_id ?? null,
  name: unit?.name ?? '',
  year_build: unit?.yearBuild ?? '',
  map: isMapPosition(unit?.map) ? unit.map : null,
  specifications: {
    [AREA]: '',
    [ELECTRICITY]: '',
    [WATER]: '',
    ...Object.fromEntries(unit?.specifications?.map(({ id, value }) => [id, valueInForm(id, value)]) ?? []),
  },
  areas: unit?.areas ?? [],
  rooms: unit?.rooms ?? [],
  marketplace: {
    rent: listOf(unit?.marketplaceData.rent),
    sale: listOf(unit?.marketplaceData.sale),
  },
  features: unit?.features ?? [],
  documents_preview: unit?.documents ?? [],
  floor_plan_preview: unit?.floorPlans ?? [],
});

/**
 * Typed as plain numbers so that `includes` takes any id; the literal types of the three constants
 * would not allow that.
 */
const typedIds: number[] = [AREA, ELECTRICITY, WATER];

/**
 * A stored area of 120 becomes '120', as the typed fields need texts. Other values, such as a
 * count of rooms, stay as they are, and undefined becomes null.
 */
const valueInForm = (id: number, value?: string | number | null) =>
  typedIds.includes(id) ? asText(value) : (value ?? null);

/** The values of the specifications that the list names. */
export const formatSpecsBasedOnType = (
  list: UnitSpecificationField[],
  specifications: UnitFormValues['specifications'],
): UnitFormValues['specifications'] =>
  Object.fromEntries(
    Object.entries(specifications).filter(([key]) => list.some(({ id }) => id === Number(key))),
  );

/** What the platform stores of a unit. */
export function TransformCreateUnit({ specifications, features, marketplace, map, ...unit }: UnitFormValues) {
  // Takes the first entry of a list; an empty list gives undefined, which JSON leaves out. At 15%
  // tax, a price of 50 per square metre that held 6900 for 120 square metres is sent as 5750 once
  // the area is 100. A price for the whole unit keeps the total it holds.
  const entry = ([held]: MarketEntry[]) =>
    held?.amount_type === AmountType.SQM ? { ...held, total_amount: withTax(held) } : held;
  // The area may have changed since the entry was made.
  const withTax = ({ price, tax_rate }: MarketEntry) =>
    calculateTotalAmount({
      amountType: AmountType.SQM,
      priceAmount: price,
      taxRate: tax_rate,
      netArea: specifications[AREA],
    });

  // Expects values that passed the schema: `Number(null)` would send a missing type as 0.
  // Specifications without a truthy value are left out, so { 1: 2, 4: '100', 8: 0, 12: '' } sends
  // only 1 and 4. Features join the same list, each with the value 1.
  return {
    name: unit.name,
    rf_building_id: unit.rf_building_id,
    rf_community_id: unit.rf_community_id,
    type_id: Number(unit.type),
    category_id: Number(unit.category_id),
    photos_ids: idsOf(unit.photos_preview),
    specifications: [
      ...Object.entries(specifications)
        .filter(([, value]) => value)
        .map(([rf_specification_id, value]) => ({ rf_specification_id, value })),
      ...features.map(({ id }) => ({ rf_specification_id: id, value: 1 })),
    ],
    year_build: unit.year_build || null,
    map: map ? positionOf(map) : {},
    areas: unit.areas,
    rooms: unit.rooms,
    marketplace: { rent: entry(marketplace.rent), sale: entry(marketplace.sale) },
    floor_plan_ids: idsOf(unit.floor_plan_preview),
    documents_ids: idsOf(unit.documents_preview),
  };
}

export type UnitRequestBody = ReturnType<typeof TransformCreateUnit>;

/**
 * Names each field it passes on, so whatever else a position holds stays out of the request.
 */
const positionOf = ({ latitude, longitude, latitudeDelta, longitudeDelta, ...place }: MapPosition) => ({
  latitude,
  longitude,
  latitudeDelta,
  longitudeDelta,
  formattedAddress: place.formattedAddress,
  districtName: place.districtName,
  mapsLink: place.mapsLink,
  place_id: place.place_id,
});

/** Stores a new unit, or with an id the changes of an old one. */
export const useCreateOrUpdateUnit = (id?: number) =>
  useChange({
    // Only undefined means a new unit; any number, even 0, addresses a stored one. The same test
    // decides below whether the list of properties is restarted, for a new unit, or refreshed, for
    // a changed one.
    send: ({ body }: { body: UnitRequestBody }) =>
      id === undefined
        ? mngmtHttp.post(ApiLinks.units, body)
        : mngmtHttp.put(pathTo(ApiLinks.units, id), body),
    // Communities and buildings count their units.
    refreshes: id === undefined ? detailsKeys : [...detailsKeys, [PROPERTIES_LIST]],
    restarts: id === undefined ? [[PROPERTIES_LIST]] : [],
    success: i18n.t('common.success'),
    tell: id === undefined ? orMaybeSaved() : undefined,
  });
