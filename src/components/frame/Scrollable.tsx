import type { PropsWithChildren } from 'react';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';

/** The content of a form, whose focused field stays above the keyboard. */
export const Scrollable = ({ children }: PropsWithChildren) => (
  <KeyboardScrollView
    bounces={false}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={{ flexGrow: 1 }}
  >
    {children}
  </KeyboardScrollView>
);
