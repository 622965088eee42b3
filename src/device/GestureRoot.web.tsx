import type { PropsWithChildren } from 'react';

/** A browser needs no such root, and starts faster without the gestures of screens not yet opened. */
export const GestureRoot = ({ children }: PropsWithChildren) => children;
