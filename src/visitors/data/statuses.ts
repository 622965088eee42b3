import { named } from '@/core/named';
import { UserRoles } from '@/core/permissions';
import { dottedTones } from '@/core/theme/tones';

/** A status also names the action that leads to it; the names are the titles of the buttons. */
export const VISITOR_ACTIONS_STATUSES = {
  NEW: named(11, 'New', 'جديد'),
  WAITING: named(12, 'Waiting', 'قيد المراجعة'),
  APPROVE: named(13, 'Approve', 'قبول'),
  REJECT: named(14, 'Reject', 'رفض'),
  CANCEL: named(15, 'Cancel', 'إلغاء'),
  CHECKED_IN: named(16, 'Check-In', 'تسجيل الدخول'),
  CHECKED_OUT: named(17, 'Check-Out', 'تسجيل الخروج'),
  VIEW_DETAILS: named(99, 'View Details', 'عرض التفاصيل'),
};

const { NEW, WAITING, APPROVE, REJECT, CANCEL, CHECKED_IN, CHECKED_OUT, VIEW_DETAILS } =
  VISITOR_ACTIONS_STATUSES;

export type VisitorAction = typeof NEW;

type Row = Partial<Record<number, { a?: VisitorAction; b?: VisitorAction }>>;

const onlyViewed: Row = Object.fromEntries(
  [NEW, WAITING, APPROVE, REJECT, CANCEL, CHECKED_IN, CHECKED_OUT].map(({ id }) => [id, { b: VIEW_DETAILS }]),
);

const staff: Row = { ...onlyViewed, [WAITING.id]: { a: REJECT, b: APPROVE } };

const resident: Row = {
  ...onlyViewed,
  [NEW.id]: { a: CANCEL, b: VIEW_DETAILS },
  [WAITING.id]: { a: CANCEL, b: VIEW_DETAILS },
  [APPROVE.id]: { a: CANCEL, b: VIEW_DETAILS },
};

const gate: Row = {
  ...onlyViewed,
  [NEW.id]: { a: CANCEL, b: CHECKED_IN },
  [WAITING.id]: {},
  [APPROVE.id]: { a: CANCEL, b: CHECKED_IN },
  [CHECKED_IN.id]: { b: CHECKED_OUT },
};

/** By role and status: `a` is the outlined action, `b` the filled one. Other roles have none. */
export const VISITOR_ACTIONS: Partial<Record<string, Row>> = {
  [UserRoles.AccountAdmin]: staff,
  [UserRoles.Admin]: staff,
  [UserRoles.HomeRequests]: staff,
  [UserRoles.Owner]: resident,
  [UserRoles.Tenant]: resident,
  [UserRoles.serviceProfessional]: gate,
};

const { grey, secondary, success, warning, error } = dottedTones;
const ofNew = { ...secondary, dotColor: grey.dotColor };

const colors = {
  [WAITING.id]: warning,
  [APPROVE.id]: success,
  [REJECT.id]: error,
  [CANCEL.id]: error,
  [CHECKED_IN.id]: success,
  [CHECKED_OUT.id]: grey,
};

export const getVisitorStatusColors = (id?: number | string | null) => colors[Number(id)] ?? ofNew;
