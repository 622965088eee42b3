/*
 * Describes the invoice of a request as a document with facts, lines and totals, and gives the
 * address where it can be opened. The figures come from the request's quotation, and names are
 * looked up among the company's records. A record that can't be found leaves its fact undefined
 * and doesn't stop the invoice.
 */
import type { Context } from 'hono';
import { nameOf } from '../accounts/records';
import { dayOf } from '../common/days';
import { moneyText } from '../common/money';
import { languageOf, type Text } from '../common/words';
import type { Company } from '../company';
import type { Document } from '../files/documents';
import { addressOf } from '../files/views';
import { lastStepOf, type QuotationLine, type ServiceRequest } from './records';

/** The browser that opens it sends no language of the application's. */
export const invoiceAddress = (context: Context, { id }: ServiceRequest) =>
  addressOf(context, `/stored/requests/${id}/invoice.pdf?language=${languageOf(context)}`);

export function invoiceOf(company: Company, request: ServiceRequest): Document {
  // Without a quotation the amounts are 0, so callers ask hasInvoice first.
  const { service = 0, spareParts = [], additionalFees = [], total = 0 } = request.quotation ?? {};
  const unit = company.units.get(request.unit);
  const type = company.serviceTypes.get(request.type);
  const [resident, assignee] = [request.resident, request.assignee].map(id => company.people.get(id));
  // The total includes 15% tax. For 1000 halalas, 1000 / 1.15 = 869.57 gives a net of 870, and the
  // tax is the remaining 130, so the two add up to the total in spite of rounding.
  const net = Math.round(total / 1.15);
  // A fixed price covers all the lines.
  const rowsOf = (kind: Text, lines: readonly QuotationLine[]) =>
    lines.map(({ description, amount }): Text[] => [
      description,
      kind,
      total === service && amount > 0 ? ['مشمول', 'Included'] : moneyText(amount),
    ]);

  // With a service of 100, a part of 85 and a total of 100, the part reads "Included", because its
  // amount would not fit the sum.
  return {
    title: ['فاتورة خدمة', 'Service invoice'],
    subtitle: [`الطلب رقم ${request.id}`, `Request no. ${request.id}`],
    facts: [
      [['العميل', 'Customer'], resident && nameOf(resident)],
      [['التاريخ', 'Date'], dayOf(lastStepOf(request).at)],
      [['الوحدة', 'Unit'], unit?.name],
      [['المجمع', 'Community'], company.communities.get(unit?.community)?.name],
      [['الخدمة', 'Service'], company.subCategories.get(request.subCategory)?.name],
      [['الفني', 'Professional'], assignee && nameOf(assignee)],
    ],
    table: {
      columns: [
        { title: ['الوصف', 'Description'], share: 2 },
        { title: ['البند', 'Item'] },
        { title: ['المبلغ', 'Amount'], isAmount: true },
      ],
      rows: [
        [type?.name ?? '', ['رسوم الخدمة', 'Service fees'], moneyText(service)],
        ...rowsOf(['قطع غيار', 'Spare part'], spareParts),
        ...rowsOf(['رسوم إضافية', 'Additional fee'], additionalFees),
      ],
    },
    totals: [
      [['المبلغ قبل الضريبة', 'Before tax'], moneyText(net)],
      [['ضريبة القيمة المضافة (15%)', 'VAT (15%)'], moneyText(total - net)],
      [['الإجمالي', 'Total'], moneyText(total)],
    ],
  };
}
