import { useState } from 'react';
import { Controller, useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { CodeCells, cellCount } from '@/accounts/components/CodeCells';
import { FormPage } from '@/components/forms/FormPage';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { rF } from '@/core/theme/scale';
import { idsOf } from '@/data/heldFiles';
import { Card } from '../components/RequestCards';
import { WorkPage } from '../components/RequestPage';
import { WorkHeading, WorkPhotos, type WorkValues } from '../components/WorkSteps';
import { amountDueOf } from '../data/requests';
import { useUpdateRequestStatus } from '../data/statusChange';
import { getRequestSteps } from '../data/steps';

/** Closes a request: photos of the work, the amount that was collected, and the resident's code. */
export default function RequestsCompleteRequest({
  route,
  navigation,
}: ScreenProps<'RequestsCompleteRequest'>) {
  const { t } = useTranslation();
  const { requestID } = route.params;
  const form = useForm<WorkValues>({ defaultValues: { photos: [], code: '' } });
  const after_completing = idsOf(useWatch({ control: form.control, name: 'photos' }));
  const change = useUpdateRequestStatus(t('common.successfulUpload'));

  const [index, setIndex] = useState(0);

  const complete = ({ code }: WorkValues) =>
    change.mutate({
      requestID,
      type: 'resolved',
      body: { after_completing, confirmation_code: code?.length === cellCount ? Number(code) : undefined },
      onSuccess: navigation.goBack,
    });

  return (
    <WorkPage requestID={requestID} title={t('completeRequestTitle')}>
      {(request, category) => {
        const whole = getRequestSteps(category);
        const steps = whole.slice(whole.indexOf('quotation') + 1);
        const step = steps[index] ?? 'amount';
        const isLast = index >= steps.length - 1;
        return (
          <FormPage
            form={form}
            change={change}
            onSave={isLast ? complete : () => setIndex(index + 1)}
            saveTitle={t(isLast && index > 0 ? 'common.complete' : 'common.next')}
            disabled={step === 'afterPhotos' && after_completing.length === 0}
          >
            <WorkHeading step={step} category={category} />
            {step === 'afterPhotos' && <WorkPhotos control={form.control} />}
            {step === 'amount' && (
              <Card>
                <AppText variation="h4" style={styles.amount}>{`SAR ${amountDueOf(request) ?? ''}`}</AppText>
              </Card>
            )}
            {step === 'code' && (
              <Controller
                control={form.control}
                name="code"
                render={({ field }) => (
                  <CodeCells
                    label={t('requests.confirmation_code')}
                    code={field.value ?? ''}
                    onChange={field.onChange}
                    style={styles.code}
                  />
                )}
              />
            )}
          </FormPage>
        );
      }}
    </WorkPage>
  );
}

const styles = StyleSheet.create({
  amount: { paddingVertical: 24, textAlign: 'center', fontSize: rF(40) },
  code: { alignSelf: 'center' },
});
