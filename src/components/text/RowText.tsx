/*
 * Sets up to three SectionText cells in a row from flat properties named after their side. RowText
 * decides which cells appear, and the inner function cell collects the properties of one side and
 * adds what only that cell takes.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { rS, rV } from '@/core/theme/scale';
import type { TextVariation } from '@/core/theme/textStyles';
import { SectionText, type SectionTextProps, type SectionValue } from './SectionText';
import type { Status } from './StatusBadge';

type Side = 'Left' | 'Middle' | 'Right';

/**
 * The names are built from the sides: "Left" yields leftTitle, leftSubtitle, leftLink,
 * noLeftTitleLimit and noLeftSubtitleLimit. The cell function builds the same names at run time,
 * so both must change together.
 */
type Cells = { [Key in `${Uncapitalize<Side>}${'Title' | 'Subtitle'}`]?: SectionValue } & {
  [Key in `${Uncapitalize<Side>}Link` | `no${Side}${'Title' | 'Subtitle'}Limit`]?: boolean;
};

export type RowTextProps = Cells &
  Pick<SectionTextProps, 'customTitleNumberofLines' | 'reverseTextStyle'> & {
    textVariation?: TextVariation;
    leftSubtitleStyle?: StyleProp<TextStyle>;
    /** Of the right cell. */
    status?: Status | null;
    /** The right cell's value can be copied. */
    copy?: boolean;
    /** The shares of the left and the right cell. */
    flexes?: [number, number];
    hasMarginTop?: boolean;
    withRowStyle?: boolean;
    styleContainer?: StyleProp<ViewStyle>;
  };

/**
 * Tests for null, undefined and the empty string rather than for truth, so a 0 still counts as a
 * value.
 */
const some = (...values: (SectionValue | undefined)[]) => values.some(value => value != null && value !== '');

/** Two or three labelled values side by side. */
export function RowText(props: RowTextProps) {
  const { leftTitle, middleTitle, rightTitle, leftSubtitle, rightSubtitle, status, copy, flexes } = props;

  // The cell's own properties are spread last and win over the shared ones.
  const cell = (side: Side, own: SectionTextProps = {}) => {
    const start = side.toLowerCase() as Uncapitalize<Side>;
    return (
      <SectionText
        title={props[`${start}Title`]}
        subtitle={props[`${start}Subtitle`]}
        link={props[`${start}Link`]}
        noTitleLimit={props[`no${side}TitleLimit`]}
        noSubtitleLimit={props[`no${side}SubtitleLimit`]}
        customTitleNumberofLines={props.customTitleNumberofLines}
        reverseTextStyle={props.reverseTextStyle}
        variation={props.textVariation}
        {...own}
      />
    );
  };
  // Without flexes the cell keeps the flex of 1 that SectionText sets, so cells share the row
  // evenly. With [2, 1] and two cells, the left one gets two thirds of the free width.
  const outer = (share?: number) => [styles.outer, share !== undefined && { flex: share }];

  // An outer cell needs a title or a subtitle, so a status alone does not bring up the right one.
  // The middle cell needs all three titles and no status.
  return (
    <View
      style={[
        styles.row,
        props.withRowStyle && styles.inset,
        props.hasMarginTop && styles.marginTop,
        props.styleContainer,
      ]}
    >
      {some(leftTitle, leftSubtitle) &&
        cell('Left', {
          customeSubtitleTextStyle: props.leftSubtitleStyle,
          styleContainer: outer(flexes?.[0]),
        })}
      {some(leftTitle) && some(middleTitle) && some(rightTitle) && !status && cell('Middle')}
      {some(rightTitle, rightSubtitle) && cell('Right', { status, copy, styleContainer: outer(flexes?.[1]) })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: rS(6) },
  inset: { marginVertical: rV(16), paddingHorizontal: rS(16) },
  marginTop: { marginTop: rV(12) },
  outer: { marginHorizontal: rS(2) },
});
