import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { gutter, rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { MainBottomButton } from './MainBottomButton';

type FormPageProps = PropsWithChildren<{
  onSave: () => void;
  isSaving?: boolean;
  disabled?: boolean;
}>;

/** The fields of a form, and under them the button that saves it. */
export function FormPage({ children, onSave, isSaving, disabled }: FormPageProps) {
  const { t } = useTranslation();
  return (
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={formStyles.content}
      foot={
        <MainBottomButton
          title={t('common.save')}
          onPress={onSave}
          disabled={disabled}
          mainButtonLoading={isSaving}
        />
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
    {text && <AppText variation="smallText">{text}</AppText>}
  </View>
);

export const formStyles = StyleSheet.create({
  content: { gap: rV(16), paddingHorizontal: gutter, paddingVertical: rV(16) },
});
