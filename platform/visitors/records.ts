/*
 * Defines what is kept about visits and visitors' cars, and the rules for reading a request's
 * state. A request carries its current status and, in `steps`, who brought it there and when. The
 * predicates build on each other: called off, closed, past, active. `tellOfVisit` picks the
 * receivers and the wording by the current status, so a caller has to set the status before
 * calling it.
 */
import type { VisitorAccessSettingsBody } from '@/visitors/data/settings';
import type { Person } from '../accounts/records';
import { type Day, type Moment, today } from '../common/days';
import { Table } from '../common/table';
import { inArabic, inEnglish, type Text } from '../common/words';
import type { Company } from '../company';
import { notify } from '../notifications/records';

/**
 * The keys are what the code works with. The ids are for clients, who filter by them and get them
 * back as `status_value`, so changing an id changes what clients see.
 */
export const visitorStatuses = {
  new: { id: 11, name: ['جديد', 'New'] },
  waiting: { id: 12, name: ['بانتظار الموافقة', 'Waiting'] },
  approved: { id: 13, name: ['تمت الموافقة', 'Approved'] },
  rejected: { id: 14, name: ['مرفوض', 'Rejected'] },
  cancelled: { id: 15, name: ['ملغي', 'Cancelled'] },
  checkedIn: { id: 16, name: ['تم الدخول', 'Checked in'] },
  checkedOut: { id: 17, name: ['تم الخروج', 'Checked out'] },
} as const;

export type VisitorStatus = keyof typeof visitorStatuses;

/** Visitors are no contacts of the company. Their numbers are kept as they are dialled. */
export type Visitor = { first_name: Text; last_name: Text; id_number: string; phone_number: string };

/** `make` and `color` are values of the catalogue. */
export type CarDetails = { make: string; color: string; plate_number: string; plate_char: string };

export type VisitorRequest = Visitor & {
  id: number;
  /** Who is visited: the head of the family. */
  host: number;
  unit: number;
  day: Day;
  /** "HH:mm" */
  time: string;
  status: VisitorStatus;
  /**
   * Those who come along, without the visitor named on the request itself; a head count is
   * therefore 1 plus this length.
   */
  others: readonly Visitor[];
  car?: CarDetails;
  /** A file's id. */
  idPhoto?: number;
  /** Who has brought it into a status, and when. */
  steps: { [Status in VisitorStatus]?: { by: number; at: Moment; reason?: Text } };
  created_at: Moment;
};

export type Car = CarDetails & { id: number; owner: number };

export function visitorRecords() {
  // A new company starts with no daily limit and no approval step. `visitor_car_access` is added
  // here because the body type of the settings doesn't have it.
  const visitorSettings: VisitorAccessSettingsBody & { visitor_car_access: boolean } = {
    visitor_access_enabled: true,
    daily_visitor_limit: 'no_limit',
    custom_capacity: 0,
    visitor_id_number_state: 'required',
    request_approval: false,
    visitor_car_access: false,
  };
  return { visitorRequests: new Table<VisitorRequest>(), cars: new Table<Car>(), visitorSettings };
}

/**
 * Built as a pair even when the names are plain strings, as they are when sent by a client.
 */
export const visitorNameOf = ({ first_name, last_name }: Visitor): Text => [
  `${inArabic(first_name)} ${inArabic(last_name)}`,
  `${inEnglish(first_name)} ${inEnglish(last_name)}`,
];

const isCalledOff = ({ status }: VisitorRequest) => status === 'rejected' || status === 'cancelled';
/**
 * A visitor who has left closes a request too, but still counts in `visitorsOn`, which leaves out
 * just those called off.
 */
const isClosed = (request: VisitorRequest) => isCalledOff(request) || request.status === 'checkedOut';

/**
 * Days are ISO dates, so comparing them as text compares them in time. Today's visit is not past
 * until it is closed. A visitor who checked in yesterday and has not left is both past and active,
 * whereas an approved visit of yesterday that nobody came for is past and not active.
 */
export const isPastVisit = (request: VisitorRequest) => isClosed(request) || request.day < today();

/** The visitor is still expected, or has not left yet. */
export const isActiveVisit = (request: VisitorRequest) =>
  request.status === 'checkedIn' || !isPastVisit(request);

/** How many people count toward a unit's limit on a day. */
export const visitorsOn = ({ visitorRequests }: Company, unit: number, day: Day) =>
  visitorRequests
    .filter(request => request.unit === unit && request.day === day && !isCalledOff(request))
    .reduce((sum, { others }) => sum + 1 + others.length, 0);

/** "@" stands for the visitor. */
const news: Record<VisitorStatus, [title: Text, text: Text]> = {
  new: [
    ['طلب زيارة جديد', 'New visitor request'],
    ['سُجّل طلب زيارة باسم @', 'A visit of @ has been registered'],
  ],
  waiting: [
    ['طلب زيارة بانتظار الموافقة', 'A visitor request is waiting'],
    ['طلب زيارة @ بانتظار موافقتك', 'The visit of @ is waiting for your approval'],
  ],
  approved: [
    ['تم قبول طلب الزيارة', 'Visit approved'],
    ['تصريح دخول @ جاهز للمشاركة', 'The pass of @ is ready to be shared'],
  ],
  rejected: [
    ['تم رفض طلب الزيارة', 'Visit rejected'],
    ['رُفض طلب زيارة @', 'The visit of @ has been rejected'],
  ],
  cancelled: [
    ['تم إلغاء الزيارة', 'Visit cancelled'],
    ['أُلغيت زيارة @', 'The visit of @ has been cancelled'],
  ],
  checkedIn: [
    ['تم تسجيل دخول الزائر', 'Visitor checked in'],
    ['سُجّل دخول @ عند البوابة', '@ has come through the gate'],
  ],
  checkedOut: [
    ['تم تسجيل خروج الزائر', 'Visitor checked out'],
    ['سُجّل خروج @ عند البوابة', '@ has left through the gate'],
  ],
};

export const headlineOf = ({ status }: VisitorRequest) => news[status][0];

/**
 * These roles receive the news of `new` and `waiting` requests; being listed here gives no right
 * to approve, which the routes check on their own.
 */
const approves = ({ role }: Person) => ['accountAdmins', 'Admins', 'serviceManagers'].includes(role);

/** Staff hear of a request that has been made, and its host of all that follows. */
export function tellOfVisit(company: Company, request: VisitorRequest, at?: Moment) {
  const { people, visitorRequests } = company;
  const { status, host } = request;
  // A host who is no longer found gives an empty list rather than an error.
  const to =
    status === 'new' || status === 'waiting' ? people.filter(approves) : [people.get(host) ?? []].flat();
  const [title, text] = news[status];
  // `words` is applied to the sentence and to the name alike, so the Arabic text gets the Arabic
  // name. The name is given by a function because `replace` would read signs such as `$&` in a
  // plain string as patterns. It fills the first "@" and no more, so a text can hold one.
  const told = (words: (text: Text) => string) =>
    words(text).replace('@', () => words(visitorNameOf(request)));
  notify(
    company,
    to,
    {
      notify_type: 'VISITOR_ACCESS_REQUEST',
      title,
      text: [told(inArabic), told(inEnglish)],
      about: [visitorRequests, request.id],
    },
    at,
  );
}
