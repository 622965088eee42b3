import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { CallMember } from '@/components/people/CallMember';
import { PersonRow, Portrait } from '@/components/people/PersonRow';
import { type DirectoryEntryRecord, representativeOf } from '../data/directory';

type DirectoryItemProps = {
  item: DirectoryEntryRecord;
  /** The row opens nothing and calls nobody. */
  disabled?: boolean;
};

/** An entry in a list: a press opens it, its button calls it. */
export function DirectoryItem({ item, disabled = false }: DirectoryItemProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <ShadowView>
      <PersonRow
        picture={<Portrait url={item.logo} />}
        title={item.entity_name || t('na')}
        titleLines={1}
        subtitle={representativeOf(item)}
        subtitleLines={1}
        onPress={disabled ? undefined : () => navigation.navigate('ViewDirectory', { item })}
        actions={<CallMember phoneNumber={item.phone_number} disabled={disabled} />}
        style={styles.row}
      />
    </ShadowView>
  );
}

const styles = StyleSheet.create({ row: { padding: 12 } });
