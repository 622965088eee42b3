import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';

type Answer = { title: string; onPress: () => void };

type Props = {
  visible: boolean;
  picture?: ReactNode;
  title: string;
  text: string;
  accept?: Answer;
  dismiss: Answer;
};

/** A word of welcome above a home. Only its buttons close it. */
export const Greeting = ({ visible, picture, title, text, accept, dismiss }: Props) => (
  <CustomAlert visible={visible} styleWhiteView={styles.card}>
    {picture}
    <AppText role="heading" variation="h5" style={styles.title}>
      {title}
    </AppText>
    <AppText variation="mediumText" style={styles.text}>
      {text}
    </AppText>
    {accept && <MainButton variation="textSolid" {...accept} styleButton={styles.button} />}
    <MainButton variation="textNoFill" {...dismiss} styleButton={styles.button} styleTitle={styles.dismiss} />
  </CustomAlert>
);

const styles = StyleSheet.create({
  card: { gap: 8, padding: rS(24), paddingTop: rS(32), paddingBottom: rS(12), borderRadius: rS(16) },
  title: { textAlign: 'center' },
  text: { marginBottom: 12, textAlign: 'center', color: KivoColors.kivo_text_secondary },
  button: { alignSelf: 'stretch' },
  dismiss: { color: KivoColors.kivo_primary_main },
});
