import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Dialog } from '@/components/alerts/Dialog';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { AlertHelper } from '@/core/alerts';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS } from '@/core/theme/scale';
import { openLink } from '@/device/openLink';
import { ClipboardIcon, CloseIcon, TickIcon } from '@/icons/general';
import type { OfferRecord } from '../data/offers';

type RedeemOfferModalProps = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  data: OfferRecord;
};

/** What the provider wants to see: a code for its website, or a QR code. A stray tap beside it doesn't close it. */
export function RedeemOfferModal({ isVisible, setIsVisible, data }: RedeemOfferModalProps) {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const [copied, setCopied] = useState(false);
  const isOnline = data.promo_code_type === 'online';
  const code = String(data.promo_code ?? '');

  const close = () => setIsVisible(false);
  const copy = async () => {
    if (await setStringAsync(code).catch(() => false)) setCopied(true);
    else AlertHelper.showError();
  };

  return (
    <Dialog
      aria-label={t('redeemOffer')}
      visible={isVisible}
      animationType="slide"
      onRequestClose={close}
      style={[styles.screen, { paddingTop: top }]}
    >
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <View style={styles.head}>
            <AppText role="heading" variation="h5">
              {t('redeemOffer')}
            </AppText>
            <Pressable role="button" aria-label={t('dashboard.ownerFlow.close')} hitSlop={14} onPress={close}>
              <CloseIcon width={18} height={18} />
            </Pressable>
          </View>
          <View style={styles.how}>
            <AppText variation="smallText">{t('offerDetails.howToRedeem')}</AppText>
            <AppText variation="mediumText">{data.description}</AppText>
          </View>
          {isOnline && (
            <MainButton
              variation={copied ? 'textBordered' : 'textFill'}
              title={code}
              otherButtonIcon={copied ? <TickIcon /> : <ClipboardIcon />}
              onPress={copy}
            />
          )}
          {!isOnline && !!data.qrcode_link && (
            <View role="img" aria-label={data.qrcode_link} style={styles.code}>
              <QRCode value={data.qrcode_link} size={200} />
            </View>
          )}
          <Line />
          <MainButton
            variation="textSolid"
            title={t(isOnline ? 'visitWebsite' : 'done')}
            disabled={isOnline && !copied}
            onPress={isOnline ? () => openLink(data.website) : close}
          />
        </ScrollView>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end', alignItems: 'stretch', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: {
    flexShrink: 1,
    borderTopStartRadius: rS(24),
    borderTopEndRadius: rS(24),
    backgroundColor: KivoColors.white,
  },
  content: { gap: 16, padding: gutter },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  how: { gap: 4 },
  code: { alignSelf: 'center' },
});
