import { useEffect } from 'react';
import { navigateToScreen } from '@/core/navigation';
import { handleNotificationNavigation } from '@/core/pushRouting';
import { setDeviceToken, setNotification } from '@/core/session';
import { AsyncKeys, saveItem } from '@/core/storage';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { fcmService, localNotificationService } from '@/device/push';

export function usePushMessages() {
  useNotifications();
  useRegistration();
  useForegroundMessages();
}

const storeToken = (device_token: string) => saveItem(AsyncKeys.NOTIFICATIONS_TOKEN, { device_token });

/** Stores the device's token at the start, since the sign-in requests send it along. */
function useNotifications() {
  useEffect(() => {
    localNotificationService
      .requestPermission()
      .catch(console.log)
      .then(fcmService.getToken)
      .then(token => storeToken(token ?? "Didn't give permission"));
  }, []);
}

/** Listens for opened messages and new tokens, anew for each sign-in. */
function useRegistration() {
  const dispatch = useAppDispatch();
  const authed = useAppSelector(state => state.user.authed);
  const isTokenKnown = useAppSelector(state => Boolean(state.user.deviceToken));

  useEffect(() => {
    if (authed === undefined) return;
    fcmService.register({
      onToken: token => {
        void storeToken(token);
        dispatch(setDeviceToken(token));
      },
      onOpened: ({ notification, data }) => dispatch(setNotification({ ...notification, ...data })),
    });
  }, [authed, dispatch]);

  useEffect(() => {
    if (authed && !isTokenKnown)
      void fcmService.getToken().then(token => token && dispatch(setDeviceToken(token)));
  }, [authed, isTokenKnown, dispatch]);
}

/** The phone shows no message by itself while the application is in front. */
function useForegroundMessages() {
  useEffect(() => {
    const removers = [
      localNotificationService.configure(message => handleNotificationNavigation(message, navigateToScreen)),
      fcmService.onForegroundMessage(message => {
        localNotificationService.showNotification(message).catch(console.log);
      }),
    ];
    return () => {
      for (const remove of removers) remove();
    };
  }, []);
}
