import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { PhotoSourceSheet } from '@/components/media/PhotoSourceSheet';
import type { ScreenProps } from '@/core/navigation';
import { AvatarBlock } from '../components/AvatarBlock';
import { EntryForm } from '../components/EntryForm';
import { useAddDirectoryEntry } from '../data/directory';
import { type EntryValues, entrySchema } from '../data/entryForm';

/** Adds an entry to the directory. */
export default function AddNewContact({ navigation }: ScreenProps<'AddNewContact'>) {
  const { t } = useTranslation();
  const form = useForm<EntryValues>({
    defaultValues: { logo: null, name: '', representativeName: '', phone_number: '', email: '' },
    resolver: zodResolver(entrySchema(t, 'add')),
  });
  const picked = useWatch({ control: form.control, name: 'logo' });
  const [isPicking, setIsPicking] = useState(false);
  const add = useAddDirectoryEntry();
  const leave = () => navigation.goBack();

  return (
    <SafeView>
      <Header name={t('dashboard.ownerFlow.newContact')} navigation={navigation} />
      <EntryForm
        form={form}
        change={add}
        hasHints
        logo={<AvatarBlock isNew logo={picked?.path} onPress={() => setIsPicking(true)} />}
        onSave={values => add.mutate({ ...values, onSuccess: leave })}
        onCancel={leave}
      />
      <PhotoSourceSheet
        isVisible={isPicking}
        onClose={() => setIsPicking(false)}
        onPick={photo => form.setValue('logo', photo)}
      />
    </SafeView>
  );
}
