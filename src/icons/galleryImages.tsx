/*
 * Lays out drawings and bitmap pictures on sheets, with the name under each picture. Drawings are
 * ready elements, while the bitmap maps hold asset numbers that `pictures` first turns into image
 * elements. Both then reach `Sheet` as a map from name to element, and the default export gives
 * one sheet per group under its title. A sheet shows its whole map twice, on a light and on a dark
 * ground, because white artwork cannot be seen on the first nor near-black artwork on the second.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivoLogo, MaintenanceIllustration, VoraStaticLoginImageBlackText } from './illustrations';
import { UserAvatar } from './illustrationsUserAvatar';
import VoraFalconSVG from './illustrationsVoraFalcon';
import { VoraStaticLoginImage } from './illustrationsVoraLogin';
import { IMAGES } from './images';
import { IMAGES as AUTH_IMAGES } from './imagesAuth';

/**
 * Each key is also the label on the sheet, so a second variant of a drawing needs a key of its
 * own. The large logo keeps its proportions: 29 x 12 times four is 116 x 48. The 120 x 80 avatar
 * does not match its square drawing, which shows whether the circle stays round.
 */
const drawings = {
  VoraFalconSVG: <VoraFalconSVG />,
  VoraStaticLoginImage: <VoraStaticLoginImage />,
  VoraStaticLoginImageBlackText: <VoraStaticLoginImageBlackText />,
  KivoLogo: <KivoLogo />,
  'KivoLogo, four times as large': <KivoLogo width={116} height={48} />,
  UserAvatar: <UserAvatar />,
  'UserAvatar in a wider frame': <UserAvatar width={120} height={80} />,
  MaintenanceIllustration: <MaintenanceIllustration />,
};

/** Pictures that only one screen or the configuration names. */
const single = {
  BGMask: require('@assets/images/BGMask.webp'),
  defaultPropertyImage: require('@assets/images/defaultPropertyImage.webp'),
  logoAnimation: require('@assets/images/signIn/auth/Vora-logo-animation.webp'),
  tenants: require('@assets/images/contacts-icons/tenants.webp'),
  owners: require('@assets/images/contacts-icons/owners.webp'),
  managers: require('@assets/images/contacts-icons/managers.webp'),
  security: require('@assets/images/contacts-icons/security.webp'),
  location: require('@assets/images/announcement-card/location.webp'),
  calendar: require('@assets/images/announcement-card/calendar.webp'),
  clock: require('@assets/images/announcement-card/clock.webp'),
  cancel: require('@assets/images/announcement-card/cancel.webp'),
  categoryAll: require('@assets/images/categoryAll.webp'),
  infoIcon: require('@assets/images/infoIcon.webp'),
  zoomIcon: require('@assets/images/zoomIcon.webp'),
  familyEdit: require('@assets/images/familyEdit.webp'),
};

/**
 * Keeps the names and swaps each asset number for an image. With `contain` a picture keeps its
 * proportions inside the square: one of 200 x 100 is shown as 100 x 50.
 */
const pictures = (sources: Record<string, number>) =>
  Object.fromEntries(
    Object.entries(sources).map(([name, source]) => [
      name,
      <Image key={name} source={source} contentFit="contain" style={{ width: 100, height: 100 }} />,
    ]),
  );

/**
 * Returns an array, so both grounds need a key, and their colours differ. The same element is
 * placed on both grounds, but React mounts it separately in each place, so drawings that call
 * `useId` get separate ids.
 */
const Sheet = ({ items }: { items: Record<string, ReactNode> }) =>
  [
    { ground: '#FFFFFF', ink: '#525451' },
    { ground: '#2E3032', ink: '#FFFFFF' },
  ].map(({ ground, ink }) => (
    <View
      key={ground}
      style={{ backgroundColor: ground, flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 12 }}
    >
      {Object.entries(items).map(([name, picture]) => (
        <View key={name} style={{ alignItems: 'center', gap: 4 }}>
          {picture}
          <Text style={{ color: ink, fontSize: 10 }}>{name}</Text>
        </View>
      ))}
    </View>
  ));

/**
 * `pictures` runs while the module loads, so these constants must stay below the ones they use.
 */
export default {
  drawings: <Sheet items={drawings} />,
  pictures: <Sheet items={pictures(IMAGES)} />,
  'pictures of single screens': <Sheet items={pictures(single)} />,
  'sign-in pictures': <Sheet items={pictures(AUTH_IMAGES)} />,
};
