import AsyncStorage from '@react-native-async-storage/async-storage';
import * as Notifications from 'expo-notifications';
import { fcmService, localNotificationService, type PushMessage } from './push';

const mockPhone: { kept?: PushMessage; onPressed?: (message: PushMessage) => void } = {};

jest.mock('expo-notifications', () => ({
  setNotificationHandler: jest.fn(),
  getLastNotificationResponse: () => null,
  addNotificationResponseReceivedListener() {},
}));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging() {},
  onTokenRefresh: () => () => {},
  onNotificationOpenedApp(_service: unknown, handler: typeof mockPhone.onPressed) {
    mockPhone.onPressed = handler;
    return () => {};
  },
  // As on both phones: the message that was pressed last is kept until somebody asks for it.
  async getInitialNotification() {
    const { kept = null } = mockPhone;
    mockPhone.kept = undefined;
    return kept;
  },
}));

/** Listens as each sign-in, sign-out and start does; gives the ids of what is opened from then on. */
async function register() {
  const opened: unknown[] = [];
  fcmService.register({ onToken() {}, onOpened: ({ messageId }) => opened.push(messageId) });
  await new Promise(setImmediate);
  return opened;
}

beforeEach(() => AsyncStorage.clear());

test('a pressed message opens once, and not for the next person', async () => {
  const opened = await register();
  mockPhone.kept = { messageId: 'lease' };
  mockPhone.onPressed?.(mockPhone.kept);
  expect(await register()).toEqual([]);
  expect(opened).toEqual(['lease']);
});

test('the message that started the application opens once, though Android tells it after each restart', async () => {
  const opened = [];
  for (const messageId of ['lease', 'lease', 'visit']) {
    mockPhone.kept = { messageId };
    opened.push(...(await register()));
  }
  expect(opened).toEqual(['lease', 'visit']);
});

test('in the foreground only our own copy of a message is shown', async () => {
  localNotificationService.configure(() => {});
  const [handler] = jest.mocked(Notifications.setNotificationHandler).mock.lastCall ?? [];
  const handle = (trigger: object | null) =>
    handler?.handleNotification({ request: { trigger } } as Notifications.Notification);

  expect(Object.values((await handle({ type: 'push' })) ?? {})).toEqual([false, false, false, false]);
  for (const trigger of [null, { channelId: 'default' }]) {
    expect(await handle(trigger)).toMatchObject({ shouldShowBanner: true, shouldPlaySound: true });
  }
});
