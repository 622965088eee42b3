import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { type DefaultValues, type FieldValues, type UseFormProps, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { type Draft, drafts, openDraft } from '@/core/drafts';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';

type DraftFormProps<Values extends FieldValues> = Omit<UseFormProps<Values>, 'defaultValues'> & {
  /** Names the form and the record that it edits. The mutation that saves it calls `sendDraft` with the same key. */
  draftKey: string;
  /** The record as it is stored, or an empty form. */
  stored: DefaultValues<Values>;
};

/**
 * `useForm` for forms that are long enough to be left half-way: they come back as they were.
 * Only what the user does counts, so values that a form sets by itself are set without `shouldDirty`.
 */
export function useDraftForm<Values extends FieldValues>({
  draftKey,
  stored,
  ...props
}: DraftFormProps<Values>) {
  const [{ values: opened, ...state }] = useState(() => openDraft(draftKey, stored));
  const form = useForm<Values>({ ...props, defaultValues: opened });
  const draft = useRef<Draft>(state.isRestored ? { values: opened, stored } : undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a form keeps its record
  useEffect(
    () =>
      form.subscribe({
        formState: { values: true, dirtyFields: true },
        callback: ({ values, dirtyFields = {} }) => {
          if (!draft.current && Object.keys(dirtyFields).length === 0) return;
          draft.current ??= { values, stored };
          draft.current.values = values;
          drafts.set(draftKey, draft.current);
        },
      }),
    [],
  );

  return { form, draft: { ...state, draftKey } };
}

type DraftNoteProps = ReturnType<typeof useDraftForm>['draft'];

/** Says that a form has come back as it was left, and offers to begin anew. */
export function DraftNote({ draftKey, isRestored, hasNewerStored }: DraftNoteProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { name, params } = useRoute();
  if (!isRestored) return null;

  const startOver = () => {
    drafts.delete(draftKey);
    // A position that the map has handed back belongs to the draft.
    navigation.dispatch(StackActions.replace(name, { ...params, position: undefined }));
  };
  return (
    <View role="status" style={styles.note}>
      <AppText variation="smallText" style={styles.text}>
        {t(hasNewerStored ? 'draft.newerStored' : 'draft.restored')}
      </AppText>
      <MainButton
        variation="textBordered"
        title={t('draft.startOver')}
        onPress={startOver}
        styleButton={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(12),
    padding: rS(12),
    borderRadius: rS(12),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  text: { flex: 1 },
  button: { minHeight: 44, paddingHorizontal: rS(12), paddingVertical: rV(6) },
});
