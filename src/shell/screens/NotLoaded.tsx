import { useTranslation } from 'react-i18next';
import CrashIllustration from '@/icons/ErrorIllustration';
import { Notice } from './Notice';

/** In place of a screen whose code has not arrived. */
export default function NotLoaded({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <Notice
      illustration={<CrashIllustration />}
      title={t('oops-something-went-wrong')}
      text={t('common.tryAgainError')}
      button={t('notEnabledButtonTitle')}
      onPress={onRetry}
    />
  );
}
