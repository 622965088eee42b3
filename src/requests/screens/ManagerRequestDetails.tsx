import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { CancelManagerRequestPopUp, CompleteManagerRequestPopUp } from '../components/ManagerRequestPopUps';
import {
  CanceledBySection,
  Description,
  Member,
  Photos,
  Remark,
  RequestFacts,
} from '../components/RequestCards';
import { detailsStyles, RequestPage } from '../components/RequestPage';
import { RequestsActionButtons } from '../components/RequestsActionButtons';
import { REQUEST_ACTIONS_STATUSES } from '../data/actionTables';
import { useRequestsMainCategoriesData } from '../data/categories';
import { getInvoiceDetails } from '../data/quotation';
import { categoryOf, type ServiceRequestRecord, statusIdOf } from '../data/requests';

const { CANCEL, COMPLETE } = REQUEST_ACTIONS_STATUSES;

/** What a resident asks of the management itself. */
export default function ManagerRequestDetails({ route, navigation }: ScreenProps<'ManagerRequestDetails'>) {
  const categories = useRequestsMainCategoriesData();
  return (
    <RequestPage requestID={route.params.requestID}>
      {request => <Details request={request} categories={categories} onCompleted={navigation.goBack} />}
    </RequestPage>
  );
}

type DetailsProps = {
  request: ServiceRequestRecord;
  categories: ReturnType<typeof useRequestsMainCategoriesData>;
  onCompleted: () => void;
};

function Details({ request, categories, onCompleted }: DetailsProps) {
  const { t } = useTranslation();
  const [isCanceling, setIsCanceling] = useState(false);
  const [isCompleting, setIsCompleting] = useState(false);
  const { unit, resident } = request;
  const status = statusIdOf(request);
  useRefetchOnFocus(useQuery(getInvoiceDetails(request.id, status)).refetch);

  return (
    <>
      <ScrollableView contentContainerStyle={detailsStyles.content}>
        <RequestFacts
          rows={[
            [
              [t('requests.ticketID'), request.id],
              [t('requests.status'), request.status],
            ],
            [
              [t('requests.requestType'), t('settings.managerRequest')],
              [t('newPropertyForm.communityName'), unit?.community_name],
            ],
            [
              [t('buildingName'), unit?.building_name],
              [t('requestDetails.unitName'), unit?.name],
            ],
          ]}
        />
        <Description request={request} />
        <Photos files={request.files} />
        <Member
          label={t('residentDetails')}
          title={resident?.name}
          image={resident?.image}
          phoneNumber={resident?.phone_number}
        />
        {categories.isLoadingError && <LoadFailedLine onRetry={categories.refetch} />}
        {status === CANCEL.id && <CanceledBySection request={request} />}
        {status === COMPLETE.id && (
          <Remark title={t('completedDetails')} text={request.status?.reason || t('na')} />
        )}
      </ScrollableView>
      <RequestsActionButtons
        request={request}
        serviceSettings={categoryOf(request, categories.data)}
        onCancelPress={() => setIsCanceling(true)}
        onCompletePress={() => setIsCompleting(true)}
        isAtFoot
      />
      <CancelManagerRequestPopUp
        visible={isCanceling}
        onClose={() => setIsCanceling(false)}
        request={request}
      />
      <CompleteManagerRequestPopUp
        visible={isCompleting}
        onClose={() => setIsCompleting(false)}
        request={request}
        onSuccess={onCompleted}
      />
    </>
  );
}
