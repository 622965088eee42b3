/** For a scrolling view. */
export const dragHidesKeyboard = { keyboardDismissMode: 'on-drag' } as const;
