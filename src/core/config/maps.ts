import { Platform } from 'react-native';
import { platformAddress } from './addresses';

/** The web services that find places and addresses. The browser build asks the platform that serves it. */
export const mapsService =
  Platform.OS === 'web' ? `${platformAddress}/api/maps` : 'https://maps.googleapis.com/maps/api';

/** The page that opens a position in the maps search. */
export const mapsSearchPage = 'https://www.google.com/maps/search/';
