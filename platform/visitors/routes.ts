/*
 * Serves visitor requests, their passes, the visitor settings and residents' cars. Handlers check
 * the person's rights, read the body, test it against the company's settings and records, and then
 * change the records in place. Residents are confined to what belongs to the head of their family,
 * while staff see the requests of all hosts. After creation a request moves on through the `steps`
 * table, and the news of it goes out through `tellOfVisit` once the new status is set.
 */
import { type Context, Hono } from 'hono';
import QRCode from 'qrcode';
import type { AbilityAction } from '@/core/permissions';
import type { VisitorStatusChange } from '@/visitors/data/visitorRequests';
import { headOf, isResident, type Person, phoneIn } from '../accounts/records';
import { fullNumberOf } from '../accounts/views';
import { bodyOf, management, ok, recordIn, refuse, refuseField } from '../common/answers';
import { today } from '../common/days';
import { flagAsked, list, numberAsked, numbersAsked, searched, sorted } from '../common/lists';
import { allowed, readerOf, signedIn } from '../common/rights';
import { say, type Text } from '../common/words';
import { drawing } from '../files/samples';
import { send } from '../files/views';
import { unitsSeenBy } from '../properties/records';
import { carBody, requestBody, settingsBody, stepBody, type VisitorSent } from './bodies';
import { carColors, carMakes } from './catalogue';
import {
  type Car,
  headlineOf,
  isActiveVisit,
  isPastVisit,
  tellOfVisit,
  type Visitor,
  type VisitorRequest,
  type VisitorStatus,
  visitorNameOf,
  visitorStatuses,
  visitorsOn,
} from './records';
import { carView, optionsView, requestView } from './views';

export const visitorRoutes = new Hono();
/**
 * This shares its router with `visitorRoutes`, so both sets of handlers are served by the one
 * export. Passes are registered on `visitorRoutes` itself, outside the management path.
 */
const routes = visitorRoutes.basePath(management);

const reader = (context: Context) => readerOf(context, 'visitorAccess');

/**
 * Serves as a filter for lists and as the condition for finding a single record, so both keep to
 * the same rule.
 */
const isSeenBy = (person: Person) => (request: VisitorRequest) =>
  !isResident(person) || request.host === headOf(person);

routes.get('/rf/users/visitor-access', context => {
  const { visitorRequests, units, leases } = context.var.company;
  const isHistory = context.req.query('type') === 'history';
  const isActive = flagAsked(context, 'active_requests');
  const statuses = numbersAsked(context, 'status');
  const [unit, host, leaseId] = ['unit_id', 'user_id', 'rf_lease_id'].map(name => numberAsked(context, name));
  // A lease id that isn't found leaves `lease` undefined; no host matches it then, and the list
  // comes out empty instead of unfiltered.
  const lease = leases.get(leaseId);
  const person = reader(context);
  // For this role waiting requests are left out of the list, since they can't be checked in before
  // approval.
  const isGate = person.role === 'serviceProfessionals';

  // Each condition lets everything through when its parameter is absent, and those given must all
  // hold. A status of 12 and 13 asks for waiting or approved requests.
  const asked = visitorRequests
    .filter(isSeenBy(person))
    .filter(
      request =>
        (!isGate || request.status !== 'waiting') &&
        (!isHistory || isPastVisit(request)) &&
        (!isActive || isActiveVisit(request)) &&
        (!statuses || statuses.includes(visitorStatuses[request.status].id)) &&
        (!unit || request.unit === unit) &&
        (!host || request.host === host) &&
        (!leaseId || (request.host === lease?.tenant && lease.units.includes(request.unit))),
    );
  const found = searched(context, asked, request => [
    visitorNameOf(request),
    request.id_number,
    request.phone_number,
    units.get(request.unit)?.name,
  ]);
  const rows = sorted(context, found, { created_at: ({ created_at }) => created_at });
  // History goes out as one plain array of all rows, the rest through `list`.
  if (!isHistory) return list(context, rows, requestView);
  return ok(
    context,
    rows.map(row => requestView(context, row)),
  );
});

routes.get('/rf/users/visitor-access/:id', context => {
  const request = recordIn(context, context.var.company.visitorRequests, isSeenBy(reader(context)));
  return ok(context, requestView(context, request));
});

