/*
 * Turns an event of a lease into a notification in both languages, by filling the lease's number
 * and unit into a fixed pair of texts and pointing the message at the lease's record.
 */
import { inArabic, inEnglish, type Text } from '../common/words';
import type { Company } from '../company';
import type { Message } from '../notifications/records';
import type { Lease } from './records';

/** `#` stands for the lease's number, `@` for its unit. */
const news = {
  signed: [
    ['عقد إيجار جديد', 'A new lease'],
    ['تم توقيع العقد # للوحدة @', 'Lease # of @ has been signed'],
  ],
  ending: [
    ['عقد ينتهي قريبًا', 'A lease ends soon'],
    ['ينتهي العقد # للوحدة @ خلال 30 يومًا', 'Lease # of @ ends in 30 days'],
  ],
  expired: [
    ['عقد بانتظار الإخلاء', 'A lease awaits its move-out'],
    ['انتهى العقد # ولم تُسلَّم الوحدة @ بعد', 'Lease # has run out, and @ has not been handed back'],
  ],
  terminated: [
    ['إنهاء عقد', 'A lease was terminated'],
    ['تم إنهاء العقد # للوحدة @', 'Lease # of @ has been terminated'],
  ],
} satisfies Record<string, [title: Text, text: Text]>;

export type NewsKind = keyof typeof news;

/**
 * Only the first unit is named, and a unit that is gone leaves an empty name. Each mark is
 * replaced once, so a text may hold one of each: "Lease # of @" with L-7 and A1 gives "Lease L-7
 * of A1".
 */
export function leaseMessage({ leases, units }: Company, lease: Lease, kind: NewsKind): Message {
  const [title, text] = news[kind];
  const unit = units.get(lease.units[0])?.name ?? '';
  const told = (words: (text: Text) => string) =>
    words(text).replace('#', lease.contract_number).replace('@', words(unit));
  return { notify_type: 'lease', title, text: [told(inArabic), told(inEnglish)], about: [leases, lease.id] };
}
