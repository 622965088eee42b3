/*
 * Puts the signed-in screens into a drawer once the user's permissions have been copied from the
 * store into the shared ability object. The first pass draws nothing; the effect then fills in the
 * rules and sets a flag, and the second pass mounts the screens. This order matters because the
 * effects of children run before those of their parent.
 */
import { AbilityProvider } from '@casl/react';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ability, updateAbility } from '@/core/permissions';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { getSettings } from '@/core/tenancy';
import { IS_RTL } from '@/core/theme/scale';
import { AppScreens } from './AppScreens';
import { DrawerContent } from './DrawerContent';

/**
 * Made once, outside the component: a new navigator at each render would be a new component type
 * and would remount every screen.
 */
const Drawer = createDrawerNavigator();

/** Everything that a signed-in user sees, under the rules of the user record. */
export function Main() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const permissions = useAppSelector(state => state.user.data?.permissions);
  const [hasRules, setHasRules] = useState(false);

  // When the permissions change later, the rules are updated in place and the flag stays true, so
  // the screens remain mounted.
  useEffect(() => {
    updateAbility(permissions);
    setHasRules(true);
  }, [permissions]);

  // React takes the result of the dispatch as the effect's clean-up, so it must be a function or
  // undefined.
  useEffect(() => dispatch(getSettings()), [dispatch]);

  // No screen may see the rules that an earlier user has left.
  if (!hasRules) return null;
  // Swiping is off, so the drawer is opened from code. Its position is opposite to the side where
  // reading starts, in both directions of writing.
  return (
    <AbilityProvider value={ability}>
      <Drawer.Navigator
        drawerContent={({ navigation }) => <DrawerContent navigation={navigation} />}
        screenOptions={{
          drawerType: 'back',
          drawerPosition: IS_RTL ? 'left' : 'right',
          swipeEnabled: false,
          headerShown: false,
          overlayAccessibilityLabel: t('dashboard.ownerFlow.close'),
        }}
      >
        <Drawer.Screen name="Drawer" component={AppScreens} />
      </Drawer.Navigator>
    </AbilityProvider>
  );
}
