/*
 * Shows the maintenance notice, whose one button calls restart; the screen itself doesn't check
 * whether the maintenance is over.
 */
import { useTranslation } from 'react-i18next';
import { restart } from '@/device/restart';
import { MaintenanceIllustration } from '@/icons/illustrations';
import { Notice } from './Notice';

export default function Maintenance() {
  const { t } = useTranslation();
  return (
    <Notice
      illustration={<MaintenanceIllustration />}
      title={t('hangOn')}
      text={t('weApologies')}
      button={t('notEnabledButtonTitle')}
      onPress={restart}
    />
  );
}
