import { AlertHelper } from '@/core/alerts';

const firstMessageIn = (errors: object): string | undefined =>
  'message' in errors && typeof errors.message === 'string'
    ? errors.message
    : Object.values(errors).flatMap(error => (error ? (firstMessageIn(error) ?? []) : []))[0];

/** Says what is wrong with a form, whose wrong field may have been scrolled away. */
export const tellInvalid = (errors: object) => AlertHelper.showError(firstMessageIn(errors));
