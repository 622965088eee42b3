import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useAppDispatch } from '@/core/store/store';
import { callOffSignIn } from '@/core/tenancy';
import { type Failure, sendLoginOtpAction, sendRegisterOtpAction } from '../data/account';

type Outcomes = { onSent: (vid?: string) => void; cbErr?: (failure: Failure) => void };

/** Asks for a one-time code, one request at a time. */
export function useCodeRequest(isSignUp?: boolean) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [isSending, setIsSending] = useState(false);
  const isRunning = useRef(false);

  const send = async (body: object, { onSent, cbErr }: Outcomes) => {
    if (isRunning.current) return;
    isRunning.current = true;
    const call = { body, cbErr, setLoader: setIsSending };
    if (isSignUp) await dispatch(sendRegisterOtpAction({ ...call, cb: ({ data }) => onSent(data?.id) }));
    else await dispatch(sendLoginOtpAction({ ...call, cb: ({ data }) => onSent(data?.vid) }));
    isRunning.current = false;
  };

  /** Goes on to the screen that takes the code. */
  const begin = (body: object, { onSent, cbErr }: Partial<Outcomes> = {}) => {
    callOffSignIn();
    return send(body, {
      cbErr,
      onSent: vid => {
        navigation.navigate('OTPScreen', { isSignUp, body: { ...body, vid } });
        onSent?.();
      },
    });
  };

  return { send, begin, isSending };
}
