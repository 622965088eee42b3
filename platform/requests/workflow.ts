/*
 * Decides who may bring a request into which status, and carries the step out. `checkStep` works
 * out the parts a person has in the request, gathers the statuses from which those parts may reach
 * the new one, and refuses everything else. `takeStep` checks nothing itself, so it must come
 * after `checkStep`. It adds to the history, whose last entry gives the current status, updates
 * the assignee and then has the news sent to the people concerned.
 */
import type { Person, Role } from '../accounts/records';
import { refuse } from '../common/answers';
import { may } from '../common/rights';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { notify } from '../notifications/records';
import { flowOf } from '../services/records';
import {
  isOfHousehold,
  lastStepOf,
  type RequestStatus,
  type ServiceRequest,
  type Step,
  statusOf,
  subjectOf,
  TO_MANAGER,
  VISIT,
} from './records';

/**
 * This list serves two ends: it gives the part of a manager, and it picks who hears of requests
 * that are new or rejected. A role added here gains both.
 */
const managing: Role[] = ['accountAdmins', 'Admins', 'Managers', 'serviceManagers'];

/** The parts that somebody can have in a request. */
function partsOf(company: Company, request: ServiceRequest, person: Person) {
  const isManager = managing.includes(person.role);
  // True while a named professional has yet to answer. Until then a manager can't take the
  // `worker` part and start the job in his place.
  const isAssigned = request.assignee !== undefined && statusOf(request) === 'assigned';
  const resident = isOfHousehold(company, person)(request);
  // A request handed to a provider, or addressed to the management, has neither a dispatcher nor a
  // worker.
  const isOwnWork = !request.provider && request.category !== TO_MANAGER;
  return {
    resident,
    manager: isManager,
    professional: request.assignee === person.id,
    dispatcher: isOwnWork && may(person, 'ASSIGN_STAFF', subjectOf(request.category)),
    /** A manager who does the work himself, where the company lets him. */
    worker:
      isOwnWork &&
      isManager &&
      !isAssigned &&
      flowOf(company, request.category).permissions?.manager_close_Request === true,
    host: request.category === VISIT && (isManager || resident),
  };
}

/**
 * The keys come from what `partsOf` returns, so a part that is renamed there no longer compiles in
 * the tables below.
 */
type Way = { [Part in keyof ReturnType<typeof partsOf>]?: RequestStatus[] };

/**
 * Up to here a resident may still cancel. The professional's own right to cancel begins with the
 * last of these, `accepted`.
 */
const beforeWork: RequestStatus[] = ['new', 'assigned', 'accepted'];
const atWork: RequestStatus[] = ['started', 'quoteRaised', 'quoteAccepted', 'quoteRejected'];

/** For each status: who may bring a request into it, and from where. */
const ways: { [To in RequestStatus]?: Way } = {
  assigned: { dispatcher: ['new', 'assigned', 'rejected'] },
  accepted: { professional: ['assigned'] },
  rejected: { professional: ['assigned'] },
  started: { professional: ['accepted'], worker: ['new', 'assigned'], host: ['new'] },
  quoteRaised: { professional: ['started', 'quoteRejected'], worker: ['started', 'quoteRejected'] },
  quoteAccepted: { resident: ['quoteRaised'] },
  quoteRejected: { resident: ['quoteRaised'] },
  resolved: { professional: ['quoteAccepted'], worker: ['quoteAccepted'] },
  canceled: {
    resident: beforeWork,
    professional: ['accepted', ...atWork],
    manager: [...beforeWork, ...atWork, 'rejected'],
  },
};

/**
 * Used in place of `ways`, not on top of it. Any other target finds no entry for such a request
 * and ends in 403.
 */
const waysOfManagerRequest: typeof ways = { completed: { manager: ['new'] }, canceled: { manager: ['new'] } };

/** Refuses a step by the wrong person, or out of order. */
export function checkStep(company: Company, request: ServiceRequest, to: RequestStatus, person: Person) {
  const isToManager = request.category === TO_MANAGER;
  const parts = partsOf(company, request, person);
  // Somebody with several parts gets the statuses of all of them together. A professional who
  // wants to cancel gets `accepted` and the four statuses at work, so for his request in
  // `assigned` the list isn't empty and the answer is 409. An admin who wants to accept gets an
  // empty list, hence 403.
  const from = Object.entries((isToManager ? waysOfManagerRequest : ways)[to] ?? {})
    .filter(([part]) => parts[part as keyof Way])
    .flatMap(([, statuses]) => statuses);
  // Canceling takes a permission besides the part, and this holds for residents and professionals
  // as well as managers.
  const hasRight =
    to !== 'canceled' || may(person, isToManager ? 'UPDATE' : 'CANCEL', subjectOf(request.category));

  // Checked before the status, so a person without the right gets 403 whatever state the request
  // is in.
  if (from.length === 0 || !hasRight) {
    refuse(403, ['ليس لديك صلاحية لهذا الإجراء على الطلب', "You aren't allowed to do this to the request"]);
  }
  if (!from.includes(statusOf(request))) {
    refuse(409, [
      'تغيّرت حالة الطلب، ولم يعد هذا الإجراء متاحًا',
      'The status of the request has changed, and this is no longer possible',
    ]);
  }
}

