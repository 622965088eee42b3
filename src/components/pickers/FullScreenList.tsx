import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/components/alerts/Modal';
import { CloseButton } from '@/components/buttons/IconButton';
import { FieldGlyph } from '@/components/inputs/FieldGlyph';
import { IconTextInput } from '@/components/inputs/IconTextInput';
import { Text } from '@/components/Text';
import { KivoFontFamily } from '@/core/theme/palette';
import { gutter } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';

type FullScreenListProps = {
  visible: boolean;
  title?: string;
  onClose: () => void;
  searchText?: string;
  /** Without it there is no search field. */
  onSearch?: (text: string) => void;
  children: ReactNode;
};

/** A choice from a list that covers the whole screen. */
export function FullScreenList({
  visible,
  title,
  onClose,
  searchText,
  onSearch,
  children,
}: FullScreenListProps) {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  return (
    <Modal visible={visible} animationType="slide" onRequestClose={onClose}>
      <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <View style={styles.header}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <CloseButton onPress={onClose}>
            <FieldGlyph name="times" size={theme.iconSize} color={theme.primaryColor} />
          </CloseButton>
        </View>
        {onSearch && (
          <IconTextInput
            disabledTitle
            value={searchText}
            onChangeText={onSearch}
            placeholder={t('contacts.searchPlaceholder')}
            leftIcon="search"
            leftIconType="icon"
            mainContainerStyle={styles.search}
          />
        )}
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.whiteColor },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: gutter, paddingVertical: 14 },
  title: {
    flex: 1,
    fontFamily: KivoFontFamily.primaryFont700,
    fontSize: theme.titleFontSize,
    color: theme.blackText,
  },
  search: { marginHorizontal: gutter, marginBottom: 8 },
});
