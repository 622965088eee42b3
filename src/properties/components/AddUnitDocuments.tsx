import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { rV } from '@/core/theme/scale';
import type { UnitStepProps } from './AddUnitGeneralSpecifications';
import { DocumentsField, FloorPlansField } from './FileFields';

/** The last step: the unit's papers and plans. */
export function AddUnitDocuments({ form: { setValue }, unit, setLoading }: UnitStepProps) {
  const { t } = useTranslation();
  return (
    <>
      <View style={{ gap: rV(4) }}>
        <AppText role="heading" variation="h5">
          {t('unitForm.document')}
        </AppText>
        <AppText variation="smallText">{t('unitForm.uploadDocuments')}</AppText>
      </View>
      <DocumentsField
        fileTag="unit_documents"
        model_type="property"
        stored={unit?.documents}
        setIds={ids => setValue('documents_ids', ids)}
        setLoading={setLoading}
      />
      <AppText role="heading" variation="h5">
        {t('unitForm.floorPlans')}
      </AppText>
      <FloorPlansField
        stored={unit?.floorPlans}
        setIds={ids => setValue('floor_plan_ids', ids)}
        setLoading={setLoading}
      />
    </>
  );
}
