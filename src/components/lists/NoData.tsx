/*
 * Shows one fixed picture over a translated line; the caller can change only the style of the box
 * that holds both.
 */
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { rV } from '@/core/theme/scale';
import { NoTypesIcon } from '@/icons/emptyStates';

/** The plain view of a list that has nothing to show. */
export function NoData({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  return (
    <View style={styles.outer}>
      <View style={[styles.inner, style]}>
        <NoTypesIcon />
        <AppText variation="label" style={styles.text}>
          {t('noDataAvailable')}
        </AppText>
      </View>
    </View>
  );
}

/**
 * `inner` takes half the height of `outer`, which grows to fill its parent; the caller's `style`
 * comes later and may replace that height or the margin.
 */
const styles = StyleSheet.create({
  outer: { flex: 1, alignItems: 'center' },
  inner: { height: '50%', alignItems: 'center', justifyContent: 'center', marginTop: rV(120) },
  text: { alignSelf: 'center', marginTop: rV(16) },
});
