import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { TopTabSelector } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { EndlessList } from '@/components/lists/EndlessList';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { NoData } from '@/components/lists/NoData';
import { Spinner } from '@/components/Spinner';
import { gutter, rV, WP } from '@/core/theme/scale';
import { leaveBreadcrumb } from '@/device/crashReports';
import { PropertyItem } from '@/properties/components/PropertyItem';
import { useGetProperties } from '@/properties/data/propertyPicker';
import {
  assignedAmong,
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
export function ContactAssignToProperties({ oldData, ...props }: Props) {
  useEffect(() => leaveBreadcrumb('Listing properties filter: 0'), []);
  const start = selectionOf(oldData);
  return <Picker key={JSON.stringify(start)} start={start} {...props} />;
}

const tabs = [
  { ids: 'selectedCommunitiesIDS', all: 'isAllCommunitesSelected' },
  { ids: 'selectedBuildingsIDS', all: 'isAllBuildingsSelected' },
] as const;

type Edit = (selection: PropertySelection) => PropertySelection;

const after = (edits: Edit[], start: PropertySelection) => edits.reduce((now, edit) => edit(now), start);

function Picker({ setBody, contact_id, ...props }: Omit<Props, 'oldData'> & { start: PropertySelection }) {
  const { t } = useTranslation();
  const [tab, setTab] = useState<0 | 1>(0);
  const { ids, all } = tabs[tab];
  const [searchText, setSearchText] = useState<string>();
  const list = useGetProperties({ filter: tab, searchText, contact_id });

  // The user may begin before all that is assigned has been read, so the edits are kept apart from it.
  const [start] = useState(props.start);
  const [edits, setEdits] = useState<Edit[]>([]);
  const edit = (next: Edit) => setEdits(earlier => [...earlier, next]);
  const assigned = useAssignedPropertyIds(contact_id);
  const isKnown = contact_id === undefined || assigned.data !== undefined;

  const report = useEffectEvent(setBody);
  useEffect(() => {
    if (isKnown) report(after(edits, { ...start, ...assigned.data }));
  }, [isKnown, edits, start, assigned.data]);

  const shown = after(edits, {
    ...start,
    ...(isKnown ? assigned.data : { [ids]: assignedAmong(list.data) }),
  });
  const isAll = shown[all];
  const onSelectPress = (item: { id: number }) => {
    const id = Number(item.id);
    const added = shown[ids].includes(id) ? [] : [id];
    edit(now => ({ ...now, [ids]: [...now[ids].filter(other => other !== id), ...added] }));
  };
  const onAllPress = () => edit(now => ({ ...now, [all]: !isAll, [ids]: isAll ? [] : now[ids] }));
  const switchTo = (next: 0 | 1) => {
    setSearchText(undefined);
    setTab(next);
  };

  return (
    <View style={styles.fill}>
      <KivoSearchInputWithFilter
        hasFilter={false}
        inputOptions={{ value: searchText ?? '', onChangeText: setSearchText }}
      />
      <TopTabSelector
        buttons={[0, 1] as const}
        customTitles={[t('communities'), t('buildings')]}
        width={WP(92)}
        state={[tab, switchTo]}
      />
      <View style={styles.aboveList}>
        {assigned.isLoading && list.data && <Spinner style={styles.reading} />}
        {!searchText && <SelectAllButton isOn={isAll} onPress={onAllPress} />}
      </View>
      {!isKnown && !assigned.isFetching && list.data && (
        <LoadFailedLine hasPadding onRetry={assigned.refetch} />
      )}
      <EndlessList
        list={list}
        isNarrowed={Boolean(searchText)}
        empty={<NoData style={styles.none} />}
        onRefresh={null}
        style={styles.fill}
        customBottomPadding={rV(25)}
        customContentContainerStyle={styles.rows}
        renderItem={({ item }) => (
          <PropertyItem
            item={item}
            variant={tab}
            selected={isAll || shown[ids].includes(Number(item.id))}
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
  aboveList: { flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: gutter },
  reading: { marginEnd: 'auto' },
  rows: { gap: rV(25) },
  none: { height: 'auto', marginTop: rV(40) },
});
