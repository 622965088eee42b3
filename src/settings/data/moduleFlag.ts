import { useState } from 'react';
import { type Modules, useModulesManagement } from '@/core/modules';

/**
 * Where a `ModuleControl` stands, and its `onToggle`. Read once, as the card reads it: the two then move together.
 * Neither true nor false until the modules have been read.
 */
export function useModuleFlag(module: Modules) {
  const { modules, isModuleEnabled } = useModulesManagement();
  const [isOn, setIsOn] = useState<boolean>();
  if (modules && isOn === undefined) setIsOn(isModuleEnabled(module));
  return [isOn, () => setIsOn(!isOn)] as const;
}
