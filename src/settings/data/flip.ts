import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useChange } from '@/core/change';

/**
 * A change that names no new state: the platform flips the one that it has. It is pending until that state has been
 * read, for a press on the old one would undo it.
 */
export function useFlip<Variables extends object>(
  send: (variables: Variables) => Promise<unknown>,
  refreshes: QueryKey[],
  { coversScreen = false } = {},
) {
  const cache = useQueryClient();
  const read = (queryKey: QueryKey) =>
    cache.refetchQueries({ queryKey, type: 'active' }, { cancelRefetch: false });
  return useChange({ send, refreshes, coversScreen, onSuccess: () => Promise.all(refreshes.map(read)) });
}
