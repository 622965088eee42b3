// The native side of each library, on a phone whose user allows everything. A new library gets its lines here.
import { resolve } from 'node:path';
import type { Reducer } from '@reduxjs/toolkit';
import { createElement, type RefAttributes, useImperativeHandle } from 'react';
import type { PushMessage } from '@/device/push';
import { ask } from './network';
import { nativeModules, windowSize } from './renderer';

const nothing = () => {};
/**
 * Also answers for the library calls whose promise the application awaits but whose result it gets
 * as undefined.
 */
const done = async () => {};
const listen = () => ({ remove: nothing });
/**
 * One answer serves permission reads and requests alike, so code that looks at `granted` and code
 * that compares `status` both see consent.
 */
const allowed = async () => ({ granted: true, status: 'granted', canAskAgain: true, expires: 'never' });

/** Stands in for the whole of a library. */
const play = (library: string, exports: object) =>
  jest.doMock(library, () => ({ __esModule: true, ...exports }));

/** Stands under an Expo library, whose own JavaScript then runs. */
const playModule = (name: string, members: object) =>
  Object.assign(globalThis.expo.modules, { [name]: members });

// Turns the layout right to left, with left and right swapped in styles.
nativeModules.I18nManager.getConstants = () => ({ isRTL: true, doLeftAndRightSwapInRTL: true });
Object.assign(nativeModules, {
  PermissionsAndroid: {
    checkPermission: async () => true,
    requestPermission: async () => 'granted',
    // Every name asked for comes back as a key: ['a', 'b'] gives { a: 'granted', b: 'granted' }.
    requestMultiplePermissions: async (names: string[]) =>
      Object.fromEntries(names.map(name => [name, 'granted'])),
    shouldShowRequestPermissionRationale: async () => false,
  },
  ShareModule: { share: async () => ({ action: 'sharedAction' }) },
  ActionSheetManager: {
    // Calls back at once with true, as for a share that was completed; the failure callback is
    // never used.
    showShareActionSheetWithOptions: (_shared: object, _onFailure: unknown, onDone: (is: boolean) => void) =>
      onDone(true),
  },
});
Object.assign(globalThis.expo, {
  reloadAppAsync: done,
  getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
});

play('expo/src/environment/ExpoGo', { isRunningInExpoGo: () => false });

/**
 * Lives as long as this module, so what one start of the application has written is still there
 * for the next unless it is cleared.
 */
export const keychain = new Map<string, string>();
play('expo-secure-store', {
  // A Map gives undefined for a missing key; `?? null` turns that into the null with which the
  // library reports an absent entry.
  getItemAsync: async (key: string) => keychain.get(key) ?? null,
  setItemAsync: async (key: string, text: string) => void keychain.set(key, text),
  deleteItemAsync: async (key: string) => void keychain.delete(key),
});

/**
 * A pressed message can reach the application by two ways: `kept` is read through
 * getInitialNotification, and `onPressed` holds the handlers to call while the application runs.
 */
export const push = {
  /** The message that was pressed last: the library keeps it, and hands it out once more. */
  kept: [] as PushMessage[],
  onPressed: new Set<(message: PushMessage) => void>(),
};
play('@react-native-firebase/messaging', {
  getMessaging: () => ({}),
  getToken: async () => 'push-token',
  // Taking the message out means that it is handed over once: with one message kept, the first
  // call gets it and the second gets null.
  getInitialNotification: async () => push.kept.pop() ?? null,
  setBackgroundMessageHandler: nothing,
  onMessage: () => nothing,
  onTokenRefresh: () => nothing,
  // The handler stays in the set until the returned function is called. A set holds the same
  // handler once, however often it is added.
  onNotificationOpenedApp(_service: unknown, handler: (message: PushMessage) => void) {
    push.onPressed.add(handler);
    return () => push.onPressed.delete(handler);
  },
});
play('expo-notifications', {
  AndroidImportance: {},
  setNotificationChannelAsync: done,
  requestPermissionsAsync: allowed,
  setNotificationHandler: nothing,
  dismissAllNotificationsAsync: done,
  // No press comes by way of this library: the pressed messages are those in `push` above.
  getLastNotificationResponse: () => null,
  addNotificationResponseReceivedListener: listen,
});

play('expo-application', {
  nativeApplicationVersion: '1.0.0',
  getAndroidId: () => 'android-1',
  getIosIdForVendorAsync: async () => 'iphone-1',
});
play('expo-updates', { isEnabled: false, useUpdates: () => ({}) });
play('expo-font', { loadAsync: done });
play('expo-quick-actions', { setItems: done, addListener: listen });
play('@sentry/react-native', {
  init: nothing,
  setUser: nothing,
  captureException: nothing,
  addBreadcrumb: nothing,
});
play('@sbaiahmed1/react-native-biometrics', {
  isSensorAvailable: async () => ({ available: true, biometryType: 'FaceID' }),
  createKeys: async () => ({}),
  verifyKeySignature: async () => ({ success: true }),
});
play('expo-location', {
  Accuracy: {},
  getForegroundPermissionsAsync: allowed,
  requestForegroundPermissionsAsync: allowed,
  hasServicesEnabledAsync: async () => true,
  getCurrentPositionAsync: async () => ({ coords: { latitude: 24.7, longitude: 46.7 } }),
});

