import type { GestureResponderEvent, ViewProps } from 'react-native';
import { endTap, isSecondTap } from './doubleTap';

const touchOf = ({ nativeEvent }: GestureResponderEvent) => ({
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
  time: nativeEvent.timestamp,
});

/** For the outermost view, which every touch passes, those in windows too: it keeps second taps to itself. */
export const tapGuard: ViewProps = {
  onStartShouldSetResponderCapture: event => isSecondTap(touchOf(event)),
  onTouchEnd: event => endTap(touchOf(event)),
  onTouchCancel: () => endTap(),
};
