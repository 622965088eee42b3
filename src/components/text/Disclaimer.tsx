/*
 * Two tinted notes made of an icon beside a title and a subtitle. Disclaimer is a tall box with a
 * fixed icon that sets its texts with AppText, while QuickDisclaimerSection is a strip that takes
 * its texts from an item record and leaves their layout to SectionText. They share the background
 * colour and the style sheet, and in both the container style comes last and wins.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { HP, rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import type { IconProps } from '@/icons/Drawing';
import { IconSR, InfoIcon } from '@/icons/general';
import { AppText } from './AppText';
import { SectionText } from './SectionText';

type DisclaimerProps = { title?: string; subtitle?: string; containerStyle?: StyleProp<ViewStyle> };

/** A tinted box that tells what to know before going on. */
export const Disclaimer = ({ title, subtitle, containerStyle }: DisclaimerProps) => (
  <View style={[styles.box, containerStyle]}>
    <View style={styles.boxIcon}>
      <IconSR />
    </View>
    <View style={styles.boxTexts}>
      <AppText variation="label">{title}</AppText>
      <AppText variation="smallText" style={styles.boxText}>
        {subtitle}
      </AppText>
    </View>
  </View>
);

type QuickDisclaimerSectionProps = {
  /**
   * The label becomes the title and the placeholder the subtitle. The title may run over any
   * number of lines, while the subtitle keeps SectionText's limit of three.
   */
  item?: { label?: string; placeholder?: string; hidden?: boolean };
  /**
   * False drops the icon, a custom one included, together with the row layout that sets it beside
   * the text.
   */
  hasIcon?: boolean;
  /**
   * Replaces the default icon, and iconStyle then has no effect; null or undefined brings the
   * default back.
   */
  customIcon?: ReactNode;
  /** Properties of the default icon. */
  iconStyle?: IconProps;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A tinted strip with a note. */
export function QuickDisclaimerSection({
  item,
  hasIcon = true,
  customIcon,
  iconStyle,
  containerStyle,
}: QuickDisclaimerSectionProps) {
  // Only an item marked as hidden removes the strip. A missing item still draws the tinted strip,
  // with the icon but no texts.
  if (item?.hidden) return null;
  return (
    <View style={[styles.strip, hasIcon && styles.stripWithIcon, containerStyle]}>
      {hasIcon && (customIcon ?? <InfoIcon width={rS(24)} height={rV(24)} {...iconStyle} />)}
      <SectionText
        title={item?.label}
        subtitle={item?.placeholder}
        noTitleLimit
        customTitleTextStyle={textStyles.smallText}
        customeSubtitleTextStyle={[textStyles.web_button, styles.start]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '90%',
    minHeight: rV(130),
    flexDirection: 'row',
    borderRadius: 10,
    marginTop: HP(2),
    marginHorizontal: 20,
    paddingVertical: rV(14),
    paddingEnd: rS(10),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  boxIcon: { width: '15%', alignItems: 'center', justifyContent: 'center' },
  boxTexts: { flex: 1, gap: 5 },
  boxText: { marginEnd: 10, lineHeight: 17, alignSelf: 'flex-start' },
  strip: {
    paddingHorizontal: rS(20),
    paddingVertical: rV(12),
    borderRadius: rS(12),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  stripWithIcon: { flexDirection: 'row', alignItems: 'center', gap: rS(10) },
  start: { alignSelf: 'flex-start' },
});
