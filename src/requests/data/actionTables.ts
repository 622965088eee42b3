import { named } from '@/core/named';
import {
  type AbilityAction,
  type AbilitySubject,
  type AppAbility,
  isUserAnAdminOrManager,
} from '@/core/permissions';
import { SERVICE_CATEGORIES, type ServiceCategoryRecord } from './categories';
import {
  categoryIdOf,
  isManagerRequest,
  isServiceProviderRequest,
  type ServiceRequestRecord,
  statusIdOf,
} from './requests';

export type RequestAction = ReturnType<typeof named>;

/** The statuses of a request, named as the buttons that lead to them. The ids from 997 on are actions only. */
export const REQUEST_ACTIONS_STATUSES = {
  NEW: named(1, 'New', 'جديد'),
  ASSIGNED: named(2, 'Assigned', 'تم التعيين'),
  RESOLVED: named(3, 'Complete', 'إنهاء'),
  CANCEL: named(4, 'Cancel', 'إلغاء'),
  START: named(5, 'Start', 'بدء'),
  ACCEPT: named(6, 'Accept', 'قبول'),
  QUOTE_RAISED: named(7, 'Raise Quotation', 'ارسال عرض سعر'),
  QUOTE_ACCEPT: named(8, 'Accept Quotation', 'قبول'),
  QUOTE_REJECTED: named(9, 'Reject Quotation', 'رفض'),
  REJECT: named(10, 'Reject', 'رفض'),
  ASSIGN_PROF: named(999, 'Assign', 'تعيين'),
  RE_ASSIGN_PROF: named(998, 'Re-Assign', 'إعادة تعيين'),
  RESCHEDULE: named(997, 'Reschedule', 'تعديل موعد الطلب'),
  COMPLETE: named(18, 'Complete', 'إستكمال'),
};

const { NEW, ASSIGNED, RESOLVED, CANCEL, START, ACCEPT, REJECT, COMPLETE } = REQUEST_ACTIONS_STATUSES;
const { QUOTE_RAISED, QUOTE_ACCEPT, QUOTE_REJECTED } = REQUEST_ACTIONS_STATUSES;
const { ASSIGN_PROF, RE_ASSIGN_PROF, RESCHEDULE } = REQUEST_ACTIONS_STATUSES;

/** The outlined action and the filled one. */
type Cell = { a: RequestAction | null; b: RequestAction | null };

/** By role, then by the id of the status. */
type ActionTable = Record<string, Record<number, Cell>>;

type Row = [status: RequestAction, a: RequestAction, b?: RequestAction][];

const tableOf =
  (rows: Record<string, Row>) =>
  (canCancel = false): ActionTable => {
    const cellsOf = (row: Row) =>
      row.map(([status, a, b = null]) => [status.id, { a: a === CANCEL && !canCancel ? null : a, b }]);
    return Object.fromEntries(
      Object.entries(rows).map(([role, row]) => [role, Object.fromEntries(cellsOf(row))]),
    );
  };

const cancelIn = (...statuses: RequestAction[]): Row => statuses.map(status => [status, CANCEL]);

const beforeWork = cancelIn(NEW, ASSIGNED, ACCEPT);
const quoted = [QUOTE_RAISED, QUOTE_ACCEPT, QUOTE_REJECTED];

const dispatching: Row = [
  [NEW, CANCEL, ASSIGN_PROF],
  [ASSIGNED, CANCEL, RE_ASSIGN_PROF],
  [REJECT, CANCEL, ASSIGN_PROF],
  ...cancelIn(...quoted),
];

const working: Row = [
  [START, CANCEL, QUOTE_RAISED],
  [QUOTE_RAISED, CANCEL],
  [QUOTE_ACCEPT, CANCEL, RESOLVED],
  [QUOTE_REJECTED, CANCEL, QUOTE_RAISED],
];

const staff: Row = [...dispatching, [START, CANCEL]];
const resident: Row = [...beforeWork, [QUOTE_RAISED, QUOTE_REJECTED, QUOTE_ACCEPT]];

const ownStaff: Record<string, Row> = {
  accountAdmins: staff,
  Admins: staff,
  serviceManagers: staff,
  ADMIN_CAN_START: [
    [NEW, CANCEL, START],
    [ASSIGNED, CANCEL, START],
    [REJECT, CANCEL, ASSIGN_PROF],
    ...working,
  ],
  Owners: resident,
  Tenants: resident,
  serviceProfessionals: [
    [NEW, REJECT, ACCEPT],
    [ASSIGNED, REJECT, ACCEPT],
    [ACCEPT, CANCEL, START],
    ...working,
  ],
};

