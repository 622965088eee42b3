import type { MutationScope, QueryKey } from '@tanstack/react-query';
import { i18n } from '@/localization/i18n';
import { AlertHelper } from './alerts';
import { useChange } from './change';

/**
 * Sends a request that names no new state: the platform turns over the one that it has. So that one is read first.
 * Where somebody else has been quicker, the request would undo what it is to do, and stays.
 */
export async function flipTo<Answer>(to: boolean, isOn: () => Promise<boolean>, send: () => Promise<Answer>) {
  if ((await isOn()) !== to) return send();
  AlertHelper.showMessage('success', i18n.t('common.alreadyDone'));
}

type Flip<Variables, Answer> = {
  /** Whether it is on at the platform now. Not for requests that name the new state. */
  isOn?: (variables: Variables) => Promise<boolean>;
  send: (variables: Variables & { to: boolean }) => Promise<Answer>;
  refreshes: QueryKey[];
  contested?: QueryKey[];
  coversScreen?: boolean;
  /** Names the record where another screen may still be turning it: the state that counts is the one after that. */
  scope?: MutationScope;
  /**
   * Puts the new state into the record and its rows: it may be long until these are read again. The answer is missing where
   * nothing had to be sent.
   */
  onSuccess: (answer: Answer | undefined, variables: Variables & { to: boolean }) => unknown;
};

/** A change that switches something on or off. The user may turn it back as soon as it is answered. */
export function useFlip<Variables extends object, Answer>({
  isOn,
  send,
  ...options
}: Flip<Variables, Answer>) {
  type Call = Variables & { to: boolean };
  const change = useChange({
    ...options,
    send: (call: Call): Promise<Answer | undefined> =>
      isOn
        ? flipTo(
            call.to,
            () => isOn(call),
            () => send(call),
          )
        : send(call),
  });

  return {
    ...change,
    /** Where a switch stands: where it is being put, else as its record says. */
    position: (stored: boolean) => (change.isPending ? change.variables.to : stored),
  };
}
