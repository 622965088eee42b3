import { useEffect } from 'react';
import { logFailure } from '@/core/log';
import { navigateIfThere, navigationRef } from '@/core/navigation';
import { refreshNotifications } from '@/core/notifications';
import { setDeviceToken, setNotification } from '@/core/session';
import { AsyncKeys, saveItem } from '@/core/storage';
import { store, useAppSelector } from '@/core/store/store';
import { fcmService, localNotificationService, type PushMessage } from '@/device/push';
import { loadRooms } from './loadRooms';

export function usePushMessages() {
  useNotifications();
  useRegistration();
  useForegroundMessages();
}

const storeToken = (device_token: string) => saveItem(AsyncKeys.NOTIFICATIONS_TOKEN, { device_token });

function keepToken(token: string | null) {
  if (!token) return;
  void storeToken(token);
  store.dispatch(setDeviceToken(token));
}

/** The message waits in the store until there is a screen that may show what it is about. */
const open = ({ notification, data }: PushMessage) =>
  store.dispatch(setNotification({ ...notification, ...data }));

/** A pressed banner opens above the screen in front, which may hold half an answer. The start has no such screen yet. */
function openBanner(message: PushMessage) {
  const { authed, privacyPolicyAccepted } = store.getState().user;
  const isInUse = authed && privacyPolicyAccepted && navigationRef.isReady();
  if (!isInUse) return open(message);
  loadRooms().then(rooms => rooms.handleNotificationNavigation(message, navigateIfThere), logFailure);
}

/** Stores the device's token at the start, since the sign-in requests send it along. */
function useNotifications() {
  useEffect(() => {
    localNotificationService
      .requestPermission()
      .catch(logFailure)
      .then(fcmService.getToken)
      .then(token => storeToken(token ?? "Didn't give permission"));
  }, []);
}

/** Listens for opened messages and new tokens, anew for each sign-in. */
function useRegistration() {
  const authed = useAppSelector(({ user }) => user.authed);
  // While no token is known, every change of the user state is an occasion to ask again.
  const occasion = useAppSelector(({ user }) => (user.authed && !user.deviceToken ? user : null));

  useEffect(() => {
    if (authed !== undefined) fcmService.register({ onToken: keepToken, onOpened: open });
  }, [authed]);

  useEffect(() => {
    if (occasion) void fcmService.getToken().then(keepToken);
  }, [occasion]);
}

/** The phone shows no message by itself while the application is in front. */
function useForegroundMessages() {
  useEffect(() => {
    const removers = [
      localNotificationService.configure(openBanner),
      fcmService.onForegroundMessage(message => {
        localNotificationService.showNotification(message).catch(logFailure);
        // The bell counts and lists it too.
        void refreshNotifications();
      }),
    ];
    return () => {
      for (const remove of removers) remove();
    };
  }, []);
}
