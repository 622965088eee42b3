import { StatusBar } from 'expo-status-bar';
import { lazy, Suspense, useEffect, useState } from 'react';
import { View } from 'react-native';
import { DropDownAlert } from '@/components/alerts/DropDownAlert';
import BrandConfig from '@/core/config/tenant';
import { loadFonts } from '@/core/fonts';
import { getData, http, mngmtHttp } from '@/core/http';
import { acceptTermsAction, getCurrUser, setNotificationCount, storeCountries } from '@/core/session';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import type { CountryRecord, SessionUser } from '@/core/store/userState';
import { theme } from '@/core/theme/theme';
import { setCrashUser } from '@/device/crashReports';
import { languageReady } from '@/localization/i18n';
import { CodePushProgressText } from './CodePushProgressText';
import { GlobalLoader } from './GlobalLoader';
import { usePushMessages } from './pushMessages';
import { Routes } from './Routes';
import { rooms } from './SignedOut';
import { newerStoreVersion } from './storeVersion';

const UpdatePrompt = lazy(async () => ({ default: (await rooms()).UpdatePrompt }));
const Notices = lazy(async () => ({ default: (await rooms()).Notices }));

const isStoreBuild = !/dev|staging/.test(BrandConfig.baseURL);

/** Restores the sign-in before the first screen, and holds what stands above every screen. */
export function App() {
  const dispatch = useAppDispatch();
  const [isReady, setIsReady] = useState(false);
  const [storeUrl, setStoreUrl] = useState<string>();

  useEffect(() => {
    const restored = Promise.all([dispatch(getCurrUser()), languageReady, loadFonts().catch(console.log)]);
    void restored.then(() => setIsReady(true));
    if (isStoreBuild) newerStoreVersion().then(setStoreUrl, () => {});
  }, [dispatch]);

  useSignedInReads();
  usePushMessages();

  return (
    <View style={{ flex: 1, backgroundColor: theme.whiteColor }}>
      <StatusBar style="dark" />
      {isReady && <Routes />}
      <GlobalLoader />
      <DropDownAlert />
      <Suspense>
        <Notices />
        {storeUrl && <UpdatePrompt storeUrl={storeUrl} />}
      </Suspense>
      <CodePushProgressText />
    </View>
  );
}

/** What every sign-in asks the platform for first. A failure leaves the stored values as they were. */
function useSignedInReads() {
  const dispatch = useAppDispatch();
  const token = useAppSelector(state => state.user.access_token);
  const authed = useAppSelector(state => state.user.authed);
  const user = useAppSelector(state => state.user.data);

  useEffect(() => {
    if (!token || !authed) return;
    getData<SessionUser>(http, '/tenancy/api/me').then(
      ({ privacy_policy_accepted = true }) => dispatch(acceptTermsAction(privacy_policy_accepted)),
      console.log,
    );
    getData<{ count: number } | null>(mngmtHttp, '/notifications/unread-count').then(
      data => data && dispatch(setNotificationCount(data.count)),
      console.log,
    );
    mngmtHttp
      .get<{ message: CountryRecord[] }>('/countries')
      .then(({ data }) => dispatch(storeCountries(data.message)), console.log);
  }, [token, authed, dispatch]);

  useEffect(() => {
    setCrashUser(
      user
        ? { id: String(user.id), role: user.role, email: user.email, phone: user.full_phone_number }
        : null,
    );
  }, [user]);
}
