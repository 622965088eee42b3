import { defineRoutes } from '@/core/navigation';
import type { ServiceCategoryRecord } from './data/categories';
import type { RequestID } from './data/requests';

/** `serviceSettings` is the request's category. */
type OfRequest = { requestID: RequestID; serviceSettings?: ServiceCategoryRecord };

export type WorkflowRoutes = {
  RequestDetails: OfRequest;
  ManagerRequestDetails: OfRequest;
  /** With `raise` it asks for the quotation, and else for the photos that start the work. */
  RequestsStartRequest: OfRequest & { raise?: boolean };
  RequestsCompleteRequest: OfRequest;
};

/** In the tab "requestsTab", and above any screen for a request that a message has opened. */
export const workflowRoutes = defineRoutes<WorkflowRoutes>({
  RequestDetails: () => import('./screens/RequestDetails'),
  ManagerRequestDetails: () => import('./screens/ManagerRequestDetails'),
  RequestsStartRequest: () => import('./screens/RequestsStartRequest'),
  RequestsCompleteRequest: () => import('./screens/RequestsCompleteRequest'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends WorkflowRoutes {}
  }
}
