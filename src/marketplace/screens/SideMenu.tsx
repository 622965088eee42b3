import { type ReactNode, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { ChooseLanguage } from '@/accounts/components/ChooseLanguage';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { openSheet, SHEET_TYPES } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import { leaveAfterChanges } from '@/core/change';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, IS_RTL, rS, rV } from '@/core/theme/scale';
import { MenuLogoutIcon, MenuRowChevronIcon } from '@/icons/controls';
import { LanguageIcon } from '@/icons/general';
import { UserAvatar } from '../components/UserAvatar';
import { getMeAction, signOut, useIsMarketSignedIn } from '../data/account';

/** Who is signed in, the language, and the way out. */
export default function SideMenu() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isSignIn = useIsMarketSignedIn();
  const { id, name } = useAppSelector(state => state.authSlice.profile);
  // The read that follows the sign-in may have failed.
  useEffect(() => {
    if (isSignIn && !id) void dispatch(getMeAction({}));
  }, [dispatch, isSignIn, id]);

  return (
    <SafeView>
      <MainHeader title={t('profile')} />
      <View style={styles.person}>
        <UserAvatar isUser style={styles.avatar} />
        <AppText variation="h5">{name || t('na')}</AppText>
      </View>
      <IconWrapper
        icon={<LanguageIcon fill="#525451" />}
        label={t('changeLanguage')}
        onPress={() => openSheet(SHEET_TYPES.CHOOSE_LANGUAGE)}
      />
      <IconWrapper
        isWayOut
        icon={<MenuLogoutIcon />}
        label={t('newProfile.logout')}
        onPress={() => leaveAfterChanges(() => dispatch(signOut()))}
      />
      <ChooseLanguage />
    </SafeView>
  );
}

type IconWrapperProps = { icon: ReactNode; label: string; onPress: () => void; isWayOut?: boolean };

const IconWrapper = ({ icon, label, onPress, isWayOut }: IconWrapperProps) => (
  <Pressable role="button" onPress={onPress} style={styles.row}>
    {icon}
    <AppText variation={isWayOut ? 'mediumButton' : 'mediumButton_black'} style={styles.label}>
      {label}
    </AppText>
    {!isWayOut && (
      <View style={IS_RTL && styles.turned}>
        <MenuRowChevronIcon width={10} height={10} />
      </View>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: rV(12), paddingVertical: rV(28) },
  avatar: { width: 88, height: 88 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(12),
    minHeight: 56,
    marginHorizontal: gutter,
    borderTopWidth: 1,
    borderColor: KivoColors.kivo_grey_100,
  },
  label: { flex: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
});
