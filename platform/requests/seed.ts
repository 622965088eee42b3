/*
 * Fills a company with sample requests at various stages of work. A story names the status to
 * reach and the age in days; the function that storyteller returns adds the request, walks it
 * through the statuses on the way and writes the steps straight into its history, without calling
 * the workflow for them. seedRequests has the crowd of chance requests told first, then the known
 * ones with their fixed ids. Both draw from the same dice, and only the known ones are announced.
 */
import type { Person } from '../accounts/records';
import { addDays, type Day, momentOn, today, weekDayOf, written } from '../common/days';
import { createDice, type Dice } from '../common/dice';
import { halalas } from '../common/money';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { addFile } from '../files/records';
import { photos } from '../files/samples';
import { known } from '../known';
import { holdsUnits } from '../leasing/records';
import { covers, hasTrade, type ServiceType, type SubCategory } from '../services/records';
import {
  addRequest,
  NEIGHBOURHOOD,
  type Quotation,
  type QuotationLine,
  type RequestStatus,
  type ServiceRequest,
  type Step,
  VISIT,
} from './records';
import { announce } from './workflow';

/** The usual way into each status. */
const before: { [Status in RequestStatus]?: RequestStatus } = {
  accepted: 'assigned',
  rejected: 'assigned',
  started: 'accepted',
  quoteRaised: 'started',
  quoteAccepted: 'quoteRaised',
  quoteRejected: 'quoteRaised',
  resolved: 'quoteAccepted',
};

/**
 * Builds the path backwards from the status: started gives assigned, accepted, started. The status
 * new is left out because addRequest writes that step itself, and one with no entry in before,
 * such as canceled, comes straight after new. A loop in before would never end.
 */
const wayTo = (status?: RequestStatus): RequestStatus[] =>
  status && status !== 'new' ? [...wayTo(before[status]), status] : [];

const descriptions: Text[] = [
  ['يرجى الاتصال قبل الحضور بنصف ساعة.', 'Please call half an hour before coming.'],
  ['أرجو إنجاز الطلب في أقرب وقت ممكن.', 'Please see to it as soon as you can.'],
  ['سبق أن طلبنا هذه الخدمة قبل أشهر.', 'We asked for this some months ago as well.'],
  ['نفضّل الحضور في الفترة الصباحية.', 'The morning suits us best.'],
];

const parts: QuotationLine[] = [
  { description: ['قطعة بديلة أصلية', 'Original replacement part'], amount: halalas(85) },
  { description: ['مواد تثبيت وعزل', 'Fixings and sealant'], amount: halalas(27.5) },
];
const extras: QuotationLine[] = [{ description: ['نقل المخلفات', 'Removal of waste'], amount: halalas(30) }];

const reasons: { [Status in RequestStatus]?: Text } = {
  canceled: ['الموعد لا يناسبني', 'I am not available'],
  completed: [
    'تم التواصل مع الساكن وتخصيص موقف إضافي.',
    'We spoke with the resident and gave him a second space.',
  ],
};

const comments: Text[] = [
  ['تأخر عن الموعد قليلًا، لكن عمله متقن.', 'A little late, but he works well.'],
  ['فني محترم، وشرح لنا سبب المشكلة.', 'Polite, and he explained the cause.'],
];

/**
 * Only an open price range gets lines. With fee_from at 100 riyals the service is 150, and parts
 * of 85 and 27.50 and a fee of 30 bring the total to 292.50. Other fee types charge the price
 * alone, with empty lists.
 */
function quotationFor({ fee_type, price, fee_from }: ServiceType, hasParts: boolean): Quotation {
  const isOpen = fee_type === 'range';
  const service = isOpen ? fee_from + halalas(50) : price;
  const [spareParts, additionalFees] = isOpen && hasParts ? [parts, extras] : [[], []];
  const total = [...spareParts, ...additionalFees].reduce((sum, { amount }) => sum + amount, service);
  return { service, spareParts, additionalFees, total };
}

function workingDay(day: Day, { working_days }: SubCategory): Day {
  // The day itself and the six after it cover each weekday once; with no working days at all, the
  // day stays as it is.
  const days = [0, 1, 2, 3, 4, 5, 6].map(count => addDays(day, count));
  return days.find(one => working_days.includes(weekDayOf(one))) ?? day;
}

type Story = Pick<ServiceRequest, 'resident' | 'unit'> &
  Partial<ServiceRequest> & {
    type: number;
    status: RequestStatus;
    /** In days; at least one, if the work has begun. */
    age: number;
    stars?: number;
  };

