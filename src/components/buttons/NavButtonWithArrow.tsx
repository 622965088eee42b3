import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { SectionText } from '@/components/text/SectionText';
import { Space } from '@/components/text/Space';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { getArrow } from '@/icons/marketplace';

type NavButtonWithArrowProps = {
  title?: string;
  subtitle?: string;
  icon?: ReactNode;
  disabled?: boolean;
  onPress?: () => void;
};

/** A card that leads to another screen. */
export const NavButtonWithArrow = ({
  title,
  subtitle,
  icon,
  disabled = false,
  onPress,
}: NavButtonWithArrowProps) => (
  <>
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} disabled={disabled} onPress={onPress}>
      <ShadowView hasPaddingHorizontal hasPaddingVertical>
        <View style={styles.row}>
          {icon}
          <SectionText
            title={title}
            subtitle={subtitle}
            customTitleTextStyle={textStyles.label}
            customeSubtitleTextStyle={textStyles.smallText}
          />
          {getArrow({ width: 8, height: 12, color: KivoColors.black })}
        </View>
      </ShadowView>
    </TouchableOpacity>
    <Space />
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
});
