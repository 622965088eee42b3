import { ability, updateAbility } from '@/core/permissions';
import { handleRequestActions } from './actions';
import { actionsOf, isInvitedToAssign, REQUEST_ACTIONS_STATUSES } from './actionTables';
import type { ServiceRequestRecord } from './requests';

const { START, RESCHEDULE, ASSIGNED } = REQUEST_ACTIONS_STATUSES;

const flow = (permissions: object) => ({ id: 1, serviceSettings: { permissions } });
const managersClose = flow({ manager_close_Request: true });

const requests: Record<string, Partial<ServiceRequestRecord>> = {
  home: { category: { id: 1 }, company_id: 0 },
  'held home': { category: { id: 1 }, assignee: { id: 6 } },
  neighbourhood: { category: { id: 2 } },
  visitor: { category: { id: 3 } },
  manager: { category: { id: 4 } },
  provided: { category: { id: 2 }, company_id: 7 },
  unknown: { category: { id: 5 } },
};

/** "status: outlined/filled" for every status that offers something. */
function offered(kind: string, role: string, serviceSettings = flow({})) {
  const cells = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 18].flatMap(id => {
    const request = { id: 1, ...requests[kind], last_request_status: { id } };
    const { a, b } = actionsOf(request, { role, serviceSettings }, ability) ?? {};
    return a || b ? `${id}:${a?.id ?? ''}/${b?.id ?? ''}` : [];
  });
  return cells.join(' ');
}

const allow = (action: string, ...subjects: string[]) => subjects.map(subject => ({ action, subject }));

beforeEach(() =>
  updateAbility([
    ...allow('CANCEL', 'homeServices', 'neighbourhoodServices', 'visitorAccess'),
    ...allow('UPDATE', 'managerRequests'),
  ]),
);

test.each([
  ['home', 'accountAdmins', '1:4/999 2:4/998 7:4/ 8:4/ 9:4/ 10:4/999'],
  ['home', 'serviceManagers', '1:4/999 2:4/998 5:4/ 7:4/ 8:4/ 9:4/ 10:4/999'],
  ['home', 'Managers', ''],
  ['home', 'Owners', '1:4/997 2:4/ 6:4/ 7:9/8'],
  ['home', 'Tenants', '1:4/ 2:4/ 6:4/ 7:9/8'],
  ['home', 'serviceProfessionals', '1:10/6 2:10/6 5:4/7 6:4/5 7:4/ 8:4/3 9:4/7'],
  ['neighbourhood', 'accountAdmins', '1:4/999 2:4/998 5:4/ 7:4/ 8:4/ 9:4/ 10:4/999'],
  ['neighbourhood', 'Owners', '1:4/ 2:4/ 6:4/ 7:9/8'],
  ['provided', 'Admins', '1:4/ 2:4/ 5:4/ 6:4/ 7:4/ 8:4/ 9:4/'],
  ['provided', 'Owners', '1:4/ 2:4/ 6:4/'],
  ['provided', 'Tenants', ''],
  ['visitor', 'Owners', '1:4/5'],
  ['manager', 'serviceManagers', '1:4/18'],
  ['manager', 'Tenants', ''],
  ['unknown', 'Admins', ''],
])('a %s request offers %s "%s"', (kind, role, cells) => {
  expect(offered(kind, role)).toBe(cells);
});

test.each([
  ['home', 'Managers', '1:4/5 2:4/5 5:4/7 7:4/ 8:4/3 9:4/7 10:4/999'],
  ['held home', 'Admins', '1:4/5 2:4/998 5:4/7 7:4/ 8:4/3 9:4/7 10:4/999'],
  ['provided', 'Admins', '1:4/ 2:4/ 5:4/ 6:4/ 7:4/ 8:4/ 9:4/'],
  ['manager', 'Admins', ''],
  ['home', 'Tenants', '1:4/ 2:4/ 6:4/ 7:9/8'],
])('where managers close requests, a %s request offers %s "%s"', (kind, role, cells) => {
  expect(offered(kind, role, managersClose)).toBe(cells);
});

test('cancelling needs the right of the category, and that of home services for a provider', () => {
  updateAbility(allow('CANCEL', 'neighbourhoodServices'));
  expect(offered('home', 'Tenants')).toBe('7:9/8');
  expect(offered('neighbourhood', 'Tenants')).toBe('1:4/ 2:4/ 6:4/ 7:9/8');
  expect(offered('provided', 'Admins')).toBe('');
  expect(offered('manager', 'Admins')).toBe('1:/18');
});

test('a manager who may start is invited to assign until a professional holds the request', () => {
  const invited = (kind: string, id: number) =>
    isInvitedToAssign(
      { id: 1, ...requests[kind], status: { id } },
      { role: 'Admins', serviceSettings: managersClose },
    );
  expect([invited('home', 1), invited('home', 2)]).toEqual([true, true]);
  const others = [invited('held home', 2), invited('home', 5), invited('provided', 1), invited('manager', 1)];
  expect(others).toEqual([false, false, false, false]);
});

function perform(newStatus: typeof START, currentUserRole: string, permissions = {}) {
  const done: unknown[] = [];
  handleRequestActions({
    requestItem: { id: 42, category: { id: 1 }, subCategory: { id: 9 } },
    newStatus,
    currentUserRole,
    serviceSettings: flow(permissions),
    updateAPI: { mutate: ({ type }) => void done.push(type) },
    navigation: { dispatch: action => done.push('payload' in action && action.payload) },
  });
  return done;
}

const noPhotos = { not_require_professional_upload_request_photo: true };
const startScreen = expect.objectContaining({ name: 'RequestsStartRequest' });

test.each([
  ['serviceProfessionals', noPhotos, 'start'],
  ['serviceProfessionals', {}, startScreen],
  ['Admins', { ...noPhotos, manager_close_Request: true }, 'start'],
  ['Admins', noPhotos, startScreen],
  ['Owners', { ...noPhotos, manager_close_Request: true }, startScreen],
])('%s with %j start at once, or on the screen', (role, permissions, effect) => {
  expect(perform(START, role, permissions)).toEqual([effect]);
});

test('a row of the list is rescheduled within its own sub-category, and a mere status does nothing', () => {
  expect(perform(RESCHEDULE, 'Owners')).toMatchObject([
    {
      name: 'AddNewRequest',
      params: { isReschedule: true, requestID: 42, mainCategoryID: 1, subCategoryID: 9 },
    },
  ]);
  expect(perform(ASSIGNED, 'Admins')).toEqual([]);
});
