import * as Sentry from '@sentry/react-native';

const dsn = process.env.EXPO_PUBLIC_CRASH_REPORTS;

export const startCrashReports = () => Sentry.init({ dsn, enabled: Boolean(dsn), sendDefaultPii: false });

export function recordError(error: unknown) {
  console.log(error);
  Sentry.captureException(error);
}

export const setCrashUser = (user: { id: string; role?: string; email?: string; phone?: string } | null) =>
  Sentry.setUser(user);
