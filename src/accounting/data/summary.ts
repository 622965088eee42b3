import type { TFunction } from 'i18next';
import type { RowDataItem } from '@/components/text/RowDataCard';
import { priceOf } from './amounts';
import type { TransactionRecord } from './transactions';

/** The company pays in this category although its amounts are positive. It shows neither tax nor fees. */
const isApart = ({ category }: TransactionRecord) => Number(category?.id) === 19;

export function summaryOf(t: TFunction, transaction: TransactionRecord): RowDataItem[] {
  const { id, lease_number, unit, category, amount, due_on, assignee, rental_amount, tax_amount } =
    transaction;
  const isPayer = Number(amount) > 0 && !isApart(transaction);
  const rows = [
    ['transactionID', id ?? t('na')],
    lease_number ? (['leaseNumber', lease_number] as const) : (['unitName', unit?.name || t('na')] as const),
    ['transactionType', category?.name || t('na')],
    ['totalAmount', priceOf(amount ?? 0)],
    ['dueDate', due_on || t('na')],
    [isPayer ? 'payer' : 'payee', assignee?.trim() || t('na')],
    ['rentAmount', Number(rental_amount) > 0 && priceOf(rental_amount)],
    ['taxAmount', Boolean(Number(tax_amount)) && !isApart(transaction) && priceOf(tax_amount)],
  ] as const;
  return rows.flatMap(([name, subtitle]) =>
    subtitle === false ? [] : { title: t(`transactionOverview.${name}`), subtitle },
  );
}

export const feesOf = (transaction: TransactionRecord): RowDataItem[] =>
  isApart(transaction)
    ? []
    : (transaction.additional_fees ?? []).map(fee => ({
        title: fee.service_name ?? undefined,
        subtitle: priceOf(fee.amount),
      }));
