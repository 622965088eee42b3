import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/components/Text';
import { IS_IOS, rV } from '@/core/theme/scale';
import { type TextVariation, textStyles } from '@/core/theme/textStyles';
import { openLink } from '@/device/openLink';
import { CopyableText } from './CopyableText';
import { MainText } from './MainText';
import { RequestsStatusSection, type Status } from './StatusBadge';

/** A label or a value as records carry it; a single space counts as none. */
export type SectionValue = string | number | null;

const isGiven = (value?: SectionValue) => value != null && value !== '' && value !== ' ';

export type SectionTextProps = {
  title?: SectionValue;
  subtitle?: SectionValue;
  noTitleLimit?: boolean;
  noSubtitleLimit?: boolean;
  /** The line limit of a value that can be copied. */
  customTitleNumberofLines?: number;
  /** A bold label over a regular value instead of the reverse. */
  reverseTextStyle?: boolean;
  customTitleTextStyle?: StyleProp<TextStyle>;
  customeSubtitleTextStyle?: StyleProp<TextStyle>;
  /** Laid over the value last. */
  variation?: TextVariation;
  copy?: boolean;
  link?: boolean;
  /** Stands in place of the value. */
  status?: Status | null;
  styleContainer?: StyleProp<ViewStyle>;
};

/** A label over its value. */
export function SectionText({
  title,
  subtitle,
  noTitleLimit,
  noSubtitleLimit,
  customTitleNumberofLines = 3,
  reverseTextStyle,
  customTitleTextStyle,
  customeSubtitleTextStyle,
  variation,
  copy,
  link,
  status,
  styleContainer,
}: SectionTextProps) {
  const look = [
    customeSubtitleTextStyle ?? (reverseTextStyle ? styles.regularValue : textStyles.label),
    styles.value,
    variation && textStyles[variation],
  ];
  const value = !status && isGiven(subtitle) && (
    <Text numberOfLines={noSubtitleLimit ? undefined : 3} style={look}>
      {subtitle}
    </Text>
  );
  return (
    <View style={[styles.section, styleContainer]}>
      {isGiven(title) && (
        <MainText
          props={{ numberOfLines: noTitleLimit ? undefined : 1 }}
          style={customTitleTextStyle ?? textStyles[reverseTextStyle ? 'label' : 'caption']}
        >
          {title}
        </MainText>
      )}
      {copy ? (
        <CopyableText
          text={subtitle}
          style={look}
          numberOfLines={noSubtitleLimit ? undefined : customTitleNumberofLines}
        />
      ) : link ? (
        value && (
          <TouchableOpacity accessibilityRole="link" hitSlop={12} onPress={() => openLink(String(subtitle))}>
            {value}
          </TouchableOpacity>
        )
      ) : (
        value || <RequestsStatusSection status={status} variation="dot" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // In a browser, sections below each other would otherwise all get the same height.
  section: { flex: 1, minHeight: 'auto' },
  regularValue: { ...textStyles.mediumText, alignSelf: 'flex-start', marginTop: rV(4), flex: 1 },
  value: { textAlign: 'left', ...(IS_IOS && { marginTop: rV(4) }) },
});
