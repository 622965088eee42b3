import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { SectionText } from '@/components/text/SectionText';
import { StatusBadge } from '@/components/text/StatusBadge';
import { joinNames } from '@/core/named';
import { ScreenNames, type ScreenProps } from '@/core/navigation';
import { searchFor } from '@/core/searchFor';
import { rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { renderLeaseStatusColors } from '@/properties/data/statuses';
import { ContactFacts } from '../../components/ContactFacts';
import { TotalSection } from '../../components/TotalSection';
import type { ContactLeaseItem } from '../routes';

const unitsOf = ({ leaseData }: ContactLeaseItem) => joinNames([leaseData?.unitName].flat());

const shortened = (text: string | null | undefined, length: number) =>
  text && text.length > length ? `${text.slice(0, length - 1)}…` : text || null;

/** The leases that the opener hands over. */
export default function ContactLeasesList({ route, navigation }: ScreenProps<'ContactLeasesList'>) {
  const { t } = useTranslation();
  const { items, totalItems } = route.params?.data ?? {};
  const [search, setSearch] = useState('');
  const isFound = searchFor(search);
  const found = items?.filter(lease =>
    isFound(lease.leaseNumber, lease.leaseData?.communityName, unitsOf(lease), lease.leaseData?.tenantName),
  );

  return (
    <SafeView>
      <Header name={t('contacts.tenant.leasing')} navigation={navigation} />
      <KivoSearchInputWithFilter
        hasFilter={false}
        inputOptions={{ value: search, onChangeText: setSearch }}
      />
      <TotalSection title={`${t('total')}: ${totalItems ?? 0}`} />
      <EndlessList
        list={{ data: found }}
        isNarrowed={search !== ''}
        onRefresh={null}
        renderItem={({ item }) => (
          <ContactFacts
            paddingHeight={0}
            preRowsComponent={
              <View style={styles.top}>
                <SectionText
                  title={item.leaseNumber ?? t('na')}
                  subtitle={t('leasing.leaseNumber')}
                  customTitleTextStyle={textStyles.label}
                  customeSubtitleTextStyle={textStyles.caption}
                />
                {item.status && (
                  <StatusBadge status={item.status} renderStatusColors={renderLeaseStatusColors} />
                )}
              </View>
            }
            facts={[
              ['contacts.tenant.communityName', shortened(item.leaseData?.communityName, 20)],
              ['contacts.tenant.unitName', shortened(unitsOf(item), 15)],
              ['contacts.tenant.tenantName', item.leaseData?.tenantName || null],
              ['contacts.tenant.remainingDays', item.leaseData?.remainingDays],
            ]}
            postRowsComponent={
              <MainButton
                variation="textFill"
                title={t('contacts.tenant.viewDetails')}
                onPress={() => navigation.navigate(ScreenNames.LeaseDetails, { id: item.id })}
                styleButton={styles.button}
              />
            }
          />
        )}
        empty={{
          type: 'noTypes',
          hasButton: false,
          title: t('contacts.tenant.noLeaseFound'),
          subTitle: t('contacts.tenant.noLeaseSubtitle'),
        }}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', marginBottom: rV(16) },
  button: { marginTop: rV(16) },
});
