import type { ParseKeys } from 'i18next';
import type { Control } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FilesField } from '@/components/forms/FilesField';
import { StepHeading } from '@/components/forms/FormPage';
import type { HeldFile } from '@/data/heldFiles';
import type { ServiceCategoryRecord } from '../data/categories';
import { getRequestSteps, type WorkStep } from '../data/steps';

const maxFiles = 10;

const headings: Record<WorkStep, [title: ParseKeys, text: ParseKeys]> = {
  beforePhotos: ['uploadPicture', 'uploadPictureText'],
  quotation: ['requests.quotation', 'startRequest.step2Text'],
  afterPhotos: ['uploadPicture', 'uploadPictureText'],
  amount: ['confirmAmount', 'confirmAmountMsg'],
  code: ['requests.confirmation_code', 'requests.requestCompleteMessageOtp'],
};

/** What a step asks for, and how far along the whole work it stands. */
export function WorkHeading({ step, category }: { step: WorkStep; category: ServiceCategoryRecord | null }) {
  const { t } = useTranslation();
  const steps = getRequestSteps(category);
  const [title, text] = headings[step];
  const limit = step.endsWith('Photos') ? `. ${t('maxImageNumber')}: ${maxFiles}` : '';
  return (
    <StepHeading
      title={t(title)}
      text={t(text) + limit}
      step={steps.indexOf(step) + 1}
      steps={steps.length}
    />
  );
}

export type WorkValues = { photos: HeldFile[]; code?: string };

export function WorkPhotos({ control }: { control: Control<WorkValues> }) {
  const { t } = useTranslation();
  return <FilesField control={control} name="photos" maxFiles={maxFiles} subtitle={t('pleaseAddPhoto')} />;
}
