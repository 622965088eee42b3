import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { AppText } from '@/components/text/AppText';
import { leftToRight } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { CarParkingIcon } from '@/icons/CarParkingIcon';

type ParkingListItemProps = {
  name?: string | null;
  vehicleNo: string;
  colorCode?: string | null;
  title?: string;
  /** With it the row has an Edit link, and begins with the picture. */
  onEditPress?: () => void;
  disabled?: boolean;
};

/** A car in its colour, with its make and its plate. */
export function ParkingListItem({
  name,
  vehicleNo,
  colorCode,
  title,
  onEditPress,
  disabled,
}: ParkingListItemProps) {
  const { t } = useTranslation();
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      {!!title && (
        <AppText role="heading" variation="label">
          {title}
        </AppText>
      )}
      <View style={[styles.row, !onEditPress && styles.reversed, !!title && styles.framed]}>
        <View style={styles.tile}>
          <CarParkingIcon width={rS(70)} height={rV(45)} fill={colorCode || undefined} />
        </View>
        <View style={styles.texts}>
          <AppText variation="label" numberOfLines={1}>
            {name || t('na')}
          </AppText>
          <AppText variation="smallText">{leftToRight(vehicleNo)}</AppText>
        </View>
        {onEditPress && (
          <IconButton
            label={`${t('common.edit')} ${name ?? ''}`.trim()}
            disabled={disabled}
            onPress={onEditPress}
          >
            <AppText variation="smallButton">{t('common.edit')}</AppText>
          </IconButton>
        )}
      </View>
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  reversed: { flexDirection: 'row-reverse' },
  framed: { padding: 10, borderWidth: 1, borderRadius: rS(8), borderColor: KivoColors.kivo_grey_100 },
  tile: {
    borderWidth: 0.5,
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_500,
    backgroundColor: KivoColors.kivo_grey_100,
  },
  texts: { flex: 1, gap: 2 },
});
