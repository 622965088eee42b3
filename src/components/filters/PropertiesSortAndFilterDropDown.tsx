import type { ParseKeys } from 'i18next';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { closeSheet } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import { gutter, rV } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import {
  type FilterOption,
  type FilterOptionGroup,
  LeasesArchiveDefaultSortObj,
  LeasesDefaultSortObj,
  PropertiesDefaultSortObj,
  type SortOption,
} from '@/data/catalogs';
import { FilterSheet, RowMark } from './FilterSheet';
import { MainRadioButton } from './MainRadioButton';

const defaultSorts = {
  buildings: PropertiesDefaultSortObj,
  units: PropertiesDefaultSortObj,
  communities: PropertiesDefaultSortObj,
  all_leases: LeasesDefaultSortObj,
  archive: LeasesArchiveDefaultSortObj,
};

type ListKind = keyof typeof defaultSorts;

/** The default sort of each kind of list: its row, or the row's id. */
export function defaultSort(wantsRecords: true): Record<string, SortOption>;
export function defaultSort(wantsRecords?: false): Record<string, number>;
export function defaultSort(wantsRecords = false) {
  return Object.fromEntries(
    Object.entries(defaultSorts).map(([kind, row]) => [kind, wantsRecords ? row : row.id]),
  );
}

/** One row, or after Clear the default rows by kind, in which a list finds neither field nor direction. */
export type SortChoice = Partial<SortOption> & { [Kind in ListKind]?: SortOption };

/** The ticked rows by kind; after Clear an empty list, in which a list finds no rows. */
export type FilterChoice = { [kind: string]: FilterOption[] | undefined };

export type PropertyFilterOptions = {
  /** The kind of list whose choices are shown. */
  activeTab?: string;
  sortOptions?: readonly SortOption[];
  onSelectSortCB?: (choice: SortChoice) => void;
  filterMultiOptions?: readonly FilterOptionGroup[];
  onSelectMultiOptionsCB?: (choice: FilterChoice) => void;
  /** The list loads again. It runs with what the other two callbacks have changed. */
  onApplyPressCB?: () => void;
};

type PropertiesSortAndFilterDropDownProps = PropertyFilterOptions & {
  /** Apply is off while the value is missing; nothing is written to it. */
  state?: readonly [unknown, unknown];
  placeholder?: string;
  disabled?: boolean;
  isMultiselect?: boolean;
  modalID?: string;
};

const noTicks: FilterChoice = { buildings: [], units: [], communities: [], all_leases: [], archive: [] };

/** Sorts and narrows the property and lease lists. Every choice is handed over at once. */
export function PropertiesSortAndFilterDropDown({
  state,
  isMultiselect = false,
  modalID = 'MODAL_ID',
  activeTab = '',
  ...props
}: PropertiesSortAndFilterDropDownProps) {
  const { t } = useTranslation();
  const [sorts, setSorts] = useState(defaultSort());
  const [ticks, setTicks] = useState(noTicks);
  const ticked = ticks[activeTab] ?? [];

  const selectSort = (row: SortOption) => {
    setSorts({ ...sorts, [activeTab]: row.id });
    props.onSelectSortCB?.(row);
  };
  const onCheckItem = (row: FilterOption) => {
    const others = ticked.filter(({ id }) => id !== row.id);
    const next = { ...ticks, [activeTab]: others.length < ticked.length ? others : [...ticked, row] };
    setTicks(next);
    props.onSelectMultiOptionsCB?.(next);
  };

  // The list must load with the cleared choices, so it is told once it has been drawn with them.
  const [clearings, setClearings] = useState(0);
  const reload = useEffectEvent(() => props.onApplyPressCB?.());
  useEffect(() => {
    if (clearings > 0) reload();
  }, [clearings]);

  const onClearButtonPress = () => {
    setTicks({ ...ticks, [activeTab]: [] });
    setSorts(defaultSort());
    props.onSelectSortCB?.(defaultSort(true));
    props.onSelectMultiOptionsCB?.([] as object as FilterChoice);
    setClearings(clearings + 1);
  };
  const apply = () => {
    void closeSheet(modalID);
    props.onApplyPressCB?.();
  };

  return (
    <FilterSheet
      id={modalID}
      title={props.placeholder ?? t('common.filter')}
      disabled={props.disabled}
      onApply={apply}
      applyDisabled={state !== undefined && !isMultiselect && (state[0] === null || state[0] === undefined)}
      onClear={onClearButtonPress}
    >
      {props.sortOptions?.map(row => (
        <MainRadioButton
          key={row.id}
          label={t(row.translationName)}
          value={row}
          checked={sorts[activeTab] === row.id}
          onSelect={selectSort}
          styleRadioCircle={styles.circle}
        />
      ))}
      {props.filterMultiOptions?.map(({ title, data }) => (
        <View key={title}>
          <AppText variation="h5" style={styles.heading}>
            {t(title)}
          </AppText>
          {data.map(row => {
            const checked = ticked.some(({ id }) => id === row.id);
            return (
              <Pressable
                key={row.id}
                role="checkbox"
                aria-checked={checked}
                onPress={() => onCheckItem(row)}
                style={styles.row}
              >
                <AppText variation="bodyText">{t(row.translationName as ParseKeys)}</AppText>
                <RowMark checked={checked} />
              </Pressable>
            );
          })}
        </View>
      ))}
    </FilterSheet>
  );
}

const styles = StyleSheet.create({
  circle: { marginEnd: 0 },
  heading: { paddingHorizontal, marginTop: rV(15), marginBottom: rV(10) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: Math.max(rV(35), 44),
    paddingHorizontal: gutter,
  },
});
