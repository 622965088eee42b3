import { useState } from 'react';
import { type Modules, useModulesManagement } from '@/core/modules';

/** Where a `ModuleControl` stands, and its `onToggle`. Read once, as the card reads it: the two then move together. */
export function useModuleFlag(module: Modules) {
  const { modules, isModuleEnabled } = useModulesManagement();
  const [isOn, setIsOn] = useState<boolean>();
  if (modules && isOn === undefined) setIsOn(isModuleEnabled(module));
  return [Boolean(isOn), () => setIsOn(!isOn)] as const;
}
