import type { TFunction } from 'i18next';
import { AddBuildingSchema, buildingDefaultValues } from './buildingForm';
import { getMarketplaceSchema, priceDefaultValues, priceEntry } from './unitEntries';
import {
  formatSpecsBasedOnType,
  TransformCreateUnit,
  type UnitFormValues,
  unitDefaultValues,
  unitFormSchema,
} from './unitForm';
import { calculateTotalAmount } from './unitPrices';

/**
 * Returns the last part of a key, so 'unitForm.unitNameIsRequired' reads 'unitNameIsRequired' in
 * the tables below.
 */
const t = ((key: string) => key.split('.').at(-1)) as TFunction;

/**
 * The least that the schema accepts: type, community and name are set and the rest are defaults. A
 * message in a case therefore comes from the one field it changes.
 */
const unit: UnitFormValues = { ...unitDefaultValues(), type: 1, rf_community_id: 5, name: 'A 1' };

/** The first message of a field, as the form shows it. */
const messageAt = (
  path: string,
  result: { error?: { issues: { path: PropertyKey[]; message: string }[] } },
) => result.error?.issues.find(issue => issue.path.join('.') === path)?.message;

test('a unit says what is wrong with it', () => {
  // Worked out at run time, because the schema compares with the current year and a fixed year
  // would become valid one day.
  const nextYear = String(new Date().getFullYear() + 1);
  // A path such as 'specifications.4' replaces one key inside the nested object and keeps the
  // others; any other path replaces a field of the unit itself.
  const inForm = (path: string, value: string): UnitFormValues => {
    const id = /^specifications\.(\d+)$/.exec(path)?.[1];
    return id
      ? { ...unit, specifications: { ...unit.specifications, [id]: value } }
      : { ...unit, [path]: value };
  };
  // An undefined message means that the value is accepted. Pairs sit on both sides of a limit: 20
  // and 21 letters, 17 and 18 digits, 1899 and 1900.
  const cases = [
    ['name', '', 'unitNameIsRequired'],
    ['name', ' A', 'cannotStartWithSpaces'],
    ['name', 'A'.repeat(21), 'unitNameCannotExceed'],
    ['name', 'A'.repeat(20), undefined],
    ['year_build', '', undefined],
    ['year_build', '1899', 'yearShouldBeYear'],
    ['year_build', '1900', undefined],
    ['year_build', '2000.5', 'yearShouldBeYear'],
    ['year_build', nextYear, 'yearShouldBeYear'],
    ['specifications.4', '', undefined],
    ['specifications.4', '12.', undefined],
    ['specifications.4', '12.345', 'netUnitAreaMustBe'],
    ['specifications.4', 'abc', 'netUnitAreaMustBe'],
    ['specifications.4', '-5', 'netUnitAreaCannotBeNegative'],
    ['specifications.4', '0', 'netUnitAreaCannotBeZero'],
    ['specifications.4', ' 12', 'cannotStartWithSpaces'],
    ['specifications.11', '1'.repeat(17), undefined],
    ['specifications.12', '1'.repeat(18), 'waterMeterNoCannotExceed'],
  ] as const;
  const schema = unitFormSchema({ t });
  for (const [path, value, message] of cases) {
    // Path and value are compared along with the message so that a failing case names itself.
    expect([path, value, messageAt(path, schema.safeParse(inForm(path, value)))]).toEqual([
      path,
      value,
      message,
    ]);
  }
  expect(messageAt('type', schema.safeParse({ ...unit, type: null }))).toBe('unitTypeIsRequired');
});

