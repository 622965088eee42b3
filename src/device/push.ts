import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import * as Notifications from 'expo-notifications';
import { logFailure } from '@/core/log';

/** A message as the push service delivers it; its data values are texts. */
export type PushMessage = {
  messageId?: string;
  notification?: { title?: string; body?: string };
  data?: { [key: string]: unknown };
};

type Service = ReturnType<typeof getMessaging>;

type Callbacks = { onToken: (token: string) => void; onOpened: (message: PushMessage) => void };

const nothing = () => {};

/** A build without the push service's own files has no push service; everything else works. */
function withService<Result>(use: (service: Service) => Result, otherwise: Result) {
  try {
    return use(getMessaging());
  } catch (error) {
    logFailure(error);
    return otherwise;
  }
}

const startedByKey = 'startedByMessage';

/** The message that started the application, once: Android tells it again after every restart of the code. */
async function startingMessage(service: Service) {
  const message = await getInitialNotification(service);
  if (!message?.messageId) return message;
  if (message.messageId === (await AsyncStorage.getItem(startedByKey))) return null;
  // A full storage must not lose the message.
  await AsyncStorage.setItem(startedByKey, message.messageId).catch(logFailure);
  return message;
}

let removeListeners = nothing;

export const fcmService = {
  installBackgroundHandler: () =>
    withService(
      service =>
        setBackgroundMessageHandler(service, async message =>
          logFailure(`A message came in the background: ${message.messageId}`),
        ),
      undefined,
    ),

  getToken: () =>
    withService(service => getToken(service).catch(() => null), Promise.resolve<string | null>(null)),

  /** Installs the listeners of a sign-in in place of earlier ones. */
  register({ onToken, onOpened }: Callbacks) {
    removeListeners();
    removeListeners = withService(service => {
      const onPressed = (message: PushMessage) => {
        // The library also keeps it as the starting message, which the next person to sign in would get.
        getInitialNotification(service).catch(logFailure);
        onOpened(message);
      };
      const removers = [onTokenRefresh(service, onToken), onNotificationOpenedApp(service, onPressed)];
      startingMessage(service).then(message => message && onOpened(message), logFailure);
      return () => {
        for (const remove of removers) remove();
      };
    }, nothing);
  },

  onForegroundMessage: (handler: (message: PushMessage) => void) =>
    withService(service => onMessage(service, handler), nothing),
};

/** Takes away what stands in the phone's tray: messages that the system has shown, and our own copies of others. */
export const removeNotifications = () => Notifications.dismissAllNotificationsAsync();

const channelId = 'default';

export const localNotificationService = {
  /** Asks for the permission to show notifications, where it has not been given yet. */
  async requestPermission() {
    await Notifications.setNotificationChannelAsync(channelId, {
      name: 'Default Channel',
      importance: Notifications.AndroidImportance.HIGH,
    });
    return (await Notifications.requestPermissionsAsync()).granted;
  },

  /** The handler gets the message of the very notification that was pressed. */
  configure(onPress: (message: PushMessage) => void) {
    Notifications.setNotificationHandler({
      handleNotification: async ({ request: { trigger } }) => {
        // An iPhone asks about the remote message too, of which we show a copy.
        const isOwn = !(trigger && 'type' in trigger && trigger.type === 'push');
        return {
          shouldShowBanner: isOwn,
          shouldShowList: isOwn,
          shouldPlaySound: isOwn,
          shouldSetBadge: false,
        };
      },
    });
    const press = (response: Notifications.NotificationResponse | null) => {
      const message = response?.notification.request.content.data?.message;
      if (!message) return;
      onPress(message as PushMessage);
      // Or the next start takes it for the press that started it.
      Notifications.clearLastNotificationResponse();
    };
    press(Notifications.getLastNotificationResponse());
    const subscription = Notifications.addNotificationResponseReceivedListener(press);
    return () => subscription.remove();
  },

  async showNotification(message: PushMessage) {
    const { title, body } = message.notification ?? {};
    await Notifications.scheduleNotificationAsync({
      content: { title, body, sound: 'default', data: { message } },
      trigger: { channelId },
    });
  },
};
