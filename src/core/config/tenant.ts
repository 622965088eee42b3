import type { DimensionValue } from 'react-native';
import { voraConfig } from './vora';

/** Switches that a brand may set; this one leaves them out. */
type OptionalSwitches = {
  showCurrentRouteName?: boolean;
  managerRequests?: boolean;
  useDifferentSignUpTitle?: boolean;
  customBottomTabs: { activeTabColor?: string; tabBackgroundColor?: string; customHight?: DimensionValue };
};

/** The lower-case key of the brand that this build is made for. */
export const tenant = 'vora';

const BrandConfig: typeof voraConfig & OptionalSwitches = voraConfig;
export default BrandConfig;
