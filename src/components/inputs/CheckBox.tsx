import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { PixelPerfect, rF, rS, rV } from '@/core/theme/scale';
import { fontStyle } from '@/core/theme/textStyles';
import { ChoiceMark } from './ChoiceMark';

type CheckBoxProps = {
  checked?: boolean;
  onPress?: () => void;
  title?: string;
  /** A second text with a press of its own. */
  diffrentTitle?: string;
  onDiffrentTitlePress?: () => void;
  /** A square with a tick instead of a ring with a dot. */
  isSquare?: boolean;
  /** Stands in place of both titles. */
  renderText?: ReactNode;
  /** What is ticked, where no title says so. */
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
};

/** A mark with a label; only the mark takes presses. */
export const CheckBox = ({
  checked = false,
  onPress,
  title,
  diffrentTitle,
  onDiffrentTitlePress,
  isSquare = false,
  renderText,
  'aria-label': label = title,
  style,
  styleTitle,
}: CheckBoxProps) => (
  <View style={[styles.row, style]}>
    <ChoiceMark
      role="checkbox"
      label={label}
      checked={checked}
      onPress={onPress}
      uncheckedColor="#DADADA"
      {...(isSquare
        ? { size: PixelPerfect(16), borderWidth: 1, borderRadius: PixelPerfect(3) }
        : { size: PixelPerfect(18), round: true })}
    />
    {renderText ?? (
      <View style={styles.titles}>
        {title && <Text style={[styles.title, styleTitle]}>{`${title} `}</Text>}
        {diffrentTitle && (
          <Text role="link" onPress={onDiffrentTitlePress} style={styles.diffrentTitle}>
            {diffrentTitle}
          </Text>
        )}
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: rV(10) },
  titles: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  title: { ...fontStyle.Medium14, fontWeight: '400', flexShrink: 1, paddingHorizontal: rS(9) },
  diffrentTitle: { fontSize: rF(10) },
});
