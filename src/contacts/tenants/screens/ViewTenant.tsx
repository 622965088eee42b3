/*
 * Picks a component by the tenant's kind, and that component runs its own details query and hands
 * it to a shared Profile. Profile draws the header, the loading state, the deactivated badge and
 * the status sheet, then calls its children with the loaded tenant to draw the cards. Below the
 * cards, link rows lead to family or related companies and to leases, transactions and requests.
 * Editing and changing the status both depend on one permission.
 */
import { useNavigation } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { NavButtonWithArrow } from '@/components/buttons/NavButtonWithArrow';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loaded } from '@/components/lists/Loaded';
import { DocumentGrid } from '@/components/media/DocumentItem';
import { ContactDetails } from '@/components/people/ContactDetails';
import { CardHeading } from '@/components/text/headings';
import { RowDataCard } from '@/components/text/RowDataCard';
import { StatusBadge } from '@/components/text/StatusBadge';
import { useRefetchOnFocus } from '@/core/lists';
import { type Destination, goTo, ScreenNames, type ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, useAbility } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { ActiveType, genderName, isSet } from '@/data/contacts';
import type { FileRecord } from '@/data/fileRequests';
import { Briefcase, FamilyIcon, HammerIcon, PaperNoteIcon, WalletIcon } from '@/icons/general';
import { ContactFacts, type Fact } from '../../components/ContactFacts';
import { ToggleUserStatusSheetModal } from '../components/ToggleUserStatusSheetModal';
import {
  type TenantCompanyDomain,
  type TenantDomain,
  type TenantPerson,
  useTenantCompanyDetails,
  useTenantDetails,
} from '../data/tenants';
import { type TenantUserType, TenantUserTypes } from '../data/tenantTypes';

/** A tenant's details and papers, and the ways to all that is the tenant's. */
export default function ViewTenant({ route: { params } }: ScreenProps<'ViewTenant' | 'ViewTenent'>) {
  // Choosing a component, not a hook, keeps the hook order fixed: each kind calls just its own
  // query. The capital letter is needed for JSX to treat the variable as a component.
  const Tenant = params.type === TenantUserTypes.COMPANY ? Company : Individual;
  return <Tenant id={params.id} />;
}

/**
 * The query hook stands inside the JSX but still runs at each render, before Profile does. The
 * function child runs later, with a loaded tenant, so it needs no checks for missing data.
 */
function Individual({ id }: { id: number }) {
  return (
    <Profile id={id} type={TenantUserTypes.INDIVIDUAL} query={useTenantDetails({ id })}>
      {tenant => (
        <>
          <ContactFacts
            preRowsComponent={<ContactDetails item={tenant} subtitle={tenant.full_phone_number} />}
            facts={[...personFacts(tenant), ['contacts.tenant.contactSource', tenant.contactSource]]}
          />
          <Documents files={tenant.documents} />
          <Way name="familyMember" to={[ScreenNames.FamilyMembers, { parentId: id }]} />
          <Dealings userID={id} />
        </>
      )}
    </Profile>
  );
}

/**
 * Two ids are at work here. The company's own id finds its details and related companies, while
 * the documents, leases, transactions and requests come from its primary user.
 */
function Company({ id }: { id: number }) {
  const { t } = useTranslation();
  // Empty texts become null through ||, so a blank field and a missing one reach ContactFacts
  // alike. Without a primary user id the three dealings rows are left out, as they would have
  // nobody to ask about.
  return (
    <Profile id={id} type={TenantUserTypes.COMPANY} query={useTenantCompanyDetails({ id })}>
      {({ companyPrimaryUser: user, ...company }) => (
        <>
          <ContactFacts
            preRowsComponent={
              <ContactDetails
                item={{ name: company.nameEn, image: company.companyLogo?.url }}
                subtitle={company.nameAr}
                isCompany
              />
            }
            facts={[
              ['contacts.tenant.registrationNo', company.commercialRegistrationNo || null],
              ['contacts.tenant.taxIdentifierNo', company.taxIdentifierNo || null],
              ['contacts.tenant.nationalAddress', company.address || null],
              ['contacts.tenant.contactSource', company.contactSource || null],
              ['contacts.tenant.website', company.website || null],
            ]}
          />
          <CardHeading title={t('contacts.tenant.primaryUser')} />
          <ContactFacts
            preRowsComponent={
              <ContactDetails item={{ ...user, phone_number: user.full_phone_number }} showCallButton />
            }
            facts={personFacts(user)}
          />
          <Documents files={user.documents} />
          <Way
            name="relatedCompanies"
            to={[ScreenNames.RelatedCompanies, { companyId: id, fromDetails: true }]}
          />
          {user.id !== undefined && <Dealings userID={user.id} />}
        </>
      )}
    </Profile>
  );
}

/**
 * Shared by individual tenants and a company's primary user. Each fact pairs a translation key
 * with a value. The character put before the @ is a zero-width space: it is invisible but allows a
 * line break there. A missing email stays undefined.
 */
