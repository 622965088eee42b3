import { Fragment, type ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { MainText } from '@/components/text/MainText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { ChoiceMark, isSameChoice } from './ChoiceMark';

type Id = string | number;

type CheckboxProps = {
  isChecked?: boolean;
  onPress?: () => void;
  isDisabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  checkboxStyle?: StyleProp<ViewStyle>;
  /** What is ticked, for those who can't see it. */
  'aria-label'?: string;
};

/** The square box alone. */
export const Checkbox = ({
  isChecked = false,
  onPress,
  isDisabled = false,
  containerStyle,
  checkboxStyle,
  'aria-label': label,
}: CheckboxProps) => (
  <View style={[styles.checkbox, containerStyle]}>
    <ChoiceMark
      role="checkbox"
      label={label}
      size={rS(18)}
      checked={isChecked}
      disabled={isDisabled}
      onPress={onPress}
      style={[isDisabled && styles.disabledBox, checkboxStyle]}
    />
  </View>
);

type CheckBoxLook = {
  noBorder?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  /** Only the box, without the titled pill. */
  disableTitle?: boolean;
  /** The pill selects too. */
  isMarketFilter?: boolean;
};

type CheckBoxButtonProps = CheckBoxLook & {
  id: Id;
  title?: string;
  subtitle?: string;
  isChecked?: boolean;
  isDisabled?: boolean;
  onPress?: (id: Id) => void;
};

/** A box beside its title in a pill. */
export function CheckBoxButton({
  id,
  title,
  subtitle,
  isChecked = false,
  isDisabled = false,
  onPress,
  noBorder,
  buttonStyle,
  disableTitle = false,
  isMarketFilter = false,
}: CheckBoxButtonProps) {
  const press = () => onPress?.(id);
  const borderColor = noBorder
    ? KivoColors.kivo_text_white
    : isChecked
      ? KivoColors.kivo_primary_main
      : KivoColors.kivo_grey_200;
  return (
    <View style={styles.row}>
      <Checkbox isChecked={isChecked} isDisabled={isDisabled} onPress={press} aria-label={title} />
      {!disableTitle && (
        <Pressable
          disabled={isDisabled || !isMarketFilter}
          onPress={press}
          style={[styles.pill, { borderColor }, isDisabled && styles.faint, buttonStyle]}
        >
          <MainText size={16}>{title}</MainText>
          {subtitle && <AppText variation="caption">{subtitle}</AppText>}
        </Pressable>
      )}
    </View>
  );
}

type CheckBoxGroupProps<Field extends string> = CheckBoxLook & {
  list?: { id: Id; name?: string; title?: string; isDisabled?: boolean; customUIMessage?: ReactNode }[];
  selectedIDS?: readonly Id[];
  fieldName: Field;
  /** Takes the form's own setter. */
  setValue: (fieldName: Field, ids: Id[]) => void;
  isSingleSelect?: boolean;
  checkBoxSubtitleCallback?: (id: Id) => string | undefined;
  styleCheckboxesContainer?: StyleProp<ViewStyle>;
};

/** The boxes of one form field. */
export function CheckBoxGroup<Field extends string>({
  list,
  selectedIDS = [],
  fieldName,
  setValue,
  isSingleSelect = false,
  checkBoxSubtitleCallback,
  styleCheckboxesContainer,
  isMarketFilter = true,
  ...look
}: CheckBoxGroupProps<Field>) {
  const isSelected = (id: Id) => selectedIDS.some(selected => isSameChoice(selected, id));
  const toggle = (id: Id) => {
    const others = selectedIDS.filter(selected => !isSameChoice(selected, id));
    if (isSelected(id)) setValue(fieldName, others);
    else setValue(fieldName, isSingleSelect ? [id] : [...others, id]);
  };
  return (
    <View style={styleCheckboxesContainer}>
      {list?.map(({ id, name, title, isDisabled, customUIMessage }) => (
        <Fragment key={id}>
          <CheckBoxButton
            {...look}
            id={id}
            title={name || title}
            subtitle={checkBoxSubtitleCallback?.(id)}
            isChecked={isSelected(id)}
            isDisabled={isDisabled}
            isMarketFilter={isMarketFilter}
            onPress={toggle}
          />
          {customUIMessage}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  checkbox: { marginEnd: 10 },
  disabledBox: { borderColor: KivoColors.kivo_grey_200, backgroundColor: KivoColors.kivo_grey_200 },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: rV(8) },
  pill: {
    flexShrink: 1,
    marginHorizontal: rS(3),
    paddingHorizontal: rS(8),
    paddingVertical: rV(8),
    borderWidth: rS(1),
    borderRadius: rS(32),
  },
  faint: { opacity: 0.5 },
});
