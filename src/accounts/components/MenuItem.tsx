import type { ReactNode } from 'react';
import {
  type ColorValue,
  Image,
  type ImageRequireSource,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { pale } from '@/core/theme/sharedStyles';
import { getArrow } from '@/icons/marketplace';

export type MenuItemProps = {
  onPress: () => void;
  disabled?: boolean;
  text: string;
  icon?: ImageRequireSource;
  /** A drawn icon, in place of the picture. */
  isSVG?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** For what ends something: red, and without the arrow that leads on. */
  disableArrow?: boolean;
  arrowColor?: ColorValue;
};

/** A row of a menu like that of the profile. */
export const MenuItem = ({
  onPress,
  disabled,
  text,
  icon,
  isSVG,
  containerStyle,
  iconStyle,
  textStyle,
  disableArrow = false,
  arrowColor = KivoColors.kivo_primary_main,
}: MenuItemProps) => (
  <Pressable
    role="button"
    disabled={disabled}
    onPress={onPress}
    style={[styles.row, containerStyle, disabled && pale]}
  >
    {!!(isSVG ?? icon) && (
      <View style={styles.icon}>{isSVG ?? <Image source={icon} style={[styles.picture, iconStyle]} />}</View>
    )}
    <AppText
      variation={disableArrow ? 'mediumButton' : 'mediumButton_black'}
      style={[styles.text, textStyle]}
    >
      {text}
    </AppText>
    {!disableArrow && getArrow({ color: arrowColor })}
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24 + rS(40), padding: rS(20) },
  icon: { width: rS(40), alignItems: 'center' },
  picture: { width: 20, height: 20, resizeMode: 'contain' },
  text: { flex: 1, textAlign: 'left' },
});
