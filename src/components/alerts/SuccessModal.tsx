import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import {
  type ColorValue,
  Image,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { MainText } from '@/components/text/MainText';
import { KivoFontFamily } from '@/core/theme/palette';
import { PixelPerfect, rF } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { IMAGES } from '@/icons/images';
import { Dialog } from './Dialog';
import { questionStyles } from './RemoveAnyTypeModal';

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
export function SuccessModal({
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
}: SuccessModalProps) {
  const { t } = useTranslation();
  return (
    <Dialog visible={visible}>
      <View style={questionStyles.card}>
        {icon}
        <MainText style={questionStyles.title} props={{ role: 'heading' }}>
          {title}
        </MainText>
        <MainText color={theme.greyColor} style={[questionStyles.text, subTitleStyle]}>
          {subTitle}
        </MainText>
        <MainButton
          title={buttonLabel ?? t('common.yes')}
          onPress={onRemovePress}
          loading={loading}
          loadingColor={loadingColor}
          styleButton={[questionStyles.button, buttonStyle]}
          styleTitle={[styles.label, buttonTitleStyle]}
        />
        {isCancel && (
          <MainButton
            variation="textNoFill"
            title={t('common.cancel')}
            onPress={onCancelPress}
            styleTitle={{ color: theme.black }}
          />
        )}
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  picture: { width: PixelPerfect(70), height: PixelPerfect(70) },
  label: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(16), color: theme.primaryColor },
});