const NEIGHBOURHOOD_SERVICE_ACTIONS = tableOf(ownStaff);

const HOME_SERVICE_ACTIONS = tableOf({
  ...ownStaff,
  accountAdmins: dispatching,
  Owners: [...resident, [NEW, CANCEL, RESCHEDULE]],
});

const whileOpen = [...beforeWork, ...cancelIn(START, ...quoted)];
const SERVICE_PROVIDER_ACTIONS = tableOf({
  accountAdmins: whileOpen,
  Admins: whileOpen,
  Owners: beforeWork,
});

const admitting: Row = [[NEW, CANCEL, START]];
const VISITOR_ACCESS_ACTIONS = tableOf({
  accountAdmins: admitting,
  Admins: admitting,
  Owners: admitting,
});

const answering: Row = [[NEW, CANCEL, COMPLETE]];
const MANAGER_SERVICE_ACTIONS = tableOf({
  accountAdmins: answering,
  Admins: answering,
  serviceManagers: answering,
});

const getRequestActions = (role: string, statusId: number, table: ActionTable) => table[role]?.[statusId];

/** A table, and the right without which it offers no cancelling. */
type Rules = [table: typeof HOME_SERVICE_ACTIONS, ...right: [AbilityAction, AbilitySubject]];

const { HOME_SERVICE, NEIGHBOURHOOD, VISITOR, MANAGER_REQUEST } = SERVICE_CATEGORIES;

const providerRules: Rules = [SERVICE_PROVIDER_ACTIONS, 'CANCEL', 'homeServices'];
const categoryRules: Record<number, Rules> = {
  [HOME_SERVICE.id]: [HOME_SERVICE_ACTIONS, 'CANCEL', 'homeServices'],
  [NEIGHBOURHOOD.id]: [NEIGHBOURHOOD_SERVICE_ACTIONS, 'CANCEL', 'neighbourhoodServices'],
  [VISITOR.id]: [VISITOR_ACCESS_ACTIONS, 'CANCEL', 'visitorAccess'],
  [MANAGER_REQUEST.id]: [MANAGER_SERVICE_ACTIONS, 'UPDATE', 'managerRequests'],
};

type Viewer = { role?: string | null; serviceSettings?: ServiceCategoryRecord | null };

/** The company lets its managers do the work themselves, and the viewer is one. */
export const mayCloseRequests = ({ role, serviceSettings }: Viewer) =>
  isUserAnAdminOrManager(role) &&
  serviceSettings?.serviceSettings?.permissions?.manager_close_Request === true;

const worksItHimself = (request: ServiceRequestRecord, viewer: Viewer) =>
  mayCloseRequests(viewer) &&
  !isServiceProviderRequest(request) &&
  !(statusIdOf(request) === ASSIGNED.id && request.assignee);

/** A manager whose buttons start the work may hand it to a professional instead. A manager request has none. */
export const isInvitedToAssign = (request: ServiceRequestRecord, viewer: Viewer) =>
  worksItHimself(request, viewer) &&
  !isManagerRequest(request) &&
  [NEW.id, ASSIGNED.id].includes(statusIdOf(request));

/** What this viewer can do next with the request. */
export function actionsOf(request: ServiceRequestRecord, viewer: Viewer, ability: AppAbility) {
  const category = categoryIdOf(request);
  const own = categoryRules[category];
  if (!own) return undefined;
  const isProvided = isServiceProviderRequest(request) && !isManagerRequest(request);
  const [table, ...right] = isProvided ? providerRules : own;
  const role = worksItHimself(request, viewer) ? 'ADMIN_CAN_START' : viewer.role;
  return getRequestActions(role ?? '', statusIdOf(request), table(ability.can(...right)));
}

const isAmong =
  (...statuses: RequestAction[]) =>
  (statusId?: number | string | null) =>
    statuses.some(({ id }) => id === Number(statusId));

export const showScheduleTime = isAmong(NEW, ASSIGNED, ACCEPT, REJECT, CANCEL, RESOLVED);
export const showRequestCounter = isAmong(START, ...quoted);
