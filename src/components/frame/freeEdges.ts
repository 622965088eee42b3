import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * True below a frame that already keeps free what the phone's own bars cover, false in a window of its own,
 * and undefined on a screen that has no frame yet.
 */
export const EdgesAreFree = createContext<boolean | undefined>(undefined);

/** True on the screens above a bar of tabs, which keeps the bottom free by itself. */
export const StandsOnTabs = createContext(false);

/** What a tab's icon and label need, however small the phone, above the phone's own buttons. */
export const leastBarHeight = 60;

/** The space that a frame at this place must keep free at its top and bottom. */
export function useFreeEdges() {
  const { top, bottom } = useSafeAreaInsets();
  const areFree = useContext(EdgesAreFree);
  const standsOnTabs = useContext(StandsOnTabs);
  if (areFree) return { paddingTop: 0, paddingBottom: 0 };
  return { paddingTop: top, paddingBottom: areFree === undefined && standsOnTabs ? 0 : bottom };
}
