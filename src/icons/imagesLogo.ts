import type { ImageRequireSource } from 'react-native';
import BrandConfig from '@/core/config/tenant';

export const platformLogo: ImageRequireSource = require('@assets/images/kivoLogo.webp');

const editionLogos: { [edition: string]: ImageRequireSource } = {
  MARLEVO: require('@assets/images/marlevoLogo.webp'),
};

/** The logo of the edition that this build is made for; editions without one show the platform's. */
export const editionLogo = editionLogos[BrandConfig.uniqueAppName] ?? platformLogo;
