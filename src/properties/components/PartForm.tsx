import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { IconTextInputController } from '@/components/inputs/IconTextInput';
import { parseArabic } from '@/core/format';
import { rS, rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import type { UnitPart } from '../data/unitDetails';
import {
  areasSchema,
  type PartKind,
  type PartValues,
  partDefaultValues,
  roomsSchema,
} from '../data/unitEntries';
import { CounterField } from './CounterField';
import { MainBottomButton } from './MainBottomButton';
import { tellInvalid } from './tellInvalid';

type PartFormProps = { type: PartKind; part?: UnitPart; onSave: (part: UnitPart) => void };

/** An area of the unit, or rooms that it has besides the usual ones. */
export function PartForm({ type, part, onSave }: PartFormProps) {
  const { t } = useTranslation();
  const isArea = type === 'area';
  const name = isArea ? 'area' : 'room';
  const { control, handleSubmit } = useForm<PartValues>({
    defaultValues: partDefaultValues(type, part),
    resolver: zodResolver((isArea ? areasSchema : roomsSchema)({ t })),
    mode: 'onChange',
  });
  const save = handleSubmit(
    values => onSave({ ...values, name_ar: parseArabic(values.name_ar), price: values.value }),
    tellInvalid,
  );

  return (
    <>
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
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
      </KeyboardScrollView>
      <MainBottomButton title={t('common.save')} onPress={save} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: rV(16), paddingHorizontal: rS(20), paddingVertical: rV(16) },
});
