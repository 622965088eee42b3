import dayjs from 'dayjs';
import { REQUEST_STATUS } from '@/data/requestStatus';
import type { ServiceRequestRecord } from './requests';

const { New, Assigned, Start, Resolved, Cancel } = REQUEST_STATUS;

type Entry = NonNullable<ServiceRequestRecord['request_statuses']>[number];

const entryOf = (history: Entry[], statusId: number) =>
  history.find(({ rf_status_id }) => Number(rf_status_id) === statusId);

/** A manager has started the work himself. */
export const hasNoAssign = ({ request_statuses, assignee }: ServiceRequestRecord) =>
  !assignee && entryOf(request_statuses ?? [], Start.id) !== undefined;

/** The main statuses of a request, each with the entry by which it was reached. A cancellation ends them. */
export function stepsOf(request: ServiceRequestRecord) {
  const history = (request.request_statuses ?? []).filter(({ name }) => name !== '');
  const planned = hasNoAssign(request) ? [New, Start, Resolved] : [New, Assigned, Start, Resolved];
  const steps = entryOf(history, Cancel.id)
    ? [
        ...history.filter(({ rf_status_id }, index) => Number(rf_status_id) === planned[index]?.id),
        ...history.slice(-1),
      ]
    : planned;
  return steps.map(({ rf_status_id, name }) => {
    const id = Number(rf_status_id);
    return { id, name, reached: entryOf(history, id) };
  });
}

/** Milliseconds from the request's start time to its completion, where both are known. */
export function closingTimeOf({ request_statuses, start_time }: ServiceRequestRecord) {
  const closed = entryOf(request_statuses ?? [], Resolved.id)?.created_at;
  const taken = dayjs(closed ?? null).diff(start_time ?? null);
  return Number.isNaN(taken) ? undefined : taken;
}
