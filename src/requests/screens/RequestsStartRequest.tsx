import { zodResolver } from '@hookform/resolvers/zod';
import { useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FormPage } from '@/components/forms/FormPage';
import type { ScreenProps } from '@/core/navigation';
import { idsOf } from '@/data/heldFiles';
import { WorkPage } from '../components/RequestPage';
import { QuotationTotal, RequestQuotation } from '../components/RequestQuotation';
import { WorkHeading, WorkPhotos, type WorkValues } from '../components/WorkSteps';
import type { ServiceCategoryRecord } from '../data/categories';
import { quotationBody, quotationSchema } from '../data/quotation';
import type { ServiceRequestRecord } from '../data/requests';
import { useUpdateRequestStatus } from '../data/statusChange';
import { needsPhotos } from '../data/steps';

/** One visit starts the work with photos of the problem; another raises its quotation. */
export default function RequestsStartRequest({ route, navigation }: ScreenProps<'RequestsStartRequest'>) {
  const { t } = useTranslation();
  const { requestID, raise } = route.params;
  return (
    <WorkPage requestID={requestID} title={t('startRequestTitle')}>
      {(request, category) => {
        const Step = !raise && needsPhotos(category) ? PhotosStep : QuotationStep;
        return <Step request={request} category={category} onDone={navigation.goBack} />;
      }}
    </WorkPage>
  );
}

type StepProps = {
  request: ServiceRequestRecord;
  category: ServiceCategoryRecord | null;
  onDone: () => void;
};

function PhotosStep({ request, category, onDone }: StepProps) {
  const { t } = useTranslation();
  const form = useForm<WorkValues>({ defaultValues: { photos: [] } });
  const before_starting = idsOf(useWatch({ control: form.control, name: 'photos' }));
  const change = useUpdateRequestStatus(t('common.successfulUpload'));

  const start = () =>
    change.mutate({ requestID: request.id, type: 'start', body: { before_starting }, onSuccess: onDone });

  return (
    <FormPage
      form={form}
      change={change}
      onSave={start}
      saveTitle={t('startRequest.title')}
      disabled={before_starting.length === 0}
    >
      <WorkHeading step="beforePhotos" category={category} />
      <WorkPhotos control={form.control} />
    </FormPage>
  );
}

function QuotationStep({ request: { id, type }, category, onDone }: StepProps) {
  const { t } = useTranslation();
  const form = useForm({
    resolver: zodResolver(quotationSchema),
    defaultValues: { serviceFee: '', spareParts: [], additionalFees: [] },
  });
  const change = useUpdateRequestStatus();
  return (
    <FormPage
      form={form}
      change={change}
      onSave={values =>
        change.mutate({
          requestID: id,
          type: 'quoteRaised',
          body: quotationBody(type, values),
          onSuccess: onDone,
        })
      }
      saveTitle={t('startRequest.raiseQuotation')}
      secondButton={<QuotationTotal control={form.control} type={type} />}
    >
      <WorkHeading step="quotation" category={category} />
      <RequestQuotation control={form.control} type={type} />
    </FormPage>
  );
}
