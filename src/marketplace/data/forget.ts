import { queryClient } from '@/core/query';
import { marketQueryKeys } from './keys';

const keys = [...Object.values(marketQueryKeys).map(name => [name]), ['NOTIFICATIONS', 'market']];

/** Screens that are still open read anew, as a stranger. */
export function forgetMarketAnswers() {
  for (const queryKey of keys) void queryClient.resetQueries({ queryKey });
}
