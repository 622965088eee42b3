import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { FormProvider, useController, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AddMoreButton } from '@/components/buttons/AddMoreButton';
import { IconButton } from '@/components/buttons/IconButton';
import { MainButton } from '@/components/buttons/MainButton';
import { useSave } from '@/components/forms/useSave';
import { ShadowView } from '@/components/frame/ShadowView';
import { FormSheet } from '@/components/sheets/FormSheet';
import { AppText } from '@/components/text/AppText';
import { rS } from '@/core/theme/scale';
import { fullNameOf } from '@/data/contacts';
import { PenIcon } from '@/icons/general';
import {
  emptyVisitor,
  type OtherVisitorEntry,
  OtherVisitorSchema,
  type VisitorRequestValues,
} from '../data/newRequest';
import { VisitorFields } from './VisitorFields';

/** The further visitors of a new request, and the sheet that adds or changes one. */
export function OtherVisitors({ nationalIDOptional }: { nationalIDOptional: boolean }) {
  const { t } = useTranslation();
  const { field } = useController<VisitorRequestValues, 'other_visitors'>({ name: 'other_visitors' });
  const entries = field.value;
  const form = useForm({
    mode: 'onChange',
    defaultValues: emptyVisitor,
    resolver: zodResolver(OtherVisitorSchema(t, nationalIDOptional)),
  });
  const [editedId, setEditedId] = useState<string>();

  const edit = ({ id, ...values }: OtherVisitorEntry) => {
    form.reset(values);
    setEditedId(id);
  };
  const close = () => setEditedId(undefined);
  const { save } = useSave({
    form,
    onSave(values) {
      if (editedId === undefined) return;
      const next = [...entries];
      next[Number(editedId)] = { id: editedId, ...values };
      field.onChange(next);
      close();
    },
  });

  return (
    <>
      {entries.length > 0 && (
        <AppText role="heading" variation="label">
          {t('otherVisitor')}
        </AppText>
      )}
      {entries.map(entry => (
        <OtherVisitorCard key={entry.id} item={entry} onEdit={edit} />
      ))}
      <AddMoreButton
        title={t('addMoreVisitors')}
        onPress={() => edit({ ...emptyVisitor, id: String(entries.length) })}
      />
      <FormSheet
        visible={editedId !== undefined}
        title={t('dashboard.ownerFlow.addAVisitor')}
        onClose={close}
      >
        <FormProvider {...form}>
          <VisitorFields nationalIDOptional={nationalIDOptional} />
        </FormProvider>
        <MainButton variation="textSolid" title={t('common.add')} onPress={save} />
      </FormSheet>
    </>
  );
}

type OtherVisitorCardProps = { item: OtherVisitorEntry; onEdit: (item: OtherVisitorEntry) => void };

function OtherVisitorCard({ item, onEdit }: OtherVisitorCardProps) {
  const { t } = useTranslation();
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      <View style={styles.texts}>
        <AppText variation="label">{fullNameOf(item)}</AppText>
        <AppText variation="smallText">{`${t('signIn.phone')}: ${item.phone_number}`}</AppText>
        {!!item.id_number && <AppText variation="smallText">{`${t('IDNo')}: ${item.id_number}`}</AppText>}
      </View>
      <IconButton label={`${t('common.edit')} ${fullNameOf(item)}`} onPress={() => onEdit(item)}>
        <PenIcon />
      </IconButton>
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  texts: { flex: 1, gap: 4 },
});
