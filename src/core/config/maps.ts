import { Platform } from 'react-native';
import { platformAddress } from './addresses';

// A phone build that is sent to a platform of its own, such as the local one, may come without a key.
const asksPlatform =
  Platform.OS === 'web' || (process.env.EXPO_PUBLIC_PLATFORM && !process.env.EXPO_PUBLIC_GOOGLE_API_KEY);

/** The web services that find places and addresses, or the platform that stands in for them. */
export const mapsService = asksPlatform
  ? `${platformAddress}/api/maps`
  : 'https://maps.googleapis.com/maps/api';

/** The page that opens a position in the maps search. */
export const mapsSearchPage = 'https://www.google.com/maps/search/';
