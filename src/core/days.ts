import { IS_RTL } from './theme/scale';

const week = [
  ['sunday', 'Sunday', 'الأحد'],
  ['monday', 'Monday', 'الأثنين'],
  ['tuesday', 'Tuesday', 'الثلاثاء'],
  ['wednesday', 'Wednesday', 'الأربعاء'],
  ['thursday', 'Thursday', 'الخميس'],
  ['friday', 'Friday', 'الجمعة'],
  ['saturday', 'Saturday', 'السبت'],
] as const;

/** A day as it travels to the platform. */
export type WeekDay = (typeof week)[number][0];

export const Days: readonly { day: WeekDay; title: string; selected: boolean }[] = week.map(
  ([day, english, arabic]) => ({ day, title: IS_RTL ? arabic : english, selected: false }),
);
