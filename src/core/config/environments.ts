import { platformAddress } from './addresses';

type Environment = {
  baseURL: string;
  apiTenent?: string;
  hasMarketPlace: boolean;
  marketPlaceBaseURL: string;
  hasNetworkLogger: boolean;
  hasParkingCars: boolean;
  facilityBookings: boolean;
  webLink?: string;
  unitShareLink?: string;
};

// The application tests these addresses for the words "dev" and "staging".
export const sharedDev: Environment = {
  baseURL: 'https://dev.kivo.example/pms-api',
  apiTenent: 'kivo',
  hasMarketPlace: false,
  marketPlaceBaseURL: 'https://market.dev.kivo.example/api/',
  hasNetworkLogger: true,
  hasParkingCars: false,
  facilityBookings: true,
  unitShareLink: 'https://market.dev.kivo.example/ar',
};

export const sharedStaging: Environment = {
  baseURL: 'https://staging.kivo.example/api',
  apiTenent: 'Demo',
  hasMarketPlace: false,
  marketPlaceBaseURL: 'https://market.staging.kivo.example/api/',
  hasNetworkLogger: true,
  hasParkingCars: false,
  facilityBookings: true,
  webLink: 'https://staging.kivo.example',
  unitShareLink: 'https://market.staging.kivo.example/ar',
};

export const sharedProd: Environment = {
  baseURL: `${platformAddress}/api`,
  hasMarketPlace: false,
  marketPlaceBaseURL: `${platformAddress}/market/api`,
  hasNetworkLogger: false,
  hasParkingCars: false,
  facilityBookings: true,
  webLink: platformAddress,
};

export const sharedGlobal = {
  hasTextLineHight: true,
  fontScale: 1,
  bookingQRCode: platformAddress,
  termsAndConditions: `${platformAddress}/pages/terms/kivo`,
  privacyPolicy: `${platformAddress}/pages/privacy/kivo`,
  GOOGLE_API_KEY: process.env.EXPO_PUBLIC_GOOGLE_API_KEY ?? '',
};
