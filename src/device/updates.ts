import * as Updates from 'expo-updates';

export type UpdateOutcome = 'upToDate' | 'installed';

/** Fetches a newer application code, if there is one, and starts it at once. */
export async function synchronizeCode(onInstalled: () => void): Promise<UpdateOutcome> {
  if (!Updates.isEnabled) return 'upToDate';
  const { isAvailable } = await Updates.checkForUpdateAsync();
  if (!isAvailable || !(await Updates.fetchUpdateAsync()).isNew) return 'upToDate';
  onInstalled();
  await Updates.reloadAsync();
  return 'installed';
}

/** The percentage of the download under way. */
export function useDownloadPercentage() {
  const { downloadProgress } = Updates.useUpdates();
  return downloadProgress === undefined ? undefined : downloadProgress * 100;
}
