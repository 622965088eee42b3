/*
 * Shows an offer as a card with its logo or a placeholder, its provider and title, and a button
 * whose press is left to the caller. The role read from the store decides on the badges: admins
 * see the number of redemptions, while the redeemed badge depends on `status`, which is read
 * differently for owners.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { DefaultNoImage } from '@/components/media/DefaultNoImage';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { UserRoles } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import type { OfferRecord } from '../data/offers';
import { OfferBadge, RedeemsBadge } from './OfferBadge';

/**
 * The record's fields are props of their own, so a caller can spread an offer and add just the
 * press handler.
 */
type OfferCardProps = OfferRecord & { onViewPress: () => void };

export function OfferCard({
  provider_name,
  provider_logo,
  title,
  requests_count,
  status,
  onViewPress,
}: OfferCardProps) {
  const { t } = useTranslation();
  const role = useRole();
  // For owners anything but null and undefined counts as redeemed; for other roles the value has
  // to be truthy. A `status` of 0 would show the badge to an owner but not to a tenant.
  const isRedeemed = role === UserRoles.Owner ? status != null : Boolean(status);

  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      <View style={styles.row}>
        <View style={styles.logo}>
          {provider_logo ? (
            <Picture source={provider_logo} contentFit="cover" style={StyleSheet.absoluteFill} />
          ) : (
            <DefaultNoImage />
          )}
        </View>
        <View style={styles.texts}>
          <AppText variation="label">{provider_name}</AppText>
          <View>
            <AppText variation="caption">{t('requestDetails.description')}</AppText>
            <AppText variation="label">{title}</AppText>
          </View>
          {role === UserRoles.Admin && <RedeemsBadge count={requests_count} />}
          {isRedeemed && <OfferBadge text={t('offers.redeemed')} />}
        </View>
      </View>
      <Line />
      <MainButton variation="textFill" title={t('suggestions.viewDetails')} onPress={onViewPress} />
    </ShadowView>
  );
}

/**
 * The logo's box clips the picture, which fills it absolutely, to the rounded corners. `flex: 1`
 * makes long texts wrap beside the logo instead of running past the card.
 */
const styles = StyleSheet.create({
  card: { gap: rV(12) },
  row: { flexDirection: 'row', gap: rS(12) },
  logo: {
    width: rS(76),
    height: rS(76),
    borderRadius: rS(10),
    overflow: 'hidden',
    backgroundColor: KivoColors.kivo_grey_100,
  },
  texts: { flex: 1, gap: 6 },
});
