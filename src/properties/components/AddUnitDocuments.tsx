/*
 * Lays out two file fields, documents and floor plans, which write to separate fields of the form
 * it is given.
 */
import { useTranslation } from 'react-i18next';
import { FormHeading } from '@/components/forms/FormPage';
import type { UnitStepProps } from './AddUnitGeneralSpecifications';
import { PropertyFilesField } from './PropertyFilesField';

/** The last step: the unit's papers and plans. */
export function AddUnitDocuments({ form: { control } }: UnitStepProps) {
  const { t } = useTranslation();
  // Each `name` is the form field that keeps the files, while `kind` selects the sort of file
  // field; only the documents also pass a tag and a model type.
  return (
    <>
      <FormHeading title={t('unitForm.document')} text={t('unitForm.uploadDocuments')} />
      <PropertyFilesField
        control={control}
        name="documents_preview"
        kind="documents"
        fileTag="unit_documents"
        model_type="property"
      />
      <FormHeading title={t('unitForm.floorPlans')} />
      <PropertyFilesField
        control={control}
        name="floor_plan_preview"
        kind="floorPlans"
        title={t('unitForm.uploadFloorPlans')}
      />
    </>
  );
}
