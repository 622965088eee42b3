/*
 * Mounts the navigation container and picks its content from two flags of the user state: the
 * welcome flow comes before either value of authed, then the signed-in rooms, else the signed-out
 * stack. When the container is ready, it marks that in the store, lifts the splash screen and
 * tells the caller through onShown. Main and Welcome come with the rooms, and while their code
 * loads the Suspense without a fallback draws nothing.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { Suspense, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { MainText } from '@/components/text/MainText';
import BrandConfig from '@/core/config/tenant';
import { ADD_MAIN_REQUEST_TYPE, navigateToScreen, navigationRef } from '@/core/navigation';
import { switchNotFoundScreenAction } from '@/core/notFound';
import { setNavigatorReady } from '@/core/session';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { HP, IS_RTL } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { openOwnLink } from '@/device/openLink';
import { installQuickAction } from '@/device/quickActions';
import { hideSplashScreen } from '@/device/splashScreen';
import { fromRooms } from './loadRooms';
import { SignedOut } from './SignedOut';

const Main = fromRooms(rooms => rooms.Main);
const Welcome = fromRooms(rooms => rooms.Welcome);

// For the browser's console.
if (__DEV__) Object.assign(globalThis, { navigateToScreen });

const createRequest = {
  id: ADD_MAIN_REQUEST_TYPE,
  title: 'Create Request',
  icon: 'create',
  link: `kivo://${ADD_MAIN_REQUEST_TYPE}`,
};

const navigationTheme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: theme.whiteColor } };

/** The navigation container: signed out, in the welcome flow, or signed in. */
export function Routes({ onShown }: { onShown: () => void }) {
  const dispatch = useAppDispatch();
  const authed = useAppSelector(state => state.user.authed);
  const isWelcome = useAppSelector(state => state.user.isWelcome);
  const [firstRoute, setFirstRoute] = useState<string>();

  // The empty list installs the action once per mount, and whatever the installer returns goes to
  // React as the effect's cleanup.
  useEffect(() => installQuickAction(createRequest, openOwnLink), []);

  // The key is authed as text, so a change from "false" to "true" mounts a new container with
  // fresh navigation state and runs onReady again. A change of isWelcome alone swaps the content
  // and keeps the container.
  return (
    <NavigationContainer
      key={String(authed)}
      theme={navigationTheme}
      ref={navigationRef}
      direction={IS_RTL ? 'rtl' : 'ltr'}
      documentTitle={{ enabled: false }}
      navigationInChildEnabled
      // An item that an earlier screen missed is no matter of the next one.
      onStateChange={() => dispatch(switchNotFoundScreenAction(false))}
      onReady={() => {
        dispatch(setNavigatorReady(true));
        hideSplashScreen();
        // Set when the container becomes ready, not on later navigation, so the label keeps naming
        // the route that was shown first.
        if (BrandConfig.showCurrentRouteName) setFirstRoute(navigationRef.getCurrentRoute()?.name);
        onShown();
      }}
    >
      <Suspense>{isWelcome ? <Welcome /> : authed ? <Main /> : <SignedOut />}</Suspense>
      {firstRoute && (
        <MainText size={20} color={KivoColors.kivo_primary_main} style={styles.routeName}>
          {firstRoute}
        </MainText>
      )}
    </NavigationContainer>
  );
}

const styles = StyleSheet.create({
  routeName: { position: 'absolute', top: HP(5), alignSelf: 'center', pointerEvents: 'none' },
});
