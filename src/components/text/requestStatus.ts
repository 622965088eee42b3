import { KivoColors } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';

const status = (id: number, priority: string, name: string, arabicName = name) => ({
  id,
  name: IS_RTL ? arabicName : name,
  created_at: null,
  priority,
  rf_status_id: String(id),
});

/** The steps of a service request, in the form of the entries of its history. */
export const REQUEST_STATUS = {
  New: status(1, '1', 'New', 'جديد'),
  Assigned: status(2, '2', 'Assigned', 'تعيين'),
  Resolved: status(3, '6', 'Complete', 'إنتهاء'),
  Cancel: status(4, '2', 'Cancel', 'إلغاء'),
  Start: status(5, '3', 'Start', 'بدء'),
  Accept: status(6, '2', 'Accept'),
  Quote_raised: status(7, '4', 'Quote raised'),
  Quote_accept: status(8, '5', 'Quote accept'),
  Quote_rejected: status(9, '5', 'Quote rejected'),
  reject: status(10, '2', 'reject'),
};

const tone = (backgroundColor: string, color: string, dotColor: string) => ({
  backgroundColor,
  color,
  dotColor,
});

const waiting = tone(KivoColors.kivo_grey_100, KivoColors.kivo_grey_800, KivoColors.kivo_grey_200);
const assigned = tone(
  KivoColors.kivo_secondary_lighter,
  KivoColors.kivo_secondary_darker,
  KivoColors.kivo_secondary_main,
);
const good = tone(
  KivoColors.kivo_system_success_lighter,
  KivoColors.kivo_system_success_darker,
  KivoColors.kivo_system_success_main,
);
const running = tone(
  KivoColors.kivo_system_warning_lighter,
  KivoColors.kivo_system_warning_darker,
  KivoColors.kivo_system_warning_main,
);
const bad = tone(
  KivoColors.kivo_system_error_lighter,
  KivoColors.kivo_system_error_darker,
  KivoColors.kivo_system_error_main,
);

const tones: Record<string, typeof waiting> = {
  1: waiting,
  2: assigned,
  3: good,
  4: bad,
  6: good,
  8: good,
  9: bad,
  10: bad,
};

/** The colours of a request's status; one that is under way, or unknown, has those of a warning. */
export const getRequestStatusColors = (id?: number | string | null) => tones[String(id)] ?? running;
