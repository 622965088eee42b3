import type { TFunction } from 'i18next';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Portrait } from '@/components/people/PersonRow';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { tones } from '@/core/theme/tones';
import { CompanyPlaceholder } from '@/icons/emptyStates';

const colors = { active: tones.success, deactive: tones.secondary, expired: tones.error, grey: tones.grey };

/** The status of a provider or an offer. */
export function CustomBadge({ tone, title }: { tone: keyof typeof colors; title: string }) {
  const { color, backgroundColor } = colors[tone];
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <AppText variation="smallButton" style={{ color }}>
        {title}
      </AppText>
    </View>
  );
}

type CompanyRowProps = PropsWithChildren<{ name?: string | null; logo?: string | null; size?: number }>;

/** A provider's logo and name, before whatever is said of it. */
export const CompanyRow = ({ name, logo, size = 56, children }: CompanyRowProps) => (
  <View style={styles.row}>
    <Portrait
      url={logo}
      size={size}
      fallback={<CompanyPlaceholder width={size} height={size} />}
      style={styles.logo}
    />
    <AppText variation="mediumButton_black" style={styles.name}>
      {name}
    </AppText>
    {children}
  </View>
);

export const noOffers = (t: TFunction) =>
  ({
    type: 'serviceProviderOffers',
    title: t('serviceProvider.noOffers'),
    subTitle: t('serviceProvider.noOffersText'),
  }) as const;

const styles = StyleSheet.create({
  badge: { paddingHorizontal: rS(14), paddingVertical: rV(5), borderRadius: 32 },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  logo: { borderRadius: 8, backgroundColor: KivoColors.kivo_primary_10 },
  name: { flex: 1 },
});
