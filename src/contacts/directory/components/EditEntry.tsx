import { zodResolver } from '@hookform/resolvers/zod';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { RemoveAnyTypeModal } from '@/components/alerts/RemoveAnyTypeModal';
import { MainButton } from '@/components/buttons/MainButton';
import { Can } from '@/core/permissions';
import { openGalleryGlobalFunction } from '@/data/picking';
import {
  type DirectoryEntryRecord,
  representativeOf,
  useDeleteDirectoryEntry,
  useUpdateDirectoryEntry,
} from '../data/directory';
import { type EntryValues, entrySchema } from '../data/entryForm';
import { AvatarBlock } from './AvatarBlock';
import { EntryForm } from './EntryForm';

type EditEntryProps = { id: number; entry: DirectoryEntryRecord; onDone: () => void };

/** Changes or deletes a stored entry. What was not saved goes with the form. */
export function EditEntry({ id, entry, onDone }: EditEntryProps) {
  const { t } = useTranslation();
  const form = useForm<EntryValues>({
    defaultValues: {
      logo: null,
      name: entry.entity_name ?? '',
      representativeName: representativeOf(entry),
      phone_number: entry.phone_number ?? '',
      email: entry.email ?? '',
    },
    resolver: zodResolver(entrySchema(t, 'update')),
  });
  const picked = useWatch({ control: form.control, name: 'logo' });
  const update = useUpdateDirectoryEntry(id);

  const pick = () =>
    openGalleryGlobalFunction({
      compressImageQuality: 0.8,
      successCallback: ([photo]) => photo && form.setValue('logo', photo),
    });

  return (
    <EntryForm
      form={form}
      change={update}
      logo={<AvatarBlock logo={picked?.path ?? entry.logo} onPress={pick} />}
      onSave={values => update.mutate({ ...values, onSuccess: onDone })}
      onCancel={onDone}
    >
      <Can I="DELETE" a="directories">
        <DeleteEntry id={id} />
      </Can>
    </EntryForm>
  );
}

function DeleteEntry({ id }: { id: number }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const remove = useDeleteDirectoryEntry(id);
  const close = () => setIsAsking(false);

  return (
    <>
      <MainButton
        variation="textBordered_red"
        title={t('dashboard.ownerFlow.deleteUser')}
        onPress={() => setIsAsking(true)}
      />
      <RemoveAnyTypeModal
        visible={isAsking}
        header={t('dashboard.ownerFlow.removeDirectoryWarning')}
        subHeader={t('dashboard.ownerFlow.removeDirectoryWarningTwo')}
        deleteButtonLabel={t('common.delete')}
        onRemovePress={() => remove.mutate({ onSuccess: () => navigation.goBack(), onSettled: close })}
        onRequestClose={close}
      />
    </>
  );
}
