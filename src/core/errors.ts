import { isAxiosError, isCancel } from 'axios';
import { i18n } from '@/localization/i18n';
import { AlertHelper } from './alerts';

type FieldErrors = Record<string, string[] | string | null>;
export type ErrorBody = { message?: string | null; errors?: FieldErrors | null };
type FieldError = { name: string; type: 'SSE'; message: string };

type Response = { status: number; data?: ErrorBody | null };

type ErrorOptions = {
  /** The form's own function that marks a field as wrong. */
  setError?: (name: string, error: { type: string; message: string }) => void;
  /** Whether a server failure is told, for all or by status. */
  toast?: boolean | Record<number, boolean>;
};

const responseOf = (failure: unknown) =>
  isAxiosError<ErrorBody>(failure) ? (failure.response as Response | undefined) : undefined;

/** The platform has said no, so nothing has changed and asking again is no use. */
export const isRefusal = (failure: unknown) => (responseOf(failure)?.status ?? 500) < 500;

export const isNotFound = (failure: unknown) => responseOf(failure)?.status === 404;

/** The user can put it right in the form: nobody else has changed anything. */
export const refusesFields = (failure: unknown) => fieldsOf(responseOf(failure)?.data?.errors).length > 0;

export const refusesField = (failure: unknown, name: string) =>
  Boolean(responseOf(failure)?.data?.errors?.[name]);

export const serverMessageOf = (failure: unknown) => responseOf(failure)?.data?.message;

/** The client has shown an alert of its own, or the user has called the request off. */
export const isTold = (failure: unknown) => isCancel(failure) || (isAxiosError(failure) && failure.isTold);

/** Tells what the server answered: each field's texts, else the message; or that it didn't answer. */
export function mapErrors(failure: unknown) {
  if (isTold(failure)) return;
  const response = responseOf(failure);
  if (!response && isAxiosError(failure)) return handleErrorRequest();
  const fields = fieldsOf(response?.data?.errors);
  if (fields.length === 0) return AlertHelper.showError(response?.data?.message);
  for (const [, texts] of fields) AlertHelper.showError(texts);
}

/** Tells the answer's message alone, for forms that show the rest under their fields. */
export function tellMessage(failure: unknown) {
  const message = responseOf(failure)?.data?.message;
  if (message && !isTold(failure)) AlertHelper.showError(message);
  else mapErrors(failure);
}

/** Tells the first thing that the server has said, under the title "Error". */
export const tellAsError = (failure: unknown) => AlertHelper.show('error', i18n.t('common.error'), failure);

export function handleError(failure: unknown, options: ErrorOptions) {
  const response = responseOf(failure);
  if (isTold(failure)) markFields(failure, options.setError);
  else if (response) handleErrorResponse(response, options);
  else mapErrors(failure);
}

export function handleErrorResponse({ status, data }: Response, options: ErrorOptions) {
  if (status === 422) handleUnprocessableEntity(data?.errors, options);
  else if (shouldToast(status, options.toast)) {
    AlertHelper.showError(i18n.t('common.error'), i18n.t('common.serviceUnavailable'));
  }
}

export function handleUnprocessableEntity(errors: ErrorBody['errors'], { setError }: ErrorOptions) {
  AlertHelper.showError('', getFirstErrorValue(errors) ?? i18n.t('common.error'));
  for (const { name, type, message } of mapValidationErrors(errors)) setError?.(name, { type, message });
}

/** Puts the server's errors to the fields of a form; telling them is another matter. */
export function markFields(
  failure: unknown,
  // A form knows its fields by their names; the server may name others too.
  setError?: (name: never, error: { type: string; message: string }) => void,
) {
  for (const { name, ...error } of mapValidationErrors(responseOf(failure)?.data?.errors))
    setError?.(name as never, error);
}

export function handleErrorRequest() {
  AlertHelper.showError(i18n.t('common.error'), i18n.t('common.noConnection'));
}

export const shouldToast = (status: number, toast: ErrorOptions['toast']) =>
  (typeof toast === 'object' ? toast[status] : toast) ?? true;

const firstText = (texts: string[] | string | null) => (Array.isArray(texts) ? texts[0] : texts) ?? '';

/** The fields that have errors, in the server's order. */
const fieldsOf = (errors: ErrorBody['errors']) =>
  errors && typeof errors === 'object' ? Object.entries(errors).filter(([, texts]) => texts?.length) : [];

export const mapValidationErrors = (errors: ErrorBody['errors']): FieldError[] =>
  fieldsOf(errors).map(([name, texts]) => ({ name, type: 'SSE', message: firstText(texts) }));

export const getFirstErrorValue = (errors: ErrorBody['errors']) => fieldsOf(errors)[0]?.[1] ?? null;

export const getErrorFromMultiPlaces = (body?: ErrorBody | null) =>
  getFirstErrorValue(body?.errors) ?? (body?.message || undefined);

export const isSafetyArray = (value: unknown): value is [unknown, ...unknown[]] =>
  Array.isArray(value) && value.length > 0;
export const isArrayHaveData = isSafetyArray;
export const isEmptyArray = (value: unknown) => Array.isArray(value) && value.length === 0;
export const isObjectHaveAtLeastOneValue = (record?: object | null) =>
  Object.values(record ?? {}).some(value => value !== null);
export const getObjectLength = (record?: object | null) => record && Object.keys(record).length;
