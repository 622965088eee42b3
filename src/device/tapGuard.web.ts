import { endTap, isSecondTap } from './doubleTap';

const touchOf = ({ clientX, clientY, timeStamp }: PointerEvent) => ({
  x: clientX,
  y: clientY,
  time: timeStamp,
});

let isIgnored = false;

const keepOut = (event: Event) => isIgnored && event.stopPropagation();

const watchers = {
  pointerdown: (event: PointerEvent) => {
    isIgnored = isSecondTap(touchOf(event));
  },
  pointerup: (event: PointerEvent) => endTap(touchOf(event)),
  pointercancel: () => endTap(),
  // The toolkit's drags: to a sheet that is still rising, the end of one is a reason to go.
  touchstart: keepOut,
  touchmove: keepOut,
  touchend: keepOut,
  touchcancel: keepOut,
  mouseup: keepOut,
  mousedown: (event: MouseEvent) => {
    keepOut(event);
    // The focus stays where the first tap has led it, and the keyboard with it.
    if (isIgnored && !document.activeElement?.contains(event.target as Node)) event.preventDefault();
  },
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
