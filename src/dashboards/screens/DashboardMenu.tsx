/*
 * Lays out the staff's home: announcements, tiles with counts of what needs attention, and rows
 * that lead to the other parts of the app. Each block reads its own data and asks for the user's
 * abilities, so what is shown differs from one manager to the next. The screen itself holds what
 * the blocks share, which is the navigation, the scroller and the step of the guided tour. It also
 * leads users who haven't accepted the terms to them whenever it is in front.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo, useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import BrandConfig from '@/core/config/tenant';
import { useRefetchOnFocus } from '@/core/lists';
import { Modules, useModulesManagement } from '@/core/modules';
import type { ScreenProps } from '@/core/navigation';
import { type AbilitySubject, showOrNotByManagerRole, UserRoles, useAbility } from '@/core/permissions';
import { useAppSelector, useRole } from '@/core/store/store';
import { commonStyles, KivoColors } from '@/core/theme/palette';
import { gutter } from '@/core/theme/scale';
import { AnnouncementsSection } from '@/engagement/announcements/components/AnnouncementsSection';
import { IMAGES } from '@/icons/images';
import { getArrow } from '@/icons/marketplace';
import { ChatIcon, DollarInSquareIcon, PaperIcon, ReportsIcon } from '@/icons/menu';
import { GuidedTour, useTourStep } from '../components/GuidedTour';
import { HorCard, type HorCardProps } from '../components/HorCard';
import { type QuickAccessItem, QuickAccessSlider } from '../components/QuickAccessCard';
import { useRequiresAttentionData } from '../data/attention';

type Props = Pick<ScreenProps<'Dashboards'>, 'navigation'>;

/** The home of the company's staff. */
export default function DashboardMenu({ navigation }: Props) {
  const { t } = useTranslation();
  const ability = useAbility();
  // The tour is drawn outside the ScrollView, so it can only move the content through this ref.
  const scroller = useRef<ScrollView>(null);
  // While a step is set, a translucent layer lies over the scrolled content. It is drawn last and
  // would cover everything, so at step 2 the quick access block gets a zIndex and a white ground
  // to stand out above it.
  const tourStep = useTourStep();
  useTermsRedirect(navigation);

  return (
    <SafeView>
      <Header name={t('dashboardTab')} navigation={navigation} tabs hasWhatsupIcon />
      <ScrollView ref={scroller} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {ability.can('VIEW', 'announcements') && <LatestEvents navigation={navigation} />}
        <RequiresAttention navigation={navigation} />
        <View style={[styles.quickAccess, tourStep === 2 && styles.raised]}>
          <QuickAccess navigation={navigation} />
        </View>
        {tourStep !== undefined && <View style={styles.dimming} />}
      </ScrollView>
      <GuidedTour scrollTo={y => scroller.current?.scrollTo({ y, animated: true })} />
    </SafeView>
  );
}

/** For terms that have changed since the sign-in. Whoever gets past them is led there again. */
function useTermsRedirect(navigation: Props['navigation']) {
  const { t } = useTranslation();
  const isAccepted = useAppSelector(state => state.user.privacyPolicyAccepted);
  const isFocused = useIsFocused();
  // This runs again when the screen regains focus, which is how someone who comes back without
  // accepting is sent off once more. Once the terms are accepted, or while another screen is in
  // front, it does nothing.
  useEffect(() => {
    if (isAccepted || !isFocused) return;
    const terms = { title: t('drawer.termsAndConditions'), url: BrandConfig.termsAndConditions };
    // The short wait can be called off: if the screen loses focus, goes away or the terms are
    // accepted within 100 ms, the cleanup clears the timer and nobody is moved.
    const timer = setTimeout(() => navigation.navigate('Policies', { ...terms, olduser: true }), 100);
    return () => clearTimeout(timer);
  }, [isAccepted, isFocused, navigation, t]);
}

/**
 * Navigation is the only prop, so with memo a new step of the tour redraws the screen without
 * redrawing the announcements.
 */
const LatestEvents = memo(({ navigation }: Props) => {
  const { t } = useTranslation();
  return (
    <View style={styles.events}>
      <Pressable
        role="link"
        hitSlop={12}
        onPress={() => navigation.navigate('EventCalendarStack', { screen: 'EventCalendar' })}
        style={[commonStyles.rowWithSpaceBetween, styles.inset]}
      >
        <AppText role="heading" variation="h5">
          {t('walkThrough.latestAnnouncement')}
        </AppText>
        {getArrow({ width: 8, height: 14 })}
      </Pressable>
      <AnnouncementsSection />
    </View>
  );
});

/**
 * The counts only feed the badges, so the tiles are there and can be pressed before the counts
 * come or when they fail. The retry line needs a null count, which means a failed reading, and at
 * least one visible tile. Someone who sees no tiles isn't told of a failure that doesn't concern
 * them.
 */
