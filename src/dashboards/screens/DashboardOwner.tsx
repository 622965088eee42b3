/*
 * Lays out the home of owners and tenants: announcements, quick access tiles, dues and units, with
 * handover agreements on top for owners who have some to sign. The units decide when the page
 * appears: until their first reading ends, a spinner covers the other sections, which are mounted
 * and already loading. The units and announcements are read at the top and passed down, so that
 * pulling the page can refresh both. A failed reading of the units is null, which ends the wait
 * and brings up a retry line.
 */
import { lazy, Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { NoData } from '@/components/lists/NoData';
import { ViewAllHeading } from '@/components/lists/ViewAllHeading';
import { Spinner } from '@/components/Spinner';
import { AppText } from '@/components/text/AppText';
import BrandConfig from '@/core/config/tenant';
import { useRefetchOnFocus } from '@/core/lists';
import { useModulesManagement } from '@/core/modules';
import type { ScreenProps } from '@/core/navigation';
import { UserRoles, useAbility } from '@/core/permissions';
import { useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { AnnouncementsSection } from '@/engagement/announcements/components/AnnouncementsSection';
import { useGetFormsListData } from '@/engagement/surveys/data/forms';
import { BookIcon, CalenderBookingIcon, PlusInCircle, UserWithPlus } from '@/icons/menu';
import { type QuickAccessItem, QuickAccessSlider } from '../components/QuickAccessCard';
import { Slider } from '../components/Slider';
import { useHandoverAgreements } from '../data/handover';
import { useHomeUnitsData } from '../data/homeUnits';
import { useHomeAnnouncementsData } from '../data/residentHome';

type Props = Pick<ScreenProps<'Dashboards'>, 'navigation'>;

// What lies below the first screenful follows it.
const MyDues = lazy(async () => ({ default: (await import('@/accounting/components/MyDues')).MyDues }));

/** The home of owners and tenants. */
export default function DashboardOwner({ navigation }: Props) {
  const { t } = useTranslation();
  const announcements = useHomeAnnouncementsData();
  // The start may have asked for these already through askForHomeUnits. Both use the same query,
  // so a request under way is joined and not sent twice.
  const units = useHomeUnitsData();
  const modules = useModulesManagement();
  useGetFormsListData(undefined, undefined, true);
  useRefetchOnFocus(units.refetch);
  useRefetchOnFocus(modules.refetch, !modules.modules);

  // Kept apart from the queries' own state, so that the pull spinner shows only for a pull and not
  // when the units are read again on focus.
  const [refreshing, setRefreshing] = useState(false);
  // The units and then the announcements are waited for, one after the other, and the spinner
  // stays until both have ended. The modules are asked for without waiting. A refetch that fails
  // still resolves, since throwOnError isn't set, so the last line is reached and the spinner
  // doesn't hang.
  const refresh = async () => {
    setRefreshing(true);
    void modules.refetch();
    await units.refetch();
    await announcements.refetch();
    setRefreshing(false);
  };

  return (
    <SafeView>
      <Header name={t('ownerDashboardTab')} navigation={navigation} tabs hasWhatsupIcon />
      <Handover />
      <View style={styles.area}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} {...brandSpinner} />}
        >
          {/* The sections wait unseen behind the spinner, so that their requests don't wait for the units. */}
          <View aria-hidden={units.isPending} style={[styles.sections, units.isPending && styles.unseen]}>
            <View>
              <ViewAllHeading
                title={t('dashboard.announcements.title')}
                onPress={() => navigation.navigate('EventCalendarStack', { screen: 'EventCalendar' })}
              />
              <AnnouncementsSection data={announcements.data} />
              {!announcements.data?.length && <View style={styles.strip} />}
            </View>
            <QuickAccess navigation={navigation} />
            <Suspense>
              <MyDues fromDashboard />
              <MyUnits units={units} />
            </Suspense>
          </View>
        </ScrollView>
        {units.isPending && <Spinner size="large" style={styles.overlay} />}
      </View>
    </SafeView>
  );
}

const HandoverAgreements = lazy(() => import('../components/HandoverAgreements'));

/** Few homes have anything to sign: the others start without the libraries of sheets and forms. */
function Handover() {
  const user = useAppSelector(state => state.user.data);
  // The hook has to stand before the early return, so the agreements are asked for whatever the
  // role is. The checks below only decide on the drawing.
  const { data: agreements, refetch } = useHandoverAgreements();
  // Nothing is drawn while the agreements load, when reading them fails or when the list is empty.
  // The lazy component is first rendered past this line, and that is what sets off its import.
  if (!user?.handover_enabled || user.role !== UserRoles.Owner || !agreements?.length) return null;
  return (
    <Suspense>
      <HandoverAgreements agreements={agreements} refetch={refetch} />
    </Suspense>
  );
}

