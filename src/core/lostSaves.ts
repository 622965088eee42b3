import { AxiosError, isAxiosError } from 'axios';
import { AlertHelper } from '@/core/alerts';
import { isRefusal, mapErrors } from '@/core/errors';
import { MAINTENANCE_STATUS_CODE } from '@/core/http';
import { i18n } from '@/localization/i18n';

/** The record is stored, and the user has been told that its files are not. */
export class FilesFailed extends AxiosError {
  override isTold = true;
}

/** Ends the upload that follows a record. Saving again sends the files alone. */
export const failFiles = (text: string) => (failure: unknown) => {
  AlertHelper.show('error', text, failure);
  throw new FilesFailed();
};

const isUnmade = (failure: unknown) =>
  isRefusal(failure) || (isAxiosError(failure) && failure.response?.status === MAINTENANCE_STATUS_CODE);

/**
 * The `tell` of a change that would store a second record when it is made again.
 * Where nobody knows whether the first one stands, the user is to look before he does so: `forget` takes away what he
 * would find there from before.
 */
export const orMaybeSaved =
  (tell: (failure: unknown) => void = mapErrors, forget?: () => void) =>
  (failure: unknown) => {
    if (isUnmade(failure)) return tell(failure);
    forget?.();
    AlertHelper.show('error', i18n.t('common.maybeSaved'), failure);
  };
