import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { AgeRequiredContent } from '@/components/alerts/AgeRequiredContent';
import { CustomAlert } from '@/components/alerts/CustomAlert';

export const bookFacilityTitle = (t: TFunction) => `${t('dashboard.ownerFlow.book')} ${t('facility')}`;

export const toProfile = ['Settings', { screen: 'EditProfile' }] as const;

type ProfileDialogProps = {
  visible: boolean;
  /** What the profile lacks. */
  type: 'age' | 'gender' | 'both';
  onGoPress: () => void;
  onClose: () => void;
};

/** Sends the user to complete the profile before booking. */
export function ProfileDialog({ visible, type, onGoPress, onClose }: ProfileDialogProps) {
  const { t } = useTranslation();
  return (
    <CustomAlert visible={visible}>
      <AgeRequiredContent
        type={type}
        title={bookFacilityTitle(t)}
        buttonTitle={t('goToProfile')}
        onGoPress={() => {
          onClose();
          onGoPress();
        }}
        onCancelPress={onClose}
      />
    </CustomAlert>
  );
}
