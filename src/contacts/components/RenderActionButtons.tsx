import { useState } from 'react';
import { Dialog } from '@/components/alerts/Dialog';
import { MainButton } from '@/components/buttons/MainButton';
import { DeactivateUserContent } from './activationPanels';

type Props = {
  text: string;
  /** Starts the request, once the user has confirmed. */
  callApiFunc: () => void;
  /** With it the screen is left at once, without waiting for the answer. */
  navigation?: { goBack(): void };
  disabled: boolean;
  /** The request is under way. */
  isChanging: boolean;
};

/** The button that deactivates an account, after asking. */
export function RenderActionButtons({ text, callApiFunc, navigation, disabled, isChanging }: Props) {
  const [isAsking, setIsAsking] = useState(false);
  const close = () => setIsAsking(false);
  if (isAsking && disabled) close();
  const confirm = () => {
    // The dialog can still be pressed while it fades.
    if (!isAsking) return;
    callApiFunc();
    close();
    navigation?.goBack();
  };
  return (
    <>
      <MainButton
        variation={disabled ? 'textSolid' : 'textBordered_red'}
        title={text}
        disabled={disabled}
        loading={isChanging}
        onPress={() => setIsAsking(true)}
      />
      <Dialog visible={isAsking} onRequestClose={close} onTouchOutside={close}>
        <DeactivateUserContent onYesPress={confirm} onNoPress={close} />
      </Dialog>
    </>
  );
}
