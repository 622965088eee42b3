import { defineRoutes } from '@/core/navigation';
import type { MapPosition } from '@/data/position';
import type { ServiceTypeRecord } from './data/categories';
import type { RequestKind } from './data/newRequest';
import type { OlderRequest } from './data/olderRequests';
import type { RequestID } from './data/requests';

type OfRequest = { requestID: RequestID };

type WorkflowRoutes = {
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

type NewRequestRoutes = {
  AddMainRequestsType: undefined;
  /** The sub-categories of the category `mainRequestType`, under its name. */
  RequestsType: { mainRequestType: number; title?: string | null };
  /** With `isReschedule` it only moves the appointment of that request. The map adds `position`. */
  AddNewRequest: RequestKind &
    Partial<OfRequest> & { isReschedule?: boolean; comeFrom?: string; position?: MapPosition };
  AssignToReq: { requestID: RequestID };
};

type RequestsTabRoutes = {
  /** `filterId` is a status by which that tab is filtered at first. */
  RequestsList: { activeTab?: 'HOME' | 'NEIGHBORHOOD'; filterId?: number } | undefined;
  RequestsSelectCategory: undefined;
  ServiceProviderList: { typeID: number; typeData?: ServiceTypeRecord };
  ScheduleRequestTime: OlderRequest;
};

/** The contacts know the assignment by a name of their own. */
type ContactsRequestRoutes = { AssignToReqCont: NewRequestRoutes['AssignToReq'] };

const AssignToReq = () => import('./screens/AssignToReq');

/** In the tab "requestsTab", and above any screen. */
export const newRequestRoutes = defineRoutes<NewRequestRoutes>({
  AddMainRequestsType: () => import('./screens/AddMainRequestsType'),
  RequestsType: () => import('./screens/RequestsType'),
  AddNewRequest: () => import('./screens/AddNewRequest'),
  AssignToReq,
});

/** Inside "requestsTab" alone. */
export const requestsTabRoutes = defineRoutes<RequestsTabRoutes>({
  RequestsList: () => import('./screens/RequestsList'),
  RequestsSelectCategory: () => import('./screens/RequestsSelectCategory'),
  ServiceProviderList: () => import('./screens/ServiceProviderList'),
  ScheduleRequestTime: () => import('./screens/ReqTimeDate'),
});

export const contactsRequestRoutes = defineRoutes<ContactsRequestRoutes>({ AssignToReqCont: AssignToReq });

declare global {
  namespace ReactNavigation {
    interface RootParamList
      extends WorkflowRoutes,
        NewRequestRoutes,
        RequestsTabRoutes,
        ContactsRequestRoutes {}
  }
}
