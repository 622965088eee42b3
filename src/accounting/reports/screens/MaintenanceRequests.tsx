/*
 * Gathers the filters of a maintenance request report and hands their address to the button.
 * Properties, tenants and assignees are picked in sheets, statuses and categories in checkbox
 * lists, priority in an accordion, and the days in the form of `useDateRange`. All choices are
 * kept as whole records for display and cut to ids on each render. One state value says which
 * sheet is open, so two can't be open at once.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { Accordian } from '@/components/pickers/Accordian';
import { Labelled } from '@/components/text/headings';
import { UserRoles } from '@/core/permissions';
import { rF } from '@/core/theme/scale';
import type { Named } from '@/properties/data/propertiesList';
import { SERVICE_CATEGORIES, useRequestsMainCategoriesData } from '@/requests/data/categories';
import { BottomButton } from '../components/BottomButton';
import { DateRangeSection } from '../components/DateRangeSection';
import { DropDownButton, Filters, TitleWithSubText } from '../components/fields';
import { MultiCheckboxSelector } from '../components/MultiCheckboxSelector';
import { SelectPropertyContent, SelectTenantContent } from '../components/pickers';
import { useDateRange } from '../data/dateRange';
import { idsOf, priorityData, useRequestStatusList } from '../data/filters';
import { maintenanceRequestsURL } from '../data/reports';

/**
 * The keys are also the names of the filters, so the chosen kind tells both which contacts the
 * sheet lists and where its answer is kept.
 */
const contactKinds = {
  tenants: { type: UserRoles.Tenant, title: 'contacts.roles.Tenants' },
  assignees: { type: UserRoles.serviceProfessional, title: 'contacts.roles.PROFESSIONALS' },
} as const;

type Contacts = keyof typeof contactKinds;

export default function MaintenanceRequests() {
  const { t } = useTranslation();
  const range = useDateRange();
  const statusList = useRequestStatusList();
  const categoryList = useRequestsMainCategoriesData();

  // The three lists that come from sheets share one object, so that a single `keep` can write any
  // of them by name.
  const [filters, setFilters] = useState<Record<'properties' | Contacts, Named[]>>({
    properties: [],
    tenants: [],
    assignees: [],
  });
  // The selector offers only the statuses with ids from 2 to 10, both included; the rest of the
  // server's list is held back.
  const [statuses, setStatuses] = useState<Named[]>([]);
  // Starts at the first entry, "High", so priority=1 is sent until the user chooses another; "All"
  // takes it out of the address.
  const [priority, setPriority] = useState(priorityData[0]);
  // The visitor category is not offered for this report.
  const [categories, setCategories] = useState<Named[]>([]);

  const [shown, setShown] = useState<'units' | 'contacts'>();
  // Kept apart from `shown`, so that the sheet still has a type and a title once it is closed.
  const [contacts, setContacts] = useState<Contacts>('tenants');
  // Called while rendering with the kind, it returns the press handler. Both states are set in one
  // press, so the sheet opens with the right contacts.
  const pickContacts = (kind: Contacts) => () => {
    setContacts(kind);
    setShown('contacts');
  };
  // The name is fixed when the sheet is rendered: with "assignees" as the kind, the answer
  // replaces `filters.assignees` and leaves the other two lists alone. Closing is part of keeping,
  // so each sheet needs one callback only.
  const keep = (name: keyof typeof filters) => (picked: Named[]) => {
    setFilters({ ...filters, [name]: picked });
    setShown(undefined);
  };

  return (
    <SafeView>
      <MainHeader title={t('maintenanceRequestsReport')} styleTitle={{ fontSize: rF(16) }} />
      <Filters>
        <DateRangeSection form={range.form} />

        <TitleWithSubText title={t('Properties')} subTitle={t('filterProperties')} />
        <DropDownButton
          label={t('Properties')}
          picked={filters.properties}
          onPress={() => setShown('units')}
        />

        <TitleWithSubText title={t('contact')} subTitle={t('filterContact')} />
        <DropDownButton
          label={t('assignee')}
          picked={filters.assignees}
          onPress={pickContacts('assignees')}
        />
        <DropDownButton label={t('tenantTitle')} picked={filters.tenants} onPress={pickContacts('tenants')} />

        <TitleWithSubText title={t('requestSpecification')} subTitle={t('filterMaintenanceRequest')} />
        <MultiCheckboxSelector
          label={t('status')}
          list={statusList}
          isOffered={id => id >= 2 && id <= 10}
          state={[statuses, setStatuses]}
        />
        <Labelled label={t('priority')}>
          <Accordian label={t('priority')} title={priority?.name} data={priorityData} cb={setPriority} />
        </Labelled>
        <MultiCheckboxSelector
          label={t('category')}
          list={categoryList}
          isOffered={id => id !== SERVICE_CATEGORIES.VISITOR.id}
          state={[categories, setCategories]}
        />
      </Filters>
      <SelectPropertyContent visible={shown === 'units'} onRequestClose={keep('properties')} />
      <SelectTenantContent
        visible={shown === 'contacts'}
        type={contactKinds[contacts].type}
        headerTitle={`Select ${t(contactKinds[contacts].title, { context: 'object' })}`}
        onRequestClose={keep(contacts)}
      />
      <BottomButton
        downloadURL={maintenanceRequestsURL(range, {
          properties: idsOf(filters.properties),
          assignees: idsOf(filters.assignees),
          tenants: idsOf(filters.tenants),
          statuses: idsOf(statuses),
          priority: priority?.value,
          categories: idsOf(categories),
        })}
      />
    </SafeView>
  );
}
