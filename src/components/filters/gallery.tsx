import { useState } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/Text';
import {
  FilterListKind,
  LeaseArchiveSharedSortOptions,
  LeasesArchiveFilter,
  propertiesSharedSortOptions,
  unitsFilterOptions,
} from '@/data/catalogs';
import type { FilterStatusValue } from './AppDropDownSortFilter';
import { KivoSearchInputWithFilter } from './KivoSearchInputWithFilter';
import { MainRadioButton } from './MainRadioButton';

function Statuses({ kind, single }: { kind: number; single?: boolean }) {
  const [search, setSearch] = useState('');
  const [statuses, setStatuses] = useState<FilterStatusValue>([]);
  return (
    <View style={{ gap: 8 }}>
      <KivoSearchInputWithFilter
        inputOptions={{ value: search, onChangeText: setSearch }}
        tabTitle={kind}
        filterStatusArray={[statuses, setStatuses]}
        isMultiselect={!single}
        isCheckBox={!single}
      />
      <Text>{JSON.stringify({ search, statuses })}</Text>
    </View>
  );
}

function Units() {
  const [told, setTold] = useState<string[]>([]);
  const tell = (name: string) => (choice?: unknown) =>
    setTold(before => [...before, `${name} ${JSON.stringify(choice ?? '').slice(0, 120)}`]);
  return (
    <View style={{ gap: 8 }}>
      <KivoSearchInputWithFilter
        tabTitle="PropertiesList"
        hasFilter={false}
        hasPropertiesFilter
        propertyFilterOptions={{
          activeTab: 'units',
          sortOptions: propertiesSharedSortOptions,
          filterMultiOptions: unitsFilterOptions,
          onSelectSortCB: tell('sort'),
          onSelectMultiOptionsCB: tell('filter'),
          onApplyPressCB: tell('reload'),
        }}
      />
      <Text>{told.join('\n')}</Text>
    </View>
  );
}

export default {
  requests: () => <Statuses kind={FilterListKind.REQUESTS_TAB} />,
  dues: () => <Statuses kind={FilterListKind.MY_DUES} single />,
  units: Units,
  archive: (
    <KivoSearchInputWithFilter
      tabTitle="archive"
      hasFilter={false}
      hasPropertiesFilter
      propertyFilterOptions={{
        activeTab: 'archive',
        sortOptions: LeaseArchiveSharedSortOptions,
        filterMultiOptions: LeasesArchiveFilter,
      }}
    />
  ),
  searchOnly: <KivoSearchInputWithFilter hasFilter={false} />,
  radio: (
    <View>
      <MainRadioButton label="المدراء" value="manager" checked />
      <MainRadioButton label="الملاك" value="owner" styleContainer={{ flexDirection: 'row-reverse' }} />
    </View>
  ),
};
