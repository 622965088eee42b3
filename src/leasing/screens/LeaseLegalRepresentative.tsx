/*
 * Shows the person passed in by the route on one card: portrait and name on top, personal data in
 * the middle, documents at the foot. There is no request, so the page knows only what the previous
 * screen held.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { DocumentGrid } from '@/components/media/DocumentItem';
import { PersonRow, Portrait } from '@/components/people/PersonRow';
import { RowDataCard } from '@/components/text/RowDataCard';
import { Space } from '@/components/text/Space';
import type { ScreenProps } from '@/core/navigation';
import { rS, rV } from '@/core/theme/scale';
import { birthDay, fullNameOf, isSet } from '@/data/contacts';
import { filled } from '../data/rows';

/** Who signs for a company that rents. */
export default function LeaseLegalRepresentative({
  route,
  navigation,
}: ScreenProps<'LeaseLegalRepresentative'>) {
  const { t } = useTranslation();
  // A lease may come without a representative. The empty object lets all fields below read as
  // undefined, and the page then shows its fallback texts.
  const person = route.params.representative ?? {};
  // The portrait is marked active only if there is a picture as well; the active field alone is
  // not enough.
  const isActive = !!person.image && isSet(person.active);
  // The name uses || so that an empty string also gives the fallback, while the rows use ??, which
  // replaces only null and undefined. The second birth date field is read only when the first is
  // null or undefined. Nationality has no fallback text, unlike its neighbours, so its subtitle
  // can reach filled as undefined.
  return (
    <SafeView>
      <Header name={t('leasing.legalRepresentative')} navigation={navigation} />
      <ScrollableView hasPaddingHorizontal>
        <Space height={rV(12)} />
        <RowDataCard
          preRowsComponent={
            <PersonRow
              picture={<Portrait url={person.image} size={rS(50)} isActive={isActive} />}
              title={fullNameOf(person) || t('na')}
              subtitle={person.phone_number}
              style={styles.head}
            />
          }
          data={filled([
            { title: t('leasing.nationalIdResidenceNo'), subtitle: person.national_id ?? t('na') },
            { title: t('leasing.authorizationNumber'), subtitle: person.authorization_number ?? t('na') },
            {
              title: t('leasing.dateOfBirth'),
              subtitle: birthDay(person.date_of_birth ?? person.georgian_birthdate),
            },
            { title: t('leasing.nationality'), subtitle: person.nationality?.Name },
            { title: t('leasing.email'), subtitle: person.email ?? t('na') },
          ])}
          postRowsComponent={<DocumentGrid documents={person.documents} style={styles.documents} />}
        />
      </ScrollableView>
    </SafeView>
  );
}

const styles = StyleSheet.create({ head: { marginBottom: rV(16) }, documents: { marginTop: rV(16) } });
