// A change is over with its answer: from then on it can be made again, however long the reads behind it take.
import { isDeepStrictEqual } from 'node:util';
import { fault } from './faults';
import { type ControlState, hand, type Step } from './hands';
import { network } from './phone/network';
import { type Change, changes } from './platform';
import { rest } from './time';

const contentOf = ({ method, path, query, body }: Change) => [method, path, query, body];

/** Ends a visit that has shown what it was for. */
export const enough = new Error('The rest is left to other visits.');

/**
 * Has the platform refuse the nth change of the visit, makes it again, and once more after its success. What is read
 * between an answer and the next step stays open.
 */
export function tryAgain(nth: number, reopen: () => Promise<void>) {
  const steps: Step[] = [];

  /** Takes the way to the change anew, from the last step that is still there. */
  async function retake(change: Change, after: 'refusal' | 'success') {
    const tell = (why: string) => {
      fault(`After its ${after}, ${change.method} ${change.path} isn't sent again: ${why}.`);
      throw enough;
    };
    network.holdsReads = false;
    const before = changes.sent.length;
    const last = (...states: ControlState[]) => steps.findLastIndex(({ state }) => states.includes(state()));
    const offered = last('open', 'busy');
    const from = offered < 0 ? last('locked') : offered;
    const isReopened = from < 0;
    if (isReopened) await reopen().catch(() => {});
    for (const step of steps.slice(Math.max(from, 0))) {
      const { words, state, act } = step;
      // A decision waits a few seconds until its outcome shows.
      for (let rests = 0; after === 'success' && state() === 'busy' && rests < 12; rests++) await rest();
      const now = state();
      // What was done may be done for good, and a form may open only with what has been saved.
      const awaitsRecord = now === 'locked' && (isReopened || step !== steps.at(-1));
      if (after === 'success' && (now === 'gone' || awaitsRecord)) return;
      if (now !== 'open') tell(`"${words}" is ${now}`);
      await act();
    }
    const sent = changes.sent.slice(before);
    const isSent = sent.some(
      other => after === 'success' || isDeepStrictEqual(contentOf(other), contentOf(change)),
    );
    if (!isSent) tell(sent.length > 0 ? 'something else is' : 'the press is ignored');
  }

  changes.isRefused = index => {
    if (index >= nth) network.holdsReads = true;
    return index === nth;
  };
  hand.onStep = async step => {
    steps.push(step);
    const change = changes.sent[nth];
    if (!change) return;
    hand.onStep = async () => {};
    await retake(change, 'refusal');
    changes.isRefused = () => true;
    await retake(change, 'success');
    throw enough;
  };
}