function storyteller(company: Company, dice: Dice) {
  // Taken once, so that ages count from the same moment. The two photos below are likewise stored
  // once and shared by the stories.
  const [now, day] = [Date.now(), today()];
  const [problem, mended] = [photos.bedroom, photos.living].map(photo => [addFile(company, photo).id]);

  // The assignee is held back from the request, since one that is still new has none; it is set
  // when the walk reaches assigned.
  return ({ status, age, stars, assignee = known.people.professional, ...story }: Story) => {
    const type = company.serviceTypes.require(story.type);
    const subCategory = company.subCategories.require(type.subCategory);
    const raised = addDays(day, -age);
    const request = addRequest(
      company,
      {
        category: subCategory.category,
        subCategory: subCategory.id,
        description: dice.oneOf(descriptions),
        attachments: [],
        ...story,
      },
      momentOn(raised, dice.share() / 2),
    );

    // Who takes the step into a status. Those missing here, such as accepted and started, fall to
    // the professional.
    const actors: { [Status in RequestStatus]?: number } = {
      assigned: known.people.serviceManager,
      completed: known.people.serviceManager,
      quoteAccepted: story.resident,
      quoteRejected: story.resident,
      canceled: story.resident,
    };
    let at = request.created_at;
    let appointment = `${workingDay(addDays(raised, dice.between(4, 7)), subCategory)} ${dice.between(10, 15)}:00`;
    for (const next of wayTo(status)) {
      // A step follows 10 to 45 minutes after the last, but no later than now.
      at = Math.min(now, at + dice.between(600, 2700) * 1000);
      if (next === 'started') {
        // Work begins on the day after the request at the earliest, so an age of 0 would put the
        // step in tomorrow. The appointment then moves to the full hour of the start: 11:24 gives
        // 11:00.
        at = Math.max(at, momentOn(addDays(raised, 1), dice.share() / 2));
        appointment = `${written(at).slice(0, 13)}:00`;
        request.before_starting = problem;
      }
      const step: Step = { status: next, by: actors[next] ?? assignee, at, reason: reasons[next] };
      if (next === 'assigned') step.to = assignee;
      // On rejected the step has no professional in its "to" field, so the same line that sets the
      // assignee on assigned clears it here.
      if (next === 'assigned' || next === 'rejected') request.assignee = step.to;
      // Known stories have an id and get their lines without a throw of the dice.
      if (next === 'quoteRaised')
        request.quotation = quotationFor(type, story.id !== undefined || dice.chance(60));
      if (next === 'resolved') request.after_completing = mended;
      request.history.push(step);
    }
    if (request.category !== NEIGHBOURHOOD) request.appointment = appointment;

    if (stars && status === 'resolved') {
      // Five stars carry no tags. Otherwise two equal draws leave a single tag, thanks to the Set,
      // and tag 4 brings a written comment.
      const tags = stars === 5 ? [] : [...new Set([dice.between(0, 3), dice.between(1, 4)])].sort();
      company.ratings.add({
        request: request.id,
        professional: assignee,
        by: story.resident,
        rate: stars,
        tags,
        comment: tags.includes(4) ? dice.oneOf(comments) : undefined,
        created_at: Math.min(now, at + 3_600_000),
      });
    }
    return request;
  };
}

/**
 * Repeated entries weigh the choice: six of the seven are resolved.
 */
const ended: RequestStatus[] = [
  'resolved',
  'resolved',
  'resolved',
  'resolved',
  'resolved',
  'resolved',
  'canceled',
];
const atWork: RequestStatus[] = ['started', 'quoteRaised', 'quoteAccepted', 'quoteRejected', 'resolved'];
const waiting: RequestStatus[] = ['new', 'new', 'new', 'assigned', 'accepted', 'rejected'];

/** Half a year of other tenants' requests, the more the later. */
function seedCrowd(company: Company, dice: Dice, tell: ReturnType<typeof storyteller>) {
  const ours: number[] = Object.values(known.leases);
  // The known leases are left out, so that chance requests don't mix with the stories told about
  // them.
  const leases = company.leases.filter(lease => holdsUnits(lease) && !ours.includes(lease.id));
  const professionals = company.people.filter(({ trades, isActive }) => trades && isActive);
  const types = company.serviceTypes.filter(({ isActive }) => isActive);
  const count = 260;

  for (let index = 0; index < count; index += 1) {
    // The cube crowds the ages towards today: index 0 gives 181 days, 130 gives 23 and 259 gives
    // 1. The age never falls below 1, as work that has begun needs.
    const age = 1 + Math.floor(180 * (1 - index / count) ** 3);
    const lease = dice.oneOf(leases);
    const unit = company.units.require(lease.units[0] ?? 0);
    const type = dice.oneOf(types);
    const { id, category, scope, isActive } = company.subCategories.require(type.subCategory);
    const isFit = (person: Person) =>
      hasTrade(person, { category, subCategory: id }) && covers(person.scope, unit);
    const fit = professionals.filter(isFit);
    // The lease must be over a day older than the request, or the tenant would ask for work in a
    // unit not yet let. A draw that fails is skipped and not repeated, so count is an upper limit.
    const isLet = lease.created_at < Date.now() - (age + 1) * 86_400_000;
    if (!isLet || !isActive || !covers(scope, unit) || fit.length === 0) continue;
    // Over 3 days old, a request has ended; at 2 or 3 days the dice choose between work and
    // waiting; at 1 day it waits. Two of the twelve star entries leave the work unrated.
    tell({
      resident: lease.tenant,
      unit: unit.id,
      type: type.id,
      age,
      status: dice.oneOf(age > 3 ? ended : age > 1 && dice.chance(70) ? atWork : waiting),
      assignee: dice.oneOf(fit).id,
      stars: dice.oneOf([5, 5, 5, 5, 4, 4, 4, 3, 2, 1, undefined, undefined]),
      car: id === known.subCategories.carCleaning ? car : undefined,
    });
  }
}

