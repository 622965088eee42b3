import { AlertHelper } from '@/core/alerts';
import { logFailure } from '@/core/log';
import { openAddress, openLater } from './openAddress';

/** Only such an address from the server is ever loaded: others could name the phone's own files, or run a script. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address);

/** Opens an address that the application has made itself; false when the phone can't. */
export async function openOwnLink(address: string) {
  try {
    await openAddress(address);
    return true;
  } catch (error) {
    logFailure(error);
    return false;
  }
}

/** Opens an address from the server or from a user, if it is a page, a number or a mailbox; else says so. */
export async function openLink(address?: string | null) {
  const isOpened = address && /^(https?:\/\/|tel:|mailto:)/i.test(address) && (await openOwnLink(address));
  if (!isOpened) AlertHelper.showError();
}

/** Opens the page whose address the answer brings. Call it with the press: later a browser opens nothing. */
export async function openAnswer(answer: Promise<string | null | undefined>) {
  const page = openLater();
  try {
    const address = await answer;
    if (!isWebAddress(address)) throw new Error('The answer holds no address.');
    await page.open(address);
  } catch (failure) {
    page.cancel();
    throw failure;
  }
}
