import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ParseKeys } from 'i18next';
import { useState } from 'react';
import { UserRoles } from '@/core/permissions';
import {
  AllTransactionsFilter,
  FilterListKind,
  type FilterOption,
  getFilterData,
  propertiesSharedSortOptions,
  unitsFilterOptions,
} from '@/data/catalogs';
import { i18n, languageReady } from '@/localization/i18n';
import { AppDropDownSortFilter, type FilterStatusValue } from './AppDropDownSortFilter';
import { PropertiesSortAndFilterDropDown } from './PropertiesSortAndFilterDropDown';

// The sheet's own window has no part in what is chosen.
jest.mock('@/components/sheets/SheetModal', () => ({
  SheetModal: ({ children }: { children: unknown }) => children,
  openSheet: jest.fn(),
  closeSheet: jest.fn(),
}));

beforeAll(() => languageReady);

const { REQUESTS_TAB, VISITOR_TAB, MY_DUES, MOVE_OUT_FILTER, MARKET_EXPLORE } = FilterListKind;

test.each([
  [REQUESTS_TAB, undefined, false, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]],
  [String(REQUESTS_TAB), undefined, true, [1, 2, 5, 6, 7, 8, 9]],
  [VISITOR_TAB, undefined, true, [11, 12, 16]],
  [VISITOR_TAB, UserRoles.serviceProfessional, false, [11, 16]],
  [MY_DUES, undefined, false, [1, 3, 2]],
  [MOVE_OUT_FILTER, undefined, false, [3, 2, 1]],
  [MARKET_EXPLORE, undefined, false, undefined],
  ['all_leases', undefined, false, undefined],
])('a list of kind %p seen by %p (active only: %p) can be filtered by %p', (kind, role, active, ids) =>
  expect(getFilterData(kind, role, active)?.map(({ id }) => id)).toEqual(ids),
);

const press = (role: 'button' | 'radio' | 'checkbox', name: ParseKeys) =>
  fireEvent.press(screen.getByRole(role, { name: i18n.t(name) }));

test.each<[boolean, FilterStatusValue, FilterStatusValue]>([
  [true, [2, 1], []],
  [false, 1, -1],
])('statuses count once they are applied (multiple choice: %p)', (isMultiselect, applied, cleared) => {
  const setValue = jest.fn();
  const role = isMultiselect ? 'checkbox' : 'radio';
  render(
    <AppDropDownSortFilter
      state={[isMultiselect ? [3] : undefined, setValue]}
      data={{ data: AllTransactionsFilter }}
      {...{ isMultiselect }}
    />,
  );
  if (isMultiselect) press(role, 'common.overdue');
  press(role, 'common.outstanding');
  press(role, 'common.paid');
  expect(setValue).not.toHaveBeenCalled();
  press('button', 'common.apply');
  press('button', 'common.clearFilter');
  expect(setValue.mock.calls).toEqual([[applied], [cleared]]);
});

const loads: string[] = [];

function Units() {
  const [sort, setSort] = useState<string>();
  const [ticked, setTicked] = useState<FilterOption[]>();
  return (
    <PropertiesSortAndFilterDropDown
      activeTab="units"
      sortOptions={propertiesSharedSortOptions}
      filterMultiOptions={unitsFilterOptions}
      onSelectSortCB={({ sortBy }) => setSort(sortBy)}
      onSelectMultiOptionsCB={({ units }) => setTicked(units)}
      onApplyPressCB={() => loads.push(`${sort} ${ticked?.map(({ id }) => id)}`)}
    />
  );
}

test('the list loads with the choices, and after Clear without them', () => {
  render(<Units />);
  press('radio', 'nameA2Z');
  press('checkbox', 'properties.add_unit.residentialUnit');
  press('checkbox', 'properties.add_unit.commercialUnit');
  press('checkbox', 'properties.add_unit.residentialUnit');
  press('button', 'common.apply');
  press('button', 'common.clearFilter');
  expect(loads).toEqual(['name 3', 'undefined undefined']);
  expect(screen.queryAllByRole('checkbox', { checked: true })).toEqual([]);
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName(i18n.t('creationDateNew2Old'));
});
