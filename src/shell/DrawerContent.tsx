/*
 * Draws the side menu: a list of destinations filtered by the user's abilities, and a contact
 * button that depends on the company's data. The outer component holds back the inner one until
 * the drawer has been opened, so the hooks of the inner one, the company query among them, do not
 * run before that. Afterwards the content stays mounted, and the drawer status switches its
 * controls on and off. A press turns the item's destination into a navigation action and
 * dispatches it through the drawer's own navigation object.
 */
import {
  type DrawerContentComponentProps,
  DrawerContentScrollView,
  useDrawerStatus,
} from '@react-navigation/drawer';
import { Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  Image,
  type ImageSourcePropType,
  Pressable,
  type PressableProps,
  StyleSheet,
  View,
} from 'react-native';
import { Spinner } from '@/components/Spinner';
import { Text } from '@/components/Text';
import { WhiteSpace } from '@/components/text/WhiteSpace';
import { useHasBeen } from '@/components/useHasBeen';
import { isWhatsAppEnabled, useCompanyNumberData } from '@/core/companyProfile';
import BrandConfig from '@/core/config/tenant';
import { type Destination, goTo } from '@/core/navigation';
import { AbilitySubjects, useAbility } from '@/core/permissions';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { HP, rV, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { openWhatsUpNumber } from '@/core/whatsapp';
import { WhatsUpIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';

/**
 * Renamed with a capital because JSX takes a lower-case name for a built-in element. A brand may
 * have no artwork, so its use is guarded.
 */
const { sideDrawerImageSVG: BrandArtwork } = BrandConfig;

/**
 * A destination is a tuple of a route name and, where needed, its parameters; the offers entry has
 * the name alone.
 */
type Item = { title: string; icon?: ImageSourcePropType; to: Destination };

/**
 * The caller's press properties are spread before hitSlop and style, so they can't replace those
 * two, but they could replace the role. The icon's box is drawn even without an icon, which keeps
 * the titles in one column.
 */
const DrawerItem = ({ title, icon, ...press }: Omit<Item, 'to'> & PressableProps) => (
  <Pressable accessibilityRole="link" {...press} hitSlop={4} style={styles.item}>
    <View style={styles.icon}>
      {icon && <Image source={icon} resizeMode="contain" style={styles.picture} />}
    </View>
    <Text style={styles.title}>{title}</Text>
  </Pressable>
);

type Props = Pick<DrawerContentComponentProps, 'navigation'>;

/** It lies behind the screens, and most users never open it: nothing is drawn until they do. */
export function DrawerContent(props: Props) {
  return useHasBeen(useDrawerStatus() === 'open') && <ShortWays {...props} />;
}

/** Short ways for owners and tenants, and the company's WhatsApp number. */
function ShortWays({ navigation }: Props) {
  const { t } = useTranslation();
  const ability = useAbility();
  // The company is undefined until the query has answered, so the code below must cope with its
  // absence.
  const { data: company } = useCompanyNumberData();
  // The closed drawer lies behind the screens, where a keyboard or a screen reader would still find it.
  const isOpen = useDrawerStatus() === 'open';
  // Spread into each control, so that a closed drawer takes neither presses nor focus. Hiding the
  // scroll view from screen readers is done separately, on the container.
  const reach = { disabled: !isOpen, focusable: isOpen };
  const [isCalling, setIsCalling] = useState(false);
  // The flag is set before the wait and cleared after it. In between the button is disabled and
  // shows a spinner, so a second press can't start a second call.
  const call = async () => {
    setIsCalling(true);
    await openWhatsUpNumber(company?.whatsapp_business_number, company?.whatsapp_country_code);
    setIsCalling(false);
  };
  // Takes the key of a subject and looks up its value, which is what the rules are asked about.
  // The ability comes from the provider in Main.
  const canView = (subject: keyof typeof AbilitySubjects) => ability.can('VIEW', AbilitySubjects[subject]);

  // An entry that the user may not view becomes false and is filtered out before drawing. The
  // titles serve as React keys, so two entries must not share a translated title. With initial:
  // false, the requests stack keeps its own first screen beneath the opened one, so going back
  // leads there instead of out of the tab.
  const items: (Item | false)[] = [
    {
      icon: IMAGES.requestService,
      title: t('dashboard.ownerFlow.serviceRequest'),
      to: ['requestsTab', { screen: 'AddMainRequestsType', initial: false }],
    },
    canView('DIRECTORY') && {
      icon: IMAGES.directory,
      title: t('dashboard.ownerFlow.directory'),
      to: ['dashboardTab', { screen: 'DirectoryList' }],
    },
    {
      icon: IMAGES.eventCalendar,
      title: t('dashboard.main.announcements'),
      to: ['dashboardTab', { screen: 'EventCalendarStack', params: { screen: 'EventCalendar' } }],
    },
    {
      icon: IMAGES.suggestions,
      title: t('dashboard.ownerFlow.suggestion'),
      to: ['Settings', { screen: 'Suggestions' }],
    },
    canView('OFFERS_SUBJECT') && {
      icon: IMAGES.Rewards,
      title: t('dashboard.main.offers'),
      to: ['OffersTab'],
    },
  ];

  // On the contact button, disabled stands after the spread of reach and must stay there: it adds
  // the running call to the closed drawer as a reason to refuse presses.
  return (
    <DrawerContentScrollView aria-hidden={!isOpen} contentContainerStyle={styles.drawer}>
      <WhiteSpace variant={2} />
      {BrandArtwork && (
        <View style={styles.artwork}>
          <Suspense>
            <BrandArtwork />
          </Suspense>
        </View>
      )}
      <WhiteSpace variant={2} />
      {items
        .filter(item => item !== false)
        .map(({ icon, title, to }) => (
          <DrawerItem
            key={title}
            icon={icon}
            title={title}
            {...reach}
            onPress={() => navigation.dispatch(goTo(to))}
          />
        ))}
      {isWhatsAppEnabled(company) && (
        <Pressable
          accessibilityRole="button"
          {...reach}
          disabled={!isOpen || isCalling}
          hitSlop={10}
          style={styles.contact}
          onPress={call}
        >
          <Text style={styles.contactText}>{t('dashboard.contactUs')}</Text>
          {isCalling ? <Spinner /> : <WhatsUpIcon fill={theme.primaryColor} />}
        </Pressable>
      )}
    </DrawerContentScrollView>
  );
}

/**
 * The content grows to at least the height of the drawer, and the automatic top margin of the
 * contact button takes up the free space, so the button rests at the bottom when the list is
 * short. The 12 behind its background colour is hexadecimal alpha, 18 of 255, and needs a
 * six-digit hex colour before it.
 */
const styles = StyleSheet.create({
  drawer: { flexGrow: 1 },
  // The artwork loads as the drawer opens; the entries wait for it in their places.
  artwork: { marginTop: rV(30), minHeight: 76, alignItems: 'center' },
  item: { flexDirection: 'row', alignItems: 'center', height: 40, marginBottom: HP(1), paddingStart: WP(4) },
  icon: { flex: 1 },
  picture: { width: WP(3.5), height: HP(3), tintColor: KivoColors.kivo_primary_main },
  title: {
    flex: 9,
    color: theme.sideMenuTextColor,
    fontFamily: KivoFontFamily.primaryFont400,
    fontSize: theme.s1.size - 1,
    fontWeight: '700',
  },
  contact: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    gap: 8,
    width: WP(55),
    minHeight: HP(4),
    marginTop: 'auto',
    marginBottom: HP(2),
    borderRadius: 8,
    backgroundColor: `${theme.primaryColor}12`,
  },
  contactText: { color: theme.primaryColor, fontSize: theme.s2.size, fontWeight: '600' },
});
