import AsyncStorage from '@react-native-async-storage/async-storage';
import dayjs from 'dayjs';
import arabicDates from 'dayjs/locale/ar';
import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';
import { forceRTL } from '@/device/direction';

export type Language = 'ar' | 'en';

export const languageKey = 'lang';

// Only the texts of the language in use are ever read.
const texts = {
  ar: () =>
    Promise.all([
      import(/* own file */ './texts/translation.ar.json'),
      import(/* own file */ './texts/market.ar.json'),
    ]),
  en: () =>
    Promise.all([
      import(/* own file */ './texts/translation.en.json'),
      import(/* own file */ './texts/market.en.json'),
    ]),
};

// The library's own Arabic takes the hour after noon for morning.
const meridiem = (hour: number) => (hour < 12 ? 'ص' : 'م');
dayjs.locale({ ...arabicDates, meridiem } as ILocale, undefined, true);

export const i18n = i18next.use(initReactI18next);

async function storedLanguage(): Promise<Language> {
  const stored = await AsyncStorage.getItem(languageKey).catch(() => null);
  if (stored === 'en' || stored === 'ar') return stored;
  await AsyncStorage.setItem(languageKey, 'ar').catch(() => {});
  return 'ar';
}

/** In a browser this is a request. Without its answer nothing can be said, not even that a connection is missing. */
async function loadTexts(language: Language) {
  for (;;) {
    try {
      return await texts[language]();
    } catch {
      await new Promise(resolve => setTimeout(resolve, 1000));
    }
  }
}

async function start() {
  const language = await storedLanguage();
  const [translation, market] = await loadTexts(language);
  dayjs.locale(language);
  forceRTL(language === 'ar');
  await i18n.init({
    lng: language,
    resources: { [language]: { translation: translation.default, market: market.default } },
    ns: ['translation', 'market'],
    returnObjects: true,
    // Texts of the server are looked up too, and may hold a colon.
    nsSeparator: false,
    showSupportNotice: false,
    // A native text view escapes nothing, so nothing needs escaping for it.
    interpolation: { escapeValue: false },
    react: { useSuspense: false },
  });
}

/** Done once texts can be looked up. The language never changes within a run. */
export const languageReady = start();
