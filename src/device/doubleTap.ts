// Many people tap twice where once is enough. The second tap would press what has come under the finger meanwhile.

const QUICK_MS = 400;
/** A finger doesn't hit the same point twice. Two controls side by side are further apart. */
const SPOT = 24;

type Touch = { x: number; y: number; time: number };

/** The tap that the next one may repeat, and whether it has pressed "Back". */
let last: (Touch & { isBack?: boolean }) | undefined;

const isClose = (a: Touch, b: Touch) => Math.hypot(a.x - b.x, a.y - b.y) < SPOT;

/** Whether a touch repeats the tap before it, and is to reach nothing. */
export const isSecondTap = (touch: Touch) =>
  last !== undefined && touch.time - last.time <= QUICK_MS && isClose(touch, last);

/** The same for a tap that is about to press something. */
export function startTap(touch: Touch) {
  const isSecond = isSecondTap(touch);
  last = isSecond && last?.isBack ? undefined : touch;
  return isSecond;
}

/** The end of a tap, or nothing when it has become a scroll or stopped one. */
export function endTap(touch?: Touch) {
  last = touch && last && isClose(touch, last) ? { ...last, ...touch } : undefined;
}

/** For a control that is pressed many times in a row, such as a stepper: the next tap is meant as well. */
export const expectTap = () => endTap();

/** For "Back", which people press until they are where they want to be: after one tap that is ignored, the next counts. */
export const asBack = (goBack: () => void) => () => {
  if (last) last.isBack = true;
  goBack();
};
