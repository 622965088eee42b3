import * as Sentry from '@sentry/react-native';
import { isAxiosError } from 'axios';
import { logFailure, textOf } from '@/core/log';

const dsn = process.env.EXPO_PUBLIC_CRASH_REPORTS;

/** Behind the "?" of an address stand searched numbers, positions and keys, which stay on the phone. */
function withoutQueries<Value>(value: Value): Value;
function withoutQueries(value: unknown) {
  if (Array.isArray(value)) return value.map(withoutQueries);
  return typeof value === 'string' ? value.replace(/(https?:\/\/[^\s?]+)\?\S*/gi, '$1') : value;
}

const options: Sentry.ReactNativeOptions & { enableNetworkBreadcrumbs: boolean } = {
  dsn,
  enabled: Boolean(dsn),
  sendDefaultPii: false,
  // An iPhone would note every request a second time, by itself and whole.
  enableNetworkBreadcrumbs: false,
  beforeBreadcrumb: ({ data = {}, ...breadcrumb }) => ({
    ...breadcrumb,
    message: withoutQueries(breadcrumb.message),
    data: Object.fromEntries(Object.entries(data).map(([name, value]) => [name, withoutQueries(value)])),
  }),
  beforeSend(event) {
    for (const exception of event.exception?.values ?? []) exception.value = withoutQueries(exception.value);
    return event;
  },
};

export const startCrashReports = () => Sentry.init(options);

export function recordError(error: unknown) {
  logFailure(error);
  Sentry.captureException(isAxiosError(error) ? new Error(textOf(error)) : error);
}

/** A line that travels with the next report. */
export const leaveBreadcrumb = (message: string) => Sentry.addBreadcrumb({ message });

type CrashUser = { id: string; role?: string | null; email?: string | null; phone?: string | null };

export const setCrashUser = (user: CrashUser | null) =>
  Sentry.setUser(user && { ...user, email: user.email ?? undefined });
