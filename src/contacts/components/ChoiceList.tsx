import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckboxRow } from '@/components/inputs/CheckboxRow';
import { AppText } from '@/components/text/AppText';
import { SelectAllButton } from './SelectAllButton';

type ChoiceListProps = {
  caption: string;
  options: readonly { id: number; name?: string | null }[];
  isChosen: (id: number) => boolean;
  onToggle: (id: number) => void;
  /** Gets the ids of all options, or none. */
  onAll: (ids: number[]) => void;
};

/** Boxes to tick, under a switch for all of them that doesn't follow the single ticks. */
export function ChoiceList({ caption, options, isChosen, onToggle, onAll }: ChoiceListProps) {
  const [isAll, setIsAll] = useState(false);
  const turn = () => {
    setIsAll(!isAll);
    onAll(isAll ? [] : options.map(({ id }) => id));
  };
  return (
    <View>
      <View style={styles.head}>
        <AppText variation="smallText" style={styles.caption}>
          {caption}
        </AppText>
        <SelectAllButton isOn={isAll} onPress={turn} />
      </View>
      {options.map(({ id, name }) => (
        <CheckboxRow key={id} title={name ?? ''} isChecked={isChosen(id)} onPress={() => onToggle(id)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  caption: { flex: 1 },
});
