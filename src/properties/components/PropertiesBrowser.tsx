import { type Ref, useCallback, useImperativeHandle, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { TopTabSelector } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import type { FilterChoice, SortChoice } from '@/components/filters/PropertiesSortAndFilterDropDown';
import { useSearchText } from '@/components/forms/useSearchText';
import { EndlessList, type EndlessListProps } from '@/components/lists/EndlessList';
import { TotalLine } from '@/components/lists/TotalLine';
import { WP } from '@/core/theme/scale';
import {
  PropertiesTypes,
  propertiesSharedSortOptions,
  type SortOption,
  unitsFilterOptions,
} from '@/data/catalogs';
import { type PropertiesKind, type PropertiesListOptions, usePropertiesList } from '../data/propertiesList';
import { PropertiesListItem } from './PropertiesListItem';

/** How the lists are sorted, by kind, and what the units are narrowed to. */
type Choices = {
  sorts: { [Kind in PropertiesKind]?: Pick<SortOption, 'sortBy' | 'sortDirection'> };
  units: { status?: number[]; categories?: number[] };
};

/** A search is for one kind. The screen may show another by itself, once something was added. */
export function useSearchOf(kind: PropertiesKind) {
  const searching = useSearchText();
  const [searched, setSearched] = useState(kind);
  if (searched !== kind) {
    setSearched(kind);
    searching.clear();
  }
  return searching;
}

type PropertiesBrowserProps = {
  /** Belongs to the search and filter controls of one screen. */
  name: string;
  /** Each kind has a tab, unless there is only one. */
  kinds: readonly PropertiesKind[];
  kind: PropertiesKind;
  setKind: (kind: PropertiesKind) => void;
  searching: ReturnType<typeof useSearchOf>;
  /** Only what stands in this community or building. */
  communityID?: number;
  buildingID?: number;
  /** Words for a list that is empty without a search or a filter. */
  emptyTexts?: { title: string; subTitle: string };
};

/** The lists of communities, buildings and units, with their search, sort and filter. */
export function PropertiesBrowser({
  name,
  kinds,
  kind,
  setKind,
  searching,
  communityID,
  buildingID,
  emptyTexts,
}: PropertiesBrowserProps) {
  const { t } = useTranslation();
  const { text, setText, search } = searching;

  // Choices count from the moment when the list begins again: by Apply, Clear, a pull or a new search.
  const [chosen, setChosen] = useState<Choices>({ sorts: {}, units: {} });
  const [asked, setAsked] = useState({ search, choices: chosen });
  if (asked.search !== search) setAsked({ search, choices: chosen });

  const { choices } = asked;
  const filter = kind === PropertiesTypes.UNITS ? choices.units : {};
  const isNarrowed = search !== '' || Object.values(filter).some(ids => ids.length > 0);
  const list = useRef<Restartable>(null);
  const begin = () => (choices === chosen ? list.current?.restart() : setAsked({ search, choices: chosen }));

  const chooseSort = ({ sortBy, sortDirection }: SortChoice) =>
    setChosen(now => ({
      ...now,
      // Clear takes back the sorts of all kinds.
      sorts: sortBy && sortDirection ? { ...now.sorts, [kind]: { sortBy, sortDirection } } : {},
    }));
  const chooseFilters = ({ units = [] }: FilterChoice) => {
    const idsOf = (type: string) => units.filter(({ filterType }) => filterType === type).map(({ id }) => id);
    setChosen(now => ({
      ...now,
      units: { status: idsOf('unit_status'), categories: idsOf('unit_type') },
    }));
  };

  return (
    <>
      <KivoSearchInputWithFilter
        tabTitle={name}
        inputOptions={{ value: text, onChangeText: setText }}
        hasFilter={false}
        hasPropertiesFilter
        placeholder={kind === PropertiesTypes.UNITS ? undefined : t('common.sort')}
        propertyFilterOptions={{
          activeTab: kind,
          sortOptions: propertiesSharedSortOptions,
          onSelectSortCB: chooseSort,
          filterMultiOptions: kind === PropertiesTypes.UNITS ? unitsFilterOptions : undefined,
          // Clear on another tab leaves the units their ticks, and so their filter.
          onSelectMultiOptionsCB: kind === PropertiesTypes.UNITS ? chooseFilters : undefined,
          onApplyPressCB: begin,
        }}
      />
      {kinds.length > 1 && (
        <TopTabSelector
          buttons={kinds}
          customTitles={kinds.map(one => t(one))}
          width={WP(92)}
          state={[kind, setKind]}
        />
      )}
      <Properties
        ref={list}
        options={{
          type: kind,
          search,
          communityID,
          buildingID,
          ...choices.sorts[kind],
          ...filter,
        }}
        isNarrowed={isNarrowed}
        empty={{ type: 'noTypes', hasButton: false, ...emptyTexts }}
        onRefresh={begin}
      />
    </>
  );
}

type Restartable = { restart: () => void };

type PropertiesProps = Pick<EndlessListProps<unknown>, 'empty' | 'isNarrowed' | 'onRefresh'> & {
  ref: Ref<Restartable>;
  options: PropertiesListOptions<PropertiesKind> & { type: PropertiesKind };
};

/** The rows and their count. They stand apart, so that a page that arrives draws none of the controls anew. */
function Properties({ ref, options, ...props }: PropertiesProps) {
  const { t } = useTranslation();
  const { type } = options;
  const list = usePropertiesList(options);
  useImperativeHandle(ref, () => list);
  const renderItem = useCallback(
    ({ item }: { item: Item['item'] }) => <PropertiesListItem {...({ type, item } as Item)} />,
    [type],
  );
  return (
    <>
      {list.totalItems !== undefined && (
        <TotalLine variation="mediumText" text={`${t('noOf')}${t(type)}: ${list.totalItems}`} />
      )}
      <EndlessList key={type} list={list} reusesRows renderItem={renderItem} {...props} />
    </>
  );
}

/** A list holds rows of its own kind. */
type Item = Parameters<typeof PropertiesListItem>[0];
