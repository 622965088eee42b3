import * as Sentry from '@sentry/react-native';
import { isAxiosError } from 'axios';
import { logFailure, textOf } from '@/core/log';

const dsn = process.env.EXPO_PUBLIC_CRASH_REPORTS;

export const startCrashReports = () => Sentry.init({ dsn, enabled: Boolean(dsn), sendDefaultPii: false });

export function recordError(error: unknown) {
  logFailure(error);
  Sentry.captureException(isAxiosError(error) ? new Error(textOf(error)) : error);
}

export const setCrashUser = (user: { id: string; role?: string; email?: string; phone?: string } | null) =>
  Sentry.setUser(user);
