import type { ReactNode } from 'react';
import {
  type ColorValue,
  Image,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { KivoFontFamily } from '@/core/theme/palette';
import { PixelPerfect, rF } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { IMAGES } from '@/icons/images';
import { Question } from './Question';

type SuccessModalProps = {
  visible: boolean;
  icon?: ReactNode;
  title?: string;
  subTitle?: string;
  subTitleStyle?: StyleProp<TextStyle>;
  onRemovePress?: () => void;
  buttonLabel?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTitleStyle?: StyleProp<TextStyle>;
  loading?: boolean;
  loadingColor?: ColorValue;
  /** Adds a Cancel button. */
  isCancel?: boolean;
  onCancelPress?: () => void;
};

/** A card with a picture, a text and one main answer. Only its buttons close it. */
export const SuccessModal = ({
  visible,
  icon = <Image source={IMAGES.correct} style={styles.picture} />,
  title,
  subTitle,
  subTitleStyle,
  onRemovePress,
  buttonLabel,
  buttonStyle,
  buttonTitleStyle,
  loading,
  loadingColor = theme.whiteColor,
  isCancel,
  onCancelPress,
}: SuccessModalProps) => (
  <Question
    visible={visible}
    picture={icon}
    title={title}
    text={subTitle}
    textStyle={[{ color: theme.greyColor }, subTitleStyle]}
    answer={{
      title: buttonLabel,
      onPress: onRemovePress,
      loading,
      loadingColor,
      styleButton: buttonStyle,
      styleTitle: [styles.label, buttonTitleStyle],
    }}
    cancel={isCancel ? { onPress: onCancelPress, styleTitle: { color: theme.black } } : undefined}
  />
);

const styles = StyleSheet.create({
  picture: { width: PixelPerfect(70), height: PixelPerfect(70) },
  label: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(16), color: theme.primaryColor },
});
