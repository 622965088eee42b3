import type { ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CustomNewFooter } from '@/components/buttons/CustomNewFooter';
import { ProgressCircle } from '@/components/forms/ProgressCircle';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import { rS, rV } from '@/core/theme/scale';
import { pageContent } from '@/core/theme/sharedStyles';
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
  /** With it the foot is the Cancel and Save of edit screens. */
  onCancel?: () => void;
};

/** The fields of a form, and under them the button that checks and saves it, once. */
export function FormPage<Values extends FieldValues, Valid>({
  children,
  saveTitle,
  disabled,
  secondButton,
  note,
  onCancel,
  ...options
}: FormPageProps<Values, Valid>) {
  const { t } = useTranslation();
  const { stored } = options;
  const { save, isSaving, isReady } = useSave(options);
  return (
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={pageContent}
      foot={
        <>
          {note}
          {onCancel ? (
            <CustomNewFooter
              onSavePress={save}
              onCancelPress={onCancel}
              loading={isSaving}
              style={styles.footer}
            />
          ) : (
            <MainBottomButton
              title={saveTitle ?? t('common.save')}
              onPress={save}
              disabled={disabled || !isReady}
              mainButtonLoading={isSaving}
            >
              {secondButton}
            </MainBottomButton>
          )}
        </>
      }
    >
      {stored?.isError && <LoadFailedLine onRetry={stored.refetch} />}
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

type StepHeadingProps = Parameters<typeof FormHeading>[0] & {
  step: number;
  steps: number;
  style?: StyleProp<ViewStyle>;
};

/** Begins a step of a wizard, and says how far along it is. */
export const StepHeading = ({ step, steps, style, ...texts }: StepHeadingProps) => (
  <View style={[styles.step, style]}>
    <View style={styles.texts}>
      <FormHeading {...texts} />
    </View>
    {steps > 1 && <ProgressCircle step={step} steps={steps} />}
  </View>
);

const styles = StyleSheet.create({
  step: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  texts: { flex: 1 },
  // Under the form, not over it: a keyboard may leave little room for both.
  footer: { position: 'relative' },
});
