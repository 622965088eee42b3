export function startCrashReports() {}

export const recordError = (error: unknown) => console.error(error);

export function setCrashUser() {}
