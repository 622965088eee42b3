import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/alerts/Dialog';
import { MainButton } from '@/components/buttons/MainButton';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { Text } from '@/components/Text';
import { AppText } from '@/components/text/AppText';
import { formatDate } from '@/core/dates';
import { ISO_FORMAT, leftToRight } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { HP, rF, rV } from '@/core/theme/scale';
import { DAY_FORMAT, isDayBlocked, momentOf, timeText } from '@/data/times';
import { DropdownChevronIcon } from '@/icons/controls';
import { KivoTimePicker } from './KivoTimePicker';
import { MonthCalendar, type MonthCalendarProps } from './MonthCalendar';

type DateValue = Date | string | null;

type OfferedTimes = readonly string[] | Record<string, string>;

export type KivoDatePickerProps = {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Gets "DD/MM/YYYY", or with a time the clock time as picked, written with `ISO_FORMAT`. */
  onConfirm: (text: string) => void;
  /** Called whenever the dialog closes, after a choice too. */
  onCancel?: () => void;
  hasTime?: boolean;
  /** The earliest day, today unless given; null for none. */
  initialDate?: DateValue;
  maxDate?: DateValue;
  /** Weekdays that can't be chosen, from 0 for Sunday. */
  disabledDaysIndexes?: readonly number[];
  /** By "YYYY-MM-DD". */
  markedDate?: Record<string, { disabled?: boolean; disableTouchEvent?: boolean } | undefined>;
  defaultSelectedDate?: DateValue;
  /** Times that every day offers. */
  generatedTimeSlots?: readonly string[] | null;
  /** Times that each day offers, by "YYYY-MM-DD". */
  customTimeList?: Record<string, OfferedTimes | undefined> | null;
  /** A day without times says so instead of offering every hour. */
  timeCondition?: boolean;
  /** Gets the first day of the month on show. */
  setCurrentMonth?: (day: string) => void;
  customHeaderTitle?: string;
  customTimeTitle?: string;
  buttonLoading?: boolean;
  /** What can be chosen could not be read, and this reads it again. */
  onRetry?: () => unknown;
  calendarProps?: Partial<MonthCalendarProps>;
  /** The day and time that are chosen at first. */
  start?: Date;
  /** With a step the time has minutes. */
  minuteStep?: number;
  /** A time must lie after it: now unless given; null for no such limit. */
  timeAfter?: Date | null;
};

const dayOf = (date?: DateValue) => formatDate(date, DAY_FORMAT) || undefined;

