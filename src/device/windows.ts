// What stands above an iPhone's screens. Other systems stack windows by themselves: nothing waits there.
import { Platform } from 'react-native';

/** How long a window of ours takes to come or go. */
export const MOVE_MS = 200;

// UIKit tells nobody when a window that was taken away, or one of the system's, has gone.
const GONE_MS = 400;

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

let ownWindows = 0;
let systemWindow: symbol | undefined;
const watchers = new Set<(isShown: boolean) => void>();

/** True while nothing stands above the screens, and nothing is still leaving. */
export const isScreenFree = () => ownWindows === 0 && !systemWindow;

/** Gives a window that is leaving the time to go. */
export async function willScreenBeFree() {
  if (!isScreenFree()) await pause(MOVE_MS + 2 * GONE_MS);
  return isScreenFree();
}

/** Counts a window of ours; the function it returns says that the window was taken away. */
export function countWindow() {
  ownWindows += 1;
  return () => void setTimeout(() => ownWindows--, GONE_MS);
}

/** Hears when a window of the system is about to come, and when it has gone. */
export function watchSystemWindow(watcher: (isShown: boolean) => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

function setSystemWindow(next?: symbol) {
  systemWindow = next;
  for (const watcher of watchers) watcher(Boolean(next));
}

/**
 * Shows a window of the system (a picker, the camera, the share sheet), whatever of ours is open or leaving.
 * `show` settles when the user has done with it.
 */
export async function inSystemWindow<Result>(show: () => Promise<Result>) {
  if (Platform.OS !== 'ios') return show();
  const wait = isScreenFree() ? 50 : GONE_MS;
  const own = Symbol('system window');
  setSystemWindow(own);
  try {
    await pause(wait);
    // Again, for the windows that the same press has opened.
    setSystemWindow(own);
    return await show();
  } finally {
    setTimeout(() => systemWindow === own && setSystemWindow(), GONE_MS);
  }
}
