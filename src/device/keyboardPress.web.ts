import type { KeyboardEvent } from 'react';

const rolesByKey: Record<string, string[]> = {
  Enter: ['link'],
  ' ': ['checkbox', 'radio', 'switch', 'tab'],
};

/** For the outermost view. By itself the toolkit lets these keys press buttons only. */
export const keyboardPress = {
  onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    const element = event.target as HTMLElement;
    if (!rolesByKey[event.key]?.includes(element.role ?? '')) return;
    event.preventDefault();
    if (!event.repeat) element.click();
  },
};
