import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { IS_IOS, rF } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { SearchIcon } from '@/icons/general';
import { TextField } from './TextField';

type CustomSearchBarProps = {
  value?: string;
  handleOnChangeText?: (text: string) => void;
  onSubmitEditing?: () => void;
  onSearchPress?: () => void;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

/** The search line of pickers and of the document, directory and suggestion lists. */
export function CustomSearchBar({
  value,
  handleOnChangeText,
  style,
  inputStyle,
  ...props
}: CustomSearchBarProps) {
  const { t } = useTranslation();
  return (
    <View style={[styles.row, style]}>
      <Pressable
        role="button"
        aria-label={t('common.Search')}
        aria-hidden={!props.onSearchPress}
        disabled={!props.onSearchPress}
        hitSlop={12}
        onPress={props.onSearchPress}
      >
        <SearchIcon />
      </Pressable>
      <TextField
        aria-label={t('common.Search')}
        value={value}
        onChangeText={handleOnChangeText}
        onSubmitEditing={props.onSubmitEditing}
        placeholder={t('common.Search')}
        placeholderTextColor={theme.medGray}
        selectionColor={theme.primaryColor}
        autoCorrect={false}
        autoCapitalize="none"
        returnKeyType="go"
        style={[styles.field, inputStyle, styles.fixed]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: IS_IOS ? 50 : 46,
    marginHorizontal: '5%',
    paddingHorizontal: '5%',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  field: { width: '90%', minHeight: 44, fontSize: rF(16) },
  fixed: {
    fontFamily: KivoFontFamily.primaryFont400,
    color: KivoColors.kivo_text_primary,
    marginHorizontal: 5,
  },
});
