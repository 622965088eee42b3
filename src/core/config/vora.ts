import backgroundMask from '@assets/images/BGMask.webp';
import defaultPropertyImage from '@assets/images/defaultPropertyImage.webp';
import { type ComponentType, lazy } from 'react';
import type { SvgProps } from 'react-native-svg';
import { isRTL } from '@/device/direction';
import { platformAddress } from './addresses';
import { EditionCodes } from './editions';
import { sharedDev, sharedGlobal, sharedProd, sharedStaging } from './environments';
import { facilityBookingLinks, maintenanceTermsLinks } from './hostedPages';

// Drawn artwork loads with the first screen that shows it.
const artwork = (load: () => Promise<ComponentType<SvgProps>>) =>
  lazy(async () => ({ default: await load() }));

export const appSpecialConfig = {
  ...sharedGlobal,
  uniqueAppName: EditionCodes.VORA,
  appName: isRTL ? 'فورا' : 'Vora',
  primaryColor: '#AF7C58',
  secondaryColor: '#624323',
  primaryColorDarker: '#A87758',
  miniLogo: artwork(async () => (await import('@/icons/illustrations')).KivoLogo),
  sideDrawerImageSVG: artwork(
    async () => (await import('@/icons/illustrations')).VoraStaticLoginImageBlackText,
  ),
  defaultPropertyImage,
  backgroundPath: backgroundMask,
  enableServiceProviderSettings: false,
  facilityBookingTermsAndConditions_ar: facilityBookingLinks.vora.ar,
  facilityBookingTermsAndConditions_en: facilityBookingLinks.vora.en,
  maintenanceTermsLinks_en: maintenanceTermsLinks.vora?.en,
  maintenanceTermsLinks_ar: maintenanceTermsLinks.vora?.ar,
  customBottomTabs: { activeTabColor: '#ffffff', tabBackgroundColor: '#4D5356' },
  otpSpecifChanges: { hasBottomTitle: true, hasLogo: true },
  mediumFontFamily: isRTL ? 'URWDINArabic-Medium' : 'Altone-Regular',
  boldFontFamily: isRTL ? 'URWDINArabic-Bold' : 'Altone-Bold',
  hasTextLineHight: false,
  unitShareLink: `${platformAddress}/market/ar`,
  supportNumber: '966920000000',
};

const variants = {
  development: { ...sharedDev, hasMarketPlace: true, hasParkingCars: false },
  staging: { ...sharedStaging, hasMarketPlace: true, hasParkingCars: false, apiTenent: 'Demo' },
  production: { ...sharedProd, apiTenent: 'Vora', hasMarketPlace: true },
};

export const voraConfig = { ...variants.production, ...appSpecialConfig };
