/*
 * Lays out an illustration, a title with its text, and a button in one centred column. The caller
 * hands in finished strings and the action, so nothing is translated or decided here. Title and
 * text share an inner view, which keeps the column's gap from parting them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppButton } from '@/components/buttons/AppButton';
import { Text } from '@/components/Text';
import { KivoFontFamily } from '@/core/theme/palette';
import { rF, rS, rV, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';

type Props = {
  illustration: ReactNode;
  title: string;
  text: string;
  button: string;
  onPress: () => void;
};

/** A whole screen that says one thing and offers one way on. */
export const Notice = ({ illustration, title, text, button, onPress }: Props) => (
  <View style={styles.screen}>
    {illustration}
    <View>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
    </View>
    <AppButton
      title={button}
      onPress={onPress}
      Bcolor={theme.primaryColor}
      Tcolor={theme.whiteColor}
      customWidth={WP(85)}
      fontSize={rF(16)}
      fontWeight="700"
      rounded={10}
    />
  </View>
);

/**
 * The screen fills its parent through flex, so the parent must have a height of its own. Font size
 * and line height go through the same scaling, which keeps 18 to 28 in proportion.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rV(28),
    paddingHorizontal: rS(24),
    backgroundColor: theme.whiteColor,
  },
  title: {
    fontFamily: KivoFontFamily.primaryFont700,
    fontSize: rF(24),
    color: theme.blackColor,
    textAlign: 'center',
  },
  text: {
    fontSize: rF(18),
    lineHeight: rF(28),
    color: theme.blackColor,
    textAlign: 'center',
    marginTop: rV(10),
  },
});
