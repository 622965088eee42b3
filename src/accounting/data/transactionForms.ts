import type { TFunction } from 'i18next';
import { z } from 'zod';
import { useChange } from '@/core/change';
import { tellAsError } from '@/core/errors';
import { orMaybeSaved } from '@/core/lostSaves';
import { requiredText } from '@/core/rules';
import type { PickedFile } from '@/data/heldFiles';
import { i18n } from '@/localization/i18n';
import { typedAmount } from './amounts';
import { moneyKeys } from './keys';
import type { PayerRecord } from './payers';
import { postRecord, tellLostFiles, uploadFile, useRecording } from './recording';
import { VAT_STATUS_CODES, type Vat, type VatOption } from './vat';

/** Nothing is chosen while it is the empty text. */
type Choice = number | string;

export const chosen = (message: string) => z.custom<Choice>(value => value !== '', message);

export const MoneyInSchema = (t: TFunction) =>
  z.object({
    category: chosen(t('categoryRequired')),
    subCategory: z.custom<Choice>(),
    payer: z.custom<PayerRecord | null>(Boolean, t('payerRequired')),
    unit: chosen(t('recordTransaction.unitReq')),
    dueDate: requiredText(t('recordTransaction.dueDateReq')),
    amount: typedAmount(t('amountRequired')),
    vatOption: z.custom<VatOption>(),
    paymentStatus: z.custom<'' | 'PAID' | 'NOT_PAID'>(Boolean, t('recordTransaction.pleaseSelectPayment')),
    description: requiredText(t('descriptionRequired')),
  });

export type MoneyInValues = z.infer<ReturnType<typeof MoneyInSchema>>;

export const moneyInDefaultValues: MoneyInValues = {
  category: '',
  subCategory: '',
  payer: null,
  unit: '',
  dueDate: '',
  amount: '',
  vatOption: 'NOT_APPLICABLE',
  paymentStatus: '',
  description: '',
};

export const moneyInBody = (values: MoneyInValues, vat?: Vat) => ({
  type: 0,
  amount: values.amount,
  assignee: { id: values.payer?.id },
  details: values.description,
  due_on: values.dueDate,
  unit: { id: values.unit },
  category: values.category,
  subcategory: { id: values.subCategory || null },
  paid: values.paymentStatus === 'PAID',
  vat_status: VAT_STATUS_CODES[values.vatOption],
  vat: vat?.percentage ?? 0,
  vat_amount: vat?.vatAmount || 0,
});

export const MoneyOutSchema = (t: TFunction) =>
  z.object({
    category: chosen(t('createTransaction.errorCategory')),
    subcategory: z.object({ id: z.custom<Choice | null>() }),
    unit: chosen(t('createTransaction.errorUnit')),
    assignee: z.object({ id: chosen(t('createTransaction.errorAssignee')) }),
    due_on: requiredText(t('createTransaction.errorDueDate')),
    amount: typedAmount(t('createTransaction.errorAmount')),
    vatOption: z.custom<VatOption>(),
    paid: z.literal([0, 1]),
    details: z.string(),
  });

type MoneyOutValues = z.infer<ReturnType<typeof MoneyOutSchema>>;

export const moneyOutDefaultValues: MoneyOutValues = {
  category: '',
  subcategory: { id: null },
  unit: '',
  assignee: { id: '' },
  due_on: '',
  amount: '',
  vatOption: 'NOT_APPLICABLE',
  paid: 0,
  details: '',
};

export const moneyOutBody = ({ vatOption, unit, details, ...values }: MoneyOutValues, vat?: Vat) => ({
  ...values,
  type: 1,
  property: { id: '' },
  unit: { id: unit },
  vat: vat?.percentage ?? 0,
  vat_status: VAT_STATUS_CODES[vatOption],
  total_amount: vat?.totalAmount ?? '',
  vat_amount: vat?.vatAmount || '0',
  percentage: vat?.percentage,
  details: details || undefined,
});

export type TransactionRequestBody = ReturnType<typeof moneyInBody | typeof moneyOutBody>;

/** Each file has a request of its own, and is reported when it has arrived: it must not be sent again. */
export const useRecordMoneyIn = (onUploaded: (file: PickedFile) => void) =>
  useRecording<TransactionRequestBody>({
    path: '/transactions',
    attach: async (files, id) => {
      const uploads = files.map(file => uploadFile([file], 'transaction', id).then(() => onUploaded(file)));
      await Promise.allSettled(uploads);
      await Promise.all(uploads);
    },
    success: i18n.t('alerts.success'),
    coversScreen: true,
  });

/** It is done when the transaction is stored; the files follow by themselves. Who signs out waits for them too. */
export function useRecordMoneyOut() {
  const upload = useChange({
    send: ({ files, id }: { files: PickedFile[]; id?: number }) => uploadFile(files, 'transaction', id),
    tell: tellLostFiles,
  });
  return useChange({
    send: ({ body }: { body: TransactionRequestBody; files: PickedFile[] }) =>
      postRecord('/transactions', body),
    refreshes: moneyKeys,
    onSuccess: ({ id }, { files }) => {
      if (files.length > 0) upload.mutate({ files, id });
    },
    tell: orMaybeSaved(tellAsError),
  });
}
