import type { GestureResponderEvent, ViewProps } from 'react-native';
import { endTap, startTap } from './doubleTap';

const touchOf = ({ nativeEvent }: GestureResponderEvent) => ({
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
  time: nativeEvent.timestamp,
});

type Ancestor = { parentElement: Ancestor | null; getScrollResponder?(): { _isAnimating?(): boolean } };

/** On an iPhone a rolling list stops by a touch, and keeps it from its rows. Android cancels such a touch. */
function stopsList({ target }: GestureResponderEvent) {
  let view = target as unknown as Ancestor | null;
  while (view && !view.getScrollResponder?.()._isAnimating?.()) view = view.parentElement;
  return Boolean(view);
}

/** For the outermost view, which every touch passes, those in windows too: it keeps second taps to itself. */
export const tapGuard: ViewProps = {
  onStartShouldSetResponderCapture(event) {
    const isSecond = startTap(touchOf(event));
    if (stopsList(event)) endTap();
    return isSecond;
  },
  onTouchEnd: event => endTap(touchOf(event)),
  onTouchCancel: () => endTap(),
};
