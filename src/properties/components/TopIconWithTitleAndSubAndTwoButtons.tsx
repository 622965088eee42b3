import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';

type DialogBodyProps = {
  icon: ReactNode;
  title: string;
  subTitle: string;
  confirmButtonTitle: string;
  secondButtonTitle: string;
  mainButtonStyle?: StyleProp<ViewStyle>;
  onMainButtonPress: () => void;
  onSecondButtonPress: () => void;
};

/** What a `CustomAlert` holds that asks or tells something about the marketplace. */
export const TopIconWithTitleAndSubAndTwoButtons = ({
  icon,
  title,
  subTitle,
  confirmButtonTitle,
  secondButtonTitle,
  mainButtonStyle,
  onMainButtonPress,
  onSecondButtonPress,
}: DialogBodyProps) => (
  <>
    {icon}
    <AppText role="heading" variation="h4" style={styles.title}>
      {title}
    </AppText>
    <AppText variation="bodyText" style={styles.subTitle}>
      {subTitle}
    </AppText>
    <MainButton
      variation="textSolid"
      title={confirmButtonTitle}
      onPress={onMainButtonPress}
      styleButton={[styles.button, styles.red, mainButtonStyle]}
    />
    <MainButton
      variation="textNoFill"
      title={secondButtonTitle}
      onPress={onSecondButtonPress}
      styleButton={styles.button}
      styleTitle={styles.second}
    />
  </>
);

const styles = StyleSheet.create({
  title: { marginTop: rV(16), textAlign: 'center' },
  subTitle: { marginTop: rV(8), marginBottom: rV(24), textAlign: 'center' },
  button: { alignSelf: 'stretch', marginBottom: rV(8) },
  red: { backgroundColor: KivoColors.kivo_system_error_main },
  second: { color: KivoColors.kivo_text_primary },
});
