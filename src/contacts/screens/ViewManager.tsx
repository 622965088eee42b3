import { useTranslation } from 'react-i18next';
import type { ScreenProps } from '@/core/navigation';
import { UserRoles, useAbility } from '@/core/permissions';
import { ContactProfile } from '../components/ContactProfile';
import { AssignPropertiesButton, PersonalInformation } from '../components/profileSections';
import { mayManage } from '../data/managers';
import { useContactAdminDetails } from '../data/people';

export default function ViewManager({ route, navigation }: ScreenProps<'ViewManager'>) {
  const { t } = useTranslation();
  const { id } = route.params.item;
  const manager = useContactAdminDetails(id);

  return (
    <ContactProfile
      title={t('UserDetailsForm.Manager Details')}
      type="admins"
      query={manager}
      mayManage={mayManage(useAbility(), manager.data?.role)}
      onEdit={user => navigation.navigate('CreateManager', { user })}
    >
      {user => (
        <>
          <PersonalInformation type="Managers" user={user} />
          {user.role !== UserRoles.Admin && user.selects && (
            <AssignPropertiesButton
              onPress={() => navigation.navigate('AssignedProperties', { id, type: 'Managers' })}
            />
          )}
        </>
      )}
    </ContactProfile>
  );
}
