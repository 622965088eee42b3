import { DeviceEventEmitter } from 'react-native';

export const EVENTS = Object.freeze({ SHOW_MAINTENANCE_SCREEN: 'showMaintenanceScreen' });

/** Registers a handler on the application's own event bus; the result removes just this registration. */
export function addCustomEventListener(event: string, handler: () => void) {
  const subscription = DeviceEventEmitter.addListener(event, handler);
  return () => subscription.remove();
}

export const raiseCustomEvent = (event: string) => DeviceEventEmitter.emit(event);
