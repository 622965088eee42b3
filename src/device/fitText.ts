import type { LayoutChangeEvent } from 'react-native';

/** A phone shrinks a text to its line by itself. */
export const fitText: ((event: LayoutChangeEvent) => void) | undefined = undefined;
