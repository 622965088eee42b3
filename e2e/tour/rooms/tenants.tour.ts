/*
 * Follows tenants, both persons and companies, through listing, adding, editing and activating,
 * with their families, leases and related companies. The company rows share one known company;
 * screens that work on a parent form get a live one from `companyForm`.
 */
import type { TenantForm } from '@/contacts/tenants/data/tenantForm';
import {
  type TenantCompanyRecord,
  transformTenantCompanyResponseToDomain,
} from '@/contacts/tenants/data/tenants';
import { known } from '../../../platform/known';
import { fill, open, press, propOf, read, routesInFront, see } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

/**
 * Has the shape of the params of `ViewTenant`, and is spread into those of the tenant form.
 */
const company = { id: known.tenantCompany, type: 'company' } as const;

/**
 * Opens the tenant form on the known company and hands back its `form` prop. The record goes
 * through the transform first, as the form takes the domain shape, not the platform's. It needs a
 * running application, so the rows call it inside `params`.
 */
async function companyForm() {
  const record = await read<TenantCompanyRecord>(`/rf/companies/${company.id}`);
  await open(['ContactsAddTenant'], { ...company, editData: transformTenantCompanyResponseToDomain(record) });
  return propOf<TenantForm>('form');
}

walk([
  {
    route: 'ContactsTenantsList',
    in: 'contactsTab',
    who: 'admin',
    title: 'adding a tenant',
    press: ['common.add', 'common.continue'],
    async steps() {
      // Patterns, so that a label matches whatever else stands around these words.
      await fill(/الاسم الأول/, 'ماجد');
      await fill(/الاسم الأخير/, 'الشهري');
      await fill(/رقم الهاتف/, '512345678');
      await press('common.save', 'common.ok');
      expect(routesInFront()).toContain('ContactsTenantsList');
      // The list must show the new tenant without being reopened, with the first and last name
      // joined by a space.
      see('ماجد الشهري');
    },
  },
  { route: 'ContactsTenantsList', who: 'admin', title: 'companies', press: ['contacts.company'] },
  {
    route: 'ViewTenant',
    who: 'admin',
    title: 'a company, and its form',
    params: company,
    press: ['common.edit', 'common.next'],
  },
  {
    route: 'ViewTenent',
    in: 'contactsTab',
    who: 'admin',
    title: 'activating',
    params: { id: known.people.formerTenant },
    press: ['contacts.tenant.activateAccount', 'common.yes'],
    steps() {
      // The row's presses have already confirmed, so one status change must have been sent by now.
      expect(platform.requests('POST /rf/tenants/change-status/*')).toHaveLength(1);
      // The button now offers the opposite, which shows that the screen has taken up the new
      // state.
      see('contacts.tenant.deactivateAccount');
    },
  },
  {
    route: 'ContactsAddTenant',
    who: 'leasingManager',
    params: { type: 'company', leaseID: known.leases.ofCompany },
  },
  { route: 'FamilyMembers', who: 'admin', params: { parentId: known.people.tenant } },
  {
    route: 'ContactLeasesList',
    who: 'admin',
    params: { data: { totalItems: 1, items: [{ id: known.leases.active }] } },
  },
  { route: 'RelatedCompanies', who: 'admin', params: { companyId: company.id, fromDetails: true } },
  {
    route: 'RelatedCompanies',
    who: 'admin',
    title: 'deleting one',
    // The related companies are edited as a part of the parent's form, so the form is opened first
    // and passed on.
    params: async () => ({ parentForm: await companyForm() }),
    press: ['common.delete', 'common.yes'],
  },
  {
    route: 'ContactsAddRelatedCompany',
    who: 'admin',
    params: async () => ({ parentForm: await companyForm() }),
  },
]);
