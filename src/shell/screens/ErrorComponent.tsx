/*
 * Shows the crash notice and lifts the splash screen once it has mounted, which would otherwise
 * still cover a failure during the start. The button first resets the error, then restarts; its
 * label borrows the owner dashboard's text.
 */
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { restart } from '@/device/restart';
import { hideSplashScreen } from '@/device/splashScreen';
import CrashIllustration from '@/icons/ErrorIllustration';
import { Notice } from './Notice';

export default function ErrorComponent({ resetError }: { resetError: () => void }) {
  const { t } = useTranslation();
  // The application may have failed before its first screen.
  useEffect(hideSplashScreen, []);
  return (
    <Notice
      illustration={<CrashIllustration />}
      title={t('oops-something-went-wrong')}
      text={t('crashbody')}
      button={t('ownerDashboardTab')}
      onPress={() => {
        resetError();
        restart();
      }}
    />
  );
}
