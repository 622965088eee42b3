/*
 * Shows in a sheet how to redeem an offer, in one of two ways chosen by `promo_code_type`. For
 * "online" the code is a button that copies it, and only a successful copy enables the main
 * button, which opens the website. Otherwise `qrcode_link` is drawn as a QR code, if there is one,
 * and the main button just closes the sheet.
 */
import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { MainButton } from '@/components/buttons/MainButton';
import { FormSheet } from '@/components/sheets/FormSheet';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { AlertHelper } from '@/core/alerts';
import { openLink } from '@/device/openLink';
import { ClipboardIcon, TickIcon } from '@/icons/general';
import type { OfferRecord } from '../data/offers';

type RedeemOfferModalProps = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  data: OfferRecord;
};

/** What the provider wants to see: a code for its website, or a QR code. */
export function RedeemOfferModal({ isVisible, setIsVisible, data }: RedeemOfferModalProps) {
  const { t } = useTranslation();
  // Isn't set back on closing, so after one copy the website button stays enabled for as long as
  // the component is mounted.
  const [copied, setCopied] = useState(false);
  // Any other value, a missing one included, leads to the QR code.
  const isOnline = data.promo_code_type === 'online';
  const code = String(data.promo_code ?? '');

  const close = () => setIsVisible(false);
  const copy = async () => {
    // Copying can fail by resolving to false or by rejecting. The `catch` turns the second into
    // the first, so both end in the error alert.
    if (await setStringAsync(code).catch(() => false)) setCopied(true);
    else AlertHelper.showError();
  };

  return (
    <FormSheet visible={isVisible} title={t('redeemOffer')} onClose={close}>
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
    </FormSheet>
  );
}

const styles = StyleSheet.create({ how: { gap: 4 }, code: { alignSelf: 'center' } });
