import { endTap, isSecondTap, startTap } from './doubleTap';

const touchOf = ({ clientX, clientY, timeStamp }: MouseEvent) => ({
  x: clientX,
  y: clientY,
  time: timeStamp,
});

/** The latest touches. */
let touches: ReturnType<typeof touchOf>[] = [];
let isIgnored = false;

const keepOut = (event: Event) => isIgnored && event.stopPropagation();

const watchers = {
  pointerdown: (event: PointerEvent) => {
    const touch = touchOf(event);
    touches = [touch, ...touches.slice(0, 9)];
    isIgnored = isSecondTap(touch);
  },
  // The toolkit's drags: to a sheet that is still rising, the end of one is a reason to go.
  touchstart: keepOut,
  touchmove: keepOut,
  touchend: keepOut,
  touchcancel: keepOut,
  mouseup: keepOut,
  mousedown: (event: MouseEvent) => {
    isIgnored = touches[0] !== undefined && isSecondTap(touches[0]);
    keepOut(event);
    // The focus stays where the first tap has led it, and the keyboard with it.
    if (isIgnored && !document.activeElement?.contains(event.target as Node)) event.preventDefault();
  },
  // A touch that has scrolled, or stopped a list, brings no click.
  click: (event: MouseEvent) => {
    // A click of the keyboard or of a screen reader counts no taps.
    if (event.detail === 0) return;
    const end = touchOf(event);
    // A busy browser tells of the next touch first. The click bears the time at which its own one ended.
    const isSecond = startTap(touches.find(({ time }) => time <= end.time) ?? end);
    endTap(end);
    if (!isSecond) return;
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
