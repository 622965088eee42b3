import { useEffect, useRef } from 'react';
import { deleteKeptPictures } from '@/components/Picture';
import { logFailure } from '@/core/log';
import { useAppSelector } from '@/core/store/store';
import { deleteKeptDocuments } from '@/device/keptDocuments';
import { removeNotifications } from '@/device/push';

/** However a sign-in ends, the next person finds nothing of it on the phone. */
export function useEndOfSignIn() {
  useEnd(useAppSelector(({ user }) => user.authed));
  useEnd(useAppSelector(({ authSlice }) => authSlice.isSignIn));
}

function useEnd(isSignedIn = false) {
  const wasSignedIn = useRef(isSignedIn);
  useEffect(() => {
    if (wasSignedIn.current && !isSignedIn) {
      for (const remove of [removeNotifications, deleteKeptDocuments, deleteKeptPictures]) {
        remove().catch(logFailure);
      }
    }
    wasSignedIn.current = isSignedIn;
  }, [isSignedIn]);
}