/** A day from the calendar and, where the caller asks for one, a time of that day. */
export function KivoDatePicker({
  show,
  setShow,
  hasTime = false,
  initialDate = new Date(),
  customTimeList,
  generatedTimeSlots,
  ...props
}: KivoDatePickerProps) {
  const { t } = useTranslation();
  const [month, setMonth] = useState(dayjs(props.start));
  const [choosesYear, setChoosesYear] = useState(false);
  const [choosesTime, setChoosesTime] = useState(false);
  const [refused, setRefused] = useState<string>();

  const given = dayOf(props.defaultSelectedDate ?? props.start);
  const [{ tapped, from }, setDay] = useState({ tapped: given, from: given });
  if (from !== given) setDay({ tapped: given ?? tapped, from: given });

  const limits = {
    earliest: dayOf(initialDate),
    latest: dayOf(props.maxDate),
    closedWeekdays: props.disabledDaysIndexes,
    marks: props.markedDate,
  };
  // Where months are read one by one, only the one on show tells whether its days are free.
  const isOutOfReach =
    props.setCurrentMonth && tapped && (!month.isSame(tapped, 'month') || isDayBlocked(tapped, limits));
  const day = isOutOfReach ? undefined : tapped;

  const ofDay = day && customTimeList?.[day];
  const offered = generatedTimeSlots ?? (ofDay ? Object.values(ofDay) : undefined);

  // A whole hour belongs to its day and to what the day offered then; a time with minutes stays.
  const offer = [day, ...(offered ?? [])].join();
  const [picked, setPicked] = useState({ offer, time: props.start ? timeText(props.start) : '' });
  if (picked.offer !== offer) setPicked({ offer, time: props.minuteStep ? picked.time : '' });
  const { time } = picked;
  const choice = [offer, time].join();

  const reportMonth = useEffectEvent((first: string) => props.setCurrentMonth?.(first));
  const firstOfMonth = month.format('YYYY-MM-01');
  useEffect(() => {
    reportMonth(firstOfMonth);
  }, [firstOfMonth]);

  const onClose = () => {
    setRefused(undefined);
    setShow(false);
    props.onCancel?.();
  };
  const onConfirmPress = () => {
    if (!day) return;
    if (!hasTime) {
      props.onConfirm(formatDate(day));
      onClose();
      return;
    }
    const moment = momentOf(day, time);
    const { timeAfter = new Date() } = props;
    if (timeAfter && !moment.isAfter(timeAfter)) {
      setRefused(choice);
      return;
    }
    props.onConfirm(moment.format(ISO_FORMAT));
    onClose();
  };

  const noTimes = props.timeCondition && !offered?.length;
  const asksTime = hasTime && day && !props.buttonLoading && !props.onRetry;

  return (
    <Dialog visible={show} onRequestClose={onClose} style={styles.veil}>
      <View style={[styles.card, choosesYear && styles.yearCard]}>
        <CardHeader title={props.customHeaderTitle ?? t('selectDate')}>
          {formatDate(day, 'DD MMMM YYYY') || t('selectDate')}
        </CardHeader>
        {choosesYear ? (
          <YearPicker
            onChoose={year => {
              setMonth(dayjs().year(year));
              setChoosesYear(false);
            }}
          />
        ) : (
          <ScrollView style={styles.content} contentContainerStyle={styles.inside}>
            <MonthCalendar
              month={month}
              onMonthChange={setMonth}
              onTitlePress={() => setChoosesYear(true)}
              chosen={day}
              isBlocked={other => isDayBlocked(other, limits)}
              onDayPress={next => setDay({ tapped: next, from: given })}
              {...props.calendarProps}
            />
            {props.onRetry && <LoadFailedLine onRetry={props.onRetry} />}
            {asksTime && noTimes && <Text style={styles.noTimes}>{t('noTimeAvailable')}</Text>}
            {asksTime && !noTimes && (
              <View style={styles.timeRow}>
                <AppText variation="mediumText">{props.customTimeTitle ?? t('selectTime')}</AppText>
                <Pressable role="button" onPress={() => setChoosesTime(true)} style={styles.time}>
                  <Text style={styles.timeText}>
                    {time ? leftToRight(time) : t('newAnnouncement.select')}
                  </Text>
                  <DropdownChevronIcon />
                </Pressable>
              </View>
            )}
            {refused === choice && (
              <Text role="alert" style={styles.message}>
                {t('timeBeforeNow')}
              </Text>
            )}
          </ScrollView>
        )}
        <View style={styles.footer}>
          <MainButton
            variation="textNoFill"
            title={t('cancel')}
            onPress={onClose}
            styleButton={styles.button}
            styleTitle={styles.cancel}
          />
          <MainButton
            variation="textSolid"
            title={t('common.confirm')}
            onPress={onConfirmPress}
            disabled={!day || (hasTime && !time) || noTimes || Boolean(props.onRetry)}
            loading={props.buttonLoading}
            styleButton={styles.button}
          />
        </View>
      </View>
      {hasTime && (
        <KivoTimePicker
          visible={choosesTime}
          setVisible={setChoosesTime}
          noMinutes={!props.minuteStep}
          minuteStep={props.minuteStep}
          startTime={time}
          dynamicTime={offered}
          setTime={next => setPicked({ offer, time: next })}
        />
      )}
    </Dialog>
  );
}

const CardHeader = ({ title, children }: { title: string; children: string }) => (
  <View style={styles.band}>
    <AppText variation="mediumText" style={styles.bandText}>
      {title}
    </AppText>
    <AppText variation="h4" style={styles.bandText}>
      {children}
    </AppText>
  </View>
);

const firstYear = 1900;

function YearPicker({ onChoose }: { onChoose: (year: number) => void }) {
  const latest = dayjs().year();
  return (
    <FlatList
      data={Array.from({ length: latest - firstYear + 1 }, (_, index) => latest - index)}
      keyExtractor={String}
      style={styles.content}
      renderItem={({ item }) => (
        <Pressable role="button" onPress={() => onChoose(item)} style={styles.year}>
          <AppText variation="h5">{item}</AppText>
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  veil: { backgroundColor: KivoColors.overlay, paddingHorizontal: 20 },
  card: {
    width: '100%',
    maxWidth: 440,
    maxHeight: HP(92),
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: KivoColors.white,
  },
  yearCard: { height: HP(70) },
  band: {
    minHeight: HP(12),
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: KivoColors.kivo_primary_main,
  },
  bandText: { color: KivoColors.white },
  content: { flexGrow: 0, flexShrink: 1 },
  inside: { padding: 8 },
  timeRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 8,
  },
  time: {
    minWidth: 130,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_200,
  },
  timeText: { fontSize: rF(14), color: KivoColors.kivo_text_primary },
  noTimes: { padding: 12, textAlign: 'center', color: KivoColors.kivo_text_secondary },
  message: { padding: 8, textAlign: 'center', color: KivoColors.kivo_system_error_main },
  footer: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: rV(12) },
  button: { flex: 1 },
  cancel: { color: KivoColors.kivo_primary_main },
  year: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
