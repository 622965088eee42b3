import { fromBefore, onOutside } from './outside.web';

export const initialLink = async () => fromBefore<string>('link');

export const onLink = (handler: (link: string) => void) => onOutside('link', handler);
