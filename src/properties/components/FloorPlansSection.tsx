/*
 * Shows floor plans as a horizontal strip of pressable cards under a heading. `usePlaceInView`
 * ties the strip to the dots: `following` goes to the list and `dots` to the slider, so both must
 * come from the same call.
 */
import { useTranslation } from 'react-i18next';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { DotSlider } from '@/components/lists/DotSlider';
import { RenderList } from '@/components/lists/RenderList';
import { usePlaceInView } from '@/components/lists/usePlaceInView';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV, WP } from '@/core/theme/scale';
import { SharedStyles } from '@/core/theme/sharedStyles';
import type { FileRecord } from '@/data/fileRequests';

type FloorPlansSectionProps = {
  data?: FileRecord[] | null;
  /**
   * Shared by all plans; the strip does not pass on which of them was pressed.
   */
  onPress: () => void;
  styleContainer?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
};

/** The floor plans of a unit in a strip, in which the next one peeks in. */
export function FloorPlansSection({ data, onPress, styleContainer, styleTitle }: FloorPlansSectionProps) {
  const { t } = useTranslation('market');
  // Called before the early return to keep the hook order stable, hence the count of 0 while there
  // is no data.
  const { dots, following } = usePlaceInView(data?.length ?? 0);
  if (!data) return null;
  // An empty array still shows the heading, as only missing data hides the section. The dots
  // appear from two plans on.
  return (
    <View style={[styles.section, styleContainer]}>
      <AppText role="heading" variation="h5" style={styleTitle}>
        {t('floorPlans')}
      </AppText>
      <View style={styles.strip}>
        <RenderList
          horizontal
          data={data}
          keyExtractor={({ id }) => String(id)}
          customContentContainerStyle={styles.plans}
          renderItem={({ item, index }) => (
            <TouchableOpacity
              accessibilityRole="button"
              aria-label={`${t('floorPlans')} ${index + 1}`}
              activeOpacity={0.85}
              onPress={onPress}
              style={styles.plan}
            >
              <Picture source={item.url} contentFit="contain" style={styles.picture} />
            </TouchableOpacity>
          )}
          {...following}
        />
      </View>
      {data.length > 1 && <DotSlider {...dots} />}
    </View>
  );
}

/**
 * Each card has a fixed size, and the picture fills it with `contain`, so a plan of other
 * proportions is shown whole with the white card visible around it.
 */
const styles = StyleSheet.create({
  section: { marginBottom: rV(20) },
  // The strip runs to the sides of the screen, and keeps the gutter itself.
  strip: { marginHorizontal: -gutter },
  plans: { flexGrow: 1, gap: rS(20) },
  plan: {
    width: WP(80),
    height: rV(300),
    borderRadius: rS(12),
    backgroundColor: KivoColors.white,
    ...SharedStyles.shadowAndroid,
  },
  picture: { flex: 1, borderRadius: rS(12) },
});
