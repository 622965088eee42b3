// The pickers live as long as their form: they ask for their lists at once, and keep their ticks while hidden.

import { type PropsWithChildren, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSearchText } from '@/components/forms/useSearchText';
import { CustomSearchBar } from '@/components/inputs/CustomSearchBar';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { ContactCardItem } from '@/components/people/ContactCardItem';
import { ChoicePage } from '@/components/pickers/ChoicePage';
import { UserRoles } from '@/core/permissions';
import type { ContactSummary } from '@/data/contacts';
import { PropertiesListItem } from '@/properties/components/PropertiesListItem';
import { type UnitListRecord, usePropertiesList } from '@/properties/data/propertiesList';
import { type ContactKind, idsOf, toggled, useContactNamesByType } from '../data/filters';

/**
 * Generic in the record, because the pickers hand back whole records and not just ids. The caller
 * can then name what was picked without looking it up.
 */
type PickerProps<Picked> = {
  visible: boolean;
  /** However the picker is closed, its ticks count. */
  onRequestClose: (picked: Picked[]) => void;
};

type PickerWindowProps = PropsWithChildren<{
  visible: boolean;
  title: string;
  /**
   * The picker creates the search and the window operates it: the picker needs `search` for its
   * query, the window `text`, `setText` and `clear`.
   */
  searching: ReturnType<typeof useSearchText>;
  onClose: () => void;
}>;

function PickerWindow({ visible, title, searching, onClose, children }: PickerWindowProps) {
  // Serves as both `onSave` and `onRequestClose`, so there is no way out of the window that
  // discards ticks. Clearing the search makes the next opening start from the full list, and
  // leaves the ticks alone because they are kept apart from it.
  const close = () => {
    onClose();
    searching.clear();
  };

  return (
    <ChoicePage visible={visible} title={title} onSave={close} onRequestClose={close}>
      <CustomSearchBar value={searching.text} handleOnChangeText={searching.setText} style={styles.search} />
      {children}
    </ChoicePage>
  );
}

export function SelectTenantContent({
  visible,
  type = UserRoles.Tenant,
  headerTitle = 'Select Tenant',
  onRequestClose,
}: PickerProps<ContactSummary> & { type?: ContactKind; headerTitle?: string }) {
  const searching = useSearchText(500);
  const contacts = useContactNamesByType({ type, search: searching.search });
  // The same mounted picker can be given another `type`, so ticks are kept for each kind. With two
  // tenants ticked, a change of type starts from an empty selection, and changing back finds the
  // two again.
  const [ticks, setTicks] = useState<{ [Kind in ContactKind]?: ContactSummary[] }>({});
  // A kind that was never ticked has no entry yet and counts as an empty selection.
  const picked = ticks[type] ?? [];

  // `isLoading` has to follow the spread to override the value from the query. The list is thus
  // never told that it is loading, and a blank view stands in while the query is pending, so that
  // "no data" isn't claimed before an answer. `isNarrowed` waits for the same reason. `setTicks`
  // copies the other kinds, which would otherwise be lost with each tick.
  return (
    <PickerWindow
      visible={visible}
      title={headerTitle}
      searching={searching}
      onClose={() => onRequestClose(picked)}
    >
      <EndlessList
        list={{ ...contacts, isLoading: false }}
        empty={contacts.isPending ? <View /> : <NoData />}
        isNarrowed={!contacts.isPending && searching.search !== ''}
        customContentContainerStyle={styles.contacts}
        renderItem={({ item }) => (
          <ContactCardItem
            item={item}
            showSelector
            inviteList={idsOf(picked)}
            setSelectedData={contact => setTicks({ ...ticks, [type]: toggled(picked, contact) })}
          />
        )}
      />
    </PickerWindow>
  );
}

export function SelectPropertyContent({ visible, onRequestClose }: PickerProps<UnitListRecord>) {
  const { t } = useTranslation();
  const searching = useSearchText();
  const units = usePropertiesList({ type: 'units', search: searching.search });
  // One array is enough here, as this picker only ever lists units. It holds the records
  // themselves, so a unit stays picked and can be named even when a later search no longer returns
  // it.
  const [picked, setPicked] = useState<UnitListRecord[]>([]);

  // Unlike the contacts, the units are passed with their own loading state, so the list itself has
  // to tell loading from empty.
  return (
    <PickerWindow
      visible={visible}
      title={t('selectProperty')}
      searching={searching}
      onClose={() => onRequestClose(picked)}
    >
      <EndlessList
        list={units}
        isNarrowed={searching.search !== ''}
        empty={<NoData />}
        renderItem={({ item }) => (
          <PropertiesListItem
            type="units"
            item={item}
            selected={idsOf(picked).includes(item.id)}
            setSelected={unit => setPicked(toggled(picked, unit))}
          />
        )}
      />
    </PickerWindow>
  );
}

const styles = StyleSheet.create({
  search: { marginTop: 8 },
  contacts: { gap: 0, paddingTop: 0 },
});
