import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Path } from 'react-native-svg';
import { IconButton } from '@/components/buttons/IconButton';
import { Text } from '@/components/Text';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { IS_RTL, rF, rS, rV } from '@/core/theme/scale';
import { LegacySharedStyles } from '@/core/theme/sharedStyles';
import { theme } from '@/core/theme/theme';
import { asBack } from '@/device/doubleTap';
import { type IconProps, icon } from '@/icons/Drawing';
import { TitleArea } from './TitleArea';

type MainHeaderProps = {
  title?: string;
  styleTitle?: StyleProp<TextStyle>;
  hasBack?: boolean;
  /** Replaces going back. */
  onBackPress?: () => void;
  iconProps?: IconProps;
  leftCont?: ReactNode;
  rightCont?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const ArrowIcon = icon({
  size: [rS(22), rS(22)],
  box: [24, 24],
  color: theme.blackColor1,
  draw: ink => (
    <Path
      d={IS_RTL ? 'M4 12h16M14 6l6 6-6 6' : 'M20 12H4M10 6l-6 6 6 6'}
      stroke={ink}
      strokeWidth={1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  ),
});

/** The top bar of settings, reports and selections. */
export function MainHeader({
  title,
  styleTitle,
  hasBack = true,
  onBackPress,
  iconProps,
  leftCont,
  rightCont,
  style,
}: MainHeaderProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();

  return (
    <View style={[styles.bar, LegacySharedStyles.paddingHorizontal, style]}>
      <View style={styles.side}>
        {leftCont}
        {hasBack && (
          <IconButton label={t('common.back')} onPress={asBack(onBackPress ?? (() => navigation.goBack()))}>
            <ArrowIcon {...iconProps} />
          </IconButton>
        )}
      </View>
      <TitleArea style={styles.middle}>
        <Text role="heading" style={[styles.title, styleTitle]}>
          {title}
        </Text>
      </TitleArea>
      <View style={[styles.side, styles.end]}>{rightCont}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingVertical: rV(10), marginBottom: rV(2) },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  end: { justifyContent: 'flex-end' },
  middle: { flex: 5 },
  title: {
    fontFamily: KivoFontFamily.primaryFont700,
    fontSize: rF(18),
    color: KivoColors.kivo_text_primary,
    textAlign: 'center',
  },
});
