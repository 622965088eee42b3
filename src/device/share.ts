import { Share } from 'react-native';
import { inSystemWindow } from './windows';

export type Shared = { title: string; message: string; url?: string };

/** Opens the phone's share sheet. */
export const share = (content: Shared) => inSystemWindow(() => Share.share(content));
