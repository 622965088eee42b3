import { onOutside } from './outside.web';
import type { QuickAction } from './quickActions';

export const installQuickAction = ({ id, link }: QuickAction, onChosen: (link: string) => void) =>
  onOutside<string>('quick-action', chosen => {
    if (chosen === id) onChosen(link);
  });
