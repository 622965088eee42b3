/*
 * Draws the bell with the number of notifications from the store, and passes a press on to the
 * caller. The badge is hidden at zero and while the notifications are on screen, but the label for
 * screen readers keeps the number in the second case.
 */
import { useTranslation } from 'react-i18next';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { useAppSelector } from '@/core/store/store';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rF } from '@/core/theme/scale';
import { BellIcon } from '@/icons/notifications';

type NotificationsBellIconProps = {
  onPress?: () => void;
  /** The notifications are on the screen, so that their number isn't needed. */
  isVisible?: boolean;
};

export function NotificationsBellIcon({ onPress, isVisible }: NotificationsBellIconProps) {
  const { t } = useTranslation();
  const count = useAppSelector(state => state.user.notificationCount);

  // The keyboard is put away even where no onPress is given.
  const press = () => {
    onPress?.();
    Keyboard.dismiss();
  };

  return (
    <Pressable
      role="button"
      aria-label={`${t('notifications.title')}${count > 0 ? ` ${count}` : ''}`}
      hitSlop={10}
      onPress={press}
    >
      <BellIcon />
      {count > 0 && !isVisible && (
        <View style={styles.badge}>
          <Text style={styles.count}>{count > 99 ? '+99' : count}</Text>
        </View>
      )}
    </Pressable>
  );
}

/**
 * The badge is placed by start, so it changes sides with the layout direction. Its text is fixed
 * to left-to-right, which keeps the plus of '+99' in front; 99 is still written out, and 100 is
 * the first to become '+99'.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -6,
    start: 11,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 3,
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: KivoColors.kivo_system_error_main,
  },
  count: {
    fontFamily: KivoFontFamily.primaryFont700,
    fontSize: rF(9),
    color: KivoColors.white,
    textAlign: 'center',
    writingDirection: 'ltr',
  },
});
