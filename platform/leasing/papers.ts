/*
 * Gathers a lease, its parties, its units and its incoming dues into one bilingual document
 * description. Nothing is changed or rendered here: the result holds titles, facts, table rows and
 * totals, with amounts already turned into text. Facts that don't apply to the lease get an
 * undefined value.
 */
import { transactionCategoryOf } from '../accounting/catalogue';
import { directionOf, duesOfLease, sumOf } from '../accounting/records';
import { nameOf } from '../accounts/records';
import { moneyText } from '../common/money';
import { inArabic, inEnglish, type Text } from '../common/words';
import type { Company } from '../company';
import { tenantCompanyOf } from '../contacts/records';
import type { Document } from '../files/documents';
import { type Lease, schedules, tenantNameOf, unitsOfLease } from './records';

/** The lease as its parties sign it, with its schedule of payments. */
export function leaseDocumentOf(company: Company, lease: Lease): Document {
  // Units that no longer exist are dropped, so the list can be shorter than the lease's own or
  // even empty; that is why the community is read through an optional first unit.
  const units = unitsOfLease(company, lease);
  const names = units.map(({ name }) => name);
  const person = company.people.get(lease.tenant);
  // This decides how the tenant is identified: with a firm, the person appears as its legal
  // representative beside the firm's registration number; without one, the person's national ID is
  // shown.
  const firm = tenantCompanyOf(company, lease.tenant);
  // Outgoing entries stay out. The table and both totals use this same list, so the totals match
  // the rows above them.
  const dues = duesOfLease(company, lease.id).filter(due => directionOf(due) === 'in');
  const [tax, total] = [sumOf(dues, due => due.tax), sumOf(dues, due => due.amount)];
  // Built even for a period of 0 days, but used below only when there is one.
  const days: Text = [`${lease.free_period} يومًا`, `${lease.free_period} days`];
  return {
    title: ['عقد إيجار', 'Lease agreement'],
    subtitle: [`رقم ${lease.contract_number}`, `No. ${lease.contract_number}`],
    facts: [
      [['المؤجر', 'Lessor'], company.invoiceSettings.company_name],
      [['المستأجر', 'Tenant'], tenantNameOf(company, lease)],
      [['الممثل القانوني', 'Legal representative'], firm && person && nameOf(person)],
      firm
        ? [['السجل التجاري', 'Commercial registration'], firm.commercial_registration_no]
        : [['رقم الهوية', 'National ID'], person?.national_id],
      [['المجمع', 'Community'], company.communities.get(units[0]?.community)?.name],
      [
        ['الوحدة', 'Unit'],
        [names.map(inArabic).join('، '), names.map(inEnglish).join(', ')],
      ],
      [['تاريخ بدء العقد', 'Starts on'], lease.start_date],
      [['تاريخ انتهاء العقد', 'Ends on'], lease.end_date],
      [['الإيجار السنوي', 'Yearly rent'], moneyText(lease.rent)],
      [['جدول الدفعات', 'Payments'], schedules[lease.paymentsAYear]],
      [['الزيادة السنوية', 'Yearly increase'], lease.increase ? `${lease.increase}%` : undefined],
      [['فترة السماح', 'Rent-free period'], lease.free_period ? days : undefined],
      [['مبلغ التأمين', 'Security deposit'], lease.deposit ? moneyText(lease.deposit) : undefined],
      [['تاريخ الإخلاء', 'Vacated on'], lease.actual_end_at],
    ],
    table: {
      columns: [
        { title: ['تاريخ الاستحقاق', 'Due on'] },
        { title: ['البند', 'Item'] },
        { title: ['الضريبة', 'VAT'], isAmount: true },
        { title: ['المبلغ', 'Amount'], isAmount: true },
      ],
      rows: dues.map(due => [
        due.due_on,
        transactionCategoryOf(due.category).name,
        moneyText(due.tax),
        moneyText(due.amount),
      ]),
    },
    totals: [
      [['ضريبة القيمة المضافة', 'VAT'], moneyText(tax)],
      [['الإجمالي', 'Total'], moneyText(total)],
    ],
    note: lease.terms,
  };
}
