import { openAddress } from './openAddress';

const openable = /^(https?|tel|mailto|whatsapp|kivo):/i;

/** Opens an address with the phone's own means; false when it can't or mustn't. */
export async function openLink(address: string) {
  if (!openable.test(address)) return false;
  try {
    await openAddress(address);
    return true;
  } catch (error) {
    console.log(String(error));
    return false;
  }
}
