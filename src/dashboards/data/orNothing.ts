import { logFailure } from '@/core/log';

/** For what a home reads at every visit: a failure is not tried again, and leaves nothing old on the screen. */
export const orNothing = <Data>(reading: Promise<Data>) =>
  reading.catch(failure => {
    logFailure(failure);
    return null;
  });
