import { useTranslation } from 'react-i18next';
import type { UnitStepProps } from './AddUnitGeneralSpecifications';
import { FilesField } from './FilesField';
import { FormHeading } from './FormPage';

/** The last step: the unit's papers and plans. */
export function AddUnitDocuments({ form: { control } }: UnitStepProps) {
  const { t } = useTranslation();
  return (
    <>
      <FormHeading title={t('unitForm.document')} text={t('unitForm.uploadDocuments')} />
      <FilesField
        control={control}
        name="documents_preview"
        kind="documents"
        fileTag="unit_documents"
        model_type="property"
      />
      <FormHeading title={t('unitForm.floorPlans')} />
      <FilesField
        control={control}
        name="floor_plan_preview"
        kind="floorPlans"
        title={t('unitForm.uploadFloorPlans')}
      />
    </>
  );
}
