import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { KivoSlider } from '@/components/lists/KivoSlider';
import type { FileRecord } from '@/components/media/fileRequests';
import { Picture } from '@/components/Picture';
import { SharedStyles } from '@/components/text/SharedStyles';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';

type FloorPlansSectionProps = {
  data?: FileRecord[] | null;
  onPress: () => void;
  styleContainer?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
};

/** The floor plans of a unit in a strip. */
export function FloorPlansSection({ data, onPress, styleContainer, styleTitle }: FloorPlansSectionProps) {
  const { t } = useTranslation('market');
  if (!data) return null;
  return (
    <View style={[styles.section, styleContainer]}>
      <KivoSlider
        title={t('floorPlans')}
        titleStyle={styleTitle}
        data={data}
        isPaginatedCarousel
        dotContainerStyle={data.length < 2 && styles.hidden}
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
  hidden: { display: 'none' },
  plan: {
    marginTop: rV(10),
    width: '90%',
    marginBottom: rV(10),
    height: rV(300),
    borderRadius: rS(12),
    overflow: 'hidden',
    backgroundColor: KivoColors.white,
    ...SharedStyles.shadowAndroid,
  },
});
