import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { i18n } from '@/localization/i18n';

/** The toolkit's spinner in the brand's colour, with a name for those who can't see it turn. */
export const Spinner = ({ color = KivoColors.kivo_primary_main, ...props }: ActivityIndicatorProps) => (
  <ActivityIndicator accessible aria-label={i18n.t('common.loading')} color={color} {...props} />
);