/**
 * The path is that of a file on disk because formOf in network.ts reads the bytes behind the uri
 * of a form's part. The size is a fixed number, not measured from that file.
 */
const photo = {
  path: resolve('assets/app/favicon.png'),
  mime: 'image/png',
  size: 1000,
  filename: 'صورة.png',
};
play('react-native-image-crop-picker', {
  openCamera: async () => photo,
  // The shape follows the option: { multiple: true } gives a list of one photo, while {} gives the
  // photo itself. The options object must be there, since it is taken apart.
  openPicker: async ({ multiple = false }) => (multiple ? [photo] : photo),
});
play('expo-document-picker', {
  getDocumentAsync: async () => ({
    assets: [{ uri: `file://${photo.path}`, name: photo.filename, mimeType: photo.mime, size: photo.size }],
  }),
});
play('react-native-blob-util', {
  default: {
    // The method is ignored, and `ask` is called without options, so a download goes out as a GET.
    // It is counted and queued like other requests and stays open until answerRequests runs. No
    // file is written; only the answer comes back.
    config: () => ({ fetch: async (_method: string, address: string) => ({ respInfo: await ask(address) }) }),
    fs: {
      dirs: { CacheDir: '/cache', LegacyDownloadDir: '/downloads' },
      unlink: done,
      ls: async () => [],
    },
    ios: { presentPreview: nothing },
  },
});

/**
 * A mock function, so its calls can be counted or its answer changed. Reading the permission goes
 * to `allowed` directly and leaves this count alone.
 */
export const askForCamera = jest.fn(allowed);
playModule('ExpoCamera', { getCameraPermissionsAsync: allowed, requestCameraPermissionsAsync: askForCamera });

/**
 * SharedObject is the base of Expo's native objects and brings their listeners and release. The
 * status is ready from the start, so nothing has to load.
 */
class VideoPlayer extends globalThis.expo.SharedObject {
  status = 'readyToPlay';
  play() {}
  pause() {}
  replace() {}
  async replaceAsync() {}
}
playModule('ExpoVideo', { VideoPlayer });

/**
 * Shared by the calendar's own form and by `calendarDialog`, so both report the same saved event.
 */
const saved = async () => ({ action: 'saved', id: 'event-1' });
class Event {}
class Calendar {
  id = 'calendar-1';
  allowsModifications = true;
  async createEvent() {
    return new Event();
  }
  addEventWithForm = saved;
}
playModule('CalendarNext', {
  ExpoCalendar: Calendar,
  ExpoCalendarEvent: Event,
  ExpoCalendarAttendee: class {},
  ExpoCalendarReminder: class {},
  getCalendarPermissions: allowed,
  requestCalendarPermissions: allowed,
  // A new object at each call, though with the same id: compare calendars by id, not by identity.
  getDefaultCalendarSync: () => new Calendar(),
  getCalendars: async () => [new Calendar()],
});
/**
 * Wrapped in a mock function so that the opening of the dialog can be observed or answered
 * otherwise.
 */
export const calendarDialog = jest.fn(saved);
playModule('ExpoCalendar', {
  requestCalendarPermissionsAsync: allowed,
  createEventInCalendarAsync: calendarDialog,
});

// A string as a component makes React create a native view of that type. The registry in
// renderer.ts accepts such names although no library has registered them.
play('react-native-pdf', { default: 'Pdf' });
play('react-native-webview', { WebView: 'WebView' });
jest.doMock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));

/**
 * A string alone would give the ref a plain native view without the map's methods, so a component
 * supplies the two as no-ops. The other properties go on to the 'Map' view, where they can be
 * read.
 */
function PhoneMap({ ref, ...props }: RefAttributes<object>) {
  useImperativeHandle(ref, () => ({ animateToRegion: nothing, animateCamera: nothing }));
  return createElement('Map', props);
}
play('react-native-maps', { default: PhoneMap, Marker: 'Marker' });

const listMeasures = '@shopify/flash-list/dist/recyclerview/utils/measureLayout';
const sized = (height: number) => () => ({ x: 0, y: 0, width: windowSize.width, height });
// There is no layout here, so the list gets its sizes from these functions: a window 844 high and
// items of 100, which leaves room for about eight and a half rows. The measures not named keep
// their real code.
jest.doMock(listMeasures, () => ({
  ...jest.requireActual(listMeasures),
  measureParentSize: sized(windowSize.height),
  measureFirstChildLayout: sized(windowSize.height),
  measureItemLayout: sized(100),
}));

// The store outlives a start of the application here, as it would not on a phone.
export const emptyStore = { type: 'A_NEW_START' };
// Wraps the reducer of every store made through configureStore. Given `emptyStore`, the reducer
// receives undefined as its state and so returns its initial one. The comparison is by identity:
// dispatch the exported object itself, since a copy with the same type would leave the state as it
// is. The reducer must be a function, not an object of slices, because it is called directly.
jest.doMock('@reduxjs/toolkit', () => {
  const toolkit = jest.requireActual('@reduxjs/toolkit');
  return {
    ...toolkit,
    configureStore: ({ reducer, ...options }: { reducer: Reducer }) =>
      toolkit.configureStore({
        ...options,
        reducer: (state: unknown, action: typeof emptyStore) =>
          reducer(action === emptyStore ? undefined : state, action),
      }),
  };
});
