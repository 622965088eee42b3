import { ScrollView } from 'react-native';
import type { KeyboardScrollViewProps } from './KeyboardScrollView';

/** A browser keeps the focused field in view by itself, and its window ends where the keyboard begins. */
export const KeyboardScrollView = ({ foot, bottomOffset, ...props }: KeyboardScrollViewProps) => (
  <>
    <ScrollView {...props} />
    {foot}
  </>
);