test('a price says what is wrong with it, and knows its total', () => {
  const schema = getMarketplaceSchema({ t });
  const price = { ...priceDefaultValues(), value: '50', tax_rate: '15', deposit: '0' };
  const cases = [
    ['value', '', 'amountIsRequired'],
    ['value', '٥٠', 'amountMustBeNumeric'],
    ['value', '1.234', 'amountMustHaveAtMostTwoDecimalPlaces'],
    ['value', '0', 'amountCannotBeZero'],
    ['tax_rate', '0', undefined],
    ['tax_rate', '100.5', 'taxRateMustBe'],
    ['deposit', '-1', 'bookingDepositMustBe'],
  ] as const;
  for (const [path, value, message] of cases) {
    expect([path, value, messageAt(path, schema.safeParse({ ...price, [path]: value }))]).toEqual([
      path,
      value,
      message,
    ]);
  }

  // A total price ignores the empty area: 999.99 × 1.05 = 1049.9895, which rounds to 1050.
  const gross = { amountType: 'total', priceAmount: '999.99', taxRate: 5, netArea: '' };
  expect(calculateTotalAmount(gross)).toBe(1050);
  // In binary, the total lies just under its half.
  expect(calculateTotalAmount({ ...gross, priceAmount: '1750', taxRate: '15' })).toBe(2013);
  // 50 a square metre × 120 × 1.15 = 6900.
  expect(priceEntry({ ...price, amount_type: 'sqm' }, '120').total_amount).toBe(6900);
  // 0.4 without tax rounds to 0, and the entry is then expected to keep the total of 7 that it was
  // given.
  const nearlyNothing = { ...price, value: '0.4', tax_rate: '0' };
  expect(priceEntry(nearlyNothing, '', { total_amount: 7 }).total_amount).toBe(7);
});

test('the platform gets what it stores, and no more', () => {
  const nothing = {
    photos_ids: [],
    specifications: [],
    areas: [],
    rooms: [],
    floor_plan_ids: [],
    documents_ids: [],
  };
  // The empty year becomes null and the missing map an empty object. `toEqual` ignores undefined
  // properties, so `{}` also matches a marketplace whose rent and sale are undefined.
  expect(TransformCreateUnit(unit)).toEqual({
    ...nothing,
    name: 'A 1',
    rf_building_id: null,
    rf_community_id: 5,
    type_id: 1,
    category_id: 2,
    year_build: null,
    map: {},
    marketplace: {},
  });

  // The empty text and the 0 are to be dropped. Both prices hold totals that no longer fit an area
  // of 100, to show which one is worked out again: 50 × 100 × 1.15 = 5750.
  const filled: UnitFormValues = {
    ...unit,
    specifications: { 12: '', 8: 0, 4: '100', 1: 2 },
    features: [{ id: 9 }, { id: 7 }],
    marketplace: {
      rent: [{ id: 3, price: 50, tax_rate: 15, amount_type: 'sqm', total_amount: 6900 }],
      sale: [{ id: 4, price: 50, tax_rate: 15, amount_type: 'total', total_amount: 1 }],
    },
  };
  const { specifications, marketplace } = TransformCreateUnit(filled);
  // Ids of specifications are texts because they come from object keys, which JavaScript lists in
  // ascending order for whole numbers; ids of features stay numbers.
  expect(specifications).toEqual([
    { rf_specification_id: '1', value: 2 },
    { rf_specification_id: '4', value: '100' },
    { rf_specification_id: 9, value: 1 },
    { rf_specification_id: 7, value: 1 },
  ]);
  // The area has changed since: only a price for a square metre depends on it.
  expect(marketplace).toMatchObject({ rent: { total_amount: 5750 }, sale: { total_amount: 1 } });

  // Filtering by type goes by id alone, so the 0 under 8 survives here although the request body
  // leaves it out.
  const commercial = [4, 8].map(id => ({ id, input_type: 'text' }));
  expect(formatSpecsBasedOnType(commercial, filled.specifications)).toEqual({ 4: '100', 8: 0 });
});

test('a building may be without a year, but not of any year', () => {
  const schema = AddBuildingSchema(t);
  const messageFor = (year_build: string) =>
    messageAt('year_build', schema.safeParse({ ...buildingDefaultValues(), year_build }));
  // Looser than the unit's own form, which refuses '0' and a fraction such as '1999.5'.
  for (const year of ['', '0', '1900', '1999.5']) expect(messageFor(year)).toBeUndefined();
  for (const year of ['1899', '3000', 'new']) expect(messageFor(year)).toMatch(/^yearRange\d{4}$/);
});
