import { zodResolver } from '@hookform/resolvers/zod';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import type { Destination, ScreenProps } from '@/core/navigation';
import type { PickedFile } from '@/data/heldFiles';
import { FILE_TYPE } from '@/device/documents';
import { Attachments } from '../components/Attachments';
import { BoundedDateInputController } from '../components/BoundedDateInputController';
import { FilesMissingNote, Lockable } from '../components/formParts';
import { PaymentSchema, paymentDefaultValues, paymentMethodsOf, useRecordPayment } from '../data/payments';
import { useLatestTransaction } from '../data/transactions';

/** Records a payment of all or a part of what remains. */
export default function PaymentCU({ route, navigation }: ScreenProps<'PaymentCU'>) {
  const { t } = useTranslation();
  const { comesFrom } = route.params;
  const transaction = useLatestTransaction(route.params.transaction);
  const save = useRecordPayment(transaction);
  const form = useForm({
    defaultValues: paymentDefaultValues,
    // What remains after a stored payment is no limit to it.
    resolver: zodResolver(PaymentSchema(t, save.isStored ? null : transaction.left)),
  });
  const { control } = form;
  const [files, setFiles] = useState<PickedFile[]>([]);

  const cbAfterDone = () =>
    comesFrom ? navigation.popTo(...([comesFrom] as Destination)) : navigation.goBack();

  return (
    <SafeView>
      <Header name={t('PaymentCU')} navigation={navigation} />
      <FormPage
        form={form}
        change={save}
        note={save.lacksFiles && <FilesMissingNote />}
        onSave={body => save.mutate({ body, files, onSuccess: cbAfterDone })}
      >
        <Lockable isLocked={save.isStored}>
          <AppDropDownController
            control={control}
            name="method.id"
            placeholder={t('accounting.payments.method')}
            data={{ data: paymentMethodsOf(t) }}
          />
          <IconTextInputController
            control={control}
            name="amount"
            placeholder={`${t('common.amount')} (${t('dashboard.sar')})`}
            editable={!save.isStored}
            textInputProps={{ keyboardType: 'decimal-pad' }}
          />
          <BoundedDateInputController
            control={control}
            name="paid_at"
            title={t('accounting.payments.paid_at')}
          />
          <IconTextInputController
            control={control}
            name="details"
            placeholder={t('transactionOverview.description')}
            editable={!save.isStored}
            isMultiline
          />
        </Lockable>
        <Attachments state={[files, setFiles]} fileTypes={[FILE_TYPE.PDF]} />
      </FormPage>
    </SafeView>
  );
}
