/*
 * Lets the user choose the leases and tenants of a lease statement and request it. The switch and
 * the picked tenants are kept in state, and each render builds the address from them, so the
 * button follows every change without a submit step. The tenant picker is opened by the drop-down
 * and hands its choice back on closing.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import type { ContactSummary } from '@/data/contacts';
import { BottomButton } from '../components/BottomButton';
import { DropDownButton, Filters, SwitchRow, TitleWithSubText } from '../components/fields';
import { SelectTenantContent } from '../components/pickers';
import { idsOf } from '../data/filters';
import { leaseStatementURL } from '../data/reports';

export default function LeaseStatement() {
  const { t } = useTranslation();
  const [isActive, setIsActive] = useState(false);
  const [tenants, setTenants] = useState<ContactSummary[]>([]);
  const [isPicking, setIsPicking] = useState(false);

  return (
    <SafeView>
      <MainHeader title={t('leaseStatementTitle')} />
      <Filters>
        <TitleWithSubText title={t('leaseStatusTitle')} subTitle={t('includeLeasesSubtitle')} />
        <SwitchRow title={t('activeLeasesOnlyText')} isEnabled={isActive} toggleSwitch={setIsActive} />
        <TitleWithSubText title={t('tenantTitle')} subTitle={t('filterTenantsSubtitle')} />
        <DropDownButton label={t('tenantSubtitle')} picked={tenants} onPress={() => setIsPicking(true)} />
      </Filters>
      <SelectTenantContent
        visible={isPicking}
        onRequestClose={picked => {
          // The picker's answer replaces the former choice rather than adding to it, so it has to
          // hold the whole selection.
          setTenants(picked);
          setIsPicking(false);
        }}
      />
      <BottomButton downloadURL={leaseStatementURL(isActive, idsOf(tenants))} />
    </SafeView>
  );
}
