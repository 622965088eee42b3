import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { Picture } from '@/components/Picture';
import { SheetHeading } from '@/components/sheets/SheetHeading';
import { SHEET_TYPES, SheetModal } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import { formatDate } from '@/core/dates';
import { isUserAnOwnerOrTenant } from '@/core/permissions';
import { useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { HP, rS, rV } from '@/core/theme/scale';
import { CloseIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import type { MyUnits } from '../data/profile';
import { AvatarBlock } from './AvatarBlock';

type QrCodeModalProps = { onClose: () => void; image?: string | null; units?: MyUnits };

/** The digital ID: residents show the name of their unit, everyone else a phone number. */
export function QrCodeModal({ onClose, image, units }: QrCodeModalProps) {
  const { t } = useTranslation();
  const user = useAppSelector(state => state.user.data);
  const unitName = isUserAnOwnerOrTenant(user?.role) && units?.data?.[0]?.name;
  const value = unitName || user?.full_phone_number;
  const since = formatDate(user?.membership_date, 'LL', 'en');

  return (
    <SheetModal id={SHEET_TYPES.MY_DIGITAL_MODAL} gestureEnabled={false} style={styles.sheet}>
      <SheetHeading
        title={t('myDigitalID')}
        cross={<CloseIcon width={18} height={18} />}
        onClose={onClose}
        style={styles.header}
      />
      <View style={styles.line} />
      <View style={styles.card}>
        <AvatarBlock image={image} isModal />
        <AppText variation="h5" style={styles.centred}>
          {user?.first_name} {user?.last_name}
        </AppText>
        {since !== '' && (
          <AppText variation="mediumText" style={styles.centred}>
            {t('memberSince')} {since}
          </AppText>
        )}
        {value && (
          <View style={styles.code} role="img" aria-label={value}>
            <QRCode value={value} size={codeSize} />
            <Picture source={IMAGES.digitalGif} contentFit="contain" style={styles.animation} />
          </View>
        )}
      </View>
    </SheetModal>
  );
}

const codeSize = 200;
const animationSize = 240;

const styles = StyleSheet.create({
  sheet: { minHeight: rV(600), paddingBottom: rV(16) },
  header: { padding: rS(20) },
  line: { height: 1, marginBottom: HP(2), backgroundColor: KivoColors.kivo_grey_200 },
  card: { alignItems: 'center', gap: rV(8) },
  centred: { textAlign: 'center' },
  code: {
    width: animationSize + 12,
    height: animationSize + 12,
    justifyContent: 'center',
    alignItems: 'center',
    borderRadius: 16,
    backgroundColor: KivoColors.white,
  },
  animation: { position: 'absolute', top: 6, width: animationSize, height: animationSize },
});