/**
 * Each text holds one # for the number of the request. `replace` with a plain string changes the
 * first one only, so a second would stay in the message.
 */
const news: Record<RequestStatus, [title: Text, arabic: string, english: string]> = {
  new: [['طلب جديد', 'A new request'], 'الطلب # بانتظار المعالجة', 'Request # is waiting'],
  assigned: [
    ['تم تعيين فني', 'Professional assigned'],
    'تم تعيين فني للطلب #',
    'Request # has been assigned',
  ],
  accepted: [
    ['تم قبول الطلب', 'Request accepted'],
    'وافق الفني على الطلب #',
    'The professional has accepted request #',
  ],
  rejected: [
    ['اعتذر الفني', 'Request rejected'],
    'يحتاج الطلب # إلى فني آخر',
    'Request # needs another professional',
  ],
  started: [['بدأ العمل', 'Work has started'], 'بدأ العمل على الطلب #', 'Work on request # has started'],
  quoteRaised: [
    ['عرض سعر جديد', 'A new quotation'],
    'عرض سعر الطلب # بانتظار ردك',
    'The quotation for request # awaits your answer',
  ],
  quoteAccepted: [
    ['تم قبول عرض السعر', 'Quotation accepted'],
    'تم قبول عرض سعر الطلب #',
    'The quotation for request # was accepted',
  ],
  quoteRejected: [
    ['تم رفض عرض السعر', 'Quotation rejected'],
    'تم رفض عرض سعر الطلب #',
    'The quotation for request # was rejected',
  ],
  resolved: [['اكتمل الطلب', 'Request completed'], 'اكتمل العمل على الطلب #', 'Work on request # is done'],
  canceled: [['تم إلغاء الطلب', 'Request canceled'], 'تم إلغاء الطلب #', 'Request # has been canceled'],
  completed: [
    ['اكتمل الطلب', 'Request completed'],
    'أنهت الإدارة الطلب #',
    'The management has completed request #',
  ],
};

/** Tells a request's last step to those whom it concerns: staff of what waits for them, else its own people. */
export function announce(company: Company, request: ServiceRequest) {
  // Reads the step from the history, so the step must have been added before this is called.
  const { status, by, at } = lastStepOf(request);
  const [title, arabic, english] = news[status];
  // The assignee may be missing, and the empty list makes `flatMap` drop him. After a rejection
  // the managers are told instead, since somebody has to find another professional.
  const concerned = ['new', 'rejected'].includes(status)
    ? company.people.filter(({ role, isActive }) => isActive && managing.includes(role))
    : [request.resident, request.assignee].flatMap(id => company.people.get(id) ?? []);
  // For request 12, "Request # is waiting" becomes "Request 12 is waiting".
  const numbered = (text: string) => text.replace('#', `${request.id}`);
  // Whoever took the step is left out, and the news carries the moment of the step itself.
  notify(
    company,
    concerned.filter(({ id }) => id !== by),
    {
      notify_type: 'REQUEST',
      title,
      text: [numbered(arabic), numbered(english)],
      about: [company.requests, request.id],
      data: { category_id: request.category },
    },
    at,
  );
}

/**
 * Takes the former professional's id as an argument, because the request is about to name another
 * one.
 */
function tellReassigned(company: Company, { id, category }: ServiceRequest, professional: number) {
  notify(company, [{ id: professional }], {
    notify_type: 'REQUEST',
    type: 'ReAssignRequestNotification',
    title: ['أُعيد تعيين الطلب', 'Request re-assigned'],
    text: [`أُسند الطلب ${id} إلى فني آخر`, `Request ${id} has gone to another professional`],
    about: [company.requests, id],
    data: { category_id: category },
  });
}

/** Takes a step that `checkStep` has let pass. */
export function takeStep(company: Company, request: ServiceRequest, step: Omit<Step, 'at'>) {
  // Must run before the assignee is replaced below, or the former one would be lost. Going from
  // professional 7 to 9 tells 7, while a first assignment or assigning 7 again tells nobody.
  if (step.to && request.assignee && request.assignee !== step.to)
    tellReassigned(company, request, request.assignee);
  request.history.push({ ...step, at: Date.now() });
  // Other steps leave the assignee alone. A rejection that comes without `to` clears him, so the
  // next assignment counts as a first one.
  if (step.status === 'assigned' || step.status === 'rejected') request.assignee = step.to;
  // Comes last because it reads both the new step and the new assignee.
  announce(company, request);
}
