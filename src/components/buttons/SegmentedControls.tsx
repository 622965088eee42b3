import { type ReactNode, useEffect } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { MainText } from '@/components/text/MainText';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { HP, IS_RTL, rF, rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { theme } from '@/core/theme/theme';

type Value = string | number;
type State<Chosen> = readonly [Chosen | '' | null | undefined, (chosen: Chosen) => void];

type SegmentsProps = {
  titles: readonly Value[];
  chosen: number;
  onPress: (index: number) => void;
  style: StyleProp<ViewStyle>;
  segmentStyle: StyleProp<ViewStyle>;
  chosenSegmentStyle?: StyleProp<ViewStyle>;
  titleStyle: StyleProp<TextStyle>;
  chosenTitleStyle?: StyleProp<TextStyle>;
  /** Lies behind the titles. */
  marker?: ReactNode;
};

const beyondBox = { top: 10, bottom: 10 };

const Segments = ({
  titles,
  chosen,
  onPress,
  style,
  segmentStyle,
  chosenSegmentStyle,
  titleStyle,
  chosenTitleStyle,
  marker,
}: SegmentsProps) => (
  <View role="tablist" style={[styles.row, style]}>
    {marker}
    {titles.map((title, index) => (
      <Pressable
        key={title}
        role="tab"
        aria-selected={index === chosen}
        hitSlop={beyondBox}
        onPress={() => onPress(index)}
        style={[styles.segment, segmentStyle, index === chosen && chosenSegmentStyle]}
      >
        <MainText
          props={{ numberOfLines: 1, adjustsFontSizeToFit: true }}
          style={[styles.title, titleStyle, index === chosen && chosenTitleStyle]}
        >
          {title}
        </MainText>
      </Pressable>
    ))}
  </View>
);

/** Values come from routes and records as texts or as numbers. */
const placeOf = (value: Value | null | undefined, values: Iterable<Value>) =>
  Array.from(values, String).indexOf(String(value));

/** Takes the first choice when the control is first shown without one. */
function useFirstChoice<Chosen>([value, setValue]: State<Chosen>, first?: Chosen) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a value that is emptied later stays empty
  useEffect(() => {
    if (!value && first !== undefined) setValue(first);
  }, []);
}

type TopTabSelectorProps<Button extends Value> = {
  buttons: readonly Button[];
  /** What the tabs are called, by position. */
  customTitles: readonly string[];
  /** Of the whole bar. */
  width: number;
  styleMainContainer?: StyleProp<ViewStyle>;
  styleTextTitle?: StyleProp<TextStyle>;
} & (
  | { returnIndex?: false; state: State<Button> }
  /** The state holds the position instead of the entry. */
  | { returnIndex: true; state: State<number> }
);

/** Tabs with a mark that slides under the chosen one. */
export function TopTabSelector<Button extends Value>({
  buttons,
  customTitles,
  width,
  styleMainContainer,
  styleTextTitle,
  ...choice
}: TopTabSelectorProps<Button>) {
  const values: readonly Value[] = choice.returnIndex ? buttons.map((_, index) => index) : buttons;
  const state = choice.state as State<Value>;
  useFirstChoice(state, values[0]);

  const [value, setValue] = state;
  const chosen = placeOf(value, values);
  const tabWidth = width / buttons.length;
  const translateX = Math.max(chosen, 0) * tabWidth * (IS_RTL ? -1 : 1);
  return (
    <Segments
      titles={customTitles.slice(0, buttons.length)}
      chosen={chosen}
      onPress={index => setValue(values[index] as Value)}
      style={[styles.bar, { width }, styleMainContainer]}
      segmentStyle={{ width: tabWidth }}
      titleStyle={[styles.tabTitle, styleTextTitle]}
      chosenTitleStyle={[styles.chosenTabTitle, styleTextTitle]}
      marker={
        buttons.length > 0 && (
          <Animated.View style={[styles.slot, slide, { width: tabWidth, transform: [{ translateX }] }]}>
            <View style={styles.mark} />
          </Animated.View>
        )
      }
    />
  );
}

