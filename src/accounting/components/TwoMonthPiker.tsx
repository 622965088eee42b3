/*
 * Shows the twelve months of one year in a dialog and lets two of them be chosen as a range. A
 * press goes through `withMonth`, which either returns the next selection or refuses the month.
 * The year on view and the selection are separate states, so a range can begin in one year and end
 * in another. Months are handled as 'YYYY-MM-DD' strings throughout, which sort in the order of
 * time.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/alerts/Dialog';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { chosenButton } from '@/components/buttons/chosenButton';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { formatDate } from '@/core/dates';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rS, rV, WP } from '@/core/theme/scale';
import { twoDigits } from '@/data/times';
import { expectTap } from '@/device/doubleTap';
import { systemAlert } from '@/device/systemAlert';
import { ArrowLeft, ArrowRight } from '@/icons/marketplace';
import { ResetAccountIcon } from '@/icons/menu';
import { type MonthRangeSelection, withMonth } from '../data/graph';

type Props = {
  /**
   * Hiding the dialog doesn't clear the selection. It lasts as long as the parent keeps this
   * component mounted.
   */
  visiable: boolean;
  onRequestClose: () => void;
  /**
   * Called with both months set. The picker neither closes nor resets itself here, so the parent
   * has to hide it.
   */
  onDone: (selection: Required<MonthRangeSelection>) => void;
};

/**
 * The leading zero is needed for comparing as text: without it '2021-9-01' would come after
 * '2021-10-01'.
 */
const months = Array.from({ length: 12 }, (_, index) => twoDigits(index + 1));

/** Picks a first and a last month. It remembers them until it is left by Back, or reset. */
export function TwoMonthPiker({ visiable, onRequestClose, onDone }: Props) {
  const { t } = useTranslation();
  const [year, setYear] = useState(2021);
  // Filled from the start onwards: `end` isn't set without `start`.
  const [selection, setSelection] = useState<MonthRangeSelection>({});
  const { start, end } = selection;

  // With nothing chosen, March 2021 becomes the start. June then becomes the end, and September
  // after that moves the end while March stays. January, or March again, doesn't lie after the
  // start, so the alert appears and the selection is kept.
  const pick = (month: string) => {
    const next = withMonth(selection, month);
    if (next) setSelection(next);
    else systemAlert(t('accounting.pastMonth'));
  };
  // The year on view stays where it is.
  const reset = () => setSelection({});
  const back = () => {
    onRequestClose();
    reset();
  };

  return (
    <Dialog visible={visiable} onRequestClose={back} aria-label={t('recordTransaction.selectDate')}>
      <View style={styles.card}>
        <View style={styles.head}>
          <YearButton year={year - 1} Arrow={IS_RTL ? ArrowRight : ArrowLeft} onPress={setYear} />
          <AppText role="heading" variation="h5">
            {year}
          </AppText>
          <YearButton year={year + 1} Arrow={IS_RTL ? ArrowLeft : ArrowRight} onPress={setYear} />
          <Pressable
            role="button"
            aria-label={t('common.clearFilter')}
            onPress={reset}
            style={[styles.control, styles.reset]}
          >
            <ResetAccountIcon color={KivoColors.kivo_primary_main} />
          </Pressable>
        </View>
        <View style={styles.months}>
          {months.map(number => {
            const month = `${year}-${number}-01`;
            const isBound = month === start || month === end;
            // Both bounds are left out, as they have a style of their own. From November 2021 to
            // February 2022, December is shaded in the first year and January in the second.
            const isWithin = !!start && !!end && month > start && month < end;
            return (
              <Pressable
                key={number}
                {...chosenButton(isBound)}
                onPress={() => pick(month)}
                style={[styles.month, isWithin && styles.within, isBound && styles.bound]}
              >
                <AppText variation={isBound ? 'mediumButton' : 'mediumText'} style={isBound && styles.white}>
                  {formatDate(month, 'MMM')}
                </AppText>
              </Pressable>
            );
          })}
        </View>
        <ButtonRow>
          <MainButton
            variation="textSolid"
            title={t('done')}
            disabled={!start || !end}
            onPress={() => start && end && onDone({ start, end })}
            styleButton={evenly}
          />
          <MainButton variation="textBordered" title={t('common.back')} onPress={back} styleButton={evenly} />
        </ButtonRow>
      </View>
    </Dialog>
  );
}

/**
 * The button shows an arrow only, so the year it leads to is its label. The caller swaps the
 * arrows for right-to-left, where the row is mirrored, so that each still points outwards.
 */
type YearButtonProps = { year: number; Arrow: typeof ArrowLeft; onPress: (year: number) => void };

const YearButton = ({ year, Arrow, onPress }: YearButtonProps) => (
  <Pressable
    role="button"
    aria-label={`${year}`}
    onPress={() => {
      expectTap();
      onPress(year);
    }}
    style={styles.control}
  >
    <Arrow width={8} height={14} />
  </Pressable>
);

/**
 * `as const` keeps the values as literal types, which the style types ask for once this is spread
 * into them.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * Three months fill a row, which makes four rows. There is no gap between columns, so the shading
 * of neighbouring months joins into one band.
 */
const styles = StyleSheet.create({
  card: {
    width: WP(88),
    gap: rV(12),
    padding: rS(16),
    borderRadius: rS(12),
    backgroundColor: KivoColors.white,
  },
  head: { ...centred, flexDirection: 'row', gap: rS(8) },
  control: { ...centred, width: 44, height: 44 },
  reset: { position: 'absolute', end: 0 },
  months: { flexDirection: 'row', flexWrap: 'wrap', rowGap: rV(6) },
  month: { ...centred, width: '33.33%', height: 44 },
  within: { backgroundColor: KivoColors.kivo_primary_20 },
  bound: { borderRadius: rS(8), backgroundColor: KivoColors.kivo_primary_main },
  white: { color: KivoColors.white },
});
