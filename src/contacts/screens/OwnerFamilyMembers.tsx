import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { ContactCallSection } from '@/components/people/ContactCallSection';
import { capitalizeFirstLetter } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { rV } from '@/core/theme/scale';
import { fullNameOf } from '@/data/contacts';
import { ContactFacts } from '../components/ContactFacts';
import { type FamilyMemberRecord, useContactFamilyMemberList } from '../data/family';

export default function OwnerFamilyMembers({ route, navigation }: ScreenProps<'OwnerFamilyMembers'>) {
  const { t } = useTranslation();
  const list = useContactFamilyMemberList(route.params.id);
  return (
    <SafeView>
      <Header name={t('newProfile.myFamily.familyMembers')} navigation={navigation} />
      <EndlessList
        list={list}
        empty={<NoData />}
        customBottomPadding={50}
        renderItem={({ item }) => <FamilyListItem member={item} />}
      />
    </SafeView>
  );
}

function FamilyListItem({ member }: { member: FamilyMemberRecord }) {
  const { first_name, last_name, full_phone_number } = member;
  return (
    <ContactFacts
      paddingHeight={0}
      preRowsComponent={
        <View style={styles.person}>
          <ContactCallSection
            item={{ name: fullNameOf({ first_name, last_name }), phone_number: full_phone_number }}
          />
        </View>
      }
      facts={[
        ['tenantDetails.idrp', member.national_id || null],
        ['unitDetails.Nationality', capitalizeFirstLetter(member.nationality?.Name) || null],
        ['newProfile.myFamily.relationship', capitalizeFirstLetter(String(member.relation ?? '')) || null],
      ]}
    />
  );
}

const styles = StyleSheet.create({ person: { marginBottom: rV(14) } });
