import { useTranslation } from 'react-i18next';
import { AlertContainer } from '@/components/alerts/AlertContainer';
import { logFailure } from '@/core/log';
import { openApplicationSettings } from '@/device/biometrics';
import { FaceIDDynamicAlert } from './FaceIDDynamicAlert';

const notices = {
  noPermission: {
    title: 'noPermissionTitle',
    text: 'noPermissionTitleSubtitle',
    button: 'noPermissionButtonTitle',
  },
  notMatch: { title: 'notMatchTitle', text: 'notMatchSubtitle', button: undefined },
  lockScreenFirst: { title: 'lockScreenFirstTitle', text: 'lockScreenFirstSubtitle', button: undefined },
} as const;

export type FaceProblem = keyof typeof notices;

/** Says why the phone can't recognise its user. It stays open while the user looks at the settings. */
export function FaceNotice({ problem, onClose }: { problem: FaceProblem | null; onClose: () => void }) {
  const { t } = useTranslation();
  const notice = problem && notices[problem];
  return (
    <AlertContainer visible={notice !== null} onRequestClose={onClose}>
      {notice && (
        <FaceIDDynamicAlert
          title={t(notice.title)}
          subTitle={t(notice.text)}
          noConfirmButton={!notice.button}
          confirmBtnTitle={notice.button && t(notice.button)}
          cancelTitle={t('common.cancel')}
          onConfirmPress={() => openApplicationSettings().catch(logFailure)}
          onCancelPress={onClose}
        />
      )}
    </AlertContainer>
  );
}
