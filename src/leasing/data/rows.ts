import type { RowDataItem } from '@/components/text/RowDataCard';

/** A card leaves out the rows without a value, and 0 is none. */
export const filled = (rows: RowDataItem[]) => rows.filter(({ subtitle }) => subtitle);
