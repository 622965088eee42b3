import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Modal } from '@/components/alerts/Modal';
import { NumberPicker } from '@/components/buttons/NumberPicker';
import { SafeView } from '@/components/frame/SafeView';
import { CheckBoxGroup } from '@/components/inputs/CheckBoxGroup';
import { MainInput } from '@/components/inputs/MainInput';
import { Accordion, accordionPanel } from '@/components/lists/Accordion';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { SheetHeading } from '@/components/sheets/SheetHeading';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { noUnitFilter, type UnitFilterValues, useUnitFilters, validateForm } from '../data/filters';
import { ClearOrApply } from './ClearOrApply';

type DashboardFilterContentProps = {
  defaultData?: Partial<UnitFilterValues>;
  setFilterResult?: (values: UnitFilterValues) => void;
  onRequestClose: () => void;
};

/** The form over the whole screen. Each opening begins with `defaultData`. */
export const UnitFilterModal = ({ visible, ...form }: DashboardFilterContentProps & { visible: boolean }) => (
  <Modal visible={visible} animationType="slide" onRequestClose={form.onRequestClose}>
    <DashboardFilterContent {...form} />
  </Modal>
);

function DashboardFilterContent({
  defaultData,
  setFilterResult,
  onRequestClose,
}: DashboardFilterContentProps) {
  const { t } = useTranslation('market');
  const catalogue = useUnitFilters();
  const offered = catalogue.data;
  const [values, setValues] = useState({ ...noUnitFilter, ...defaultData });
  const faults = validateForm(values);
  const setValue = <Name extends keyof UnitFilterValues>(name: Name, value: UnitFilterValues[Name]) =>
    setValues(before => ({ ...before, [name]: value }));

  const section = (name: keyof UnitFilterValues, content: ReactNode) => (
    <Accordion title={t(name)} content={<View style={styles.section}>{content}</View>} />
  );

  const range = (name: keyof typeof faults) =>
    section(
      name,
      <>
        <View style={styles.ends}>
          {(['min', 'max'] as const).map(end => (
            <MainInput
              key={end}
              style={styles.end}
              containerStyle={styles.endBox}
              options={{
                keyboardType: 'numeric',
                placeholder: t(`${end}${name}`),
                value: values[name][end],
                onChangeText: text => setValue(name, { ...values[name], [end]: text }),
              }}
            />
          ))}
        </View>
        {faults[name] && (
          <AppText role="alert" variation="web_caption" style={styles.fault}>
            {t(faults[name])}
          </AppText>
        )}
      </>,
    );

  const foot = (
    <ClearOrApply
      isValid={!faults.priceRange && !faults.unitArea}
      onClear={() => setValues(noUnitFilter)}
      onApply={() => {
        setFilterResult?.(values);
        onRequestClose();
      }}
    />
  );

  return (
    <SafeView>
      <SheetHeading title={t('filter')} onClose={onRequestClose} style={styles.padded} />
      <KeyboardScrollView
        foot={foot}
        keyboardShouldPersistTaps="handled"
        style={styles.end}
        contentContainerStyle={styles.sections}
      >
        <Loader isLoading={catalogue.isLoading} />
        {catalogue.isError && <LoadFailedLine onRetry={catalogue.refetch} />}
        {!!offered?.unit_types &&
          section(
            'unitType',
            <CheckBoxGroup
              noBorder
              list={offered.unit_types.map(({ id, name, title }) => ({ id, name: name ?? title ?? '' }))}
              fieldName="unitType"
              selectedIDS={values.unitType}
              setValue={setValue}
            />,
          )}
        {!!offered?.price_range && range('priceRange')}
        {!!offered?.area_range && range('unitArea')}
        {!!offered?.number_of_bedrooms &&
          section(
            'numberOfBedrooms',
            <NumberPicker
              fieldName="numberOfBedrooms"
              value={values.numberOfBedrooms}
              setValue={setValue}
              styleContainer={styles.whole}
            />,
          )}
      </KeyboardScrollView>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  padded: { padding: gutter },
  sections: { paddingHorizontal: gutter },
  section: { gap: 8, padding: rS(16), paddingTop: 4, ...accordionPanel },
  ends: { flexDirection: 'row', gap: rS(12) },
  end: { flex: 1 },
  // Half a small screen must hold the Arabic placeholders.
  endBox: { paddingHorizontal: rS(8) },
  whole: { width: '100%' },
  fault: { color: KivoColors.kivo_system_error_main },
});
