// Forms for reports that the platform doesn't make yet: they send nothing, and speak English in both languages.

import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { FormProvider, useForm, useFormContext } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Dialog } from '@/components/alerts/Dialog';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { DateField } from '@/components/forms/DateField';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ChoiceMark } from '@/components/inputs/ChoiceMark';
import { Accordion, accordionPanel } from '@/components/lists/Accordion';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { BottomSheetContent } from './BottomSheetContent';
import { ButtonBar } from './ButtonBar';
import { Filters, SideBySide, SwitchRow, TitleWithSubText } from './fields';

/**
 * The keys are the field names that the blocks below can bind to. `Values` is derived from this
 * object, so a new block needs its key here first, or its `name` won't compile. Each field starts
 * as an empty string and is typed as a string, dates included.
 */
const defaultValues = { from: '', until: '', tenants: '', properties: '', categories: '' };
type Values = typeof defaultValues;

/**
 * The blocks passed as `children` get no form props. They reach the form through `FormProvider`,
 * so they have to be rendered somewhere inside this component.
 */
export function ParameterForm({ title, children }: PropsWithChildren<{ title: string }>) {
  const navigation = useNavigation();
  // The form lives and dies with this component: leaving the screen for good drops whatever was
  // entered.
  const form = useForm({ defaultValues });
  // Held here because two siblings share it: the download button raises it, and the sheet's cross
  // lowers it.
  const [isVisible, setIsVisible] = useState(false);
  return (
    <SafeView>
      <Header name={title} navigation={navigation} />
      <FormProvider {...form}>
        <Filters>{children}</Filters>
      </FormProvider>
      <ButtonBar
        titles={{ preview: 'Preview', download: 'Download' }}
        onDownload={() => setIsVisible(true)}
      />
      <ReportModule isVisible={isVisible} setIsVisible={setIsVisible} />
    </SafeView>
  );
}

/**
 * Handed over whole as `texts`, so these keys are a contract with `BottomSheetContent`. The
 * wording can change freely, the keys can't.
 */
const sheetTexts = {
  generateReport: 'Generate the report',
  selectFileType: 'Please select the file type below',
  pdf: 'PDF File',
  excel: 'Excel File',
};

type ReportModuleProps = { isVisible: boolean; setIsVisible: (isVisible: boolean) => void };

/** Only its cross closes it. */
function ReportModule({ isVisible, setIsVisible }: ReportModuleProps) {
  // The sheet touches the bottom edge of the screen, so the system's inset is added to its own 16.
  // An inset of 34 gives a padding of 50, and a screen without an inset keeps 16.
  const { bottom } = useSafeAreaInsets();
  // The empty `onRequestClose` leaves `isVisible` as it is, so a request to close that comes from
  // the dialog itself has no effect.
  return (
    <Dialog visible={isVisible} animationType="slide" onRequestClose={() => {}} style={styles.window}>
      <View style={[styles.sheet, { paddingBottom: bottom + 16 }]}>
        <BottomSheetContent texts={sheetTexts} onClosePress={() => setIsVisible(false)} />
      </View>
    </Dialog>
  );
}

function DatePickerComponent({ name, label }: { name: keyof Values; label: string }) {
  // The type argument is a promise that the compiler can't check against the provider. Outside a
  // `FormProvider` the hook has no form to return, and taking `control` from it throws.
  const { control } = useFormContext<Values>();
  // The latest date is the moment of the render, so it moves on whenever the field renders again,
  // as on a form left open past midnight.
  return (
    <DateField
      control={control}
      name={name}
      title={label}
      placeholder="Select Date"
      maximumDate={new Date()}
    />
  );
}

/**
 * Bound to the form as the dates are, so `name` has to be a key of `Values` here too.
 */
function EmptyDropDown({ name, placeholder }: { name: keyof Values; placeholder: string }) {
  const { control } = useFormContext<Values>();
  return (
    <AppDropDownController control={control} name={name} placeholder={placeholder} data={{ data: [] }} />
  );
}

const RadioButton = ({ title }: { title: string }) => (
  <View style={styles.radio}>
    <ChoiceMark role="radio" round size={24} checked={false} uncheckedColor={KivoColors.kivo_primary_main} />
    <AppText variation="mediumText">{title}</AppText>
  </View>
);

/**
 * Returns an array, which fits both among the children of a block and in one slot of `SideBySide`:
 * `radios('Cash')` is an array of one. The titles serve as React keys, so those within one call
 * must differ.
 */
const radios = (...titles: string[]) => titles.map(title => <RadioButton key={title} title={title} />);

export const DateRangeBlock = () => (
  <>
    <TitleWithSubText title="Date Range" subTitle="Choose a custom range or select from the following" />
    {radios('Last 30 Days', 'Last 60 Days', 'Last 90 Days', 'Custom')}
    <SideBySide
      first={<DatePickerComponent name="from" label="From" />}
      second={<DatePickerComponent name="until" label="Untill" />}
    />
  </>
);

export const LeaseStatusBlock = () => (
  <>
    <TitleWithSubText title="Lease Status" subTitle="Include leases in all statuses or only active leases" />
    <SwitchRow title="Active leases only" />
  </>
);

export const TenantsBlock = () => (
  <>
    <TitleWithSubText title="Tenants" subTitle="Filter which tenants to include on leave it All" />
    <EmptyDropDown name="tenants" placeholder="Tenants" />
  </>
);

/**
 * The hint comes from the caller, so that each report can word for itself what the choice of
 * properties means, while the field stays the same `properties` value.
 */
export const PropertiesBlock = ({ hint }: { hint: string }) => (
  <>
    <TitleWithSubText title="Properties" subTitle={hint} />
    <EmptyDropDown name="properties" placeholder="Properties" />
  </>
);

/**
 * Folds a whole group of filters into one bar. Its drop-down still binds to the form around it,
 * because context reaches the content of the accordion as it does any other child.
 */
export const ExpensesCategoriesBlock = () => (
  <Accordion
    title="Expenses Categories"
    style={styles.section}
    styleButton={styles.bar}
    content={
      <View style={styles.expenses}>
        <EmptyDropDown name="categories" placeholder="Categories" />
        <TitleWithSubText
          title="Accounting Type"
          subTitle="Choose between cash-based accounting and the accural accounting type"
        />
        <SideBySide first={radios('Accural')} second={radios('Cash')} />
        <TitleWithSubText
          title="Grouping"
          subTitle="Summarizes the report by certain criteria and show total for each group"
        />
        <SwitchRow title="Use grouping" />
        <Line />
        {radios('Combine by Payer/Payee', 'Combine by Category', 'Combine by Unit')}
      </View>
    }
  />
);

/**
 * `window` pushes the sheet to the bottom at full width, which is why only its top corners are
 * rounded. In `expenses` the spread of `accordionPanel` comes last, so its values win over `gap`
 * and `padding` wherever both set the same property.
 */
const styles = StyleSheet.create({
  window: { alignItems: 'stretch', justifyContent: 'flex-end' },
  sheet: {
    paddingTop: 24,
    borderTopStartRadius: rS(24),
    borderTopEndRadius: rS(24),
    backgroundColor: KivoColors.white,
  },
  radio: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  section: { marginTop: 12 },
  bar: { minHeight: 44 },
  expenses: {
    gap: 12,
    padding: rS(16),
    ...accordionPanel,
  },
});
