import { IS_RTL } from './theme/scale';

/** An entry of a fixed table. A change of language starts the application anew, so its name is chosen once. */
export const named = (id: number, english: string, arabic: string) => ({
  id,
  name: IS_RTL ? arabic : english,
});
