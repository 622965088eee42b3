/*
 * Lists the family members of the tenant whose parentId the route carries, one card for each, with
 * contact details above the facts. A single query feeds both the count at the top and the cards,
 * and the screen changes nothing itself.
 */
import { useTranslation } from 'react-i18next';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { ContactDetails } from '@/components/people/ContactDetails';
import type { ScreenProps } from '@/core/navigation';
import { birthDay, genderName } from '@/data/contacts';
import { ContactFacts } from '../../components/ContactFacts';
import { TotalSection } from '../../components/TotalSection';
import { useContactFamilyMemberList } from '../../data/family';

/** Those who live with an individual tenant. */
export default function FamilyMembers({ route, navigation }: ScreenProps<'FamilyMembers'>) {
  const { t } = useTranslation();
  // The parentId is the tenant's own id, as ViewTenant passes it on.
  const list = useContactFamilyMemberList(route.params.parentId);
  // The count waits for the data, so no number stands there during the first load. An empty array
  // is truthy, so a tenant without family gets a count of 0 above the empty text.
  return (
    <SafeView>
      <Header name={t('contacts.tenant.familyMember')} navigation={navigation} />
      {list.data && (
        <TotalSection title={`${t('noOf')}${t('contacts.tenant.familyMembers')}: ${list.data.length}`} />
      )}
      <EndlessList
        list={list}
        renderItem={({ item }) => (
          <ContactFacts
            paddingHeight={0}
            preRowsComponent={<ContactDetails item={item} showCallButton />}
            facts={[
              ['contacts.tenant.nationalId', item.national_id],
              ['contacts.tenant.nationality', item.nationality?.Name],
              ['contacts.tenant.dateOfBirth', birthDay(item.georgian_birthdate)],
              ['contacts.tenant.gender', genderName(item.gender)],
              ['contacts.tenant.relationship', item.relation ?? ''],
            ]}
          />
        )}
        empty={{
          type: 'noTypes',
          hasButton: false,
          title: t('contacts.tenant.noFamilyTitle'),
          subTitle: t('contacts.tenant.noFamilySubtitle'),
        }}
      />
    </SafeView>
  );
}
