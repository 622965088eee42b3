import type { ParseKeys } from 'i18next';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { isSameChoice, withToggled } from '@/components/inputs/ChoiceMark';
import type { FieldError } from '@/components/inputs/IconTextInput';
import { NoData } from '@/components/lists/NoData';
import { closeSheet } from '@/components/sheets/SheetModal';
import { Text } from '@/components/Text';
import { KivoColors } from '@/core/theme/palette';
import { gutter, HP, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import type { FilterStatusOption } from '@/data/catalogs';
import { FilterSheet, RowMark } from './FilterSheet';

/** Ids in a multiple choice; one id, or -1 after Clear, in a single one. */
export type FilterStatusValue = number[] | number | null | undefined;

/** What the caller holds may be narrower than all that the filter can hand over. */
export type FilterStatusPair = readonly [FilterStatusValue, (value: never) => void];

type AppDropDownSortFilterProps = {
  state: FilterStatusPair;
  /** Without it nothing is shown. */
  data?: { data?: readonly FilterStatusOption[] };
  placeholder?: string;
  isMultiselect?: boolean;
  /** Off marks the rows with circles. */
  isCheckBox?: boolean;
  /** Rows show their names as they stand. */
  withoutTranslation?: boolean;
  /** The button holds its icons only. */
  withoutTitle?: boolean;
  /** The button takes its natural height. */
  clearStyle?: boolean;
  disabled?: boolean;
  modalID?: string;
  error?: FieldError | null;
  style?: StyleProp<ViewStyle>;
};

/** The statuses that a list can be filtered by. Marks count once they are applied. */
export function AppDropDownSortFilter({
  state: [value, setValue],
  data,
  isMultiselect = false,
  isCheckBox = true,
  withoutTitle = false,
  clearStyle = false,
  modalID = 'MODAL_ID',
  ...props
}: AppDropDownSortFilterProps) {
  const { t } = useTranslation();
  const initial = isMultiselect ? value || [] : value;
  const [marks, setMarks] = useState<FilterStatusValue>(initial);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new empty list would reset the marks at each drawing
  useEffect(() => setMarks(initial), [value]);

  if (!data) return null;

  const rows = data.data ?? [];
  const title = props.placeholder ?? t('common.filter');
  const chosen = [marks ?? []].flat();

  const press = (id: number) => {
    if (!isMultiselect) setMarks(id);
    else setMarks(withToggled(chosen, id));
  };
  const finish = (result: FilterStatusValue) => {
    (setValue as (value: FilterStatusValue) => void)(result);
    void closeSheet(modalID);
  };
  const clear = () => {
    setMarks(isMultiselect ? [] : undefined);
    finish(isMultiselect ? [] : -1);
  };

  return (
    <>
      <FilterSheet
        id={modalID}
        title={title}
        buttonTitle={withoutTitle ? undefined : title}
        disabled={props.disabled}
        buttonStyle={[
          !clearStyle && { height: HP(withoutTitle ? 5.2 : 4.5) },
          !withoutTitle && styles.titled,
          props.style,
        ]}
        onApply={rows.length > 0 ? () => finish(marks) : undefined}
        applyDisabled={marks === null || marks === undefined}
        onClear={clear}
      >
        {rows.length === 0 && <NoData />}
        {rows.map(({ id, name }) => {
          const checked = chosen.some(other => isSameChoice(other, id));
          return (
            <Pressable
              key={id}
              role={isMultiselect ? 'checkbox' : 'radio'}
              aria-checked={checked}
              onPress={() => press(id)}
              style={styles.row}
            >
              <Text style={styles.label}>
                {props.withoutTranslation ? name : t(`common.${name}` as ParseKeys)}
              </Text>
              <RowMark checked={checked} round={!isCheckBox} />
            </Pressable>
          );
        })}
      </FilterSheet>
      {!!props.error?.message && (
        <Text role="alert" style={styles.error}>
          {props.error.message}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  titled: { width: WP(30) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 47,
    paddingHorizontal: gutter,
  },
  label: { fontSize: theme.s1.size, color: theme.black },
  error: { color: KivoColors.kivo_system_error_main },
});
