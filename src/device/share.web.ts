import { saveToClipBoard } from '@/core/clipboard';
import type { Shared } from './share';

/** Browsers on a desk have no share sheet: there the text is copied. */
export async function share({ title, message, url }: Shared) {
  if (!navigator.share) return saveToClipBoard([message, url].filter(Boolean).join('\n'));
  await navigator.share({ title, text: message, url }).catch(error => {
    if (error.name !== 'AbortError') throw error;
  });
}
