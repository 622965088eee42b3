import { Platform, Share } from 'react-native';
import { inSystemWindow } from './windows';

export type Shared = { title: string; message: string; url?: string };

/** Opens the phone's share sheet. Android shares one text; on an iPhone the address goes beside it. */
export function share({ title, message, url }: Shared) {
  const content =
    Platform.OS === 'android'
      ? { title, message: [message, url].filter(Boolean).join('\n') }
      : { title, message, url };
  return inSystemWindow(() => Share.share(content));
}
