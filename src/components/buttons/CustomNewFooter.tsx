import { useTranslation } from 'react-i18next';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { HP, rF, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { MainButton } from './MainButton';

type CustomNewFooterProps = {
  onSavePress?: () => void;
  /** Without it there is no Cancel button. */
  onCancelPress?: () => void;
  loading?: boolean;
  loadingColor?: ColorValue;
  saveLabel?: string;
  cancelLable?: string;
  cancelTxtStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** The footer of edit screens, at the bottom of the frame that holds it. */
export function CustomNewFooter({
  onSavePress,
  onCancelPress,
  loading,
  loadingColor,
  saveLabel,
  cancelLable,
  cancelTxtStyle,
  style,
}: CustomNewFooterProps) {
  const { t } = useTranslation();
  return (
    <View style={[styles.footer, style]}>
      {onCancelPress && (
        <MainButton
          title={cancelLable ?? t('common.cancel')}
          onPress={onCancelPress}
          styleButton={[styles.button, styles.cancel]}
          styleTitle={[
            styles.title,
            { color: cancelLable ? theme.primaryColor : KivoColors.kivo_system_error_main },
            cancelTxtStyle,
          ]}
        />
      )}
      <MainButton
        title={saveLabel ?? t('common.save')}
        onPress={onSavePress}
        loading={loading}
        loadingColor={loadingColor}
        styleButton={[styles.button, styles.save, !onCancelPress && styles.alone]}
        styleTitle={[styles.title, { color: theme.whiteColor }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 10,
    paddingHorizontal: WP(5),
    borderTopWidth: 1,
    borderTopColor: '#ddd',
    backgroundColor: theme.whiteColor,
  },
  button: { width: WP(40), height: HP(5.8), borderRadius: 10 },
  cancel: { backgroundColor: theme.whiteColor },
  save: { backgroundColor: theme.primaryColor },
  alone: { width: WP(90) },
  title: { fontSize: rF(16), fontWeight: '600' },
});
