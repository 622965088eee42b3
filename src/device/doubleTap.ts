// Many people tap twice where once is enough. The second tap would press what has come under the finger meanwhile.

const QUICK_MS = 400;
/** A finger doesn't hit the same point twice. Two controls side by side are further apart. */
const SPOT = 24;

type Touch = { x: number; y: number; time: number };

let start: Touch | undefined;
let last: Touch | undefined;
let isExpected = false;

const isClose = (a: Touch, b: Touch) => Math.hypot(a.x - b.x, a.y - b.y) < SPOT;

/** For a control that is pressed many times in a row, such as a stepper: the next tap is meant as well. */
export const expectTap = () => {
  isExpected = true;
};

/** Whether a touch that begins is the second tap of a double tap, which is to reach nothing. */
export function isSecondTap(touch: Touch) {
  const isMeant = isExpected || !last || touch.time - last.time > QUICK_MS || !isClose(touch, last);
  isExpected = false;
  start = touch;
  return !isMeant;
}

/** The end of a touch, or nothing when it has become a scroll. */
export function endTap(touch?: Touch) {
  last = touch && start && isClose(touch, start) ? touch : undefined;
}
