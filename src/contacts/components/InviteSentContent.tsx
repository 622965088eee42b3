import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { AppButton } from '@/components/buttons/AppButton';
import { AppText } from '@/components/text/AppText';
import { PixelPerfect, rF, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { IMAGES } from '@/icons/images';

/** What a `CustomAlert` says once an invitation has gone out. */
export function InviteSentContent({ onDonePress }: { onDonePress: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.content}>
      <Image source={IMAGES.messageSent} resizeMode="contain" style={styles.picture} />
      <AppText role="heading" variation="h4" style={styles.title}>
        {t('inviteSendSuccessfully')}
      </AppText>
      <AppText variation="mediumText" style={styles.text}>
        {t('inviteSendSuccessfullyText')}
      </AppText>
      <AppButton
        title={t('done')}
        onPress={onDonePress}
        Bcolor={theme.primaryColor}
        Tcolor={theme.whiteColor}
        customWidth={WP(80)}
        customHeight={45}
        customMargin={0}
        rounded={10}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 10 },
  picture: { width: PixelPerfect(73), height: PixelPerfect(63) },
  title: { color: theme.blackText, textAlign: 'center' },
  text: { fontSize: rF(15), textAlign: 'center', marginBottom: PixelPerfect(60) },
});
