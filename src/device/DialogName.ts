/** A phone's screen reader begins a new window with its first text by itself. */
export const DialogName = () => null;
