import { useIsMutating } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import { useHasBeen } from '@/components/useHasBeen';
import { type Modules, modulesKey, useModulesManagement } from '@/core/modules';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS } from '@/core/theme/scale';
import { Switch } from './Switch';

type ModuleControlProps = {
  module: Modules;
  text: { title: string; subtitle?: string };
  /** Called whenever the switch moves: also when it goes back, because the platform has refused. */
  onToggle?: () => void;
  styleContainer?: StyleProp<ViewStyle>;
};

/** Switches one of the company's modules on or off, for everybody. */
export function ModuleControl({ module, text, onToggle, styleContainer }: ModuleControlProps) {
  const { modules, isModuleEnabled, toggleModule, hasFailed, refetch } = useModulesManagement();
  const stored = modules?.some(({ id }) => id === module) ? isModuleEnabled(module) : undefined;
  // Read once, as the caller's copy is. From a press on both follow the list, which alone can tell what has come of it.
  const [isOn, setIsOn] = useState(stored);
  if (isOn === undefined && stored !== undefined) setIsOn(stored);
  const isSwitching =
    useIsMutating({
      mutationKey: modulesKey,
      predicate: ({ state }) => (state.variables as { id: Modules }).id === module,
    }) > 0;
  const wasPressed = useHasBeen(isSwitching);
  useEffect(() => {
    if (!wasPressed || isOn === stored) return;
    setIsOn(stored);
    onToggle?.();
  });

  return (
    <View style={[styles.card, styleContainer]}>
      <View style={styles.texts}>
        <AppText variation="mediumButton_black">{text.title}</AppText>
        {!!text.subtitle && <AppText variation="smallText">{text.subtitle}</AppText>}
        {hasFailed && <LoadFailedLine onRetry={refetch} />}
      </View>
      <Switch
        aria-label={text.title}
        isEnabled={isOn}
        disabled={isOn === undefined || isSwitching}
        toggleSwitch={to => toggleModule(module, { to })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(12),
    marginHorizontal: gutter,
    padding: rS(16),
    borderRadius: 16,
    backgroundColor: KivoColors.kivo_primary_20,
  },
  texts: { flex: 1, gap: 4 },
});
