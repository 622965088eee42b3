// The phone has a clock of its own, which stands still while the machine works: a busy one changes nothing.
import { setImmediate as machineIsDone } from 'node:timers/promises';
import { fault, readTexts } from './faults';
import { answerRequests, network } from './phone/network';
import { display, send, type View, windowSize } from './phone/renderer';
import { allViews, isSpinner, placeOf, shownViews } from './phone/views';
import { playWindows } from './phone/windows';

const FRAME_MS = 50;
/** Longer than a pause in typing, shorter than the step of a countdown. */
const CALM_MS = 900;
/** A failed read has been tried again three times long before this. */
const PATIENCE_MS = 30_000;

let isDrawn = false;
display.onDrawn = () => {
  isDrawn = true;
  playWindows(fault);
};

const laidOut = new Set<number>();
const layout = { x: 0, y: 0, width: windowSize.width, height: 700 };

function layOut(view: View) {
  if (!view.props.onLayout || laidOut.has(view.tag)) return;
  laidOut.add(view.tag);
  send(view, 'topLayout', { layout });
}

const loaded = new Set<number>();

/** Every picture arrives at once. */
function load({ tag, type, fiber }: View) {
  if (!type.includes('ExpoImage') || loaded.has(tag)) return;
  loaded.add(tag);
  (fiber.memoizedProps?.onLoad as ((event: object) => void) | undefined)?.({ nativeEvent: { source: {} } });
}

async function frame() {
  await answerRequests();
  await machineIsDone();
  try {
    jest.advanceTimersByTime(FRAME_MS);
  } catch (error) {
    fault(error);
  }
  await machineIsDone();
  if (!isDrawn) return;
  isDrawn = false;
  readTexts();
  for (const view of allViews()) {
    layOut(view);
    load(view);
  }
}

/** Lets the phone's time pass until nothing is asked, nothing new is drawn, and no spinner shows. */
export async function rest() {
  let [calm, lastAsked] = [0, 0];
  for (let time = 0; time < PATIENCE_MS; time += FRAME_MS) {
    const [sent, made] = [network.sent - network.waiting.length, display.made];
    await frame();
    if (network.sent > sent) lastAsked = time;
    calm = network.sent > sent || display.made > made ? 0 : calm + FRAME_MS;
    if (calm < CALM_MS) continue;
    if (network.held.length > 0 || !shownViews().some(isSpinner)) return;
    calm = 0;
  }
  for (const spinner of shownViews().filter(isSpinner)) fault(`A spinner stays: ${placeOf(spinner)}.`);
  if (lastAsked > PATIENCE_MS - CALM_MS) fault('It never stops asking the platform.');
}
