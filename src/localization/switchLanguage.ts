import AsyncStorage from '@react-native-async-storage/async-storage';
import { AlertHelper } from '@/core/alerts';
import { forceRTL } from '@/device/direction';
import { restart } from '@/device/restart';
import { i18n, type Language, languageKey } from './i18n';

/** Turns to the other language, which takes a restart. */
export async function SwitchLanguage() {
  const other: Language = i18n.language === 'ar' ? 'en' : 'ar';
  try {
    await AsyncStorage.setItem(languageKey, other);
  } catch {
    AlertHelper.showError();
    return;
  }
  forceRTL(other === 'ar');
  restart();
}
