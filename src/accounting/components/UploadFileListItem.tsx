/*
 * Shows one picked document with its name, its kind and a button to remove it.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { rS } from '@/core/theme/scale';
import type { PickedDocument } from '@/device/documents';
import { TrashIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';

/**
 * The index is the file's place in the parent's list, and removal goes by it alone. It has to
 * match that list at the time of the press. Two files of the same name can still be told apart
 * this way.
 */
type Props = { item: PickedDocument; index: number; deleteFile: (index: number) => void };

/**
 * The kind comes from the type and not from the name: 'application/pdf' reads as "pdf document",
 * and a type without 'pdf' in it as "word document". Long names are cut in the middle, which keeps
 * the extension visible.
 */
export function UploadFileListItem({ item, index, deleteFile }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <Picture source={IMAGES.newFile} contentFit="contain" style={styles.picture} />
      <View style={styles.texts}>
        <AppText variation="label" numberOfLines={1} ellipsizeMode="middle">
          {item.name}
        </AppText>
        <AppText variation="web_caption">{`${item.type.includes('pdf') ? 'pdf' : 'word'} document`}</AppText>
      </View>
      <IconButton label={`${t('common.delete')} ${item.name}`} onPress={() => deleteFile(index)}>
        <TrashIcon />
      </IconButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  picture: { width: 22, height: 22 },
  texts: { flex: 1 },
});
