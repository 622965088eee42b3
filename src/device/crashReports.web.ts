import { logFailure } from '@/core/log';

export function startCrashReports() {}

export const recordError = logFailure;

export function leaveBreadcrumb() {}

export function setCrashUser() {}
