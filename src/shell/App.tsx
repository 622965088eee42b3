import { StatusBar } from 'expo-status-bar';
import { Suspense, useEffect, useState } from 'react';
import { View } from 'react-native';
import { DropDownAlert } from '@/components/alerts/DropDownAlert';
import BrandConfig from '@/core/config/tenant';
import { countriesQuery } from '@/core/countries';
import { addCustomEventListener, EVENTS } from '@/core/events';
import { fontsReady } from '@/core/fonts';
import { type ApiEnvelope, http } from '@/core/http';
import { MissingCode } from '@/core/lateCode';
import { logFailure } from '@/core/log';
import { navigateWhenReady } from '@/core/navigation';
import { refreshUnreadCount } from '@/core/notifications';
import { queryClient } from '@/core/query';
import { acceptTermsAction, getCurrUser } from '@/core/session';
import { store, useAppDispatch, useAppSelector } from '@/core/store/store';
import type { SessionUser } from '@/core/store/userState';
import { theme } from '@/core/theme/theme';
import { askForHomeUnits } from '@/dashboards/data/homeUnits';
import { setCrashUser } from '@/device/crashReports';
import { languageReady } from '@/localization/i18n';
import { repairDirection } from '@/localization/repairDirection';
import { CodePushProgressText } from './CodePushProgressText';
import { useEndOfSignIn } from './endOfSignIn';
import { GlobalLoader } from './GlobalLoader';
import { fromRooms, loadRooms } from './loadRooms';
import { usePushMessages } from './pushMessages';
import { Routes } from './Routes';
import NotLoaded from './screens/NotLoaded';
import { newerStoreVersion } from './storeVersion';

const UpdatePrompt = fromRooms(rooms => rooms.UpdatePrompt);
const Notices = fromRooms(rooms => rooms.Notices);

const isStoreBuild = !/dev|staging/.test(BrandConfig.baseURL);

/** Safari doesn't say when it is idle. */
const whenIdle = (run: () => void) => (globalThis.requestIdleCallback ?? setTimeout)(run);

/** The code of the home or of the sign-in. If it can't be loaded, the screen that needs it says so. */
export async function loadFirstScreen(isSignedIn?: boolean) {
  const code = isSignedIn ? loadRooms() : import('@/accounts/screens/CloudSignIn');
  await code.catch(logFailure);
}

/** Restores the sign-in before the first screen, and holds what stands above every screen. */
export function App() {
  const dispatch = useAppDispatch();
  const [isReady, setIsReady] = useState(false);
  const [hasTime, setHasTime] = useState(false);
  const [storeUrl, setStoreUrl] = useState<string>();

  useEffect(() => {
    // A restored sign-in asks the platform at once, and must name its language.
    const restored = languageReady.then(async () => {
      await dispatch(getCurrUser());
      const { authed, data } = store.getState().user;
      askForHomeUnits(data?.role);
      await loadFirstScreen(authed);
    });
    const directionRight = languageReady.then(repairDirection).catch(logFailure);
    Promise.all([restored, fontsReady, directionRight]).then(
      () => setIsReady(true),
      error =>
        setIsReady(() => {
          throw error;
        }),
    );
  }, [dispatch]);

  useEffect(() => {
    if (isStoreBuild && hasTime) newerStoreVersion().then(setStoreUrl, () => {});
  }, [hasTime]);

  // The first requests may be answered before there is a screen.
  useEffect(
    () => addCustomEventListener(EVENTS.SHOW_MAINTENANCE_SCREEN, () => navigateWhenReady('Maintenance')),
    [],
  );

  useSignedInReads(hasTime);
  useEndOfSignIn();
  usePushMessages();

  return (
    <View style={{ flex: 1, backgroundColor: theme.whiteColor }}>
      <StatusBar style="dark" />
      {isReady && (
        <MissingCode value={NotLoaded}>
          <Routes onShown={() => whenIdle(() => setHasTime(true))} />
        </MissingCode>
      )}
      <GlobalLoader />
      <DropDownAlert />
      {/* These bring the rooms along, which the first screen doesn't wait for. */}
      {hasTime && (
        <Suspense>
          <Notices />
          {storeUrl && <UpdatePrompt storeUrl={storeUrl} />}
        </Suspense>
      )}
      <CodePushProgressText />
    </View>
  );
}

/** What every sign-in asks the platform for first. A failure leaves the stored values as they were. */
function useSignedInReads(hasTime: boolean) {
  const dispatch = useAppDispatch();
  const token = useAppSelector(state => state.user.access_token);
  const authed = useAppSelector(state => state.user.authed);
  const isAccepted = useAppSelector(state => state.user.privacyPolicyAccepted);
  const user = useAppSelector(state => state.user.data);

  useEffect(() => {
    if (!token || !authed) return;
    // The answer is too late once another user is here, or once this one has accepted the terms.
    let isLate = false;
    http
      .get<ApiEnvelope<SessionUser | null>>('/tenancy/api/me', { isSilent: true })
      .then(({ data }) => {
        if (!isLate) void dispatch(acceptTermsAction(data.data?.privacy_policy_accepted ?? isAccepted));
      })
      .catch(logFailure);
    return () => {
      isLate = true;
    };
  }, [token, authed, isAccepted, dispatch]);

  useEffect(() => {
    if (!token || !authed || !hasTime) return;
    void refreshUnreadCount();
    void queryClient.prefetchQuery(countriesQuery);
  }, [token, authed, hasTime]);

  useEffect(() => {
    setCrashUser(
      user
        ? { id: String(user.id), role: user.role, email: user.email, phone: user.full_phone_number }
        : null,
    );
  }, [user]);
}
