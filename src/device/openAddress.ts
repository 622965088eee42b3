import { Linking } from 'react-native';

export const openAddress = (address: string) => Linking.openURL(address);
