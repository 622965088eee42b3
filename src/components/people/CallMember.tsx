/*
 * Offers a call button and the function behind it, which turns a phone number into a tel: link and
 * opens it. The function is exported as well, so a call can be started without the button. A
 * disabled button is greyed and takes no presses.
 */
import { useTranslation } from 'react-i18next';
import { Image, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { KivoColors } from '@/core/theme/palette';
import { PixelPerfect, rS } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { openLink } from '@/device/openLink';
import { IMAGES } from '@/icons/images';

/** Opens the phone's dialer. The number stays as it is written; only what is no part of a number is encoded. */
export function callUser(phoneNumber?: string | null) {
  // Null, undefined and an empty string end here, so pressing the button without a number does
  // nothing.
  if (!phoneNumber) return;
  // Digits, plus, spaces, brackets and hyphens stay. Each run of other characters is encoded:
  // '050#12' becomes '050%2312', where a bare # would start a fragment and drop the rest.
  const number = String(phoneNumber).replace(/[^\d+ ()-]+/g, encodeURIComponent);
  void openLink(`tel:${number}`);
}

type CallMemberProps = {
  phoneNumber?: string | null;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The button that calls somebody. */
export function CallMember({ phoneNumber, disabled = false, containerStyle }: CallMemberProps) {
  const { t } = useTranslation();
  // One colour serves both the glyph's tint and the title, so the two change together.
  const color = disabled ? theme.gray600 : theme.primaryColor;
  return (
    <View style={[styles.cell, containerStyle]}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={[t('myUnits.call'), phoneNumber].filter(Boolean).join(' ')}
        disabled={disabled}
        hitSlop={4}
        onPress={() => callUser(phoneNumber)}
      >
        <View style={[styles.button, disabled && styles.disabled]}>
          <Image aria-hidden source={IMAGES.requestCall} tintColor={color} style={styles.glyph} />
          <Text style={[styles.title, { color }]}>{t('myUnits.call')}</Text>
        </View>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { alignItems: 'center', justifyContent: 'center' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(6),
    minHeight: 36,
    paddingHorizontal: rS(14),
    borderRadius: 10,
    backgroundColor: KivoColors.kivo_primary_10,
  },
  disabled: { opacity: 0.5, backgroundColor: theme.grayColor3 },
  glyph: { width: 15, height: 15, resizeMode: 'contain' },
  title: { fontSize: PixelPerfect(14), fontWeight: 'bold' },
});
