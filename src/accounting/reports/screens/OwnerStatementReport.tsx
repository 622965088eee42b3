/*
 * Collects the days, the lease switch and the owners for an owner statement and requests it. The
 * range comes from `useDateRange`, whose form is edited by the date section, and the watched dates
 * flow back into the address on each render. The contact picker is the one used for tenants, told
 * by its type to list owners.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { UserRoles } from '@/core/permissions';
import type { ContactSummary } from '@/data/contacts';
import { BottomButton } from '../components/BottomButton';
import { DateRangeSection } from '../components/DateRangeSection';
import { DropDownButton, Filters, SwitchRow, TitleWithSubText } from '../components/fields';
import { SelectTenantContent } from '../components/pickers';
import { useDateRange } from '../data/dateRange';
import { idsOf } from '../data/filters';
import { ownerStatementURL } from '../data/reports';

export default function OwnerStatementReport() {
  const { t } = useTranslation();
  const range = useDateRange();
  // Active leases only is the starting point here, so is_active=1 is sent until the switch is
  // turned off.
  const [isActive, setIsActive] = useState(true);
  const [owners, setOwners] = useState<ContactSummary[]>([]);
  const [isPicking, setIsPicking] = useState(false);

  return (
    <SafeView>
      <MainHeader title={t('ownerStatementReport')} />
      <Filters>
        <DateRangeSection form={range.form} />
        <TitleWithSubText title={t('leaseStatus')} subTitle={t('includeLeases')} />
        <SwitchRow title={t('activeLeasesOnly')} isEnabled={isActive} toggleSwitch={setIsActive} />
        <TitleWithSubText title={t('Owner')} subTitle={t('filterOwners')} />
        <DropDownButton label={t('Owner')} picked={owners} onPress={() => setIsPicking(true)} />
      </Filters>
      <SelectTenantContent
        visible={isPicking}
        type={UserRoles.Owner}
        headerTitle={t('selectOwner')}
        onRequestClose={picked => {
          // Takes the picker's list as the new choice in full, then closes it; the address changes
          // with the same render.
          setOwners(picked);
          setIsPicking(false);
        }}
      />
      <BottomButton downloadURL={ownerStatementURL(range, isActive, idsOf(owners))} />
    </SafeView>
  );
}
