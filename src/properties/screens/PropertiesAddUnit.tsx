import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { type FieldErrors, useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { FormPage, StepHeading } from '@/components/forms/FormPage';
import { tellInvalid } from '@/components/forms/tellInvalid';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { Loaded } from '@/components/lists/Loaded';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { AddUnitDocuments } from '../components/AddUnitDocuments';
import { AddUnitGeneralSpecifications } from '../components/AddUnitGeneralSpecifications';
import { AddUnitSpecifications } from '../components/AddUnitSpecifications';
import { showPropertiesList } from '../components/showPropertiesList';
import {
  formatSpecsBasedOnType,
  RESIDENTIAL_CATEGORY,
  SpecificationIds,
  TransformCreateUnit,
  type UnitFormValues,
  unitDefaultValues,
  unitFormSchema,
  useCreateOrUpdateUnit,
  useUnitInputs,
} from '../data/unitForm';
import { AmountType } from '../data/unitPrices';
import type { PropertyRoutes } from '../routes';

const steps = [
  {
    title: 'generalSpecification',
    subtitle: 'generalSpecificationMsg',
    Fields: AddUnitGeneralSpecifications,
  },
  { title: 'unitSpecifications', subtitle: 'unitSpecificationsMsg', Fields: AddUnitSpecifications },
  { title: 'unitDocuments', subtitle: 'unitDocumentsMsg', Fields: AddUnitDocuments },
] as const;

/** A unit that is added to a building or a community can stand nowhere else. */
function placeIn({ building, community }: PropertyRoutes['PropertiesAddUnit'] = {}) {
  if (building) return { rf_community_id: building.community_id ?? null, rf_building_id: building.id };
  return community && { rf_community_id: community.id };
}

/** Adds a unit in three steps, or changes one. */
export default function PropertiesAddUnit({
  route: { params },
  navigation,
}: ScreenProps<'PropertiesAddUnit'>) {
  const { t } = useTranslation();
  const unit = params?.editData;
  const inputs = useUnitInputs();
  const form = useForm({
    defaultValues: { ...unitDefaultValues(unit), ...placeIn(params) },
    resolver: zodResolver(unitFormSchema({ t })),
    mode: 'onChange',
  });
  const save = useCreateOrUpdateUnit(unit?.id);
  const [step, setStep] = useState(1);
  // A step that has been reached stays mounted, so that its uploads go on.
  const [reached, setReached] = useState(1);
  const goTo = (next: number) => {
    setStep(next);
    setReached(Math.max(reached, next));
  };
  const warning = useWatch({ control: form.control, compute: perSqmWarning });

  const store = (values: UnitFormValues) => {
    const category = values.category_id === RESIDENTIAL_CATEGORY ? 'unit_residential' : 'unit_commercial';
    const ofCategory = unit && inputs.data?.specifications?.[category];
    const specifications = ofCategory
      ? formatSpecsBasedOnType(ofCategory, values.specifications)
      : values.specifications;
    save.mutate({
      body: TransformCreateUnit({ ...values, specifications }),
      onSuccess: () => (unit ? navigation.goBack() : showPropertiesList(navigation, 'units')),
    });
  };

  const showInvalid = (errors: FieldErrors<UnitFormValues>) => {
    // The first wrong field is the one that is told of.
    goTo(Object.keys(errors)[0] === 'specifications' ? 2 : 1);
    tellInvalid(errors);
  };

  const isLast = step === steps.length;
  const note = step === 2 && warning && (
    <AppText role="alert" variation="smallText" style={styles.warning}>
      {t(warning)}
    </AppText>
  );
  const back = step > 1 && (
    <MainButton
      variation="textNoFill"
      title={t('common.back')}
      onPress={() => setStep(step - 1)}
      styleTitle={styles.back}
    />
  );

  return (
    <SafeView>
      <Header name={t(unit ? 'unitForm.editUnit' : 'unitForm.addUnit')} navigation={navigation} />
      <Loaded query={inputs}>
        {metadata =>
          steps.map(
            ({ title, subtitle, Fields }, index) =>
              index < reached && (
                <View key={title} style={index + 1 === step ? styles.shown : styles.hidden}>
                  <StepHeading
                    title={t(title)}
                    text={t(subtitle)}
                    step={index + 1}
                    steps={steps.length}
                    style={styles.top}
                  />
                  <FormPage
                    form={form}
                    change={save}
                    saveTitle={t(isLast ? 'common.save' : 'common.next')}
                    onSave={isLast ? store : () => goTo(step + 1)}
                    onInvalid={showInvalid}
                    disabled={Boolean(note)}
                    note={note}
                    secondButton={back}
                  >
                    <Fields
                      form={form}
                      metadata={metadata}
                      unit={unit}
                      community={params?.community}
                      building={params?.building}
                    />
                  </FormPage>
                </View>
              ),
          )
        }
      </Loaded>
    </SafeView>
  );
}

/** A price for a square metre is worth nothing without the square metres. */
function perSqmWarning({ specifications, marketplace: { rent, sale } }: UnitFormValues) {
  if (!(Number(specifications[SpecificationIds.AREA]) < 1)) return undefined;
  const [hasRent, hasSale] = [rent, sale].map(entries =>
    entries.some(entry => entry.amount_type === AmountType.SQM),
  );
  if (hasRent && hasSale) return 'unitForm.inputNetAreaPerSqmRentalSale';
  if (hasRent) return 'unitForm.inputNetAreaPerSqmRental';
  return hasSale ? 'unitForm.inputNetAreaPerSqmSale' : undefined;
}

const styles = StyleSheet.create({
  shown: { flex: 1 },
  hidden: { display: 'none' },
  top: { paddingHorizontal: gutter, paddingTop: rV(8) },
  warning: {
    padding: rS(12),
    marginHorizontal: gutter,
    marginBottom: rV(8),
    borderRadius: rS(8),
    color: KivoColors.kivo_system_error_main,
    backgroundColor: KivoColors.kivo_system_error_lighter,
  },
  back: { color: KivoColors.kivo_text_primary },
});
