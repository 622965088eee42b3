// What the report forms are made of.

import type { PropsWithChildren, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Switch } from '@/components/buttons/Switch';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { CheckBox } from '@/components/inputs/CheckBox';
import { AccordionBar, accordionField } from '@/components/lists/Accordion';
import { AppText } from '@/components/text/AppText';
import { Labelled } from '@/components/text/headings';
import { getNames } from '@/core/named';
import { gutter, rF } from '@/core/theme/scale';
import type { Named } from '@/properties/data/propertiesList';

/** The filters of a report, between its header and its buttons. */
export const Filters = ({ children }: PropsWithChildren) => (
  <ScrollableView contentContainerStyle={styles.filters}>{children}</ScrollableView>
);

/**
 * Inside `Filters` the top margin of 12 adds to the gap of 12, so a heading stands 24 below the
 * previous field but closer to the fields it introduces.
 */
export const TitleWithSubText = ({ title, subTitle }: { title: string; subTitle: string }) => (
  <View style={styles.heading}>
    <AppText role="heading" variation="h5" style={styles.title}>
      {title}
    </AppText>
    <AppText variation="smallText">{subTitle}</AppText>
  </View>
);

/**
 * The caller keeps the picked records and decides what opens. The button only reads the one and
 * reports the press for the other.
 */
type DropDownButtonProps = { label: string; picked: Named[]; onPress: () => void };

/** Names what is picked, and opens its picker. */
export function DropDownButton({ label, picked, onPress }: DropDownButtonProps) {
  const { t } = useTranslation();
  // Nothing picked means no restriction, so the field says "all" rather than standing empty.
  const names = picked.length > 0 ? getNames(picked) : t('all');
  // Borrows the look of `accordionField`, so that it matches fields that unfold in place, such as
  // `MultiCheckboxSelector`, although its press is left to the caller.
  return (
    <Labelled label={label}>
      <AccordionBar
        label={label}
        title={names}
        onPress={onPress}
        style={accordionField.styleButton}
        titleStyle={accordionField.titleStyle}
      />
    </Labelled>
  );
}

type SwitchRowProps = { title: string; isEnabled?: boolean; toggleSwitch?: (isEnabled: boolean) => void };

/**
 * Everything but the title goes on to `Switch` through `state`, so a prop added to
 * `SwitchRowProps` reaches the switch as well unless it is taken out here. The visible title is a
 * separate text, hence the label that names the switch to a screen reader.
 */
export const SwitchRow = ({ title, ...state }: SwitchRowProps) => (
  <View style={styles.row}>
    <AppText variation="mediumText" style={styles.wide}>
      {title}
    </AppText>
    <Switch aria-label={title} {...state} />
  </View>
);

/**
 * `checked` belongs to the caller: a press only reports, and the box changes once the caller
 * renders it with a new value. The title is hidden from screen readers because the box already
 * carries it as its label, and would otherwise be read twice.
 */
type ChoiceProps = { title: string; checked: boolean; onPress: () => void };

/** A round box whose title takes the press too. */
export const Choice = ({ title, checked, onPress }: ChoiceProps) => (
  <CheckBox
    aria-label={title}
    checked={checked}
    onPress={onPress}
    style={styles.choice}
    renderText={
      <AppText aria-hidden variation="mediumText" onPress={onPress} style={[styles.wide, styles.choiceTitle]}>
        {title}
      </AppText>
    }
  />
);

/** Fields of one width beside each other. */
export const SideBySide = ({ first, second }: Record<'first' | 'second', ReactNode>) => (
  <View style={styles.row}>
    <View style={styles.wide}>{first}</View>
    <View style={styles.wide}>{second}</View>
  </View>
);

/**
 * `wide` does two jobs: it pushes a switch to the far end of its row, and gives the two halves of
 * `SideBySide` equal widths whatever they hold. The padding of `choiceTitle` enlarges the area
 * that takes a press.
 */
const styles = StyleSheet.create({
  filters: { gap: 12, paddingHorizontal: gutter, paddingBottom: 24 },
  heading: { gap: 4, marginTop: 12 },
  title: { fontSize: rF(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 36 },
  wide: { flex: 1 },
  choice: { marginBottom: 0 },
  choiceTitle: { paddingHorizontal: 10, paddingVertical: 10 },
});
