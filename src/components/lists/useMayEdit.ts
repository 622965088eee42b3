import type { UseQueryResult } from '@tanstack/react-query';
import { useHasBeen } from '@/components/useHasBeen';
import { isLatest } from '@/core/query';

/**
 * Whether a list's rows, or a record, may be edited. They wait until they are read anew: a form that begins with old ones
 * would undo or repeat what somebody else has saved since.
 */
export const useMayEdit = (shown: Pick<UseQueryResult, 'isSuccess' | 'isFetching'>) =>
  useHasBeen(isLatest(shown));
