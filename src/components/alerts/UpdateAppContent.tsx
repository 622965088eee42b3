import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, type TextStyle, View } from 'react-native';
import { AppButton } from '@/components/buttons/AppButton';
import { AppText } from '@/components/text/AppText';
import { rS, rV, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { ForceUpdateSvg } from '@/icons/ForceUpdateSvg';

type UpdateAppContentProps = {
  /** Without it a phone that is being updated is shown; `false` shows nothing. */
  icon?: ReactNode;
  title?: string;
  subtitle?: string;
  hasButton?: boolean;
  buttonText?: string;
  onButtonPress?: () => void;
  buttonFill?: ColorValue;
  buttonTextColor?: ColorValue;
  buttonFontWeight?: TextStyle['fontWeight'];
  /** Gives what stands under the main button. */
  secondButton?: () => ReactNode;
};

/** What most alerts hold: a picture, a title, a text and a way on. */
export const UpdateAppContent = ({
  icon = <ForceUpdateSvg />,
  title,
  subtitle,
  hasButton = true,
  buttonText,
  onButtonPress,
  buttonFill = theme.primaryColor,
  buttonTextColor = theme.whiteColor,
  buttonFontWeight,
  secondButton,
}: UpdateAppContentProps) => (
  <View style={styles.column}>
    {icon}
    <AppText role="heading" variation="h4" style={styles.title}>
      {title}
    </AppText>
    <AppText variation="bodyText" style={styles.centred}>
      {subtitle}
    </AppText>
    {hasButton && (
      <AppButton
        title={buttonText}
        onPress={onButtonPress}
        Bcolor={buttonFill}
        Tcolor={buttonTextColor}
        fontWeight={buttonFontWeight}
        customWidth={WP(80)}
        rounded={10}
        style={buttonPlace}
      />
    )}
    {secondButton?.()}
  </View>
);

const styles = StyleSheet.create({
  column: { maxWidth: '100%', alignItems: 'center' },
  title: { marginTop: rS(12), marginBottom: rS(4), textAlign: 'center' },
  centred: { textAlign: 'center' },
});

// Not a registered style: the button's own margins are given in place, and in a browser those win over it.
const buttonPlace = { marginTop: rV(40), marginBottom: rV(20) };
