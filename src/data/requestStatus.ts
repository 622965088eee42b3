import { IS_RTL } from '@/core/theme/scale';
import { dottedTones } from '@/core/theme/tones';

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

const { grey: waiting, secondary: assigned, success: good, warning: running, error: bad } = dottedTones;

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
