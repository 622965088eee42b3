import { Platform } from 'react-native';
import { platformAddress } from '@/core/config/addresses';
import { applicationVersion } from '@/device/application';

type StoreVersion = { version: string; storeUrl: string };

const parts = (version: string) => version.split('.').map(Number);

export function isNewer(version: string, than: string) {
  const [ours, theirs] = [parts(than), parts(version)];
  const at = theirs.findIndex((part, index) => part !== (ours[index] ?? 0));
  return at >= 0 && (theirs[at] ?? 0) > (ours[at] ?? 0);
}

/** Where the application store offers a newer version, if it does. */
export async function newerStoreVersion() {
  const answer = await fetch(`${platformAddress}/pages/store-version/${Platform.OS}`);
  const { version, storeUrl } = (await answer.json()) as StoreVersion;
  return isNewer(version, applicationVersion) ? storeUrl : undefined;
}
