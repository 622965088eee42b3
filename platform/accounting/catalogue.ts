/*
 * Holds the fixed lists that the books refer to by number: categories with their parts, payment
 * methods and statuses. A transaction stores its category's id and no direction, which is looked
 * up here when needed, so turning a category from 'in' to 'out' would turn the transactions
 * already recorded as well.
 */
import type { Text } from '../common/words';

export type Direction = 'in' | 'out';

type Named = { id: number; name: Text };
export type TransactionCategory = Named & { direction: Direction; subcategories: Named[] };

/**
 * Parts are numbered by category and place: parking, the third of category 3, is 33. New parts
 * belong at the end, or stored ids would change their meaning, and an eleventh part of category 3
 * would be 41, which is electricity's.
 */
const category = (id: number, direction: Direction, name: Text, ...parts: Text[]): TransactionCategory => ({
  id,
  direction,
  name,
  subcategories: parts.map((name, index) => ({ id: id * 10 + index + 1, name })),
});

export const transactionCategories = {
  rent: category(1, 'in', ['إيجار', 'Rent']),
  deposit: category(2, 'in', ['مبلغ التأمين', 'Security deposit']),
  serviceCharges: category(
    3,
    'in',
    ['رسوم خدمات', 'Service charges'],
    ['المرافق المشتركة', 'Common areas'],
    ['الحراسة', 'Security'],
    ['المواقف', 'Parking'],
  ),
  utilities: category(4, 'in', ['فواتير المرافق', 'Utilities'], ['كهرباء', 'Electricity'], ['مياه', 'Water']),
  damages: category(5, 'in', ['تعويض أضرار', 'Damages']),
  maintenance: category(
    11,
    'out',
    ['صيانة', 'Maintenance'],
    ['تكييف', 'Air conditioning'],
    ['سباكة', 'Plumbing'],
    ['دهانات', 'Painting'],
  ),
  payout: category(12, 'out', ['مستحقات مالك', 'Owner payout']),
  compensation: category(13, 'out', ['تعويض ساكن', 'Compensation']),
  /** Its amounts are positive though the company pays them, so that payments can be recorded. */
  refund: category(19, 'out', ['استرداد التأمين', 'Deposit refund']),
};

const byId = new Map(Object.values(transactionCategories).map(found => [found.id, found]));
/**
 * The cast hides that an unknown id gives undefined, so an id that a client sent has to be checked
 * after the lookup.
 */
export const transactionCategoryOf = (id: number) => byId.get(id) as TransactionCategory;

/**
 * The keys have to match the ids that `newPayment` accepts.
 */
export const paymentMethods = {
  1: ['نقدًا', 'Cash'],
  2: ['مدى', 'Mada'],
  3: ['بطاقة ائتمانية', 'Credit Card'],
  4: ['تحويل بنكي', 'Bank Transfer'],
  5: ['شيك', 'Cheque'],
} as const;

export const transactionStatuses = {
  paid: { id: 1, name: ['مدفوعة', 'paid'] },
  outstanding: { id: 2, name: ['مستحقة', 'outstanding'] },
  overdue: { id: 3, name: ['متأخرة', 'overdue'] },
} as const;
