import { StyleSheet } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { Portrait } from '@/components/people/PersonRow';
import { SectionText } from '@/components/text/SectionText';
import { type Status, StatusBadge } from '@/components/text/StatusBadge';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { FacilityDefaultIcon } from '@/icons/emptyStates';
import { getBookingStatusColors } from '../data/bookingActions';

type NameTitleShadowCardProps = {
  title?: string | null;
  subTitle?: string | null;
  imageSource?: { uri?: string | null };
  /** A drawing stands where there is no picture. */
  isFacility?: boolean;
  status?: Status | null;
};

/** The facility that is being booked, or that of a booking with the booking's status. */
export const NameTitleShadowCard = ({
  title,
  subTitle,
  imageSource,
  isFacility,
  status,
}: NameTitleShadowCardProps) => (
  <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.row}>
    {(isFacility || !!imageSource?.uri) && (
      <Portrait
        url={imageSource?.uri}
        fallback={<FacilityDefaultIcon width={rS(28)} height={rS(28)} />}
        style={styles.circle}
      />
    )}
    <SectionText title={title} subtitle={subTitle} noSubtitleLimit />
    {!!status?.name && <StatusBadge status={status} renderStatusColors={getBookingStatusColors} />}
  </ShadowView>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(10) },
  circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: KivoColors.kivo_primary_10 },
});