/**
 * iOS reads tintColor and Android reads colors, so both are given.
 */
const brandSpinner = { tintColor: KivoColors.kivo_primary_main, colors: [KivoColors.kivo_primary_main] };
const iconSize = { width: 24, height: 24 };

function QuickAccess({ navigation }: Props) {
  const { t } = useTranslation();
  const ability = useAbility();
  // The selector gives a plain boolean, so other changes to the user's data don't redraw the
  // tiles.
  const hasVisitors = useAppSelector(state => Boolean(state.user.data?.visitor_access_enabled));

  const tiles: QuickAccessItem[] = [
    {
      id: 1,
      title: t('dashboard.ownerFlow.serviceRequest'),
      icon: <PlusInCircle {...iconSize} />,
      // Those who have the requests tab are taken into it, and initial: false keeps the tab's
      // first screen underneath, so that going back leads there. The others have no such tab to
      // enter, so the screen is opened by its own name.
      onPress: () =>
        ability.can('VIEW', 'REQUEST_TAB')
          ? navigation.navigate('requestsTab', { screen: 'AddMainRequestsType', initial: false, pop: true })
          : navigation.navigate('AddMainRequestsType'),
      isVisible: true,
    },
    {
      id: 2,
      title: t('dashboard.ownerFlow.addAVisitor'),
      icon: <UserWithPlus {...iconSize} />,
      // As with requests, the tab's first screen stays beneath the form. The tile asks for both
      // abilities, CREATE and VIEW, as well as the user's own visitor flag.
      onPress: () =>
        navigation.navigate('VisitorsTab', { screen: 'VisitorAddNewAccess', initial: false, pop: true }),
      isVisible:
        hasVisitors && ability.can('CREATE', 'visitorAccess') && ability.can('VIEW', 'visitorAccess'),
    },
    {
      id: 3,
      title: t('dashboard.ownerFlow.BookAFacility'),
      icon: <CalenderBookingIcon {...iconSize} />,
      onPress: () => navigation.navigate('Bookings', { activeTab: 'Facilities' }),
      isVisible:
        Boolean(BrandConfig.facilityBookings) &&
        ability.can('VIEW', 'facilities') &&
        ability.can('VIEW', 'bookings'),
    },
    {
      id: 4,
      title: t('dashboard.ownerFlow.viewDirectory'),
      icon: <BookIcon {...iconSize} />,
      onPress: () => navigation.navigate('DirectoryList'),
      isVisible: ability.can('VIEW', 'directories'),
    },
  ];

  return (
    <View style={styles.tiles}>
      <QuickAccessSlider title={t('walkThrough.quickAccess')} items={tiles} />
    </View>
  );
}

/**
 * The query comes in as a prop, so its retry and the pull on the page act on one and the same
 * reading. An empty list shows the "no data" view and null shows the retry line. A list with units
 * goes to the slider, less those whose type has no id.
 */
function MyUnits({ units }: { units: ReturnType<typeof useHomeUnitsData> }) {
  const { t } = useTranslation();
  // While a retry runs, isRefetching hides the failure line and puts a spinner in its place. The
  // minimum height of the block leaves room for either when there are no cards.
  const { data, isRefetching, refetch } = units;
  return (
    <View>
      <AppText role="heading" variation="h5" style={styles.inset}>
        {t('dashboard.myUnits.title')}
      </AppText>
      {data?.length === 0 ? (
        <View style={styles.empty}>
          <NoData style={styles.nothing} />
        </View>
      ) : (
        <View style={styles.units}>
          <Slider data={data?.filter(({ type }) => type?.id) ?? []} />
          {data === null && !isRefetching && <LoadFailedLine hasPadding onRetry={refetch} />}
          {isRefetching && <Spinner style={styles.overlay} />}
        </View>
      )}
    </View>
  );
}

/**
 * Two styles let touches through or keep them off. The unseen sections take none, so nobody
 * presses a tile that can't be seen, and the overlay takes none, so the spinner doesn't block the
 * list under it.
 */
const styles = StyleSheet.create({
  area: { flex: 1 },
  sections: { gap: 14, paddingTop: 4, paddingBottom: 24 },
  unseen: { opacity: 0, pointerEvents: 'none' },
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  inset: { paddingHorizontal: gutter },
  strip: { height: 8 },
  // The row keeps room for the shadows of its own.
  tiles: { marginBottom: -6 },
  units: { minHeight: 64 },
  empty: { height: rV(220) },
  nothing: { height: '100%', marginTop: 0 },
});
