/*
 * Shows a place as a card: its name, a default picture, and three facts about it. The facts are
 * put in a small table first and drawn by one loop, with a fallback for values that are missing.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { SectionText } from '@/components/text/SectionText';
import { rS, rV } from '@/core/theme/scale';
import { DollarInCircleIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import { ServiceSettingsIcon } from '@/icons/menu';
import { LocationIcon } from '@/icons/property';

type Props = {
  name?: string | null;
  location?: string | null;
  noOfRequestRaised: number;
  totalIncome: number;
};

/** A place that a sub-category serves, and what has come of it there. */
export function ServiceCommunityBuildingCard({ name, location, noOfRequestRaised, totalIncome }: Props) {
  const { t } = useTranslation();
  // The fallbacks differ by kind: an empty or null location reads as the `na` text, and a missing
  // count or income as 0. The translated title also serves as the React key, so the three titles
  // have to differ in each language.
  const facts = [
    { Icon: LocationIcon, title: t('location'), subtitle: location || t('na') },
    { Icon: ServiceSettingsIcon, title: t('NoOfRequestRaised'), subtitle: noOfRequestRaised || 0 },
    { Icon: DollarInCircleIcon, title: t('totalIncome'), subtitle: totalIncome || 0 },
  ];
  // `Icon` is taken out of each entry so that only the two texts are spread into `SectionText`.
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      <AppText role="heading" variation="h5">
        {name}
      </AppText>
      <View style={styles.body}>
        <View style={styles.photo}>
          <Picture source={IMAGES.kivoPropertyDefault} contentFit="cover" style={StyleSheet.absoluteFill} />
        </View>
        <View style={styles.facts}>
          {facts.map(({ Icon, ...texts }) => (
            <View key={texts.title} style={styles.fact}>
              <Icon width={18} height={18} />
              <SectionText {...texts} />
            </View>
          ))}
        </View>
      </View>
    </ShadowView>
  );
}

/**
 * `photo` has a width but no height. As a child of a row it stretches to the height of the facts
 * beside it, and the absolutely placed picture fills it without adding any height.
 */
const styles = StyleSheet.create({
  card: { gap: rV(12) },
  body: { flexDirection: 'row', gap: rS(16) },
  photo: { width: rS(110), borderRadius: rS(8), overflow: 'hidden' },
  facts: { flex: 1, gap: rV(8) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: rS(10) },
});
