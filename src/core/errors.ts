import { isAxiosError } from 'axios';
import { i18n } from '@/localization/i18n';
import { AlertHelper } from './alerts';

export type FieldErrors = Record<string, string[] | string | null>;
export type ErrorBody = { message?: string; errors?: FieldErrors };
export type FieldError = { name: string; type: 'SSE'; message: string };

type Response = { status: number; data?: ErrorBody };

export type ErrorOptions = {
  /** The form's own function that marks a field as wrong. */
  setError?: (name: string, error: { type: string; message: string }) => void;
  /** Whether a server failure is told, for all or by status. */
  toast?: boolean | Record<number, boolean>;
};

const responseOf = (failure: unknown) =>
  isAxiosError<ErrorBody>(failure) ? (failure.response as Response | undefined) : undefined;

/** The end of a sign-in has an alert of its own, which the client raises. */
const endedSignIn = (failure: unknown) =>
  isAxiosError(failure) && failure.response?.status === 401 && failure.config?.headers.has('Authorization');

/** Tells what the server answered: each field's texts, else the message; or that it didn't answer. */
export function mapErrors(failure: unknown) {
  if (endedSignIn(failure)) return;
  const response = responseOf(failure);
  if (!response) return handleErrorRequest();
  const { errors, message } = response.data ?? {};
  const fields = Object.values(errors ?? {});
  if (fields.length === 0) return AlertHelper.showError(message);
  for (const texts of fields) AlertHelper.showError(texts);
}

export function handleError(failure: unknown, options: ErrorOptions) {
  const response = responseOf(failure);
  if (response) handleErrorResponse(response, options);
  else handleErrorRequest();
}

export function handleErrorResponse({ status, data }: Response, options: ErrorOptions) {
  if (status === 422) handleUnprocessableEntity(data?.errors, options);
  else if (shouldToast(status, options.toast)) {
    AlertHelper.showError(i18n.t('common.error'), i18n.t('common.serviceUnavailable'));
  }
}

export function handleUnprocessableEntity(errors: FieldErrors | undefined, { setError }: ErrorOptions) {
  AlertHelper.showError('', getFirstErrorValue(errors) ?? i18n.t('common.error'));
  for (const { name, type, message } of mapValidationErrors(errors)) setError?.(name, { type, message });
}

/** Puts the server's errors to the fields of a form; telling them is another matter. */
export function markFields(
  failure: unknown,
  // A form knows its fields by their names; the server may name others too.
  setError: (name: never, error: { type: string; message: string }) => void,
) {
  for (const { name, ...error } of mapValidationErrors(responseOf(failure)?.data?.errors))
    setError(name as never, error);
}

export function handleErrorRequest() {
  AlertHelper.showError(i18n.t('common.error'), i18n.t('common.noConnection'));
}

/** For callers of `http`, which tells by itself what the server has answered. */
export function tellNoAnswer(failure: unknown) {
  if (!responseOf(failure)) handleErrorRequest();
}

export const shouldToast = (status: number, toast: ErrorOptions['toast']) =>
  (typeof toast === 'object' ? toast[status] : toast) ?? true;

const firstText = (texts: string[] | string | null) => (Array.isArray(texts) ? texts[0] : texts) ?? '';

export const mapValidationErrors = (errors: FieldErrors = {}): FieldError[] =>
  Object.entries(errors).map(([name, texts]) => ({ name, type: 'SSE', message: firstText(texts) }));

/** The first field that has errors. */
export const getFirstErrorValue = (errors: FieldErrors | undefined) =>
  Object.values(errors ?? {}).find(texts => texts && texts.length > 0) ?? null;

export const getErrorFromMultiPlaces = (body: ErrorBody | undefined) =>
  getFirstErrorValue(body?.errors) ?? (body?.message || undefined);

export const isSafetyArray = (value: unknown): value is [unknown, ...unknown[]] =>
  Array.isArray(value) && value.length > 0;
export const isArrayHaveData = isSafetyArray;
export const isEmptyArray = (value: unknown) => Array.isArray(value) && value.length === 0;
export const isObjectHaveAtLeastOneValue = (record?: object | null) =>
  Object.values(record ?? {}).some(value => value !== null);
export const getObjectLength = (record?: object | null) => record && Object.keys(record).length;
