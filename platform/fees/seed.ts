/*
 * Adds thirteen fee categories to a company, their names given in Arabic first and English second,
 * as nameSent returns them.
 */
import type { Company } from '../company';

/**
 * Without the const assertion the pairs would widen to arrays of any length.
 */
const names = [
  ['رسوم توثيق العقد', 'Contract Filing'],
  ['عمولة الوساطة', 'Brokerage'],
  ['رسوم إدارية', 'Administration'],
  ['رسوم الخدمات', 'Service Charge'],
  ['الكهرباء', 'Electricity'],
  ['المياه', 'Water'],
  ['الغاز المركزي', 'Central Gas'],
  ['التبريد المركزي', 'District Cooling'],
  ['الإنترنت', 'Internet'],
  ['موقف إضافي', 'Extra Parking'],
  ['مستودع', 'Storage Room'],
  ['اللوحات الإعلانية', 'Signage'],
  ['عضوية النادي', 'Club Membership'],
] as const;

export function seedFees({ feeCategories }: Company) {
  for (const name of names) feeCategories.add({ name });
}
