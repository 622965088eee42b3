import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { logFailure } from '@/core/log';
import { share } from '@/device/share';
import { ShareIcon } from '@/icons/general';

const ShareQrAsImage = (text: string) => share({ title: text, message: text }).catch(logFailure);

/** The code that the gate scans, and the way to hand it to the visitor. */
export function CheckInPass({ address, text }: { address: string; text?: string | null }) {
  const { t } = useTranslation();
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      <AppText role="heading" variation="h5" style={styles.centred}>
        {t('checkInPass')}
      </AppText>
      <AppText variation="smallText" style={styles.centred}>
        {t('scanQR')}
      </AppText>
      {hasFailed ? (
        <LoadFailedLine onRetry={() => setHasFailed(false)} />
      ) : (
        <Picture
          source={address}
          alt={t('checkInPass')}
          contentFit="contain"
          onError={() => setHasFailed(true)}
          style={styles.code}
        />
      )}
      <Line />
      <MainButton
        variation="textFill"
        title={t('LocationMapComponent.share')}
        buttonIcon={<ShareIcon />}
        onPress={() => ShareQrAsImage(text || address)}
      />
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  centred: { textAlign: 'center' },
  code: { width: 200, height: 200, alignSelf: 'center' },
});
