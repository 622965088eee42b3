import type { PropsWithChildren } from 'react';
import { SharedStyles } from '@/core/theme/sharedStyles';
import { Dialog } from './Dialog';

type AlertContainerProps = PropsWithChildren<{ visible: boolean; onRequestClose?: () => void }>;

/** The dimmed screen for content that draws its own card. */
export const AlertContainer = (props: AlertContainerProps) => (
  <Dialog {...props} style={SharedStyles.paddingHorizontal} />
);
