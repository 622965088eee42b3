import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);

const nearest: Record<number, string> = { [-1]: 'Yesterday', 0: 'Today', 1: 'Tomorrow' };

/** A day that is written "D-M-YYYY", in English as one would say it today. */
export function convertDateToWords(text: string) {
  const date = dayjs(text.split('-').reverse().join('-')).locale('en');
  const days = date.diff(dayjs().startOf('day'), 'day');
  if (Math.abs(days) > 6) return date.fromNow();
  return nearest[days] ?? date.format(days < 0 ? '[Last] dddd' : 'dddd');
}
