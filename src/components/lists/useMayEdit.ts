import type { UseQueryResult } from '@tanstack/react-query';
import { useHasBeen } from '@/components/useHasBeen';
import { isLatest } from '@/core/query';
import { LoadFailedLine } from './LoadFailed';

type List = Pick<UseQueryResult, 'isSuccess' | 'isFetching' | 'isError' | 'data' | 'refetch'>;

/**
 * Whether the rows of a list may be edited. They wait until it is read anew: a form that begins with an old row would
 * undo what somebody else has saved since. Where it can't be read, `failure` says so.
 */
export function useMayEdit(list: List) {
  const mayEdit = useHasBeen(isLatest(list));
  const hasFailed = !mayEdit && list.isError && list.data !== undefined;
  return { mayEdit, failure: hasFailed && <LoadFailedLine hasPadding onRetry={list.refetch} /> };
}
