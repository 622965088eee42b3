import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { CounterField } from '@/components/forms/CounterField';
import { FormPage } from '@/components/forms/FormPage';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { parseArabic } from '@/core/format';
import type { UnitPart } from '../data/unitDetails';
import {
  areasSchema,
  type PartKind,
  type PartValues,
  partDefaultValues,
  roomsSchema,
} from '../data/unitEntries';

type PartFormProps = { type: PartKind; part?: UnitPart; onSave: (part: UnitPart) => void };

/** An area of the unit, or rooms that it has besides the usual ones. */
export function PartForm({ type, part, onSave }: PartFormProps) {
  const { t } = useTranslation();
  const isArea = type === 'area';
  const name = isArea ? 'area' : 'room';
  const form = useForm<PartValues>({
    defaultValues: partDefaultValues(type, part),
    resolver: zodResolver((isArea ? areasSchema : roomsSchema)({ t })),
    mode: 'onChange',
  });
  const { control } = form;
  const save = (values: PartValues) =>
    onSave({ ...values, name_ar: parseArabic(values.name_ar), price: values.value });

  return (
    <FormPage form={form} onSave={save}>
      <IconTextInputController
        control={control}
        name="name_en"
        title={`${t(`unitForm.${name}NameInEnglish`)}*`}
        placeholder={t('enterName')}
        disableAutoParseArabic
      />
      <IconTextInputController
        control={control}
        name="name_ar"
        title={`${t(`unitForm.${name}NameInArabic`)}*`}
        placeholder={t('enterName')}
        disableAutoParseArabic
      />
      {isArea ? (
        <IconTextInputController
          control={control}
          name="value"
          title={`${t('unitForm.areaSqm')}*`}
          placeholder={t('unitForm.unitSize')}
          disableAutoParseArabic
          textInputProps={{ keyboardType: 'numeric' }}
        />
      ) : (
        <CounterField
          control={control}
          name="value"
          title={`${t('unitForm.numberOfRooms')}*`}
          min={1}
          max={10}
        />
      )}
    </FormPage>
  );
}
