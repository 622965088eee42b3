import { useTranslation } from 'react-i18next';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { FilterButton } from '@/components/buttons/FilterButton';
import { MainButton } from '@/components/buttons/MainButton';
import { KivoColors } from '@/core/theme/palette';
import { SharedStyles } from '@/core/theme/sharedStyles';
import { SearchIcon } from '@/icons/marketplace';
import { MainInput } from './MainInput';
import type { TextFieldRef } from './TextField';

type SearchInputProps = Omit<TextInputProps, 'style' | 'ref'> & {
  /** Settings of the text field; properties given beside them win. */
  inputOptions?: TextInputProps;
  inputRef?: TextFieldRef;
  hasFilter?: boolean;
  onFilterPress?: () => void;
  hasBuyRent?: boolean;
  selectedTab?: string;
  setTab?: (tab: 'buy') => void;
  /** The line opens something else instead of taking text. */
  onInputPress?: () => void;
  hasPadding?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The search line of the marketplace and of the request, car and form lists. */
export function SearchInput({
  inputOptions,
  inputRef,
  hasFilter = false,
  onFilterPress,
  hasBuyRent = false,
  selectedTab,
  setTab,
  onInputPress,
  hasPadding = true,
  style,
  ...props
}: SearchInputProps) {
  const { t } = useTranslation('market');
  const padding = hasPadding && SharedStyles.paddingHorizontal;
  const renting = selectedTab === 'rent';

  return (
    <>
      {hasBuyRent && (
        <View style={[styles.tabs, padding]}>
          <MainButton
            title={t('buy').toUpperCase()}
            variation={renting ? 'textNoFill' : 'textSolid'}
            styleTitle={renting && { color: KivoColors.kivo_text_primary }}
            onPress={() => setTab?.('buy')}
          />
        </View>
      )}
      <View style={[styles.row, padding, style]}>
        <MainInput
          inputRef={inputRef}
          options={{ ...inputOptions, placeholder: t('Search'), ...props }}
          rightContent={<SearchIcon />}
          style={styles.field}
        />
        {hasFilter && <FilterButton title="common.filter" onPress={onFilterPress} />}
        {onInputPress && <PressArea label={t('Search')} onPress={onInputPress} />}
      </View>
    </>
  );
}

/** Lies over the text field, so that a press never reaches it. */
export const PressArea = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable role="button" aria-label={label} onPress={onPress} style={styles.pressArea} />
);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', marginBottom: 10 },
  row: { flexDirection: 'row', alignItems: 'stretch' },
  field: { flex: 1 },
  pressArea: { position: 'absolute', start: 0, top: 0, bottom: 0, width: '80%', zIndex: 1 },
});
