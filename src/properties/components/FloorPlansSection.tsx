import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { KivoSlider } from '@/components/lists/KivoSlider';
import type { FileRecord } from '@/components/media/fileRequests';
import { Picture } from '@/components/Picture';
import { SharedStyles } from '@/components/text/SharedStyles';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';

type FloorPlansSectionProps = { data?: FileRecord[] | null; onPress: () => void };

/** The floor plans of a unit in a strip. */
export function FloorPlansSection({ data, onPress }: FloorPlansSectionProps) {
  const { t } = useTranslation('market');
  if (!data) return null;
  return (
    <View style={styles.section}>
      <KivoSlider
        title={t('floorPlans')}
        data={data}
        isPaginatedCarousel={data.length > 1}
        listItemComponent={({ item, index }) => (
          <Pressable
            role="button"
            aria-label={`${t('floorPlans')} ${index + 1}`}
            onPress={onPress}
            style={styles.plan}
          >
            <Picture source={item.url} contentFit="contain" style={StyleSheet.absoluteFill} />
          </Pressable>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: rV(20) },
  plan: {
    width: '90%',
    marginBottom: rV(10),
    height: rV(300),
    borderRadius: rS(12),
    overflow: 'hidden',
    backgroundColor: KivoColors.white,
    ...SharedStyles.shadowAndroid,
  },
});
