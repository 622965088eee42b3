import type { ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { gutter, rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { MainBottomButton } from './MainBottomButton';
import { type SaveOptions, useSave } from './useSave';

type FormPageProps<Values extends FieldValues, Valid> = SaveOptions<Values, Valid> & {
  children: ReactNode;
  /** In place of "Save". */
  saveTitle?: string;
  disabled?: boolean;
  /** Stands before the button: Back, Cancel. */
  secondButton?: ReactNode;
  /** Stands above the buttons, where it can't be scrolled away. */
  note?: ReactNode;
};

/** The fields of a form, and under them the button that checks and saves it, once. */
export function FormPage<Values extends FieldValues, Valid>({
  children,
  saveTitle,
  disabled,
  secondButton,
  note,
  ...options
}: FormPageProps<Values, Valid>) {
  const { t } = useTranslation();
  const { save, isSaving, isUploading } = useSave(options);
  return (
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      foot={
        <>
          {note}
          <MainBottomButton
            title={saveTitle ?? t('common.save')}
            onPress={save}
            disabled={disabled || isUploading}
            mainButtonLoading={isSaving}
          >
            {secondButton}
          </MainBottomButton>
        </>
      }
    >
      {children}
    </KeyboardScrollView>
  );
}

/** Begins a part of a form. */
export const FormHeading = ({ title, text }: { title: string; text?: string }) => (
  <View style={{ gap: rV(4) }}>
    <AppText role="heading" variation="h5">
      {title}
    </AppText>
    {!!text && <AppText variation="smallText">{text}</AppText>}
  </View>
);

const styles = StyleSheet.create({
  content: { gap: rV(16), paddingHorizontal: gutter, paddingVertical: rV(16) },
});
