import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Portrait } from '@/components/people/PersonRow';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { FacilityDefaultIcon } from '@/icons/emptyStates';
import { type FacilityRecord, photoOf } from '../data/facilities';

/** What the cards of a facility and of its bookings begin with. */
export function FacilityHeading({ facility }: { facility?: Pick<FacilityRecord, 'name' | 'images'> | null }) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <Portrait
        url={photoOf(facility)?.url}
        fallback={<FacilityDefaultIcon width={rS(50)} height={rS(50)} />}
        size={rS(64)}
        style={styles.tile}
      />
      <AppText variation="h5" numberOfLines={2} style={styles.name}>
        {facility?.name || t('na')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12), marginBottom: rV(12) },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rS(10),
    backgroundColor: KivoColors.kivo_secondary_10,
  },
  name: { flex: 1 },
});
