import { useTranslation } from 'react-i18next';
import { restart } from '@/device/restart';
import CrashIllustration from '@/icons/ErrorIllustration';
import { Notice } from './Notice';

export default function ErrorComponent({ resetError }: { resetError: () => void }) {
  const { t } = useTranslation();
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
