import { noteDecision, useChange } from '@/core/change';
import { tellMessage } from '@/core/errors';
import { mngmtHttp } from '@/core/http';
import { MAIN_CATEGORIES } from './categories';
import { PROFESSIONALS_LIST } from './professionals';
import { type RequestID, RequestsQueryKeys } from './requests';

export type StatusChangeType =
  | 'assigned'
  | 'accept'
  | 'reject'
  | 'start'
  | 'quoteRaised'
  | 'quoteAccept'
  | 'quoteRejected'
  | 'resolved'
  | 'canceled'
  | 'complete';

type StatusChange = {
  requestID: RequestID;
  type: StatusChangeType;
  professionalID?: number;
  reason?: string;
  /** Further fields. */
  body?: object;
};

export const requestSteps = ['requestSteps'];
const refreshes = [[RequestsQueryKeys.LIST], [RequestsQueryKeys.DETAILS]];

/** Every step of a request goes this way. Lists and details are read again after it. */
export const useUpdateRequestStatus = (success?: string) =>
  useChange({
    send: ({ requestID, type, professionalID, reason, body }: StatusChange) =>
      mngmtHttp.post(`/rf/requests/change-status/${type}`, {
        rf_request_id: Number(requestID),
        assignee_id: professionalID,
        reason,
        ...body,
      }),
    refreshes,
    // The professional may have left, and the company may ask for photos since a moment ago, or for another price.
    contested: [[PROFESSIONALS_LIST], [MAIN_CATEGORIES], [RequestsQueryKeys.DETAILS]],
    onSuccess: (_answer, { requestID }) => noteDecision(refreshes, requestID),
    success,
    tell: tellMessage,
    rowOf: ({ requestID }) => requestID,
    mutationKey: requestSteps,
  });
