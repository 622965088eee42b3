import {
  CommonActions,
  NavigationContainerRefContext,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useContext, useState } from 'react';

type State = NavigationState | PartialState<NavigationState>;
type Opener = { name: string; source?: string; target?: string };

const inFront = ({ routes, index = routes.length - 1 }: State) => routes[index];

/** The screen right under another is the one that opened it, be it inside a tab or another stack. */
function openerOf(screen: string, state: State): Opener | undefined {
  const place = state.routes.findIndex(({ key }) => key === screen);
  if (place === -1) {
    const inner = inFront(state)?.state;
    return inner && openerOf(screen, inner);
  }
  let holder = state;
  let route = state.routes[place - 1];
  while (route?.state) {
    holder = route.state;
    route = inFront(holder);
  }
  return route && { name: route.name, source: route.key, target: holder.key };
}

/**
 * Goes back to the very screen that opened this one, and adds to its parameters. False: it is gone, like a form that was
 * saved meanwhile.
 */
export function useReturnToOpener() {
  const container = useContext(NavigationContainerRefContext);
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { key } = useRoute();
  const findOpener = () => {
    const state = container?.getRootState() ?? navigation.getState();
    return state && openerOf(key, state);
  };
  const [opener] = useState(findOpener);

  return (routeName: string, params: object) => {
    const { name, source, target } = findOpener() ?? {};
    const isThere = name === routeName && source === opener?.source;
    if (isThere) navigation.dispatch({ ...CommonActions.setParams(params), source, target });
    navigation.goBack();
    return isThere;
  };
}
