import { useEffect } from 'react';
import { onOutside } from './outside.web';

/** Tokens come as events of the window. */
export function Captcha({ onToken }: { onToken: (token: string) => void }) {
  useEffect(() => onOutside('captcha', onToken), [onToken]);
  return null;
}