const personFacts = ({ gender, ...person }: TenantPerson): Fact[] => [
  ['contacts.tenant.nationalId', person.nationalId],
  ['contacts.tenant.dateOfBirth', person.birthDate],
  ['contacts.tenant.nationality', person.nationality?.Name],
  ['contacts.tenant.gender', genderName(gender) || null],
  // A long address breaks before its domain.
  ['UserDetailsForm.email', person.email?.replace('@', '\u200B@')],
];

/**
 * The type parameter ties the query to the children, so a company's cards cannot be given an
 * individual's query.
 */
type ProfileProps<Tenant> = {
  id: number;
  type: TenantUserType;
  query: UseQueryResult<Tenant>;
  children: (tenant: Tenant) => ReactNode;
};

const grey = () => ({ color: KivoColors.kivo_grey_800, backgroundColor: KivoColors.kivo_grey_100 });

/** The page around the cards of either kind. */
function Profile<Tenant extends TenantDomain | TenantCompanyDomain>({
  id,
  type,
  query,
  children,
}: ProfileProps<Tenant>) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // Guards both ways to change a tenant: the header's edit action and the status sheet. Without it
  // the page is read-only.
  const mayChange = useAbility().can(AbilityActions.UPDATE, AbilitySubjects.TENANT_SUBJECT);
  // Edits happen on another screen, so the details are fetched again when this one regains focus.
  useRefetchOnFocus(query.refetch);

  // The same loaded record goes to the form as its starting values, and its presence there is what
  // selects edit mode.
  const editData = query.data;
  // A null from the server is treated like a value that has not arrived.
  const active = editData?.active ?? undefined;
  // Three outcomes, not two: undefined means the status is unknown. With active null, status is
  // undefined and no badge appears; only a known, unset value gives DE_ACTIVE.
  const status = active === undefined ? undefined : isSet(active) ? ActiveType.ACTIVE : ActiveType.DE_ACTIVE;
  const title = t('contacts.tenant.tenantDetails');

  // After a failed refetch React Query keeps the earlier data and sets isError. The sheet then
  // gets undefined as its status, so it does not act on one that may be out of date.
  return (
    <SafeView>
      <Header
        name={title}
        navigation={navigation}
        stored={query}
        onEdit={mayChange && (() => navigation.navigate(ScreenNames.ContactsAddTenant, { type, editData }))}
      />
      <View style={styles.body}>
        <Loaded query={query}>
          {tenant => (
            <ScrollableView hasPaddingHorizontal customBottomPadding={8}>
              <CardHeading title={title}>
                {status === ActiveType.DE_ACTIVE && (
                  <StatusBadge
                    status={{ name: t('contacts.tenant.deactivated') }}
                    renderStatusColors={grey}
                  />
                )}
              </CardHeading>
              {children(tenant)}
            </ScrollableView>
          )}
        </Loaded>
      </View>
      {mayChange && (
        <ToggleUserStatusSheetModal
          type={type}
          userID={id}
          currentStatus={query.isError ? undefined : status}
        />
      )}
    </SafeView>
  );
}

/**
 * Returns nothing for an empty list, so the heading does not stand alone. The card gets no rows of
 * its own and merely frames the grid.
 */
function Documents({ files }: { files: FileRecord[] }) {
  const { t } = useTranslation();
  if (files.length === 0) return null;

  return (
    <>
      <CardHeading title={t('contacts.tenant.documents')} />
      <RowDataCard data={[]} preRowsComponent={<DocumentGrid documents={files} />} />
    </>
  );
}

/**
 * Each key is also the last part of the row's title key, and the first item is that of its
 * subtitle. For leases these are contacts.tenant.leases and contacts.tenant.viewLeases, so a new
 * entry needs both translations.
 */
const ways = {
  relatedCompanies: ['viewRelatedCompanies', Briefcase],
  familyMember: ['viewFamilyMembers', FamilyIcon],
  leases: ['viewLeases', PaperNoteIcon],
  transactions: ['viewTransactions', WalletIcon],
  activeRequests: ['viewActiveRequests', HammerIcon],
} as const;

/**
 * The name is limited to the keys of ways, so a row without an icon or subtitle does not compile.
 * The target is turned into a navigation action only on press.
 */
function Way({ name, to }: { name: keyof typeof ways; to: Destination }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [subtitle, Icon] = ways[name];
  return (
    <NavButtonWithArrow
      title={t(`contacts.tenant.${name}`)}
      subtitle={t(`contacts.tenant.${subtitle}`)}
      icon={<Icon />}
      onPress={() => navigation.dispatch(goTo(to))}
    />
  );
}

/** Those of a company are its primary user's. */
const Dealings = ({ userID }: { userID: number }) => (
  <>
    <Way name="leases" to={[ScreenNames.LeasesList, { userID }]} />
    <Way name="transactions" to={['MyAllDues', { fromContact: true, userID }]} />
    <Way name="activeRequests" to={[ScreenNames.ContactActiveRequestsList, { id: userID }]} />
  </>
);

/**
 * Lets the loading state and the scrolled cards fill the height left by the header.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
});