const car = {
  car_model: ['سيدان 2022', 'Saloon 2022'],
  car_color: ['أبيض', 'White'],
  car_plate: ['ر س ب 4821', 'RSB 4821'],
} as const;

/**
 * The return type demands a story for each name in known.requests. The function that tells them
 * looks up each type with require, so the numbers here must be ids of existing service types.
 */
function knownStories(company: Company): Record<keyof typeof known.requests, Story> {
  const { people, units, serviceTypes: types } = known;
  const tenant = { resident: people.tenant, unit: units.home };
  const neighbour = { resident: people.neighbour, unit: units.ownersFlat };
  const owner = { resident: people.owner, unit: units.ownersVilla };
  const firm = { resident: people.representative, unit: units.office };
  const attachments = [photos.living, photos.bedroom].map(photo => addFile(company, photo).id);
  const toManager = { type: known.subCategories.toManager * 10 + 1 };
  const [leak, drain, heater, socket, lamp, door] = [21, 22, 23, 42, 43, 61];

  // Runs from the oldest to the newest, and those of age 0 are still new.
  return {
    rated: { ...tenant, type: types.fixed, status: 'resolved', age: 60, stars: 5 },
    answered: {
      ...tenant,
      ...toManager,
      status: 'completed',
      age: 30,
      description: ['هل يمكن الحصول على موقف ثانٍ؟', 'Could we have a second parking space?'],
    },
    canceled: { ...tenant, type: drain, status: 'canceled', age: 20 },
    unrated: { ...tenant, type: heater, status: 'resolved', age: 4 },
    quoteRejected: { ...neighbour, type: door, status: 'quoteRejected', age: 3 },
    quoteAccepted: { ...neighbour, type: lamp, status: 'quoteAccepted', age: 2 },
    quoteRaised: {
      ...tenant,
      type: leak,
      status: 'quoteRaised',
      age: 2,
      description: ['تسرب تحت مغسلة المطبخ منذ يومين.', 'The kitchen sink has been leaking for two days.'],
    },
    started: { ...firm, type: types.range, status: 'started', age: 2 },
    rejected: { ...firm, type: socket, status: 'rejected', age: 1 },
    accepted: { resident: people.landlord, unit: 4, type: types.fixed, status: 'accepted', age: 1 },
    assigned: { ...tenant, type: types.carWash, status: 'assigned', age: 1, car },
    provided: {
      ...owner,
      type: types.fixed,
      status: 'new',
      age: 1,
      provider: { id: known.provider, number: 57 },
    },
    visit: {
      ...owner,
      type: types.free,
      status: 'new',
      age: 1,
      category: VISIT,
      visitors: [
        { first_name: 'بدر', last_name: 'الشمري', national_id: '1087345521', phone_number: '+966507731900' },
      ],
    },
    toManager: {
      ...tenant,
      ...toManager,
      status: 'new',
      age: 0,
      attachments,
      description: [
        'أودّ مناقشة تجديد العقد وإعادة دهان الشقة.',
        'I would like to discuss the renewal, and repainting.',
      ],
    },
    neighbourhood: {
      ...tenant,
      type: types.corridorLight,
      status: 'new',
      age: 0,
      description: ['إنارة ممر الدور الثالث مطفأة.', 'The corridor on the third floor is dark.'],
    },
    ofOwner: { ...owner, type: types.free, status: 'new', age: 0 },
    new: {
      ...tenant,
      type: types.range,
      status: 'new',
      age: 0,
      attachments,
      description: [
        'مكيف الصالة يعمل لكنه لا يبرّد.',
        'The air conditioner in the living room runs, but does not cool.',
      ],
    },
  };
}

export function seedRequests(company: Company) {
  const dice = createDice('requests');
  const tell = storyteller(company, dice);
  seedCrowd(company, dice, tell);
  for (const [name, story] of Object.entries(knownStories(company))) {
    // Even a visit has to name a type, since its sub-category is looked up through it; both are
    // cleared afterwards, before the request is announced.
    const request = tell({ ...story, id: known.requests[name as keyof typeof known.requests] });
    // A visit is no service of the catalogue.
    if (request.category === VISIT) request.type = request.subCategory = undefined;
    announce(company, request);
  }
}