function RequiresAttention({ navigation }: Props) {
  const { t } = useTranslation();
  const ability = useAbility();
  // The role settles the overdue tile alone. The two request tiles go by abilities.
  const role = useRole();
  const { data: counts, refetch } = useRequiresAttentionData();
  // The value itself isn't read. Its change in either direction runs the effect below, so the
  // counts are asked for on leaving as well as on coming back. On mount the query has already
  // begun its first request, and cancelRefetch: false lets that one finish where a second would
  // otherwise replace it.
  const isFocused = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: coming and leaving are what asks for the counts
  useEffect(() => void refetch({ cancelRefetch: false }), [isFocused, refetch]);

  // This returns a handler and doesn't navigate by itself, so each tile can call it with its tab
  // while the list is built. With pop, a RequestsList that is already in that stack is gone back
  // to, and no second one is put on top.
  const showNew = (activeTab: 'HOME' | 'NEIGHBORHOOD') => () =>
    navigation.navigate('requestsTab', {
      screen: 'RequestsList',
      params: { activeTab, filterId: 1 },
      pop: true,
    });

  const tiles: QuickAccessItem[] = [
    {
      id: 1,
      title: t('dashboard.main.pendingHomeRequest'),
      icon: <PaperIcon />,
      countNumber: counts?.requests_approval,
      onPress: showNew('HOME'),
      isVisible: ability.can('VIEW', 'homeServices'),
    },
    {
      id: 2,
      title: t('dashboard.main.pendingNeighborhoodRequest'),
      icon: <ChatIcon />,
      countNumber: counts?.pending_complaints,
      onPress: showNew('NEIGHBORHOOD'),
      isVisible: ability.can('VIEW', 'neighbourhoodServices'),
    },
    {
      id: 3,
      title: t('dashboard.main.overdue'),
      icon: <DollarInSquareIcon />,
      countNumber: counts?.overdue_recipes,
      onPress: () => navigation.navigate('OverdueReceipts'),
      isVisible: showOrNotByManagerRole([UserRoles.Accounting, UserRoles.Leasing], role),
    },
  ];

  return (
    <View>
      <QuickAccessSlider title={t('dashboard.main.requireAttentions')} items={tiles} />
      {counts === null && tiles.some(({ isVisible }) => isVisible) && (
        <LoadFailedLine hasPadding onRetry={refetch} />
      )}
    </View>
  );
}

/**
 * Builds the full list of rows on each render and draws those that the user may see. Only the
 * bookings row depends on the modules, so the others don't wait for them.
 */
function QuickAccess({ navigation }: Props) {
  const { t } = useTranslation();
  const ability = useAbility();
  const { modules, isModuleEnabled, hasFailed, refetch } = useModulesManagement();
  // Modules that have been read once are kept. The condition is there for a first reading that
  // failed or hasn't come.
  useRefetchOnFocus(refetch, !modules);
  // One permitted subject is enough. The reports row names three, and a manager who may view just
  // one of them still gets it.
  const canView = (...subjects: AbilitySubject[]) => subjects.some(subject => ability.can('VIEW', subject));

  // This is kept apart from the module check because it is used twice. With the module enabled it
  // shows the row, and with a failed reading of the modules it shows the retry line. Users who
  // couldn't have bookings anyway never see that line.
  const hasBookings = canView('bookings') && Boolean(BrandConfig.facilityBookings);

  // isVisible is taken off before the rest is spread into HorCard. The title serves as the React
  // key, so two visible rows must not share one.
  const rows: (HorCardProps & { isVisible?: boolean })[] = [
    {
      title: t('leasing.leasing'),
      image: IMAGES.leasing,
      onPress: () => navigation.navigate('LeasesList'),
      isVisible: canView('leases'),
    },
    {
      title: t('dashboard.main.bookingRequests'),
      image: IMAGES.bookingRequests,
      // The same screen opens from the residents' home with 'Facilities' as its tab.
      onPress: () => navigation.navigate('Bookings', { activeTab: 'Bookings' }),
      isVisible: hasBookings && isModuleEnabled(Modules.FACILITIES),
    },
    {
      title: t('dashboard.main.offers'),
      image: IMAGES.offers,
      onPress: () => navigation.navigate('Offers'),
      isVisible: canView('offers'),
    },
    {
      title: t('dashboard.main.suggestions'),
      image: IMAGES.suggestions,
      onPress: () => navigation.navigate('SuggestionsStack'),
      isVisible: canView('suggestions'),
    },
    {
      title: t('dashboard.main.directory'),
      image: IMAGES.directory,
      onPress: () => navigation.navigate('DirectoryList'),
      isVisible: canView('directories'),
    },
    {
      title: t('walkThrough.reports'),
      icon: <ReportsIcon />,
      onPress: () => navigation.navigate('ReportScreen'),
      isVisible: canView('maintenanceRequestReports', 'leaseStatementReports', 'tenantStatementReports'),
    },
  ];

  return (
    <>
      <AppText role="heading" variation="h5">
        {t('dashboard.main.quickAccess')}
      </AppText>
      {rows.map(({ isVisible, ...row }) => isVisible && <HorCard key={row.title} {...row} />)}
      {hasBookings && hasFailed && <LoadFailedLine onRetry={refetch} />}
    </>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 4 },
  events: { marginBottom: 14 },
  inset: { paddingHorizontal: gutter },
  quickAccess: { gap: 12, paddingHorizontal: gutter, paddingTop: 8, paddingBottom: 24 },
  raised: { zIndex: 1, borderRadius: 16, backgroundColor: KivoColors.white },
  dimming: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.2)' },
});
