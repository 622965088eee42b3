import { availableForOf, selectionOf } from './assignment';
import { assignmentsOf, categorySelectionOf } from './categories';

const communities = [
  { id: 7, type: 'community' },
  { id: 2, type: 'community' },
] as const;
const building = { id: 7, type: 'building' } as const;

test.each([
  [true, true, ['all']],
  [true, false, ['all_community', building]],
  [false, true, ['all_building', ...communities]],
  [false, false, [...communities, building]],
])(
  'with all communities %s and all buildings %s, the properties sent',
  (hasAllcommunity, hasAllbuildings, sent) => {
    const propertiesAllData = ['all' as const, building, ...communities];
    expect(availableForOf(selectionOf({ hasAllcommunity, hasAllbuildings, propertiesAllData }))).toEqual(
      sent,
    );
  },
);

test('stored categories go back in the order of their ids, with what else they hold and no empty sub-category', () => {
  const stored = [
    { category_id: 10, subcategory_id: 9, name: 'kept' },
    { category_id: 3, subcategory_id: null },
    { category_id: 10, subcategory_id: 4 },
  ];
  expect(assignmentsOf(categorySelectionOf(stored))).toStrictEqual([
    { category_id: 3 },
    stored[0],
    stored[2],
  ]);
});
