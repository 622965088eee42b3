import { fromBefore, onOutside } from './outside.web';
import type { PushMessage } from './push';

// Messages come as events of the window, and notifications stand at the top of the page until pressed.

let removeListeners = () => {};
let initialMessage = fromBefore<PushMessage>('push-opened');

type Callbacks = { onToken: (token: string) => void; onOpened: (message: PushMessage) => void };

export const fcmService = {
  installBackgroundHandler() {},
  getToken: async () => 'browser',

  register({ onToken, onOpened }: Callbacks) {
    removeListeners();
    const removers = [onOutside('push-token', onToken), onOutside('push-opened', onOpened)];
    removeListeners = () => {
      for (const remove of removers) remove();
    };
    if (initialMessage) onOpened(initialMessage);
    initialMessage = null;
  },

  onForegroundMessage: (handler: (message: PushMessage) => void) => onOutside('push', handler),
};

export async function removeNotifications() {
  for (const banner of document.querySelectorAll('[data-notification]')) banner.remove();
}

let onPress = (_message: PushMessage) => {};

export const localNotificationService = {
  requestPermission: async () => true,

  configure(handler: typeof onPress) {
    onPress = handler;
    return () => {
      onPress = () => {};
    };
  },

  async showNotification(message: PushMessage) {
    const banner = document.createElement('button');
    const earlier = document.querySelectorAll('[data-notification]').length;
    banner.dataset.notification = '';
    banner.textContent = [message.notification?.title, message.notification?.body].filter(Boolean).join('\n');
    banner.style.cssText =
      `position:fixed;inset:${8 + earlier * 56}px 8px auto;z-index:9999;padding:12px 16px;border:0;border-radius:12px;` +
      'background:#fff;box-shadow:0 4px 24px #0004;font:14px/1.5 sans-serif;text-align:start;white-space:pre-line';
    banner.onclick = () => {
      banner.remove();
      onPress(message);
    };
    document.body.append(banner);
  },
};
