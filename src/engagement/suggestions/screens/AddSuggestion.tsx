/*
 * Shows a form with a title, a multiline text and an upload field, checks it against a zod schema
 * and sends the values through a mutation. It reads no route parameters and leaves with goBack, so
 * the same component works on top of the suggestion list and as a screen of "Settings".
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import type { ScreenProps } from '@/core/navigation';
import { UploadMedia } from '../components/UploadMedia';
import { SuggestionSchema, type SuggestionValues, useAddSuggestion } from '../data/suggestions';

/** Sends the company a suggestion. */
export default function AddSuggestion({ navigation }: ScreenProps<'AddSuggestion' | 'Suggestions'>) {
  const { t } = useTranslation();
  // The schema takes the translate function so that it can word its messages in the current
  // language.
  const form = useForm<SuggestionValues>({
    defaultValues: { title: '', descriptions: '', photo: null },
    resolver: zodResolver(SuggestionSchema(t)),
  });
  // One mutation object serves both sides: FormPage receives it as the state of the change, and
  // onSave starts it. The onSuccess callback travels among the mutation's variables, so calling it
  // is up to the hook.
  const add = useAddSuggestion();

  return (
    <SafeView>
      <Header name={t('newProfile.suggestion.header')} navigation={navigation} />
      <FormPage
        form={form}
        change={add}
        saveTitle={t('formRequest.submit')}
        onSave={values => add.mutate({ ...values, onSuccess: () => navigation.goBack() })}
      >
        <IconTextInputController
          control={form.control}
          name="title"
          title={t('newProfile.suggestion.title')}
          placeholder={t('newProfile.edit.enterTitle')}
        />
        <IconTextInputController
          control={form.control}
          name="descriptions"
          title={t('newProfile.suggestion.descriptions')}
          placeholder={t('common.details')}
          isMultiline
        />
        <UploadMedia control={form.control} />
      </FormPage>
    </SafeView>
  );
}
