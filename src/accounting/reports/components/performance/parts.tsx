// What the three tabs of the performance dashboard have in common.
import type { UseQueryResult } from '@tanstack/react-query';
import { type PropsWithChildren, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { chosenButton } from '@/components/buttons/chosenButton';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS } from '@/core/theme/scale';
import { CalendarIcon, DropdownChevronIcon } from '@/icons/controls';

/**
 * One source for the amounts, the chart's lines and their legends, which have to agree for the
 * chart to be readable.
 */
export const moneyColors = { in: KivoColors.kivo_primary_main, out: KivoColors.kivo_system_error_light };

/**
 * Has to equal the side padding of the page that holds the cards, because the charts work out
 * their width from it.
 */
export const pageInset = rS(12);
/**
 * Used both by the `card` style and by `cardInset`, so that the two can't drift apart. With a page
 * inset of 12 the card inset is 24, and on a screen 360 wide the charts have 360 - 48 - 44 = 268
 * left beside their axis labels.
 */
const padding = 12;
/** From the side of the screen to what a card holds. */
export const cardInset = pageInset + padding;

/** Stands for a figure that could not be read. */
export const unknown = '--';

/**
 * Asks for just three members of the query, so tabs whose answers have different types can all
 * pass theirs.
 */
type TabProps = PropsWithChildren<{ query: Pick<UseQueryResult, 'isPending' | 'isError' | 'refetch'> }>;

/** A spinner until the first answer. After a failure the cards stay, under another try. */
export const Tab = ({ query, children }: TabProps) => (
  <Loader isLoading={query.isPending} style={styles.spinner}>
    {query.isError && <LoadFailedLine onRetry={query.refetch} />}
    {children}
  </Loader>
);

type ChartCardProps = PropsWithChildren<{
  title: string;
  subTitle?: string;
  /**
   * Serve as React keys as well as texts, so no two entries of a card may be worded alike.
   */
  entries: string[];
  /** The chosen position. */
  state: readonly [number, (index: number) => void];
}>;

/** A chart under its heading, with a drop-down whose entries unfold above the chart. */
export function ChartCard({ title, subTitle, entries, state: [chosen, choose], children }: ChartCardProps) {
  // Whether the list is unfolded concerns this card alone, while the chosen position belongs to
  // the caller, who needs it for its figures.
  const [isOpen, setIsOpen] = useState(false);
  // The button shows only the chosen entry, so its label puts the card's title in front. A screen
  // reader can then tell what the choice applies to.
  return (
    <CardWithShadow style={styles.card}>
      <View style={styles.row}>
        <View style={styles.wide}>
          <AppText role="heading" variation="h5" style={styles.title}>
            {title}
          </AppText>
          {subTitle && <AppText variation="smallText">{subTitle}</AppText>}
        </View>
        <Pressable
          role="button"
          aria-label={`${title}, ${entries[chosen]}`}
          aria-expanded={isOpen}
          onPress={() => setIsOpen(!isOpen)}
          style={[styles.row, styles.box]}
        >
          <CalendarIcon width={16} height={16} fill={KivoColors.kivo_grey_700} />
          <AppText variation="smallText">{entries[chosen]}</AppText>
          <DropdownChevronIcon />
        </Pressable>
      </View>
      {isOpen && (
        <View style={[styles.row, styles.entries]}>
          {entries.map((entry, index) => (
            <Pressable
              key={entry}
              {...chosenButton(index === chosen)}
              onPress={() => {
                // Runs for the entry that is already chosen too, so `choose` has to accept the
                // position it already holds.
                choose(index);
                // Choosing doesn't fold the list by itself. Without this the entries would stay
                // open above the chart until the button is pressed again.
                setIsOpen(false);
              }}
              style={[styles.row, styles.box, index === chosen && styles.chosen]}
            >
              <AppText variation="smallText">{entry}</AppText>
            </Pressable>
          ))}
        </View>
      )}
      {children}
    </CardWithShadow>
  );
}

/**
 * `count` may be a string so that `unknown` can take the place of a number.
 */
type LegendProps = { color: string; text: string; count?: number | string };

/**
 * The tests are against undefined, so a count of 0 is still shown. With a count the text stretches
 * and pushes the figure to the far end. Without one it keeps its own width, which lets `Financial`
 * centre two legends in a row.
 */
export const Legend = ({ color, text, count }: LegendProps) => (
  <View style={styles.row}>
    <View style={[styles.swatch, { backgroundColor: color }]} />
    <AppText variation="smallText" style={count !== undefined && styles.wide}>
      {text}
    </AppText>
    {count !== undefined && <AppText variation="label">{count}</AppText>}
  </View>
);

/**
 * `chosen` is listed after `box` in the style of an entry, so its border colour replaces the grey
 * one. `spinner` reserves height while a tab has no cards to show yet.
 */
const styles = StyleSheet.create({
  spinner: { minHeight: 320 },
  card: { gap: 12, padding },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
  title: { fontSize: rF(16) },
  box: {
    minHeight: 40,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_200,
  },
  entries: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  chosen: { borderColor: KivoColors.kivo_primary_main, backgroundColor: KivoColors.kivo_primary_10 },
  swatch: { width: 10, height: 10, borderRadius: 3 },
});
