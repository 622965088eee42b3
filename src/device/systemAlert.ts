import { Alert } from 'react-native';
import { i18n } from '@/localization/i18n';

/** The phone's own alert, with one button. */
export const systemAlert = (text: string) => Alert.alert(text, undefined, [{ text: i18n.t('common.ok') }]);
