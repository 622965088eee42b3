import { useEffect, useEffectEvent, useRef } from 'react';
import { deleteKeptPictures } from '@/components/Picture';
import { logFailure } from '@/core/log';
import { useAppSelector } from '@/core/store/store';
import { deleteKeptDocuments } from '@/device/keptDocuments';
import { removeNotifications } from '@/device/push';
import { loadRooms } from './loadRooms';

/** However a sign-in ends, and on whichever screen, the next person finds nothing of it on the phone. */
export function useEndOfSignIn() {
  const authed = useAppSelector(({ user }) => user.authed);
  const isMember = useAppSelector(({ authSlice }) => authSlice.isSignIn);
  useEnd(authed, clearPhone);
  useEnd(isMember, () => {
    clearPhone();
    // The end of a company's sign-in has emptied the cache. This one leaves the company's answers there.
    loadRooms().then(({ forgetMarketAnswers }) => forgetMarketAnswers(), logFailure);
  });
}

function clearPhone() {
  for (const remove of [removeNotifications, deleteKeptDocuments, deleteKeptPictures]) {
    remove().catch(logFailure);
  }
}

function useEnd(isSignedIn: boolean | undefined, onEnd: () => void) {
  const wasSignedIn = useRef(isSignedIn);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (wasSignedIn.current && !isSignedIn) end();
    wasSignedIn.current = isSignedIn;
  }, [isSignedIn]);
}
