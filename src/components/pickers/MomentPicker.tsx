import dayjs from 'dayjs';
import { dayOfPicked } from '@/core/dates';
import { DAY_FORMAT, momentOf, timeText } from '@/data/times';
import { KivoDatePicker } from './KivoDatePicker';
import { KivoTimePicker } from './KivoTimePicker';

export type MomentMode = 'date' | 'time' | 'datetime';

export type MomentLimits = { minimumDate?: Date; maximumDate?: Date; minuteInterval?: number };

type MomentPickerProps = MomentLimits & {
  mode: MomentMode;
  start: Date;
  onConfirm: (moment: Date) => void;
  onClose: () => void;
  title?: string;
};

/** Picks a moment of the phone's own clock. Lives while it is open. */
export function MomentPicker({
  mode,
  start,
  onConfirm,
  onClose,
  title,
  minimumDate,
  maximumDate,
  minuteInterval = 5,
}: MomentPickerProps) {
  // The next full step within the limits, so that the start can be confirmed as it stands.
  const step = minuteInterval * 60_000;
  const until = Math.min(start.getTime(), maximumDate?.getTime() ?? Infinity);
  const earliest = minimumDate?.getTime() ?? 0;
  const from = Math.max(until, earliest);
  const next = Math.ceil(from / step) * step;
  // A day that ends at 23:59 doesn't end on the next one.
  const isLast = !dayjs(next).isSame(from, 'day') && next - step > earliest;
  const begin = new Date(isLast ? next - step : next);

  if (mode === 'time')
    return (
      <KivoTimePicker
        visible
        setVisible={onClose}
        minuteStep={minuteInterval}
        startTime={timeText(begin)}
        customTitle={title}
        setTime={time => onConfirm(momentOf(dayjs(begin).format(DAY_FORMAT), time).toDate())}
      />
    );

  return (
    <KivoDatePicker
      show
      setShow={onClose}
      hasTime={mode === 'datetime'}
      minuteStep={minuteInterval}
      start={begin}
      initialDate={minimumDate ?? null}
      maxDate={maximumDate}
      timeAfter={minimumDate ?? null}
      customHeaderTitle={title}
      onConfirm={text => {
        const day = dayOfPicked(text);
        // The Z of a day with a time means nothing.
        onConfirm(dayjs(mode === 'date' ? day : text.replace('Z', '')).toDate());
      }}
    />
  );
}
