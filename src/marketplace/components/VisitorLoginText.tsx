import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainText } from '@/components/text/MainText';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { gutter, IS_RTL, rV } from '@/core/theme/scale';
import { askToSignIn } from './askToSignIn';

const [comma, questionMark] = IS_RTL ? '،؟' : ',?';
const primary = KivoColors.kivo_primary_main;

/** Greets a stranger, and invites him to sign in. */
export function VisitorLoginText() {
  const { t } = useTranslation('market');
  return (
    <View style={styles.lines}>
      <MainText color={primary}>{`${t('welcome')}${comma}`}</MainText>
      <MainText>
        {`${t('mustLogin')}${comma} `}
        <MainText
          color={primary}
          family={KivoFontFamily.primaryFont700}
          onPress={askToSignIn}
          props={{ role: 'link' }}
        >
          {`${t('login')} ${questionMark}`}
        </MainText>
      </MainText>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 4, marginHorizontal: gutter, marginTop: rV(12), marginBottom: rV(16) },
});
