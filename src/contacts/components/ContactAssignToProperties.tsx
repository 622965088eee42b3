import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { TopTabSelector } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { EndlessList } from '@/components/lists/EndlessList';
import { Loaded } from '@/components/lists/Loaded';
import { NoData } from '@/components/lists/NoData';
import { gutter, rV, WP } from '@/core/theme/scale';
import { leaveBreadcrumb } from '@/device/crashReports';
import { PropertyItem } from '@/properties/components/PropertyItem';
import { useGetProperties } from '@/properties/data/propertyPicker';
import {
  type PreviousPropertySelection,
  type PropertySelection,
  selectionOf,
  useAssignedPropertyIds,
} from '../data/assignment';
import { SelectAllButton } from './SelectAllButton';

type Props = {
  /** Gets the choice after every change, and first as soon as it is known what was assigned before. */
  setBody: (selection: PropertySelection) => void;
  oldData?: PreviousPropertySelection | null;
  /** The choice begins with what this person is assigned to. */
  contact_id?: number;
};

/** Picks the communities and buildings where a person works or a service is offered. */
export function ContactAssignToProperties({ setBody, oldData, contact_id }: Props) {
  useEffect(() => leaveBreadcrumb('Listing properties filter: 0'), []);
  const start = selectionOf(oldData);
  if (contact_id !== undefined) return <PickerForContact {...{ start, setBody, contact_id }} />;
  return <Picker key={JSON.stringify(start)} start={start} setBody={setBody} />;
}

type PickerProps = Omit<Props, 'oldData'> & { start: PropertySelection };

function PickerForContact({ start, ...props }: Required<PickerProps>) {
  const assigned = useAssignedPropertyIds(props.contact_id);
  return (
    <View style={styles.fill}>
      <Loaded query={assigned}>{ids => <Picker {...props} start={{ ...start, ...ids }} />}</Loaded>
    </View>
  );
}

const tabs = [
  { ids: 'selectedCommunitiesIDS', all: 'isAllCommunitesSelected' },
  { ids: 'selectedBuildingsIDS', all: 'isAllBuildingsSelected' },
] as const;

function Picker({ start, setBody, contact_id }: PickerProps) {
  const { t } = useTranslation();
  const [tab, setTab] = useState<0 | 1>(0);
  const [searchText, setSearchText] = useState<string>();
  const list = useGetProperties({ filter: tab, searchText, contact_id });

  const [selection, setSelection] = useState(start);
  const report = useEffectEvent(setBody);
  useEffect(() => void report(selection), [selection]);

  const { ids, all } = tabs[tab];
  const isAll = selection[all];
  const onSelectPress = (item: { id: number }) => {
    const id = Number(item.id);
    setSelection(now => ({
      ...now,
      [ids]: now[ids].includes(id) ? now[ids].filter(other => other !== id) : [...now[ids], id],
    }));
  };
  const onAllPress = () =>
    setSelection(now => ({ ...now, [all]: !now[all], [ids]: now[all] ? [] : now[ids] }));
  const search = (text: string) => {
    setSearchText(text);
    setSelection(now => ({ ...now, isAllCommunitesSelected: false, isAllBuildingsSelected: false }));
  };
  const switchTo = (next: 0 | 1) => {
    setSearchText(undefined);
    setTab(next);
  };

  return (
    <View style={styles.fill}>
      <KivoSearchInputWithFilter
        hasFilter={false}
        inputOptions={{ value: searchText ?? '', onChangeText: search }}
      />
      <TopTabSelector
        buttons={[0, 1] as const}
        customTitles={[t('communities'), t('buildings')]}
        width={WP(92)}
        state={[tab, switchTo]}
      />
      {!searchText && (
        <View style={styles.all}>
          <SelectAllButton isOn={isAll} onPress={onAllPress} />
        </View>
      )}
      <EndlessList
        list={list}
        empty={<NoData style={styles.none} />}
        onRefresh={null}
        style={styles.fill}
        customBottomPadding={rV(25)}
        customContentContainerStyle={styles.rows}
        renderItem={({ item }) => (
          <PropertyItem
            item={item}
            variant={tab}
            selected={isAll || selection[ids].includes(Number(item.id))}
            setSelected={onSelectPress}
            isSelectionDisabled={isAll}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  all: { paddingHorizontal: gutter },
  rows: { gap: rV(25), paddingTop: rV(6) },
  none: { height: 'auto', marginTop: rV(40) },
});
