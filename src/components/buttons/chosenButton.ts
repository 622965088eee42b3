import { Platform } from 'react-native';

/** The role and state of a button that stays chosen. Phones call it selected, browsers pressed. */
export const chosenButton = (isChosen: boolean) =>
  ({ role: 'button', [Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected']: isChosen }) as const;
