import { useQuery } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import { z } from 'zod';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { rounded } from '@/core/format';
import { getData, mngmtHttp } from '@/core/http';
import { putInCache } from '@/core/lists';
import type { FromServer } from '@/core/records';
import { openAnswer } from '@/device/openLink';
import { typedAmount } from './amounts';
import { AccountingQueryKeys } from './keys';
import { uploadFile, useRecording } from './recording';
import { chosen } from './transactionForms';
import { type TransactionRecord, transactionKey } from './transactions';

export type PaymentRecord = FromServer<{
  id: number;
  amount: number;
  paid_at: string;
  method: { id: number; name: string };
  details: string;
  images: { url: string; name: string; date: string }[];
}>;

export const PaymentMethodIds = { CASH: 1, MADA: 2, CREDIT_CARD: 3, BANK_TRANSFER: 4, CHEQUE: 5 } as const;

export const paymentMethodsOf = (t: TFunction) => [
  { id: PaymentMethodIds.CASH, name: t('accounting.payments.methods.cash') },
  { id: PaymentMethodIds.MADA, name: t('accounting.payments.methods.mada') },
  { id: PaymentMethodIds.CREDIT_CARD, name: t('accounting.payments.methods.creditCard') },
  { id: PaymentMethodIds.BANK_TRANSFER, name: t('accounting.payments.methods.bank') },
  { id: PaymentMethodIds.CHEQUE, name: t('accounting.payments.methods.cheque') },
];

const paymentsKey = (id: number | string) => [AccountingQueryKeys.PAYMENT, { id }];

export const usePaymentsData = (id: number | string) =>
  useQuery({
    queryKey: paymentsKey(id),
    queryFn: () => getData<PaymentRecord[]>(mngmtHttp, pathTo('/transactions', id, 'payments')),
  });

export const usePaymentDetailsData = (id: number) =>
  useQuery({
    queryKey: [`PAYMENT-DETAILS-${id}`],
    queryFn: () => getData<PaymentRecord>(mngmtHttp, pathTo('/payments', id)),
  });

export const PaymentSchema = (t: TFunction, left?: number | null) =>
  z.object({
    method: z.object({ id: chosen(t('accounting.payments.errorMethod')) }),
    amount: typedAmount(t('createTransaction.errorAmount'))
      .refine(amount => Number(amount) > 0, t('createTransaction.errorAmount'))
      .refine(
        amount => !(Number(amount) > Number(left ?? Infinity)),
        t('createTransaction.errorAmountExceed'),
      ),
    paid_at: z.string().min(1, t('accounting.payments.paid_atErr')),
    details: z.string(),
  });

type PaymentBody = z.infer<ReturnType<typeof PaymentSchema>>;

export const paymentDefaultValues: PaymentBody = { method: { id: '' }, amount: '', paid_at: '', details: '' };

export const useRecordPayment = ({ id, paid, left }: TransactionRecord) =>
  useRecording<PaymentBody>({
    path: pathTo('/transactions', id, 'payments'),
    attach: (files, payment) => uploadFile(files, 'transaction_payment', payment, 'property_images'),
    // What remains can be paid at once, and no more than that.
    onStored: ({ amount }) =>
      putInCache([[AccountingQueryKeys.TRANSACTIONS]], {
        id,
        paid: rounded(Number(paid ?? 0) + Number(amount), 2),
        left: left && rounded(Number(left) - Number(amount), 2),
      }),
    // Somebody else has paid a part meanwhile.
    contested: [transactionKey(id), paymentsKey(id)],
  });

/** The platform makes the document and tells its address, which the phone opens. */
const useOpenDocument = (path: string) =>
  useChange({
    send: () => openAnswer(getData<FromServer<{ url: string }>>(mngmtHttp, path).then(({ url }) => url)),
  });

export const useDownloadInvoice = (transaction: number | string) =>
  useOpenDocument(pathTo('/transaction-invoice-download', transaction));

export const useDownloadReceipt = (payment: number) =>
  useOpenDocument(pathTo('/transaction-payment-invoice-download', payment));
