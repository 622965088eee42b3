/*
 * Builds the settings menu from a table of rows and shows those that the user may open. Each row
 * pairs a translation key and an icon with a destination and a condition, mostly the permission to
 * update one subject. The conditions are worked out on each render, the rows that fail are
 * filtered out, and a press on one that remains dispatches a navigation action made from its
 * destination.
 */
import type { ParseKeys } from 'i18next';
import { useTranslation } from 'react-i18next';
import { MenuItem, type MenuItemProps } from '@/accounts/components/MenuItem';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { useCompanyNumberData } from '@/core/companyProfile';
import BrandConfig from '@/core/config/tenant';
import { type Destination, goTo, type ScreenProps } from '@/core/navigation';
import { AbilityActions, type AbilitySubject, AbilitySubjects, useAbility } from '@/core/permissions';
import { useAppSelector } from '@/core/store/store';
import { IMAGES } from '@/icons/images';
import {
  CompanyProfileSettingsIcon,
  DirectoryIcon,
  FormSettingsIcon,
  LeaseSettingsIcon,
  MarketplaceIcon,
  ResetAccountIcon,
  ServiceSettingsIcon,
  VisitorAccessIcon,
} from '@/icons/menu';

/**
 * `title` is the translation key and also the React key of the row, so no two rows may share one.
 */
type Row = Pick<MenuItemProps, 'icon' | 'isSVG'> & {
  title: ParseKeys;
  to: Destination;
  /**
   * The filter keeps truthy values only, so a row with null or undefined here, or with the
   * property left out, is hidden just as with false.
   */
  isShown?: boolean | null;
};

/**
 * Tints the icons that come as images, so that they sit beside the drawn ones in one colour.
 */
const likeDrawnIcons = { tintColor: '#4F5154' };

/** One row for each kind of settings that the user may change. */
export default function ListSettings({ navigation }: ScreenProps<'ListSettings'>) {
  const { t } = useTranslation();
  const ability = useAbility();
  // Undefined while the store has no user data, which keeps the reset row hidden until the user is
  // known to be an account admin.
  const isAccountAdmin = useAppSelector(state => state.user.data?.is_account_admin);
  // So that it is at hand when its screen opens.
  useCompanyNumberData();

  // A module that is switched off loses only VIEW: its row stays, to switch it on again.
  const mayChange = (subject: AbilitySubject) => ability.can(AbilityActions.UPDATE, subject);
  // The order here is the order on screen. Two rows depart from the common rule. The marketplace
  // needs the brand to have one and asks for VIEW, not UPDATE, so permission to update it is not
  // enough by itself to show the row. Resetting the account asks no ability at all and depends on
  // the admin flag. A new row needs its own `isShown`, or it never appears.
  const rows: Row[] = [
    {
      title: 'common.serviceSettings',
      isSVG: <ServiceSettingsIcon />,
      to: ['ServiceSettingsList'],
      isShown: mayChange(AbilitySubjects.HOME_REQUESTS_SUBJECT),
    },
    {
      title: 'leasingSettings',
      isSVG: <LeaseSettingsIcon />,
      to: ['LasingSettingsList'],
      isShown: mayChange(AbilitySubjects.LEASES_SUBJECT),
    },
    {
      title: 'formSettings',
      isSVG: <FormSettingsIcon />,
      to: ['FormSettingsList'],
      isShown: mayChange(AbilitySubjects.FORM_SUBJECT),
    },
    {
      title: 'settings.invoiceSettings',
      icon: IMAGES.invoiceSettings,
      to: ['InvoiceSettings'],
      isShown: mayChange(AbilitySubjects.TRANSACTION_PAYMENTS),
    },
    {
      title: 'settings.facilitiesSettings',
      icon: IMAGES.facilities,
      to: ['FacilitiesSettings'],
      isShown: mayChange(AbilitySubjects.FACILITY_SUBJECT),
    },
    {
      title: 'settings.visitorAccessSettings',
      isSVG: <VisitorAccessIcon />,
      to: ['VisitorAccessSettings'],
      isShown: mayChange(AbilitySubjects.VISITOR_ACCESS_REQUEST_SUBJECT),
    },
    {
      title: 'settings.offersSettings',
      icon: IMAGES.offerSettings,
      to: ['OfferSettings'],
      isShown: mayChange(AbilitySubjects.OFFERS_SUBJECT),
    },
    {
      title: 'common.companyProfileSettings',
      isSVG: <CompanyProfileSettingsIcon />,
      to: ['CompanyProfile'],
      isShown: mayChange(AbilitySubjects.ACCOUNT_SETTINGS),
    },
    {
      title: 'directorySettings.title',
      isSVG: <DirectoryIcon />,
      to: ['DirectorySettings'],
      isShown: mayChange(AbilitySubjects.DIRECTORY),
    },
    {
      title: 'settings.marketplaceSettings',
      isSVG: <MarketplaceIcon />,
      to: ['MarketPlaceSettings'],
      isShown: BrandConfig.hasMarketPlace && ability.can(AbilityActions.VIEW, AbilitySubjects.MARKET_PLACE),
    },
    {
      title: 'common.resetAccount',
      isSVG: <ResetAccountIcon />,
      to: ['ResetAccount'],
      isShown: isAccountAdmin,
    },
  ];

  // `goTo` turns the destination into an action for `dispatch`, so one handler serves each row
  // whatever screen it leads to.
  return (
    <SafeView>
      <Header name={t('drawer.settings')} navigation={navigation} />
      <ScrollableView customBottomPadding={20}>
        {rows
          .filter(({ isShown }) => isShown)
          .map(({ title, to, icon, isSVG }) => (
            <MenuItem
              key={title}
              text={t(title)}
              icon={icon}
              iconStyle={likeDrawnIcons}
              isSVG={isSVG}
              onPress={() => navigation.dispatch(goTo(to))}
            />
          ))}
      </ScrollableView>
    </SafeView>
  );
}
