import { isAxiosError } from 'axios';

/** A failed request holds its token and all that was sent, so only these words of it may be kept. */
export function textOf(failure: unknown) {
  if (!isAxiosError(failure)) return String(failure);
  const { method = '', url = '' } = failure.config ?? {};
  return `${method.toUpperCase()} ${url.split('?')[0]}: ${failure.message}`;
}

/** The one way to the console, whose lines also travel with crash reports. */
export function logFailure(failure: unknown) {
  // biome-ignore lint/suspicious/noConsole: only text gets here
  console.log(textOf(failure));
}
