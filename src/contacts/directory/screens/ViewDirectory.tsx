import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import { isNotFound } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAbility } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { AvatarBlock } from '../components/AvatarBlock';
import { EditEntry } from '../components/EditEntry';
import { representativeOf, useDirectoryEntryData } from '../data/directory';

/** One entry of the directory, which those who may can edit in place. */
export default function ViewDirectory({ route, navigation }: ScreenProps<'ViewDirectory'>) {
  const { t } = useTranslation();
  const { id } = route.params.item;
  const query = useDirectoryEntryData(id);
  const { data: entry, error, isError, refetch } = query;
  const [isEditing, setIsEditing] = useState(false);
  const mayEdit = useAbility().can('UPDATE', 'directories') && entry && !isEditing;

  return (
    <SafeView isMissing={isNotFound(error)}>
      <Header
        name={t('dashboard.ownerFlow.directory')}
        navigation={navigation}
        stored={query}
        onEdit={mayEdit && (() => setIsEditing(true))}
      />
      {isEditing && entry ? (
        <EditEntry id={id} entry={entry} onDone={() => setIsEditing(false)} />
      ) : (
        <ScrollView contentContainerStyle={styles.page}>
          <AvatarBlock logo={entry?.logo} />
          {isError && <LoadFailedLine onRetry={refetch} />}
          <MenusItems label={t('dashboard.ownerFlow.entityName')} value={entry?.entity_name} />
          <MenusItems
            label={t('dashboard.ownerFlow.representativeName')}
            value={entry && representativeOf(entry)}
          />
          <MenusItems label={t('dashboard.ownerFlow.phoneNumber')} value={entry?.phone_number} />
          <MenusItems label={t('dashboard.ownerFlow.emailId')} value={entry?.email} />
        </ScrollView>
      )}
    </SafeView>
  );
}

function MenusItems({ label, value }: { label: string; value?: string | null }) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <AppText variation="smallText">{label}</AppText>
      <AppText variation="label">{value || t('dashboard.ownerFlow.noValue')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: rV(16), padding: gutter },
  row: { gap: 6, paddingBottom: rV(16), borderBottomWidth: 1, borderColor: KivoColors.kivo_grey_200 },
});
