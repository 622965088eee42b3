import type { NavigationProp } from '@react-navigation/native';
import { type Destination, goTo, type RouteParams } from '@/core/navigation';
import { isUserAProfessional } from '@/core/permissions';
import { REQUEST_ACTIONS_STATUSES as actions, mayCloseRequests, type RequestAction } from './actionTables';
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
  serviceSettings: ServiceCategoryRecord | null;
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
  const open = (...to: Destination) => options.navigation.dispatch(goTo(to));
  const send = (type: StatusChangeType) =>
    options.updateAPI.mutate({ requestID, type, onSuccess: options.callbackSuccess });
  const startsAtOnce =
    (isUserAProfessional(role) || mayCloseRequests({ role, serviceSettings })) &&
    !needsPhotos(serviceSettings);

  const effects: Record<number, () => void> = {
    [actions.ASSIGN_PROF.id]: () => open('AssignToReq', { requestID }),
    [actions.RE_ASSIGN_PROF.id]: () => open('AssignToReq', { requestID }),
    [actions.RESCHEDULE.id]: () =>
      open('AddNewRequest', {
        requestID,
        isReschedule: true,
        comeFrom: 'home',
        mainCategoryID: categoryIdOf(requestItem),
        subCategoryID: Number(requestItem.sub_category?.id ?? requestItem.subCategory?.id),
      }),
    [actions.ACCEPT.id]: () => send('accept'),
    [actions.REJECT.id]: () => send('reject'),
    [actions.START.id]: () => (startsAtOnce ? send('start') : open('RequestsStartRequest', { requestID })),
    [actions.QUOTE_RAISED.id]: () => open('RequestsStartRequest', { requestID, raise: true }),
    [actions.QUOTE_ACCEPT.id]: () => send('quoteAccept'),
    [actions.QUOTE_REJECTED.id]: () => send('quoteRejected'),
    [actions.RESOLVED.id]: () => open('RequestsCompleteRequest', { requestID }),
    [actions.CANCEL.id]: () => options.onCancelPress?.(requestItem),
    [actions.COMPLETE.id]: () => options.onCompletePress?.(requestItem),
  };
  effects[options.newStatus.id]?.();
}
