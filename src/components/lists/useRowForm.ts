import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { useHasBeen } from '@/components/useHasBeen';
import { isLatest } from '@/core/query';

/**
 * Opens the form that begins with a row. While the list is read again after a save, only the rows that were opened since
 * the last time wait, without a press: their forms would undo what was saved.
 */
export function useRowForm(list: UseQueryResult<unknown>, open: () => void) {
  const isKnown = useHasBeen(isLatest(list));
  const [openedAt, setOpenedAt] = useState<number>();
  const { isSuccess, isFetching, dataUpdatedAt } = list;
  if (!isKnown || !isSuccess || (isFetching && openedAt === dataUpdatedAt)) return undefined;
  return () => {
    setOpenedAt(dataUpdatedAt);
    open();
  };
}
