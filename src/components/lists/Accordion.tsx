import { type Dispatch, type ReactNode, type SetStateAction, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import { textStyles } from '@/core/theme/textStyles';
import { icon } from '@/icons/Drawing';

const ChevronIcon = icon({ size: [24, 24], ink: '#09121F', draw: 'caret-down', view: [-64, -64, 384, 384] });

type AccordionProps = {
  title?: string;
  /** Makes it a field: what is chosen here, while the title names the choice on one line. */
  label?: string;
  /** What opens under the bar. A function is given the open flag and its setter, so that it can close itself. */
  content: ReactNode | ((isOpen: boolean, setIsOpen: Dispatch<SetStateAction<boolean>>) => ReactNode);
  defaultExpand?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Laid over the title bar. */
  styleButton?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

/** A section that opens and closes under its title. */
export function Accordion({
  title,
  label,
  content,
  defaultExpand = false,
  style,
  styleButton,
  titleStyle,
}: AccordionProps) {
  const [isOpen, setIsOpen] = useState(defaultExpand);
  return (
    <View style={[styles.section, style]}>
      <AccordionBar
        title={title}
        label={label}
        isOpen={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={[isOpen && styles.openBar, styleButton]}
        titleStyle={titleStyle}
      />
      {isOpen && (
        <Animated.View style={[styles.content, fadeIn]}>
          {typeof content === 'function' ? content(isOpen, setIsOpen) : content}
        </Animated.View>
      )}
    </View>
  );
}

type AccordionBarProps = Pick<AccordionProps, 'title' | 'label' | 'style' | 'titleStyle'> & {
  isOpen?: boolean;
  onPress: () => void;
};

/** The title alone, for a section whose content are rows of a long list. */
export const AccordionBar = ({ title, label, isOpen, onPress, style, titleStyle }: AccordionBarProps) => (
  <Pressable
    role="button"
    aria-label={label && `${label}, ${title}`}
    aria-expanded={isOpen}
    onPress={onPress}
    style={[styles.bar, style]}
  >
    <AppText
      variation="mediumButton_black"
      numberOfLines={label ? 1 : undefined}
      style={[styles.title, titleStyle]}
    >
      {title}
    </AppText>
    <View style={isOpen && styles.turned}>
      <ChevronIcon />
    </View>
  </Pressable>
);

/** For content that continues the frame of its bar. */
export const accordionPanel = {
  borderWidth: 1,
  borderTopWidth: 0,
  borderColor: KivoColors.kivo_grey_200,
  borderBottomStartRadius: rS(8),
  borderBottomEndRadius: rS(8),
};

/** For a section or a bar that stands among the fields of a form. */
export const accordionField = {
  style: { marginBottom: 0 },
  styleButton: { minHeight: Math.max(rV(48), 44), paddingStart: rS(16), paddingEnd: rS(12) },
  titleStyle: textStyles.mediumText,
};

// Not an entering animation: in a browser that hides the content until it starts, which it may never do.
const fadeIn = { animationName: { from: { opacity: 0 } }, animationDuration: 250 };

const styles = StyleSheet.create({
  section: { marginBottom: rS(10), backgroundColor: KivoColors.white },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: rV(45),
    paddingHorizontal,
    borderWidth: 1,
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  openBar: { borderBottomWidth: 0, borderBottomStartRadius: 0, borderBottomEndRadius: 0 },
  title: { flexShrink: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
  content: { borderBottomStartRadius: rS(8), borderBottomEndRadius: rS(8) },
});