type ButtonGroupProps<Button extends Value> = {
  buttons: readonly Button[];
  /** Without them the buttons are called by their values. */
  customTitles?: readonly string[];
  state: State<Button>;
  styleMainContainer?: StyleProp<ViewStyle>;
  styleTextTitle?: StyleProp<TextStyle>;
};

/** A row of buttons of which the chosen one is white. */
export function ButtonGroup<Button extends Value>({
  buttons,
  customTitles = buttons.map(String),
  state,
  styleMainContainer,
  styleTextTitle,
}: ButtonGroupProps<Button>) {
  useFirstChoice(state, buttons[0]);
  const [value, setValue] = state;
  return (
    <Segments
      titles={customTitles.slice(0, buttons.length)}
      chosen={placeOf(value, buttons)}
      onPress={index => setValue(buttons[index] as Button)}
      style={[styles.group, styleMainContainer]}
      segmentStyle={styles.button}
      chosenSegmentStyle={styles.white}
      titleStyle={[styles.tabTitle, styleTextTitle]}
      chosenTitleStyle={[styles.chosenTabTitle, styleTextTitle]}
    />
  );
}

type AppButtonGroupProps = {
  buttons: readonly string[];
  /** The chosen position. */
  state: State<number>;
  cb?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  txtStyle?: StyleProp<TextStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
};

/** A segmented box whose state is the chosen position. */
export function AppButtonGroup({
  buttons,
  state: [value, setValue],
  cb,
  style,
  containerStyle,
  txtStyle,
  activeTextStyle,
}: AppButtonGroupProps) {
  const isAlone = buttons.length === 1;
  return (
    <View style={[styles.outer, style]}>
      <Segments
        titles={buttons}
        chosen={placeOf(value, buttons.keys())}
        onPress={index => {
          setValue(index);
          cb?.(index);
        }}
        style={[styles.box, isAlone && styles.white, containerStyle]}
        segmentStyle={styles.inset}
        chosenSegmentStyle={isAlone ? styles.filled : styles.white}
        titleStyle={[styles.boxTitle, txtStyle]}
        chosenTitleStyle={[isAlone && styles.filledTitle, activeTextStyle]}
      />
    </View>
  );
}

const slide = { transitionProperty: 'transform', transitionDuration: 300 } as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  segment: { alignItems: 'center', justifyContent: 'center' },
  title: { textAlign: 'center' },
  white: { backgroundColor: KivoColors.white },

  bar: {
    alignSelf: 'center',
    marginTop: rV(16),
    height: rV(62),
    borderRadius: rS(5),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  slot: {
    position: 'absolute',
    start: 0,
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: {
    width: '90%',
    height: Math.min(rS(50), rV(50)),
    borderRadius: rS(5),
    backgroundColor: KivoColors.white,
  },
  tabTitle: { ...textStyles.button, fontSize: rF(15), color: KivoColors.kivo_primary_main },
  chosenTabTitle: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(16) },

  group: {
    alignItems: 'center',
    gap: rS(8),
    height: rV(58),
    marginTop: rV(16),
    marginHorizontal: rS(15),
    paddingHorizontal: rS(8),
    borderRadius: rS(8),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  button: { flex: 1, height: Math.min(rS(45), rV(45)), borderRadius: rS(8) },

  outer: { width: '95%', alignSelf: 'center' },
  box: { height: HP(5.6), borderRadius: 8, backgroundColor: KivoColors.kivo_primary_20 },
  inset: { flex: 1, margin: 5, borderRadius: 5 },
  filled: { backgroundColor: theme.primaryColor },
  filledTitle: { color: theme.whiteColor },
  boxTitle: { fontSize: rF(16), color: theme.primaryColor },
});
