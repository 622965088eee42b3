import { Linking } from 'react-native';

export const openAddress = (address: string) => Linking.openURL(address);

/** For a page whose address is still to come. */
export const openLater = () => ({ open: openAddress, cancel: () => {} });
