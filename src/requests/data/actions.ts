import type { NavigationProp } from '@react-navigation/native';
import { type Destination, goTo, type RouteParams } from '@/core/navigation';
import { isUserAProfessional } from '@/core/permissions';
import { mayCloseRequests, REQUEST_ACTIONS_STATUSES, type RequestAction } from './actionTables';
import type { ServiceCategoryRecord } from './categories';
import { categoryIdOf, type ServiceRequestRecord } from './requests';
import type { StatusChangeType, useUpdateRequestStatus } from './statusChange';
import { needsPhotos } from './steps';

export type RequestPopUps = {
  onCancelPress?: (request: ServiceRequestRecord) => void;
  /** Of a manager request. */
  onCompletePress?: (request: ServiceRequestRecord) => void;
};

type Options = RequestPopUps & {
  requestItem: ServiceRequestRecord;
  newStatus: RequestAction;
  serviceSettings?: ServiceCategoryRecord;
  currentUserRole?: string | null;
  updateAPI: Pick<ReturnType<typeof useUpdateRequestStatus>, 'mutate'>;
  /** Follows a change that is sent from here. */
  callbackSuccess?: () => void;
  navigation: Pick<NavigationProp<RouteParams>, 'dispatch'>;
};

/** Sends the action, or opens the screen or pop-up that asks for what it needs. */
export function handleRequestActions({
  requestItem,
  serviceSettings,
  currentUserRole: role,
  ...options
}: Options) {
  const requestID = requestItem.id;
  const job = { requestID, serviceSettings };
  const open = (...to: Destination) => options.navigation.dispatch(goTo(to));
  const send = (type: StatusChangeType) =>
    options.updateAPI.mutate({ requestID, type, onSuccess: options.callbackSuccess });
  const startsAtOnce =
    (isUserAProfessional(role) || mayCloseRequests({ role, serviceSettings })) &&
    !needsPhotos(serviceSettings);

  const effects: { [Name in keyof typeof REQUEST_ACTIONS_STATUSES]?: () => void } = {
    ASSIGN_PROF: () => open('AssignToReq', { requestID }),
    RE_ASSIGN_PROF: () => open('AssignToReq', { requestID }),
    RESCHEDULE: () =>
      open('AddNewRequest', {
        ...job,
        isReschedule: true,
        comeFrom: 'home',
        mainCategoryID: categoryIdOf(requestItem),
        subCategoryID: Number(requestItem.sub_category?.id ?? requestItem.subCategory?.id),
      }),
    ACCEPT: () => send('accept'),
    REJECT: () => send('reject'),
    START: () => (startsAtOnce ? send('start') : open('RequestsStartRequest', job)),
    QUOTE_RAISED: () => open('RequestsStartRequest', { ...job, raise: true }),
    QUOTE_ACCEPT: () => send('quoteAccept'),
    QUOTE_REJECTED: () => send('quoteRejected'),
    RESOLVED: () => open('RequestsCompleteRequest', job),
    CANCEL: () => options.onCancelPress?.(requestItem),
    COMPLETE: () => options.onCompletePress?.(requestItem),
  };
  for (const [name, effect] of Object.entries(effects)) {
    if (REQUEST_ACTIONS_STATUSES[name as keyof typeof effects].id === options.newStatus.id) effect();
  }
}
