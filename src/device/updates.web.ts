import { useEffect, useState } from 'react';
import { onOutside } from './outside.web';
import type { UpdateOutcome } from './updates';

// A browser always loads the newest code.
export const synchronizeCode = async (_onInstalled: () => void): Promise<UpdateOutcome> => 'upToDate';

export function useDownloadPercentage() {
  const [percentage, setPercentage] = useState<number>();
  useEffect(() => onOutside('download', setPercentage), []);
  return percentage;
}
