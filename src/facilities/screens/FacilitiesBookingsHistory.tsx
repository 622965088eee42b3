/*
 * Lists past bookings, with a text search for everyone and a filter for those who are neither
 * owners nor tenants. Search and filter are state of this screen and go straight into the query,
 * whose result the endless list shows.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import type { ScreenProps } from '@/core/navigation';
import { isUserAnOwnerOrTenant } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { FilterListKind } from '@/data/catalogs';
import { FacilityBookingListItem, noBookings } from '../components/FacilityBookingListItem';
import { useBookingsList } from '../data/bookings';

/** The bookings that are over, rejected or cancelled. */
export default function FacilitiesBookingsHistory({ navigation }: ScreenProps<'FacilitiesBookingsHistory'>) {
  const { t } = useTranslation();
  const role = useRole();
  const [filter, setFilter] = useState<number[]>([]);
  // The input shows text, while the query uses search, so what is typed and what is asked for are
  // two separate values.
  const { text, setText, search } = useSearchText();
  const list = useBookingsList({ search, filter, isHistory: true });

  // One search character or one filter id is enough to mark the list as narrowed, which lets it
  // tell a search without results from an empty history.
  return (
    <SafeView>
      <Header name={t('bookingHistory')} navigation={navigation} />
      <KivoSearchInputWithFilter
        inputOptions={{ value: text, onChangeText: setText }}
        hasFilter={!isUserAnOwnerOrTenant(role)}
        tabTitle={FilterListKind.BOOKINGS_HISTORY}
        filterStatusArray={[filter, setFilter]}
      />
      <EndlessList
        list={list}
        isNarrowed={search !== '' || filter.length > 0}
        empty={noBookings(t)}
        initialNumToRender={10}
        renderItem={({ item }) => <FacilityBookingListItem item={item} role={role} isHistory />}
      />
    </SafeView>
  );
}
