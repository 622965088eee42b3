import { type QueryKey, useQueryClient } from '@tanstack/react-query';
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
  /** Whether it is on at the platform now. */
  isOn: (variables: Variables) => Promise<boolean>;
  send: (variables: Variables) => Promise<Answer>;
  refreshes: QueryKey[];
  coversScreen?: boolean;
  /** The answer is missing where nothing had to be sent. */
  onSuccess?: (answer?: Answer) => unknown;
};

/**
 * Such a change. Its caller hears of the end only when the new state has been read: before that, a switch would jump back,
 * and a press on it undo the change.
 */
export function useFlip<Variables extends object, Answer>({
  refreshes,
  coversScreen,
  onSuccess,
  isOn,
  send,
}: Flip<Variables, Answer>) {
  const cache = useQueryClient();
  const read = (queryKey: QueryKey) =>
    cache.refetchQueries({ queryKey, type: 'active' }, { cancelRefetch: false });
  return useChange({
    send({ to, ...rest }: Variables & { to: boolean }) {
      const variables = rest as unknown as Variables;
      return flipTo(
        to,
        () => isOn(variables),
        () => send(variables),
      );
    },
    refreshes,
    coversScreen,
    onSuccess: answer => Promise.all([onSuccess?.(answer), ...refreshes.map(read)]),
  });
}
