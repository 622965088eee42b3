import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { MainInput } from '@/components/inputs/MainInput';
import { PressArea } from '@/components/inputs/SearchInput';
import type { TextFieldRef } from '@/components/inputs/TextField';
import { gutter } from '@/core/theme/scale';
import { getFilterData } from '@/data/catalogs';
import { SearchIcon } from '@/icons/marketplace';
import { AppDropDownSortFilter, type FilterStatusPair } from './AppDropDownSortFilter';
import {
  PropertiesSortAndFilterDropDown,
  type PropertyFilterOptions,
} from './PropertiesSortAndFilterDropDown';

type KivoSearchInputWithFilterProps = {
  /** The search text, its change handler and other settings of the field. */
  inputOptions?: TextInputProps;
  inputRef?: TextFieldRef;
  /** The field opens something else instead of taking text. */
  onInputPress?: () => void;
  hasPadding?: boolean;
  style?: StyleProp<ViewStyle>;
  hasFilter?: boolean;
  /** The kind of list, which decides what it can be filtered by. */
  tabTitle?: number | string;
  filterStatusArray?: FilterStatusPair;
  role?: string;
  showOnlyActiveStatusInFilter?: boolean;
  isMultiselect?: boolean;
  isCheckBox?: boolean;
  /** The sort and the filters of the property and lease lists. */
  hasPropertiesFilter?: boolean;
  propertyFilterOptions?: PropertyFilterOptions;
  /** The title of that sheet. */
  placeholder?: string;
};

const nothing: FilterStatusPair = [undefined, () => {}];

/** The search line at the head of most lists, with the filter that fits the list. */
export function KivoSearchInputWithFilter({
  hasPadding = true,
  hasFilter = true,
  isMultiselect = true,
  hasPropertiesFilter = false,
  tabTitle,
  filterStatusArray,
  ...props
}: KivoSearchInputWithFilterProps) {
  const { t } = useTranslation();
  const modalID = `SEARCH_FILTER_MODAL${tabTitle}`;
  const data = getFilterData(tabTitle, props.role, props.showOnlyActiveStatusInFilter);

  return (
    <View style={[styles.bar, hasPadding && styles.padding, props.style]}>
      <MainInput
        inputRef={props.inputRef}
        options={{ ...props.inputOptions, placeholder: t('search') }}
        rightContent={<SearchIcon />}
        style={styles.field}
      />
      {/* Marks and choices belong to one kind of list. */}
      <Fragment key={tabTitle}>
        {hasFilter && (
          <AppDropDownSortFilter
            state={filterStatusArray ?? nothing}
            data={{ data }}
            placeholder={t('properties.filter')}
            isMultiselect={isMultiselect}
            isCheckBox={props.isCheckBox}
            modalID={modalID}
            withoutTitle
            clearStyle
          />
        )}
        {hasPropertiesFilter && (
          <PropertiesSortAndFilterDropDown
            state={filterStatusArray}
            modalID={modalID}
            placeholder={props.placeholder ?? t('common.sortAndFilter')}
            {...props.propertyFilterOptions}
          />
        )}
      </Fragment>
      {props.onInputPress && <PressArea label={t('search')} onPress={props.onInputPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'stretch' },
  padding: { paddingHorizontal: gutter },
  field: { flex: 1 },
});