visitorRoutes.get('/passes/:name', async context => {
  // `parseInt` stops at the first character that is no digit, so "12.svg", as `requestView` builds
  // the address, gives 12. A name without a leading number gives NaN, finds nothing and ends in
  // the 404 below. The QR code holds the id and nothing else.
  const request = context.var.company.visitorRequests.get(Number.parseInt(context.req.param('name'), 10));
  const text = String(request?.id ?? refuse(404, 'No such pass.'));
  return send(drawing('pass', await QRCode.toString(text, { type: 'svg', width: 600, margin: 2 })));
});

/** `field` is where a fault is told, if not at the visitor's own fields. */
function visitorIn(context: Context, sent: VisitorSent, field?: string): Visitor {
  // Trimmed before the test, so a name made of spaces counts as missing.
  const [first_name, last_name] = [sent.first_name.trim(), sent.last_name.trim()];
  const { id_number, phone_country_code } = sent;
  if (!first_name || !last_name) {
    refuseField(field ?? (first_name ? 'last_name' : 'first_name'), [
      'اسم الزائر مطلوب',
      "The visitor's name is required",
    ]);
  }
  // When the ID is optional, whatever passed the body's limit of ten characters is kept, an empty
  // string included.
  const needsId = context.var.company.visitorSettings.visitor_id_number_state === 'required';
  if (needsId && !/^\d{10}$/.test(id_number)) {
    refuseField(field ?? 'id_number', [
      `رقم هوية ${first_name} غير صحيح`,
      `The ID number of ${first_name} is not valid`,
    ]);
  }
  // Whatever is thrown while the number is read becomes a refusal at `field`, so that a bad number
  // of someone in `other_visitors` is told there and not at the main visitor's phone field.
  try {
    const phone_number = fullNumberOf(context, { phone_country_code, phone_number: phoneIn(sent) });
    return { first_name, last_name, id_number, phone_number };
  } catch {
    return refuseField(field ?? 'phone_number', [
      `رقم جوال ${first_name} غير صحيح`,
      `The phone number of ${first_name} is not valid`,
    ]);
  }
}

routes.post('/rf/users/visitor-access', async context => {
  const person = allowed(context, 'CREATE', 'visitorAccess');
  const { company } = context.var;
  const { daily_visitor_limit, custom_capacity, request_approval, visitor_car_access } =
    company.visitorSettings;
  // Nothing is awaited from here until the request is added. Two requests sent at once therefore
  // can't both count the same free places; an `await` in between would break that.
  const sent = await bodyOf(context, requestBody);
  const { rf_unit_id: unit, visit_date: day } = sent;

  if (!unitsSeenBy(company, person).some(({ id }) => id === unit)) {
    refuseField('rf_unit_id', ['هذه الوحدة ليست من وحداتك', 'This unit is not one of yours']);
  }
  // ISO dates compare correctly as text. A visit today is allowed, even at an hour that has gone
  // by.
  if (day < today()) refuseField('visit_date', ['تاريخ الزيارة قد مضى', 'The day of the visit has passed']);
  // The key's presence tells which shape of the union was sent.
  const car =
    'car_type' in sent
      ? {
          make: sent.car_type,
          color: sent.car_color,
          plate_number: sent.car_number_numbers,
          plate_char: sent.car_number_letters,
        }
      : undefined;
  if (visitor_car_access && !car)
    refuse(422, ['بيانات سيارة الزائر مطلوبة', "The visitor's car is required"]);
  const visitor = visitorIn(context, sent);
  const others = sent.other_visitors.map(other => visitorIn(context, other, 'other_visitors'));

  // The limit is for one unit on one day and counts people, not requests. With a capacity of 10
  // and 8 already expected, a visitor with one companion makes 10 and passes; two companions make
  // 11 and are refused. A custom capacity of 0 refuses everyone.
  if (
    daily_visitor_limit === 'custom' &&
    visitorsOn(company, unit, day) + 1 + others.length > custom_capacity
  ) {
    const error: Text = [
      `الحد اليومي لعدد زوار الوحدة هو ${custom_capacity}`,
      `The daily limit of visitors for a unit is ${custom_capacity}`,
    ];
    return context.json({ code: 400, error: say(context, error) }, 400);
  }

  // The host is the head of the family, whoever in it sends the request, which is what `isSeenBy`
  // compares with.
  const request = company.visitorRequests.add({
    ...visitor,
    host: headOf(person),
    unit,
    day,
    time: sent.visit_time,
    status: request_approval ? 'waiting' : 'new',
    others,
    car,
    steps: {},
    created_at: Date.now(),
  });
  // Comes after `add`, because the notification points to the request by its id.
  tellOfVisit(company, request);
  return ok(context, requestView(context, request));
});

