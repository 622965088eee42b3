import * as Sentry from '@sentry/react-native';
import { isAxiosError } from 'axios';
import { logFailure, textOf } from '@/core/log';

const dsn = process.env.EXPO_PUBLIC_CRASH_REPORTS;

export const startCrashReports = () => Sentry.init({ dsn, enabled: Boolean(dsn), sendDefaultPii: false });

export function recordError(error: unknown) {
  logFailure(error);
  Sentry.captureException(isAxiosError(error) ? new Error(textOf(error)) : error);
}

/** A line that travels with the next report. */
export const leaveBreadcrumb = (message: string) => Sentry.addBreadcrumb({ message });

type CrashUser = { id: string; role?: string | null; email?: string | null; phone?: string | null };

export const setCrashUser = (user: CrashUser | null) =>
  Sentry.setUser(user && { ...user, email: user.email ?? undefined });
