import type { ComponentType } from 'react';
import type { DimensionValue } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { voraConfig } from './vora';

/** What a brand may set or leave out. */
type OptionalSwitches = {
  sideDrawerImageSVG?: ComponentType<SvgProps>;
  showCurrentRouteName?: boolean;
  managerRequests?: boolean;
  useDifferentSignUpTitle?: boolean;
  otpSpecifChanges?: { hasBottomTitle?: boolean; hasLogo?: boolean };
  customBottomTabs?: { activeTabColor?: string; tabBackgroundColor?: string; customHight?: DimensionValue };
};

/** The lower-case key of the brand that this build is made for. */
export const tenant = 'vora';

const BrandConfig: Omit<typeof voraConfig, keyof OptionalSwitches> & OptionalSwitches = voraConfig;
export default BrandConfig;
