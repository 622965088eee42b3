import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { LocationMap } from '@/components/map/LocationMap';
import type { ScreenProps } from '@/core/navigation';
import { isUserAnAdminOrManager, isUserAnOwnerOrTenant, isUserAProfessional } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { AssignProfessionalToRequestSection } from '../components/AssignProfessionalToRequestSection';
import { CancelRequestSheet } from '../components/CancelRequestSheet';
import { QuotationCard } from '../components/QuotationCard';
import { RatingModal } from '../components/RatingModal';
import {
  CanceledBySection,
  CarCleaningCard,
  ConfirmationCodeCard,
  Description,
  Photos,
  RequestDetailsInformationCard,
  VisitorsDetails,
} from '../components/RequestCards';
import { RequestDetailsStatusCard } from '../components/RequestDetailsStatusCard';
import { detailsStyles, RequestPage } from '../components/RequestPage';
import { ProfessionalDetails, ProviderDetails, ResidentDetails } from '../components/RequestPeople';
import { RequestsActionButtons } from '../components/RequestsActionButtons';
import { isInvitedToAssign, REQUEST_ACTIONS_STATUSES } from '../data/actionTables';
import { isCarCleaning, SERVICE_CATEGORIES, useRequestsMainCategoriesData } from '../data/categories';
import {
  categoryIdOf,
  categoryOf,
  isServiceProviderRequest,
  type ServiceRequestRecord,
  statusIdOf,
} from '../data/requests';

const { ASSIGNED, RESOLVED, CANCEL } = REQUEST_ACTIONS_STATUSES;

/** One home, neighbourhood or visitor request, as this viewer may see it. */
export default function RequestDetails({ route }: ScreenProps<'RequestDetails'>) {
  const categories = useRequestsMainCategoriesData();
  return (
    <RequestPage requestID={route.params.requestID}>
      {request => <Details request={request} categories={categories} />}
    </RequestPage>
  );
}

type DetailsProps = {
  request: ServiceRequestRecord;
  categories: ReturnType<typeof useRequestsMainCategoriesData>;
};

function Details({ request, categories }: DetailsProps) {
  const { t } = useTranslation();
  const role = useRole();
  const [isCanceling, setIsCanceling] = useState(false);

  const category = categoryOf(request, categories.data);
  const status = statusIdOf(request);
  const isStaff = isUserAnAdminOrManager(role);
  const isResident = isUserAnOwnerOrTenant(role);
  const isVisit = categoryIdOf(request) === SERVICE_CATEGORIES.VISITOR.id;
  const isForCar = isCarCleaning(categoryIdOf(request), request.sub_category?.id);
  const isProvided = isServiceProviderRequest(request);
  const awaitsProfessional = !isVisit && !isProvided && !isUserAProfessional(role);

  const isRatingDue = status === RESOLVED.id && Boolean(request.assignee) && !request.is_rated;

  return (
    <>
      <ScrollableView contentContainerStyle={detailsStyles.content}>
        {isStaff && <RequestDetailsStatusCard request={request} />}
        {isInvitedToAssign(request, { role, serviceSettings: category }) && (
          <AssignProfessionalToRequestSection data={request} isReAssign={status === ASSIGNED.id} />
        )}
        <RequestDetailsInformationCard request={request} isStaff={isStaff} />
        {isVisit && <VisitorsDetails request={request} />}
        {isForCar && <CarCleaningCard request={request} />}
        <Description request={request} />
        {awaitsProfessional && <ConfirmationCodeCard confirmationCode={request.confirmation_code} />}
        {status === CANCEL.id && <CanceledBySection request={request} />}
        <Photos files={request.attachments} />
        {isProvided && !isVisit && <ProviderDetails request={request} />}
        {categories.isLoadingError && <LoadFailedLine onRetry={categories.refetch} />}
        <ResidentDetails request={request} category={category} />
        {awaitsProfessional && status !== CANCEL.id && (
          <ProfessionalDetails request={request} category={category} isResident={isResident} />
        )}
        <Photos files={request.before_starting} title={t('beforeStarting')} />
        <Photos files={request.after_completing} title={t('afterCompleting')} />
        <QuotationCard request={request} />
        <LocationMap position={request.unit?.maps} style={detailsStyles.map} />
      </ScrollableView>
      <RequestsActionButtons
        request={request}
        serviceSettings={category}
        onCancelPress={() => setIsCanceling(true)}
        isAtFoot
      />
      <CancelRequestSheet visible={isCanceling} onClose={() => setIsCanceling(false)} request={request} />
      {isResident && <RatingModal request={request} isDue={isRatingDue} />}
    </>
  );
}
