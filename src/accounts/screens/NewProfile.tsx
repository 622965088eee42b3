/*
 * Shows who is signed in, with picture, name and role, and below that a menu filtered by the
 * user's permissions. The user comes from the store and the units from one query, whose result
 * goes both to the menu and to the QR code modal. A tap on the avatar opens the gallery, and the
 * picked picture goes on to the upload. Menu entries navigate, open a sheet or start the logout,
 * which tells the platform first and signs out locally afterwards.
 */
import { useTranslation } from 'react-i18next';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { closeSheet, openSheet, SHEET_TYPES } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import { leaveAfterChanges } from '@/core/change';
import BrandConfig from '@/core/config/tenant';
import { http } from '@/core/http';
import { logFailure } from '@/core/log';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, Can, useAbility } from '@/core/permissions';
import { logOut } from '@/core/session';
import { store, useAppDispatch, useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { roleName } from '@/data/contacts';
import { openGalleryGlobalFunction } from '@/data/picking';
import { applicationVersion } from '@/device/application';
import { LanguageIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import { ParkingIcon } from '@/icons/menu';
import { AvatarBlock } from '../components/AvatarBlock';
import { ChooseLanguage } from '../components/ChooseLanguage';
import { FaceidSwitcher } from '../components/FaceidSwitcher';
import { MenuItem, type MenuItemProps } from '../components/MenuItem';
import { QrCodeModal } from '../components/QrCodeModal';
import { useChangePicture, useMyUnits } from '../data/profile';

const { VIEW, CREATE, UPDATE, DIGITAL_ID_ACTIONS } = AbilityActions;
const subjects = AbilitySubjects;
const { MY_DIGITAL_MODAL } = SHEET_TYPES;

/**
 * The timeout of the logout request. The local sign-out runs only once that request has settled,
 * so a larger value can keep the user waiting longer when the platform doesn't answer.
 */
const longestGoodbye = 10_000;

const version = /dev|staging/.test(BrandConfig.baseURL)
  ? `Dev-V / Last On Air Update 1:30 PM / 20 Jan /  ${applicationVersion}`
  : '2.2.2';

/** One picture, cut to the circle in which it will be seen. */
const portrait = {
  cropping: true,
  cropperCircleOverlay: true,
  avoidEmptySpaceAroundImage: true,
  width: 1024,
  height: 1024,
  compressImageMaxWidth: 1024,
  compressImageMaxHeight: 1024,
};

/**
 * These names, matched exactly and with their case, lose their last letter before `roleName` sees
 * them: `Owners` becomes `Owner`. Another plural would keep its ending unless it is added here.
 */
const inSingular = ['Owners', 'Admins', 'serviceProfessionals'];

/** The signed-in user's own page. */
export default function NewProfile({ navigation }: ScreenProps<'NewProfile'>) {
  const { t } = useTranslation();
  const user = useAppSelector(state => state.user.data);
  const units = useMyUnits();
  const picture = useChangePicture();

  // While an upload runs, the picked file stands in for the stored picture, in the avatar and in
  // the QR code modal alike. Once it has settled, the store decides again, so a failed upload
  // needs no code here to take the preview back.
  const image = picture.isPending ? picture.variables.path : user?.image;
  const given = user?.role ?? '';
  const role = inSingular.includes(given) ? given.slice(0, -1) : given;

  const openPicker = () =>
    openGalleryGlobalFunction({
      ...portrait,
      // Only the first picture is used. An empty selection leaves `picked` undefined, and nothing
      // is uploaded.
      successCallback: ([picked]) => picked && picture.mutate(picked),
    });

  return (
    <SafeView>
      <Header name={t('newProfile.header')} navigation={navigation} isNotification />
      <ScrollView>
        <View style={styles.person}>
          <Pressable role="button" aria-label={t('common.uploadPhoto')} onPress={openPicker}>
            <AvatarBlock image={image} isProfile />
          </Pressable>
          <AppText variation="h5" style={styles.centred}>
            {user?.first_name} {user?.last_name}
          </AppText>
          <AppText variation="mediumText">{roleName(role)}</AppText>
          <Can I={DIGITAL_ID_ACTIONS} a={subjects.PROFILE}>
            <Pressable role="button" onPress={() => openSheet(MY_DIGITAL_MODAL)} style={styles.digitalId}>
              <Image source={IMAGES.bar} tintColor={KivoColors.kivo_primary_main} style={styles.bar} />
              <AppText variation="smallButton">{t('newProfile.digitalId')}</AppText>
            </Pressable>
          </Can>
        </View>
        <Menu navigation={navigation} units={units} />
        <AppText variation="smallButton" style={styles.version}>
          {version}
        </AppText>
      </ScrollView>
      <QrCodeModal onClose={() => closeSheet(MY_DIGITAL_MODAL)} image={image} units={units.data} />
      <ChooseLanguage />
    </SafeView>
  );
}

/** Leads to the pages that the user's rules allow. */
function Menu({
  navigation,
  units,
}: Pick<ScreenProps<'NewProfile'>, 'navigation'> & { units: ReturnType<typeof useMyUnits> }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const ability = useAbility();

  // The outer call happens during rendering and only returns the handler.
  // `openSetting('MyParking')` thus yields a function that, when pressed, navigates to `Settings`
  // with `MyParking` as the nested screen.
  const openSetting =
    (screen: 'EditProfile' | 'MyFamilyList' | 'MyParking' | 'ListSettings' | 'Suggestions') => () =>
      navigation.navigate('Settings', { screen });
  // With `olduser` false and no `firstTime`, `Policies` offers a signed-in user the page for
  // reading only, without the button to agree.
  const openPolicy = (title: string, url: string) => () =>
    navigation.navigate('Policies', { title, url, olduser: false });

  const handleLogout = () =>
    leaveAfterChanges(async () => {
      // The token is read from the store when the logout runs, not taken from a render, because it
      // is compared after the wait. If it was A before the request and the store holds B
      // afterwards, `logOut` is not dispatched and the session of B goes on. A failed request is
      // logged and doesn't stop the comparison.
      const { access_token } = store.getState().user;
      // The user leaves, whether the platform hears of it or not.
      await http
        .post('/tenancy/api/logout', {}, { isSilent: true, timeout: longestGoodbye })
        .catch(logFailure);
      // It may have expired meanwhile, and the next person be here already.
      if (store.getState().user.access_token === access_token) await dispatch(logOut());
    });

  // The brand must offer parking and the user must be allowed to see cars. This also decides
  // whether a failed load of the units is worth a retry line below the menu.
  const mayHaveCars = BrandConfig.hasParkingCars && ability.can(VIEW, subjects.PARKING_CAR_SUBJECT);

  const entries: (MenuItemProps & { availability?: boolean })[] = [
    {
      text: t('newProfile.editProfile'),
      icon: IMAGES.pinEditProfile,
      onPress: openSetting('EditProfile'),
      availability: ability.can(UPDATE, subjects.PROFILE),
    },
    {
      text: t('newProfile.suggestions'),
      icon: IMAGES.profileSuggestions,
      onPress: openSetting('Suggestions'),
      availability: ability.can(CREATE, subjects.SUGGESTIONS),
    },
    {
      text: t('drawer.settings'),
      icon: IMAGES.profileSettings,
      onPress: openSetting('ListSettings'),
      availability: ability.can(VIEW, subjects.ACCOUNT_SETTINGS_SUBJECT),
    },
  ];
  // A second list, because the Face ID switch stands between the two. The entry for cars also
  // needs a total above zero: while the units load or after they failed, the total is undefined,
  // `Number` makes it NaN, and NaN > 0 is false, so the entry stays hidden.
  const furtherEntries: typeof entries = [
    {
      text: t('changeLanguage'),
      isSVG: <LanguageIcon />,
      onPress: () => openSheet(SHEET_TYPES.CHOOSE_LANGUAGE),
    },
    {
      text: t('myCars'),
      isSVG: <ParkingIcon />,
      onPress: openSetting('MyParking'),
      availability: mayHaveCars && Number(units.data?.meta?.total) > 0,
    },
    {
      text: t('newProfile.privacyPolicy'),
      icon: IMAGES.profilePrivacyPolicy,
      onPress: openPolicy(t('terms.privacyPolicy'), BrandConfig.privacyPolicy),
      availability: ability.can(VIEW, subjects.PRIVACY_POLICY),
    },
    {
      text: t('newProfile.termsAndConditions'),
      icon: IMAGES.profileTerms,
      onPress: openPolicy(t('terms.termsAndCondition'), BrandConfig.termsAndConditions),
      availability: ability.can(VIEW, subjects.TERMS_AND_CONDITIONS),
    },
    {
      text: t('newProfile.myFamily.header'),
      icon: IMAGES.profileFamily,
      onPress: openSetting('MyFamilyList'),
      availability: ability.can(VIEW, subjects.FAMILY_SUBJECT),
    },
    {
      text: t('newProfile.logout'),
      icon: IMAGES.profileLogOut,
      iconStyle: styles.turned,
      onPress: handleLogout,
      disableArrow: true,
    },
  ];

  // An entry without `availability`, such as the one for the language, counts as available; only
  // an explicit false hides it. The flag is taken off before the rest is spread into `MenuItem`.
  // The translated text is the key, so two entries of one list must not have the same text.
  const show = ({ availability = true, ...entry }: (typeof entries)[number]) =>
    availability && <MenuItem key={entry.text} {...entry} />;

  return (
    <View>
      {entries.map(show)}
      <FaceidSwitcher />
      {furtherEntries.map(show)}
      {mayHaveCars && units.isLoadingError && <LoadFailedLine hasPadding onRetry={units.refetch} />}
    </View>
  );
}

/**
 * The radius of `digitalId` is half its height, 19 of 38, which makes its ends round; change both
 * together.
 */
const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: rV(6), paddingVertical: rV(16) },
  centred: { textAlign: 'center' },
  digitalId: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: 8,
    minWidth: 150,
    height: 38,
    marginTop: rV(8),
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 19,
    borderColor: KivoColors.kivo_primary_main,
    backgroundColor: KivoColors.kivo_primary_10,
  },
  bar: { width: 15, height: 15 },
  turned: { transform: [{ rotate: '180deg' }] },
  version: { marginVertical: rV(16), textAlign: 'center' },
});
