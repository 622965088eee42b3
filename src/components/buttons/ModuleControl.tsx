import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import { type Modules, useModulesManagement } from '@/core/modules';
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
  // Read once, as the caller's copy is: the two then move together.
  const [isOn, setIsOn] = useState<boolean>();
  if (modules?.some(({ id }) => id === module) && isOn === undefined) setIsOn(isModuleEnabled(module));
  const [isSending, setIsSending] = useState(false);
  // A refusal comes later, when the caller's first function knows an old state.
  const latest = useRef(onToggle);
  latest.current = onToggle;

  const move = (position: boolean) => {
    setIsOn(position);
    latest.current?.();
  };
  // What came of a press only the list can tell: it may be refused, lose its answer, or come after somebody else's.
  const [wasPressed, setWasPressed] = useState(false);
  useEffect(() => {
    if (wasPressed && !isSending && isOn !== isModuleEnabled(module)) move(!isOn);
  });
  const change = (position: boolean) => {
    setWasPressed(true);
    setIsSending(true);
    move(position);
    toggleModule(module, { to: position, onSettled: () => setIsSending(false) });
  };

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
        disabled={isOn === undefined || isSending}
        toggleSwitch={change}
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
