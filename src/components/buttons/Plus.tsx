import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { theme } from '@/core/theme/theme';
import { PlusIcon } from '@/icons/general';

type PlusProps = {
  onPress?: () => void;
  customIcon?: ReactNode;
  /** What it does, where that isn't adding. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** The add button that floats over the end of a list. */
export function Plus({ onPress, customIcon, label, style }: PlusProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={label ?? t('common.add')}
      onPress={onPress}
      style={[styles.circle, style]}
    >
      {customIcon ?? <PlusIcon width={theme.iconSize + 4} height={theme.iconSize + 4} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    bottom: 5,
    marginBottom: 10,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 60,
    height: 60,
    borderRadius: 30,
    backgroundColor: theme.primaryColor,
    shadowColor: theme.black,
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.27,
    shadowRadius: 4.65,
    elevation: 6,
  },
});
