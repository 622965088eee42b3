import { i18n } from '@/localization/i18n';
import { flowFault, flowPayload, flowValues } from './flowForm';
import {
  type SubcategoryValues,
  subcategoryBody,
  subcategoryOf,
  subcategorySchema,
  subcategoryValues,
} from './subcategoryForm';
import { typeSchema, typeValues } from './typeForm';

const { t } = i18n;
const names = { id: 1, name_en: 'Pests', name_ar: 'الحشرات' };

test.each([
  [{ fee_type: 'free', price: 'left over' }, undefined],
  [{ fee_type: 'fixed' }, 'priceRequired'],
  [{ fee_type: 'fixed', price: ' ' }, 'priceRequired'],
  [{ fee_type: 'fixed', price: '0' }, undefined],
  [{ fee_type: 'fixed', price: '1,5' }, 'priceNotANumber'],
  [{ fee_type: 'fixed', price: '-5' }, 'priceNotANumber'],
  [{ fee_type: 'range' }, 'rangeRequired'],
  [{ fee_type: 'range', fee_from: '100', fee_to: '100' }, 'rangeRequired'],
  [{ fee_type: 'range', fee_from: '90', fee_to: '100.5' }, undefined],
  [{ fee_type: 'range', fee_from: '', fee_to: '50' }, undefined],
  [{ fee_type: 'range', fee_from: 'a', fee_to: '50' }, 'priceNotANumber'],
] as const)('the fee %j has the fault %s', (fee, fault) => {
  const { error } = typeSchema(t).safeParse({ ...typeValues(names), ...fee });
  expect(error?.issues.map(({ message }) => message)).toEqual(fault && [t(`serviceCatalogue.${fault}`)]);
});

test('blanks are no name', () => {
  const blank = { id: 1, name_en: ' ', name_ar: '  ' };
  const wrongIn = ({ error }: { error?: { issues: { path: PropertyKey[] }[] } }) =>
    error?.issues.map(({ path }) => path[0]);
  expect(wrongIn(typeSchema(t).safeParse(typeValues(blank)))).toEqual(['name_en', 'name_ar']);
  const subcategory = subcategoryValues({ ...blank, is_all_day: 1, working_days: ['monday'] });
  expect(wrongIn(subcategorySchema(t).safeParse({ ...subcategory, available_for: ['all'] }))).toEqual([
    'name_en',
    'name_ar',
  ]);
});

test('a stored price of 0 can be saved again', () => {
  expect(typeSchema(t).safeParse(typeValues({ ...names, fee_type: 'fixed', price: 0 })).success).toBe(true);
});

test.each([
  ['09:00 PM', '08:00 AM', false],
  ['12:00 PM', '12:00 AM', false],
  ['12:00 AM', '01:00 AM', true],
  ['09:00 AM', '09:00 AM', true],
  ['14:00:00', '01:00 PM', false],
  ['09:00 AM', null, false],
])('hours from %s to %s can be saved: %s', (start, end, isValid) => {
  const values = {
    ...subcategoryValues({ ...names, working_days: ['monday'], start, end }),
    available_for: ['all'],
  };
  expect(subcategorySchema(t).safeParse(values).success).toBe(isValid);
});

test('a sub-category that is offered everywhere stays so, wherever that will be', () => {
  const selects = {
    communities: { data: [{ id: 1, type: 'community' as const }] },
    buildings: { data: [{ id: 1, type: 'building' as const }] },
  };
  const sent = (flags: object) =>
    subcategoryValues({ ...names, selects: { ...selects, ...flags } }).available_for;
  expect(sent({ hasAllcommunity: true, hasAllbuildings: true })).toEqual(['all']);
  expect(sent({ hasAllcommunity: true })).toEqual(['all_community', { id: 1, type: 'building' }]);
});

test.each([
  [['all'], { hours: 'ALL_DAY', times: { start: '', end: '' } }],
  [['all_community', { id: 1, type: 'building' }], {}],
  [['all_building', { id: 1, type: 'community' }], {}],
  [[1, 2].map(id => ({ id, type: 'community' })), {}],
])('a sub-category saved for %j begins so in the next form', (available_for, hours) => {
  const stored = { ...names, working_days: ['monday' as const], start: '09:00 AM', end: '05:00 PM' };
  const saved = { ...subcategoryValues(stored), ...hours, available_for } as SubcategoryValues;
  const next = { ...stored, ...subcategoryOf(subcategoryBody(saved, 1)) };
  expect(subcategoryValues(next)).toEqual(saved);
});

test('hours that were picked earlier are not sent for work that is done all day', () => {
  const values = subcategoryValues({ ...names, is_all_day: '1', start: '09:00 AM', end: '05:00 PM' });
  expect(JSON.stringify(subcategoryBody(values, 1))).not.toMatch(/start|end/);
});

test.each([
  ['1.5', 'day', 'abc', 'noticeNotWhole'],
  ['', 'day', '2.5', 'capacityNotWhole'],
  ['', '', '5', 'periodRequired'],
  ['', '', '', undefined],
  ['-1', 'week', '0', undefined],
])('a notice of "%s" with a capacity by "%s" of "%s" has the fault %s', (notice, period, value, fault) => {
  const values = flowValues({ submit_request_before_value: notice });
  values.capacityData = { capacity_type: 'custom', capacity_custom_type: period, capacity_value: value };
  expect(flowFault(values)).toBe(fault);
});

test('a capacity without a period is no limit', () => {
  const payload = flowPayload(flowValues({ capacity_type: '', capacity_value: 7 }), 2);
  expect(payload).toMatchObject({ capacity_type: '', capacity_value: '' });
});
