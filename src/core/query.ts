import { notifyManager, QueryClient } from '@tanstack/react-query';

export const DEFAULT_STALE_TIME_5_MINUTES = 300_000;
export const STALE_TIME_1_MINUTE = 60_000;

// Without a connection a request fails and says so, in a browser too, instead of waiting unseen.
const always = { networkMode: 'always' } as const;

export const queryClient = new QueryClient({ defaultOptions: { queries: always, mutations: always } });

// A button must know of its running request before a second press can reach it.
notifyManager.setScheduler(queueMicrotask);
