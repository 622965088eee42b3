import type { UseQueryResult } from '@tanstack/react-query';
import { useHasBeen } from '@/components/useHasBeen';
import { isLatest } from '@/core/query';

/**
 * Whether the rows of a list may be edited. They wait until it is read anew: a form that begins with an old row would
 * undo what somebody else has saved since.
 */
export const useMayEdit = (list: Pick<UseQueryResult, 'isSuccess' | 'isFetching'>) =>
  useHasBeen(isLatest(list));
