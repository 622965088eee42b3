import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { rS } from '@/core/theme/scale';
import type { PickedDocument } from '@/device/documents';
import { TrashIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';

type Props = { item: PickedDocument; index: number; deleteFile: (index: number) => void };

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
      <Pressable
        role="button"
        aria-label={`${t('common.delete')} ${item.name}`}
        hitSlop={12}
        onPress={() => deleteFile(index)}
      >
        <TrashIcon />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  picture: { width: 22, height: 22 },
  texts: { flex: 1 },
});
