import { useTranslation } from 'react-i18next';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { UpdateAppContent } from '@/components/alerts/UpdateAppContent';
import { openOwnLink } from '@/device/openLink';

/** Asks for the newer version from the application store. There is no way round it. */
export function UpdatePrompt({ storeUrl }: { storeUrl: string }) {
  const { t } = useTranslation();
  return (
    <CustomAlert visible>
      <UpdateAppContent
        title={t('CustomAlerts.updateTitle')}
        subtitle={t('CustomAlerts.updateSubtitle')}
        buttonText={t('CustomAlerts.updateButtonTitle')}
        onButtonPress={() => void openOwnLink(storeUrl)}
      />
    </CustomAlert>
  );
}
