/*
 * Fills a company with sample visits and cars. It first tightens the visitor settings, then adds
 * one request for each status at the known home, a weekly past for that home, one visit to the
 * owner's villa, visits to neighbours, and a few cars. `seedRequest` derives the dates, steps and
 * remaining details from a short story. Records go straight into the tables, so the checks of the
 * routes don't apply and the stories have to make sense by themselves.
 */
import { men, saudiFamilies, women } from '../accounts/names';
import { addDays, momentOn, today } from '../common/days';
import { createDice, type Dice, inTurn } from '../common/dice';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { addFile } from '../files/records';
import { drawing } from '../files/samples';
import { known } from '../known';
import { holdsUnits } from '../leasing/records';
import { carColors, carMakes } from './catalogue';
import {
  type CarDetails,
  tellOfVisit,
  type Visitor,
  type VisitorRequest,
  type VisitorStatus,
} from './records';

const idCard = drawing(
  'id',
  `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="300" viewBox="0 0 480 300">
<rect width="480" height="300" fill="#E7F0E9"/><rect width="480" height="56" fill="#2E6B45"/>
<rect x="32" y="88" width="136" height="172" rx="8" fill="#fff"/><g fill="#A9B8AE"><circle cx="100" cy="150" r="34"/>
<path d="M44 260a56 62 0 0 1 112 0zM200 100h240v18H200zM200 146h180v18H200zM200 192h210v18H200zM200 238h120v18H200z"/></g></svg>`,
);

const wrongDetails: Text = ['معلومات الزائر غير صحيحة', 'Incorrect visitor information'];

const firstNames = [...men, ...women];

/**
 * The ID is a 1 and nine digits, which meets the ten digits that the routes ask for.
 */
const someVisitor = (dice: Dice): Visitor => ({
  first_name: dice.oneOf(firstNames),
  last_name: dice.oneOf(saudiFamilies),
  id_number: `1${dice.between(100_000_000, 199_999_999)}`,
  phone_number: `+9665${dice.between(30_000_000, 69_999_999)}`,
});

const someCar = (dice: Dice): CarDetails => ({
  make: dice.oneOf([...carMakes.keys()]),
  color: dice.oneOf([...carColors.keys()]),
  plate_number: String(dice.between(1000, 9999)),
  plate_char: [1, 2, 3].map(() => dice.oneOf([...'ABDEGHJKLNRSTUVXZ'])).join(''),
});

/** `inDays` counts from today. */
type Story = Pick<VisitorRequest, 'host' | 'unit' | 'status'> & Partial<VisitorRequest> & { inDays: number };

function seedRequest(company: Company, dice: Dice, { inDays, ...story }: Story) {
  const { status } = story;
  const day = addDays(today(), inDays);
  // A visit to come was requested yesterday, or today if it is still waiting; a past one on the
  // day before the visit. For example, `inDays` 3 gives -1, `inDays` -4 gives -5, and a waiting
  // visit in 2 days gives 0.
  const made = addDays(today(), Math.min(inDays, 0) - (status === 'waiting' ? 0 : 1));
  const passed = (share: number) => ({ by: known.people.professional, at: momentOn(day, share) });
  // Check-in falls in the first half of the range and check-out, from 0.6 on, after it, so nobody
  // leaves before arriving.
  const checkedIn = passed(dice.share() / 2);
  // Statuses without an entry get no steps. A cancellation borrows the moment drawn for the
  // check-in.
  const steps: { [Status in VisitorStatus]?: VisitorRequest['steps'] } = {
    cancelled: { cancelled: { ...checkedIn, reason: wrongDetails } },
    checkedIn: { checkedIn },
    checkedOut: { checkedIn, checkedOut: passed(0.6 + dice.share() * 0.4) },
  };
  // Where something happened at the gate, the planned hour is taken from that moment, so the two
  // agree.
  const hour = steps[status] ? new Date(checkedIn.at).getHours() : dice.between(10, 21);

  // `story` is spread last, so what it gives, such as `others` or `car`, replaces the drawn
  // values.
  return company.visitorRequests.add({
    ...someVisitor(dice),
    day,
    time: `${String(hour).padStart(2, '0')}:00`,
    others: dice.chance(20) ? [someVisitor(dice)] : [],
    car: dice.chance(40) ? someCar(dice) : undefined,
    steps: steps[status] ?? {},
    created_at: momentOn(made, dice.share()),
    ...story,
  });
}

const toCome: VisitorStatus[] = ['approved', 'waiting', 'approved', 'new', 'checkedIn'];
const bygone: VisitorStatus[] = ['checkedOut', 'checkedOut', 'cancelled', 'checkedOut', 'rejected'];

export function seedVisitors(company: Company) {
  const dice = createDice('visitors');
  const { tenant, owner } = known.people;
  // Approval is switched on to match the waiting requests below. The settings not named keep their
  // defaults, so the ID number stays required.
  Object.assign(company.visitorSettings, {
    daily_visitor_limit: 'custom',
    custom_capacity: 10,
    request_approval: true,
  });

  const atHome = { host: tenant, unit: known.units.home };
  // The type demands a story for each name in `known.visitorRequests`. The loop below adds them in
  // the order written here, which should stay in step with `known`.
  const stories: Record<keyof typeof known.visitorRequests, Omit<Story, 'host' | 'unit' | 'status'>> = {
    new: { inDays: 3 },
    waiting: { inDays: 2 },
    approved: {
      inDays: 0,
      others: [someVisitor(dice), someVisitor(dice)],
      car: someCar(dice),
      idPhoto: addFile(company, idCard).id,
    },
    rejected: { inDays: -4 },
    cancelled: { inDays: -6 },
    checkedIn: { inDays: 0 },
    checkedOut: { inDays: -2 },
  };
  for (const status of Object.keys(stories) as VisitorStatus[]) {
    const request = seedRequest(company, dice, { ...atHome, status, ...stories[status] });
    // Dated at the request's creation, so that the news doesn't all appear to come from the moment
    // of seeding.
    if (status === 'waiting' || status === 'approved') tellOfVisit(company, request, request.created_at);
  }
  for (let week = 1; week <= 8; week++) {
    // Seven days apart, from last week back to 56 days ago.
    seedRequest(company, dice, { ...atHome, status: inTurn(bygone, week), inDays: -7 * week });
  }
  seedRequest(company, dice, { host: owner, unit: known.units.ownersVilla, status: 'approved', inDays: 1 });

  // Just leases with ids 11 to 79 that hold units are used.
  const neighbours = company.leases.filter(lease => lease.id > 10 && lease.id < 80 && holdsUnits(lease));
  for (const [turn, { tenant: host, units }] of neighbours.entries()) {
    // Neighbours alternate: even turns get a past visit and odd turns one to come.
    const isPast = turn % 2 === 0;
    const status = inTurn(isPast ? bygone : toCome, turn);
    // Past visits lie 1 to 30 days back. A visitor who is inside has to have come today; the
    // others are due within 0 to 6 days.
    const inDays = isPast ? -dice.between(1, 30) : status === 'checkedIn' ? 0 : dice.between(0, 6);
    seedRequest(company, dice, { host, unit: inTurn(units, 0), status, inDays });
  }

  // The owner is listed twice to get two cars.
  for (const person of [tenant, owner, owner]) company.cars.add({ ...someCar(dice), owner: person });
}
