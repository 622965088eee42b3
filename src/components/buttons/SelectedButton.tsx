import type { ReactNode } from 'react';
import {
  type ImageRequireSource,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Picture } from '@/components/Picture';
import { MainText } from '@/components/text/MainText';
import { KivoColors } from '@/core/theme/palette';
import { PixelPerfect, rS, rV } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { chosenButton } from './chosenButton';

type SelectedButtonProps = {
  title?: string;
  onPress?: () => void;
  selectedProp?: boolean;
  /** The address of a picture, or one of the application's own. */
  icon?: string | ImageRequireSource | null;
  noIcons?: boolean;
  /** An element before the title. */
  hasSVGIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
};

/** A pill that can be chosen: a category, an amenity, a time. Without `onPress` it only tells. */
export function SelectedButton({
  title,
  onPress,
  selectedProp = false,
  icon,
  noIcons = false,
  hasSVGIcon,
  style,
  styleTitle,
}: SelectedButtonProps) {
  const borderColor = selectedProp ? KivoColors.kivo_primary_main : KivoColors.kivo_grey_200;
  const size = typeof icon === 'number' ? 18 : 20;
  const Pill = onPress ? Pressable : View;
  return (
    <Pill
      {...(onPress && { ...chosenButton(selectedProp), hitSlop: 4, onPress })}
      style={[styles.pill, { borderColor }, style]}
    >
      {hasSVGIcon}
      {icon && !noIcons && (
        <Picture
          source={icon}
          tintColor={selectedProp ? theme.primaryColor : theme.greyColor}
          style={{ width: size, height: size, marginEnd: 5 }}
        />
      )}
      <MainText
        size={16}
        style={[styleTitle, { color: selectedProp ? KivoColors.kivo_primary_main : KivoColors.black }]}
      >
        {title}
      </MainText>
    </Pill>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: rS(12),
    paddingVertical: rV(8),
    borderWidth: 1,
    borderRadius: PixelPerfect(50),
    backgroundColor: KivoColors.white,
  },
});
