/*
 * Lays out the invoice of a transaction and the receipt of a payment as `Document` data, which the
 * routes pass on to `documentOf`. Both read the records at the time of the call and store nothing,
 * so an invoice made after another payment shows the new rest. They share the opening facts from
 * `partiesOf`, and the direction of the category decides what the other party and the receipt are
 * called.
 */
import { dayOf } from '../common/days';
import { moneyText } from '../common/money';
import type { Text } from '../common/words';
import type { Company } from '../company';
import type { Document } from '../files/documents';
import { paymentMethods, transactionCategoryOf } from './catalogue';
import { assigneeOf, directionOf, leftOf, netOf, type Payment, paidOf, type Transaction } from './records';

/**
 * A transaction may have no unit or lease, and company details may be unset; such a fact stays in
 * the list with undefined as its value.
 */
function partiesOf(company: Company, transaction: Transaction): NonNullable<Document['facts']> {
  const { company_name, address, vat_number, cr_number } = company.invoiceSettings;
  const role: Text = directionOf(transaction) === 'in' ? ['العميل', 'Customer'] : ['المستفيد', 'Payee'];
  return [
    [['الشركة', 'Company'], company_name],
    [['العنوان', 'Address'], address],
    [['الرقم الضريبي', 'VAT number'], vat_number],
    [['السجل التجاري', 'Commercial registration'], cr_number],
    [role, assigneeOf(company, transaction)],
    [['الوحدة', 'Unit'], company.units.get(transaction.unit)?.name],
    [['رقم العقد', 'Lease number'], company.leases.get(transaction.lease)?.contract_number],
  ];
}

/**
 * Net, fees and tax add up to the total: the rows show the first two, and `totals` starts with the
 * tax. For 1,000 riyals at 15% the row says 1,000, followed by VAT 150 and total 1,150; with 400
 * paid, 750 remains.
 */
export function invoiceOf(company: Company, transaction: Transaction): Document {
  const { id, amount, tax, fees = [], details } = transaction;
  const { name, subcategories } = transactionCategoryOf(transaction.category);
  // Its name stands in for missing details. An empty string counts as missing too, hence the `||`
  // in the row.
  const part = subcategories.find(({ id }) => id === transaction.subcategory);
  return {
    title: tax > 0 ? ['فاتورة ضريبية', 'Tax invoice'] : ['فاتورة', 'Invoice'],
    subtitle: [`رقم ${id}`, `No. ${id}`],
    facts: [
      ...partiesOf(company, transaction),
      [['تاريخ الإصدار', 'Issued on'], dayOf(transaction.created_at)],
      [['تاريخ الاستحقاق', 'Due on'], transaction.due_on],
    ],
    table: {
      columns: [
        { title: ['البند', 'Item'] },
        { title: ['الوصف', 'Description'], share: 2 },
        { title: ['المبلغ', 'Amount'], isAmount: true },
      ],
      rows: [
        [name, details || part?.name || '', moneyText(netOf(transaction))],
        ...fees.map(fee => [fee.name, '', moneyText(fee.amount)]),
      ],
    },
    totals: [
      [['ضريبة القيمة المضافة', 'VAT'], moneyText(tax)],
      [['الإجمالي', 'Total'], moneyText(amount)],
      [['المدفوع', 'Paid'], moneyText(paidOf(transaction))],
      [['المتبقي', 'Remaining'], moneyText(leftOf(transaction))],
    ],
    note: company.invoiceSettings.instructions,
  };
}

/**
 * Shows the amount of this payment alone, so a transaction paid in three parts has three receipts.
 * The note is the payment's own details, where an invoice carries the company's instructions.
 */
export function receiptOf(company: Company, payment: Payment): Document {
  const transaction = company.transactions.require(payment.transaction);
  return {
    title: directionOf(transaction) === 'in' ? ['سند قبض', 'Receipt'] : ['سند صرف', 'Payment voucher'],
    subtitle: [`رقم ${payment.id}`, `No. ${payment.id}`],
    facts: [
      ...partiesOf(company, transaction),
      [['رقم الفاتورة', 'Invoice number'], `${transaction.id}`],
      [['البند', 'Item'], transactionCategoryOf(transaction.category).name],
      [['تاريخ الدفع', 'Paid on'], payment.paid_at],
      [['وسيلة الدفع', 'Method'], paymentMethods[payment.method]],
    ],
    totals: [[['المبلغ المدفوع', 'Amount paid'], moneyText(payment.amount)]],
    note: payment.details,
  };
}
