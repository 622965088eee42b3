import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { IS_RTL } from '@/core/theme/scale';
import { counted } from '@/localization/counted';
import { i18n } from '@/localization/i18n';

const wholeDay = 86_400_000;

/** "3 Days, 04:05:06". What would be negative, by a clock that is slow, counts as nothing. */
export function durationText(milliseconds: number, { skipsNoDays = false } = {}) {
  const taken = Math.max(0, milliseconds);
  const days = Math.floor(taken / wholeDay);
  const clock = new Date(taken % wholeDay).toISOString().slice(11, 19);
  if (days === 0 && skipsNoDays) return clock;
  return `${days} ${i18n.t(days < 2 ? 'day' : 'days', counted(days))}${IS_RTL ? '،' : ','} ${clock}`;
}

/** Draws its user anew every second while the screen is in front: use it in a component that is only the text. */
export function useElapsedTime(start?: string | null) {
  const since = dayjs(start || null).valueOf();
  const [now, setNow] = useState(Date.now);

  useFocusEffect(
    useCallback(() => {
      if (Number.isNaN(since)) return;
      setNow(Date.now());
      const timer = setInterval(() => setNow(Date.now()), 1000);
      return () => clearInterval(timer);
    }, [since]),
  );

  return Number.isNaN(since) ? i18n.t('na') : durationText(now - since);
}
