import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { AppText } from '@/components/text/AppText';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { isSet } from '@/data/contacts';
import { getArrow } from '@/icons/marketplace';
import { HeadingWithLink } from '../../components/details';
import { CustomBadge } from '../components/parts';
import { type ServiceProviderCompanyRecord, useServiceProviderListData } from '../data/companies';

/** The outside companies that serve the communities. */
export default function ServicesProvidersSettings({ navigation }: ScreenProps<'ServicesProvidersSettings'>) {
  const { t } = useTranslation();
  const list = useServiceProviderListData();
  useRefetchOnFocus(list.refetch);

  return (
    <SafeView>
      <Header name={t('settings.serviceProviderSettings')} navigation={navigation} />
      <View style={styles.total}>
        <HeadingWithLink
          title={`${t('serviceProvider.totalProviders')} ${list.total ?? ''}`}
          link={t('UserDetailsForm.sendInvite')}
          onPress={() => navigation.navigate('SendInvites')}
        />
      </View>
      <EndlessList
        list={list}
        initialNumToRender={10}
        customContentContainerStyle={styles.rows}
        renderItem={({ item }) => (
          <TitleStatusRow
            company={item}
            onClick={() => navigation.navigate('ServiceProviderDetails', { item })}
          />
        )}
      />
    </SafeView>
  );
}

function TitleStatusRow({
  company,
  onClick,
}: {
  company: ServiceProviderCompanyRecord;
  onClick: () => void;
}) {
  const { t } = useTranslation();
  return (
    <Pressable role="button" onPress={onClick} style={styles.row}>
      <AppText variation="mediumButton_black" style={styles.name}>
        {company.name}
      </AppText>
      {isSet(company.is_active) ? (
        <CustomBadge tone="active" title={t('ViewTenant.active')} />
      ) : (
        <CustomBadge tone="deactive" title={t('ViewTenant.inactive')} />
      )}
      {getArrow()}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  total: { paddingHorizontal: gutter, paddingTop: rV(12) },
  rows: { gap: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(12),
    paddingVertical: rV(16),
    borderBottomWidth: 1,
    borderBottomColor: KivoColors.kivo_grey_100,
  },
  name: { flex: 1, textTransform: 'capitalize' },
});
