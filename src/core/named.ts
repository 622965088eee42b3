import type { FromServer } from './records';
import { IS_RTL } from './theme/scale';

/** An entry of a fixed table. A change of language starts the application anew, so its name is chosen once. */
export const named = (id: number, english: string, arabic: string) => ({
  id,
  name: IS_RTL ? arabic : english,
});

export type BothNames = FromServer<{ name_en: string; name_ar: string }>;

export const renderNameRTL = (record?: BothNames | null) => (IS_RTL ? record?.name_ar : record?.name_en);

/** Names in a row, for the user to read: Arabic has a comma of its own. What is missing is left out. */
export const joinNames = (names: readonly (string | null | undefined)[], englishComma = ', ') =>
  names.filter(Boolean).join(IS_RTL ? '، ' : englishComma);

export const getNames = (records: { name?: string | null }[]) =>
  joinNames(
    records.map(({ name }) => name),
    ',',
  );
