import { Share } from 'react-native';

export type Shared = { title: string; message: string; url?: string };

/** Opens the phone's share sheet. */
export const share = (content: Shared) => Share.share(content);
