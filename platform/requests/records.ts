import { headOf, isResident, type Person } from '../accounts/records';
import type { Moment } from '../common/days';
import type { Halalas } from '../common/money';
import type { Position } from '../common/positions';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';
import type { FileIds } from '../files/records';
import { unitsOf } from '../properties/records';

export const requestStatuses = {
  new: { id: 1, name: ['جديد', 'New'] },
  assigned: { id: 2, name: ['تم التعيين', 'Assigned'] },
  resolved: { id: 3, name: ['مكتمل', 'Completed'] },
  canceled: { id: 4, name: ['ملغي', 'Canceled'] },
  started: { id: 5, name: ['قيد التنفيذ', 'Started'] },
  accepted: { id: 6, name: ['مقبول', 'Accepted'] },
  quoteRaised: { id: 7, name: ['تم إرسال العرض', 'Quote Raised'] },
  quoteAccepted: { id: 8, name: ['تم قبول العرض', 'Quote Accepted'] },
  quoteRejected: { id: 9, name: ['تم رفض العرض', 'Quote Rejected'] },
  rejected: { id: 10, name: ['مرفوض', 'Rejected'] },
  /** Of a manager request. */
  completed: { id: 18, name: ['مكتمل', 'Completed'] },
} as const;

export type RequestStatus = keyof typeof requestStatuses;

/** How a request came into a status. */
export type Step = {
  status: RequestStatus;
  by: number;
  at: Moment;
  reason?: Text;
  /** The professional to whom it was assigned. */
  to?: number;
};

export type QuotationLine = { description: Text; amount: Halalas };

/** All amounts include the tax. */
export type Quotation = {
  service: Halalas;
  spareParts: readonly QuotationLine[];
  additionalFees: readonly QuotationLine[];
  total: Halalas;
};

export type ServiceRequest = {
  id: number;
  category: number;
  /** A manager request may have neither. */
  subCategory?: number;
  type?: number;
  unit: number;
  /** Who has raised it: a resident, or one of the staff. */
  resident: number;
  /** An outside company that serves it, and that company's own number for it. */
  provider?: { id: number; number: number };
  assignee?: number;
  description: Text;
  /** "YYYY-MM-DD HH:mm", by the clock on the wall. A neighbourhood request has none. */
  appointment?: string;
  /** Where it is, if not simply at the unit. */
  maps?: Position;
  car?: Record<'car_model' | 'car_color' | 'car_plate', Text>;
  visitors?: readonly Partial<Record<'first_name' | 'last_name' | 'national_id' | 'phone_number', string>>[];
  attachments: FileIds;
  before_starting?: FileIds;
  after_completing?: FileIds;
  confirmation_code?: number;
  quotation?: Quotation;
  /** The oldest first; the last is where it stands. */
  history: [Step, ...Step[]];
  created_at: Moment;
};

type Rating = {
  id: number;
  request: number;
  professional: number;
  by: number;
  rate: number;
  tags: readonly number[];
  comment?: Text;
  created_at: Moment;
};

export const requestRecords = () => ({
  requests: new Table<ServiceRequest>(1001),
  ratings: new Table<Rating>(),
});

export const HOME = 1;
export const NEIGHBOURHOOD = 2;
export const VISIT = 3;
export const TO_MANAGER = 4;

/** What the rights of a category's requests are called. */
export const subjectOf = (category: number) =>
  (['homeServices', 'neighbourhoodServices', 'visitorAccess', 'managerRequests'] as const)[category - 1] ??
  'homeServices';

export const lastStepOf = ({ history }: ServiceRequest) => history.at(-1) ?? history[0];
export const statusOf = (request: ServiceRequest) => lastStepOf(request).status;
export const stepTo = ({ history }: ServiceRequest, status: RequestStatus) =>
  history.find(step => step.status === status);

const ends: RequestStatus[] = ['resolved', 'canceled', 'rejected', 'completed'];
export const isActive = (request: ServiceRequest) => !ends.includes(statusOf(request));

type Raised = Omit<ServiceRequest, 'id' | 'history' | 'created_at'>;

/** A new request. Work that somebody comes to do gets the code with which the resident confirms it. */
export function addRequest({ requests }: Company, fields: Raised, created_at = Date.now()) {
  const request = requests.add({
    ...fields,
    history: [{ status: 'new', by: fields.resident, at: created_at }],
    created_at,
  });
  if (request.category <= NEIGHBOURHOOD) request.confirmation_code = 1000 + ((request.id * 7919) % 9000);
  return request;
}

/** What a household has raised, and what staff have raised for its units. */
export function isOfHousehold(company: Company, person: Person) {
  const units = new Set(unitsOf(company, person).map(({ id }) => id));
  return ({ resident, unit }: ServiceRequest) => {
    const raiser = company.people.get(resident);
    if (!raiser) return false;
    return isResident(raiser) ? headOf(raiser) === headOf(person) : units.has(unit);
  };
}

/** Residents see their own requests, professionals their jobs, and staff all. */
export function isRequestSeenBy(company: Company, person: Person): (request: ServiceRequest) => boolean {
  if (isResident(person)) return isOfHousehold(company, person);
  return person.role === 'serviceProfessionals' ? ({ assignee }) => assignee === person.id : () => true;
}

export const ratingsOf = ({ ratings }: Company, professional: number) =>
  ratings.filter(rating => rating.professional === professional);

/** The mean of a professional's stars, and 0 before the first. */
export function rateOf(company: Company, professional: number) {
  const all = ratingsOf(company, professional);
  return Math.round((all.reduce((sum, { rate }) => sum + rate, 0) / (all.length || 1)) * 100) / 100;
}

export const isRated = ({ ratings }: Company, { id }: ServiceRequest) =>
  ratings.find(({ request }) => request === id) !== undefined;

/** Work that is done, and has cost something. */
export const hasInvoice = (request: ServiceRequest) =>
  statusOf(request) === 'resolved' && (request.quotation?.total ?? 0) > 0;