/**
 * Each change needs a right and one of the `from` statuses. A `new` request can be checked in
 * without approval, but a `waiting` one can't. Rejected, cancelled and checked out occur in no
 * `from`, so they are final.
 */
const steps: Record<
  VisitorStatusChange['type'],
  [right: AbilityAction, from: VisitorStatus[], to: VisitorStatus]
> = {
  approve: ['APPROVE_REQUEST', ['waiting'], 'approved'],
  reject: ['REJECT', ['waiting'], 'rejected'],
  cancel: ['CANCEL', ['new', 'waiting', 'approved'], 'cancelled'],
  'check-in': ['CHECK_IN_VISIT_ACCESS', ['new', 'approved'], 'checkedIn'],
  'check-out': ['CHECK_OUT_VISIT_ACCESS', ['checkedIn'], 'checkedOut'],
};

for (const [type, [right, from, to]] of Object.entries(steps)) {
  routes.post(`/rf/users/visitor-access/:id/${type}`, async context => {
    const person = allowed(context, right, 'visitorAccess');
    const { company } = context.var;
    const request = recordIn(context, company.visitorRequests, isSeenBy(person));
    const { reason } = await bodyOf(context, stepBody);
    // Tested after the body has been awaited, with no further `await` before the status is set, so
    // the second of two simultaneous check-ins finds `checkedIn` and is refused.
    if (!from.includes(request.status)) {
      refuse(422, ['حالة الطلب لا تسمح بهذا الإجراء', 'The status of the request does not allow this']);
    }
    // The reason is required for this role alone; others may cancel without one.
    if (to === 'cancelled' && person.role === 'serviceProfessionals' && !reason?.trim()) {
      refuseField('reason', ['سبب الإلغاء مطلوب', 'A reason is required']);
    }
    request.status = to;
    // Earlier entries stay, so a request that is checked out still tells when the visitor came in.
    request.steps[to] = { by: person.id, at: Date.now(), reason };
    // A resident's own change sends no notification, as the host's family made it.
    if (!isResident(person)) tellOfVisit(company, request);
    return ok(context, null, headlineOf(request));
  });
}

routes.get('/rf/visitor-settings', context => {
  signedIn(context);
  return ok(context, context.var.company.visitorSettings);
});

routes.post('/rf/visitor-settings', async context => {
  allowed(context, 'UPDATE', 'visitorSettings');
  // Changed in place, so the next request already follows the new settings. `visitor_car_access`
  // is not part of the body and keeps its value; requests already waiting stay so even when
  // approval is turned off.
  Object.assign(context.var.company.visitorSettings, await bodyOf(context, settingsBody));
  return ok(context, null, ['تم حفظ إعدادات دخول الزوار', 'The visitor access settings have been saved']);
});

const isOwnedBy = (person: Person) => (car: Car) => car.owner === headOf(person);

/**
 * The right for the action is checked first, then the car is looked up among those of the person's
 * family head.
 */
const ownCar = (context: Context, action: AbilityAction) =>
  recordIn(context, context.var.company.cars, isOwnedBy(allowed(context, action, 'cars')));

async function carSent(context: Context) {
  // `model` has to be sent but is not part of a car's record, so it is dropped before the rest is
  // stored.
  const { model: _, ...details } = await bodyOf(context, carBody);
  return details;
}

routes.get('/rf/users/parkings/cars/getFeatures', context => {
  signedIn(context);
  return ok(context, { carLists: optionsView(carMakes), carColorsList: optionsView(carColors) });
});

routes.get('/rf/users/parkings/cars', context => {
  const own = context.var.company.cars.filter(isOwnedBy(allowed(context, 'VIEW', 'cars')));
  return list(
    context,
    searched(context, own, car => [carMakes.get(car.make), car.plate_number]),
    carView,
  );
});

routes.post('/rf/users/parkings/cars', async context => {
  const owner = headOf(allowed(context, 'CREATE', 'cars'));
  return ok(context, carView(context, context.var.company.cars.add({ ...(await carSent(context)), owner })));
});

// Arguments run in order: the right and the ownership are settled before the body is read, and the
// car is changed once the body has passed. The body can hold neither `id` nor `owner`, so both
// survive the merge.
routes.put('/rf/users/parkings/cars/:id', async context =>
  ok(context, carView(context, Object.assign(ownCar(context, 'UPDATE'), await carSent(context)))),
);

routes.delete('/rf/users/parkings/cars/:id', context => {
  context.var.company.cars.remove(ownCar(context, 'DELETE'));
  return ok(context);
});
