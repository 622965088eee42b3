/*
 * Words the notifications about transactions and payments in Arabic and English. Each message
 * hands its own templates and amount to `told`, which fills both languages from the same
 * transaction, and then points to the table and id that it is about. Nothing is sent from here:
 * callers pass the result to `notify`.
 */
import { type Halalas, moneyText } from '../common/money';
import { inArabic, inEnglish, type Text } from '../common/words';
import type { Company } from '../company';
import type { Message } from '../notifications/records';
import { transactionCategoryOf } from './catalogue';
import { leftOf, type Payment, type Transaction } from './records';

function told({ category, due_on }: Transaction, amount: Halalas, [arabic, english]: [string, string]): Text {
  // Each mark is replaced once, at its first place, and a template without it stays as it is. The
  // day 2025-03-09 becomes 09/03/2025.
  const filled = (text: string, words: (text: Text) => string) =>
    text
      .replace('{amount}', words(moneyText(amount)))
      .replace('{for}', words(transactionCategoryOf(category).name))
      .replace('{day}', due_on.split('-').reverse().join('/'));
  return [filled(arabic, inArabic), filled(english, inEnglish)];
}

export const recordedMessage = ({ transactions }: Company, transaction: Transaction): Message => ({
  notify_type: 'TRANSACTION',
  title: ['معاملة جديدة', 'A new transaction'],
  text: told(transaction, transaction.amount, [
    '{for}: {amount}، بتاريخ {day}',
    '{for}: {amount}, due on {day}',
  ]),
  about: [transactions, transaction.id],
});

/**
 * The amount is what is left at the moment of the call; a later payment doesn't change the text.
 */
export const reminderMessage = ({ transactions }: Company, transaction: Transaction): Message => ({
  notify_type: 'TRANSACTION',
  title: ['تذكير بالسداد', 'A payment reminder'],
  text: told(transaction, leftOf(transaction), [
    '{for}: المتبقي {amount}، وتاريخ الاستحقاق {day}',
    '{for}: {amount} remains, due on {day}',
  ]),
  about: [transactions, transaction.id],
});

/**
 * It is about the payment, so the transaction's id travels in `data`.
 */
export const paidMessage = ({ payments }: Company, transaction: Transaction, payment: Payment): Message => ({
  notify_type: 'PAYMENT',
  title: ['تم تسجيل دفعة', 'A payment was recorded'],
  text: told(transaction, payment.amount, ['{for}: تم سداد {amount}', '{for}: {amount} has been paid']),
  about: [payments, payment.id],
  data: { transaction_id: transaction.id },
});
