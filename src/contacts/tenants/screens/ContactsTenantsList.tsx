/*
 * Shows one list at a time, chosen by a tab for the kind, a switch for active or deactivated, and
 * a search text. These three feed the list query, and a change in any of them changes what is
 * asked for. The total comes from a separate statistics query that takes none of them, so it stays
 * the same across tabs. Pressing a row opens the tenant's page with its id and the current kind.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { Plus } from '@/components/buttons/Plus';
import { TopTabSelector } from '@/components/buttons/SegmentedControls';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { ContactCardItem } from '@/components/people/ContactCardItem';
import { ContactDetails } from '@/components/people/ContactDetails';
import { openSheet, SHEET_TYPES } from '@/components/sheets/SheetModal';
import { joinNames, renderNameRTL } from '@/core/named';
import { ScreenNames, type ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, Can } from '@/core/permissions';
import { WP } from '@/core/theme/scale';
import { TotalSection } from '../../components/TotalSection';
import { AddTenantSheetModal } from '../components/AddTenantSheetModal';
import { type TenantCompanySummary, useContactsStatistics, useTenantsList } from '../data/tenants';
import { type TenantUserType, TenantUserTypes, tenantTypes } from '../data/tenantTypes';

/** The persons and the companies among the tenants, active or deactivated. */
export default function ContactsTenantsList({ navigation }: ScreenProps<'ContactsTenantsList'>) {
  const { t } = useTranslation();
  const [type, setType] = useState<TenantUserType>(TenantUserTypes.INDIVIDUAL);
  // This flag filters the list, names the screen, and labels the button with the group it would
  // switch to. The plus button is left out while deactivated tenants are shown.
  const [active, setActive] = useState(true);
  const { text, setText, search, clear } = useSearchText();
  // An empty search becomes undefined, so it is passed on as no filter at all.
  const list = useTenantsList({ type, active, search: search || undefined });
  const statistics = useContactsStatistics();
  // The total has no button of its own for another try: it goes with the list's.
  const retryTotal = useEffectEvent(() => statistics.isError && statistics.refetch());
  // Runs when the list starts or stops fetching, and retries on a start only. As retryTotal is an
  // effect event, it sees the latest statistics without being a dependency; otherwise each new
  // failure could start another try while the list is still loading.
  useEffect(() => {
    if (list.isFetching) void retryTotal();
  }, [list.isFetching]);
  // Only a missing count gives the "na" text; a count of 0 is shown as 0.
  const total = statistics.data?.user_count ?? t('na');

  // The search belongs to the tab it was typed in, so it is cleared on a real change. Pressing the
  // current tab again leaves it alone.
  const switchTo = (next: TenantUserType) => {
    if (next !== type) clear();
    setType(next);
  };
  // The list holds the current kind only, so just that tab gets a number: a total of 12 adds "
  // (12)", while 0 or an unknown total adds nothing.
  const titleOf = (tab: TenantUserType) =>
    t(`contacts.${tab}`) + (tab === type && list.total ? ` (${list.total})` : '');
  const add = () => {
    clear();
    void openSheet(SHEET_TYPES.CONTACTS_ADD_TENANT);
  };
  // Takes an id and returns the press handler. The type goes along because ViewTenant chooses its
  // query by it.
  const show = (id: number) => () => navigation.navigate(ScreenNames.ViewTenant, { id, type });

  // The keys made from the type give each tab its own list and sheet instance, so no inner state
  // is carried from persons to companies.
  return (
    <SafeView>
      <Header
        name={t(active ? 'contacts.roles.Tenants' : 'contacts.inActiveUsers')}
        navigation={navigation}
      />
      <KivoSearchInputWithFilter hasFilter={false} inputOptions={{ value: text, onChangeText: setText }} />
      <TopTabSelector
        buttons={tenantTypes}
        customTitles={tenantTypes.map(titleOf)}
        width={WP(92)}
        state={[type, switchTo]}
      />
      <TotalSection
        title={`${t('singleTotal')} ${t('contacts.roles.Tenants', { context: 'object' })}: ${total}`}
        buttonTitle={t(active ? 'contacts.inActiveUsers' : 'contacts.activeUsers')}
        onPress={() => setActive(!active)}
      />
      <EndlessList
        key={`list of ${type}`}
        list={list}
        isNarrowed={search !== ''}
        renderItem={({ item }) =>
          type === TenantUserTypes.COMPANY ? (
            <CompanyRow company={item} onPress={show(item.id)} />
          ) : (
            <ContactCardItem item={item} hasInvitedStatus isNotActive={!active} onPress={show(item.id)} />
          )
        }
        empty={{
          type: 'contact',
          title: t('contacts.noContactMsg'),
          subTitle: t('contacts.noContactSubtitle'),
        }}
        customContentContainerStyle={styles[type]}
      />
      {active && (
        <Can I={AbilityActions.CREATE} a={AbilitySubjects.TENANT_SUBJECT}>
          <Plus onPress={add} />
        </Can>
      )}
      <AddTenantSheetModal key={type} activeTab={type} />
    </SafeView>
  );
}

function CompanyRow({ company, onPress }: { company: TenantCompanySummary; onPress: () => void }) {
  const { t } = useTranslation();
  // Each pair becomes one text or, without a number, an empty array that flatMap drops. A company
  // with a registration number but no tax number gets one entry, with no bare label left behind.
  const numbers = [
    [t('contacts.cr'), company.commercial_registration_no],
    [t('contacts.tin'), company.tax_identifier_no],
  ].flatMap(([title, number]) => (number ? `${title}: ${number}` : []));
  return (
    <Pressable role="button" onPress={onPress}>
      <ContactDetails
        item={{ name: renderNameRTL(company), image: company.company_logo?.url }}
        subtitle={joinNames(numbers)}
        isCompany
      />
    </Pressable>
  );
}

/**
 * The list looks its style up by the tenant type, so these two names must match the values of
 * TenantUserTypes used for the tabs.
 */
const styles = StyleSheet.create({
  // These rows bring a space of their own.
  individual: { gap: 0, paddingTop: 0 },
  company: { gap: 0 },
});
