/*
 * Serves two kinds of user with one screen. Owners and tenants switch by tab between the
 * facilities and their own bookings, while others get a search box with a filter above the
 * bookings. The screen holds the tab, the search and the filter and passes them down; Facilities
 * and Bookings each run their own query from them. Cancelling from a row goes through the reason
 * sheet that Bookings renders.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { TopTabSelector } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { isUserAnAdminOrManager, isUserAnOwnerOrTenant } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV, WP } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { FilterListKind } from '@/data/catalogs';
import { useReasonSheet } from '../components/BookingActions';
import { FacilityBookingListItem, noBookings } from '../components/FacilityBookingListItem';
import { FacilityListItem, noFacilities } from '../components/FacilityListItem';
import { useBookingsList } from '../data/bookings';
import { useFacilityList } from '../data/facilities';
import type { BookingsTab } from '../routes';

/**
 * The titles given to the tab selector follow this same order, so a change here needs the same
 * change there.
 */
const tabs: BookingsTab[] = ['Facilities', 'Bookings'];

/** Residents find facilities and their own bookings here; the staff the bookings to decide on. */
export default function FacilitiesBookingsList({ route, navigation }: ScreenProps<'Bookings'>) {
  const { t } = useTranslation();
  const role = useRole();
  const isResident = isUserAnOwnerOrTenant(role);
  // A tab named in the route wins. Without one, residents start on the facilities, and for staff
  // the tab stays undefined, which shows the bookings without the history row. The route is read
  // only on the first render; a later change of activeTab does not move the tab.
  const [tab, setTab] = useState(route.params?.activeTab ?? (isResident ? 'Facilities' : undefined));
  const [filter, setFilter] = useState<number[]>([]);
  // Only the staff's input is wired to setText and setFilter, so for residents the search and the
  // filter keep their initial values.
  const { text, setText, search } = useSearchText();

  // The two lists are different components, so a change of tab unmounts one and mounts the other,
  // and only the visible one runs its query. The history row depends on the tab being exactly
  // 'Bookings'.
  return (
    <SafeView>
      <Header name={t('bookingRequests.title')} navigation={navigation} />
      {isResident ? (
        <TopTabSelector
          buttons={tabs}
          customTitles={[t('dashboard.ownerFlow.Facilities'), t('dashboard.ownerFlow.myBookings')]}
          width={WP(92)}
          state={[tab, setTab]}
        />
      ) : (
        <KivoSearchInputWithFilter
          inputOptions={{ value: text, onChangeText: setText }}
          tabTitle={FilterListKind.BOOKINGS}
          filterStatusArray={[filter, setFilter]}
        />
      )}
      {tab === 'Facilities' ? (
        <Facilities search={search} />
      ) : (
        <Bookings role={role} search={search} filter={filter} hasHistory={tab === 'Bookings'} />
      )}
    </SafeView>
  );
}

/**
 * The query hook is called inside the props, which is allowed because it runs on every render of
 * this component. Moving it behind a condition would break the rules of hooks.
 */
function Facilities({ search }: { search: string }) {
  const { t } = useTranslation();
  return (
    <EndlessList
      list={useFacilityList({ search })}
      isNarrowed={search !== ''}
      empty={noFacilities(t)}
      initialNumToRender={10}
      renderItem={({ item }) => <FacilityListItem item={item} />}
    />
  );
}

type BookingsProps = { role?: string | null; search: string; filter: number[]; hasHistory: boolean };

function Bookings({ role, search, filter, hasHistory }: BookingsProps) {
  const { t } = useTranslation();
  // isOwner is set for tenants as well as owners, while isHistory is false to keep this query
  // apart from that of the history screen.
  const list = useBookingsList({ search, filter, isHistory: false, isOwner: isUserAnOwnerOrTenant(role) });
  // One sheet serves all the rows: each gets the same askForReason, and the sheet is rendered
  // once, after the list.
  const { askForReason, sheet } = useReasonSheet();
  return (
    <>
      {hasHistory && <HistorySection total={list.total} />}
      <EndlessList
        list={list}
        isNarrowed={search !== '' || filter.length > 0}
        empty={noBookings(t)}
        initialNumToRender={10}
        renderItem={({ item }) => (
          <FacilityBookingListItem
            item={item}
            role={role}
            isTouchable={isUserAnAdminOrManager(role)}
            onCancelRequest={askForReason}
          />
        )}
      />
      {sheet}
    </>
  );
}

/** A list that has not loaded has no total. */
function HistorySection({ total }: { total?: number }) {
  const { t } = useTranslation();
  // Taken from the hook because no navigation prop is handed down this far.
  const navigation = useNavigation();
  // Compared with undefined, so a loaded total of 0 is still shown as 0. The link to the history
  // does not wait for the total.
  return (
    <View style={styles.row}>
      <AppText variation="mediumText">
        {total !== undefined && `${t('dashboard.ownerFlow.Bookings')}: ${total}`}
      </AppText>
      <MainButton
        title={t('common.viewHistory')}
        onPress={() => navigation.navigate('FacilitiesBookingsHistory')}
        styleTitle={styles.link}
      />
    </View>
  );
}

/**
 * The colour has to follow the spread, or one set in the shared text style would win.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: rV(14),
    paddingHorizontal: gutter,
  },
  link: { ...textStyles.mediumButton, color: KivoColors.kivo_primary_main },
});
