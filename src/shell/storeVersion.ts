import { Platform } from 'react-native';
import { outsideHttp } from '@/core/client';
import { platformAddress } from '@/core/config/addresses';
import type { FromServer } from '@/core/records';
import { applicationVersion } from '@/device/application';

type StoreVersion = FromServer<{ version: string; storeUrl: string }>;

const parts = (version: string) => version.split('.').map(Number);

function isNewer(version: string, than: string) {
  const [ours, theirs] = [parts(than), parts(version)];
  const at = theirs.findIndex((part, index) => part !== (ours[index] ?? 0));
  return at >= 0 && (theirs[at] ?? 0) > (ours[at] ?? 0);
}

/** Where the application store offers a newer version, if it does. */
export async function newerStoreVersion() {
  const { data } = await outsideHttp.get<StoreVersion>(
    `${platformAddress}/pages/store-version/${Platform.OS}`,
  );
  return data.version && data.storeUrl && isNewer(data.version, applicationVersion)
    ? data.storeUrl
    : undefined;
}
