import type { RowDataItem } from '@/components/text/RowDataCard';
import { i18n } from '@/localization/i18n';

/** A card leaves out the rows without a value, and 0 is none. */
export const filled = (rows: RowDataItem[]) => rows.filter(({ subtitle }) => subtitle);

export const genderName = (gender?: string | null) =>
  gender && i18n.t(`common.${gender as 'male' | 'female'}`, { defaultValue: gender });
