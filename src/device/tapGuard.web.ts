import { endTap, isSecondTap } from './doubleTap';

const touchOf = ({ clientX, clientY, timeStamp }: PointerEvent) => ({
  x: clientX,
  y: clientY,
  time: timeStamp,
});

let isIgnored = false;

const watchers = {
  pointerdown: (event: PointerEvent) => {
    isIgnored = isSecondTap(touchOf(event));
  },
  pointerup: (event: PointerEvent) => endTap(touchOf(event)),
  pointercancel: () => endTap(),
  click: (event: MouseEvent) => {
    // A click of the keyboard or of a screen reader counts no taps.
    if (!isIgnored || event.detail === 0) return;
    event.preventDefault();
    event.stopPropagation();
  },
};

// The tests' window hears nothing.
for (const [type, watcher] of Object.entries(watchers)) {
  globalThis.addEventListener?.(type, watcher as EventListener, true);
}

/** In a browser a press comes as a click, which is stopped on its way. */
export const tapGuard = {};
