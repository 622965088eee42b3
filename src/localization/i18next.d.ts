import 'i18next';
import type market from './texts/market.en.json';
import type translation from './texts/translation.en.json';

declare module 'i18next' {
  interface CustomTypeOptions {
    defaultNS: 'translation';
    resources: { translation: typeof translation; market: typeof market };
  }
}
