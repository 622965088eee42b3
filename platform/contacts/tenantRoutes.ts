/*
 * Serves tenants, tenant companies and their related companies. A handler checks the right first,
 * then finds the record, reads the body and writes last. `personFrom` and `firmFrom` check what
 * was sent and return the values that the handlers store. A tenant company holds the id of a
 * person as its primary user, so creating or updating a company writes both records.
 */
import { type Context, Hono } from 'hono';
import type { z } from 'zod';
import { addPerson, type Person } from '../accounts/records';
import { bodyOf, management, ok, recordIn, recordSent, refuse, refuseField } from '../common/answers';
import { flagAsked, list, numberAsked, searched, sorted } from '../common/lists';
import { allowed } from '../common/rights';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { checkFiles } from '../files/records';
import { detailsIn } from './peopleRoutes';
import type { TenantCompany } from './records';
import { companyBody, relatedCompanyBody, tenantBody } from './tenantBodies';
import { relatedCompanyView, tenantCompanyView, tenantView } from './tenantViews';

export const tenantRoutes = new Hono();
const routes = tenantRoutes.basePath(management);

const added: Text = ['تمت إضافة المستأجر بنجاح', 'The tenant has been added'];
const changed: Text = ['تم تحديث بيانات المستأجر بنجاح', 'The tenant has been updated'];

/**
 * The role is part of the look-up, so the id of an owner or manager finds no tenant here.
 */
const tenantIn = (context: Context) =>
  recordIn(context, context.var.company.people, ({ role }) => role === 'Tenants');
const firmIn = (context: Context) => recordIn(context, context.var.company.tenantCompanies);

/**
 * The person can be gone while the company still names them; the request is then refused with 422.
 */
const primaryUserOf = ({ people }: Company, { primaryUser }: TenantCompany) =>
  people.get(primaryUser) ??
  refuse(422, ['حُذف حساب المستخدم الأساسي', 'The primary user has deleted the account']);

function personFrom(context: Context, sent: z.infer<typeof tenantBody>, own?: Person) {
  const { source, documents } = sent;
  checkFiles(context.var.company, { documents });
  return { ...detailsIn(context, sent, own), source, documents };
}

/**
 * `checkFiles` is given lists of ids, so a single logo becomes a list of one and a missing logo an
 * empty list.
 */
const logos = (id?: number) => (id ? [id] : []);

/** What is kept of the sent company, and of its primary user. */
function firmFrom(context: Context, sent: z.infer<typeof companyBody>, own?: TenantCompany) {
  const { company } = context.var;
  const { name_ar, name_en, website, company_logo, related_companies } = sent;
  const { commercial_registration_no, tax_identifier_no, address } = sent;
  checkFiles(company, {
    company_logo: logos(company_logo),
    related_companies: related_companies.flatMap(related => logos(related.company_logo)),
  });
  // A company that keeps its number on an update would otherwise clash with itself.
  const others = company.tenantCompanies.filter(other => other !== own);
  // The number is undefined when left empty; without this test two companies that have none would
  // count as duplicates.
  if (
    commercial_registration_no &&
    others.some(other => other.commercial_registration_no === commercial_registration_no)
  ) {
    refuseField('commercial_registration_no', [
      'رقم السجل التجاري مسجل مسبقًا',
      'This commercial registration number is already registered',
    ]);
  }

  // Related companies are numbered across all companies, so the count goes on from the highest id
  // in use: after 48, two new ones get 49 and 50. The 0 covers the case of none.
  let lastId = Math.max(
    0,
    ...company.tenantCompanies.all().flatMap(({ related }) => related.map(({ id }) => id)),
  );
  // The list sent replaces the stored one. An entry with an id keeps it, one without gets the
  // next, and one that isn't sent is gone.
  const firm = {
    name: [name_ar, name_en] as const,
    website: website ?? undefined,
    logo: company_logo,
    commercial_registration_no,
    tax_identifier_no,
    address,
    related: related_companies.map(related => ({
      id: related.id ?? ++lastId,
      name: [related.name_ar, related.name_en] as const,
      relation_type: related.relation_type,
      website: related.website ?? undefined,
      logo: related.company_logo,
    })),
    updated_at: Date.now(),
  };
  return { firm, user: personFrom(context, sent, company.people.get(own?.primaryUser)) };
}

routes.get('/rf/contacts/statistics', context => {
  allowed(context, 'VIEW', 'tenants');
  // People with `family` are attached to another person and aren't counted.
  const tenants = context.var.company.people.filter(
    ({ role, isActive, family }) => role === 'Tenants' && isActive && !family,
  );
  return ok(context, { user_count: tenants.length });
});

routes.get('/rf/tenants/:id', context => {
  allowed(context, 'VIEW', 'tenants');
  return ok(context, tenantView(context, tenantIn(context)));
});

routes.post('/rf/tenants', async context => {
  allowed(context, 'CREATE', 'tenants');
  const { company } = context.var;
  const details = personFrom(context, await bodyOf(context, tenantBody));
  return ok(context, tenantView(context, addPerson(company, { ...details, role: 'Tenants' })), added);
});

routes.put('/rf/tenants/:id', async context => {
  allowed(context, 'UPDATE', 'tenants');
  const tenant = tenantIn(context);
  // Undefined values are copied too, so an empty `source` clears the stored one.
  Object.assign(tenant, personFrom(context, await bodyOf(context, tenantBody), tenant));
  return ok(context, tenantView(context, tenant), changed);
});

routes.get('/rf/companies', context => {
  allowed(context, 'VIEW', 'tenants');
  const { tenantCompanies, people } = context.var.company;
  const isActive = flagAsked(context, 'is_active');
  // A company whose primary user is gone counts as inactive.
  const firms = tenantCompanies.filter(
    ({ primaryUser }) => isActive === undefined || Boolean(people.get(primaryUser)?.isActive) === isActive,
  );
  const found = searched(context, firms, firm => [
    firm.name,
    firm.commercial_registration_no,
    firm.tax_identifier_no,
  ]);
  return list(context, sorted(context, found), tenantCompanyView);
});

routes.get('/rf/companies/:id', context => {
  allowed(context, 'VIEW', 'tenants');
  return ok(context, tenantCompanyView(context, firmIn(context)));
});

routes.post('/rf/companies', async context => {
  allowed(context, 'CREATE', 'tenants');
  const { company } = context.var;
  const { firm, user } = firmFrom(context, await bodyOf(context, companyBody));
  // The person comes first, because the company needs the new id.
  const primaryUser = addPerson(company, { ...user, role: 'Tenants' }).id;
  const stored = company.tenantCompanies.add({ ...firm, primaryUser, created_at: firm.updated_at });
  return ok(context, tenantCompanyView(context, stored), added);
});

routes.put('/rf/companies/:id', async context => {
  allowed(context, 'UPDATE', 'tenants');
  const { company } = context.var;
  const stored = firmIn(context);
  const { firm, user } = firmFrom(context, await bodyOf(context, companyBody), stored);
  // The user goes first: if that account is gone, the request is refused before the company is
  // touched.
  Object.assign(primaryUserOf(company, stored), user);
  Object.assign(stored, firm);
  return ok(context, tenantCompanyView(context, stored), changed);
});

/**
 * The id in the path means a person for `tenants` and a company for `companies`; the status
 * changed is the person's in both cases.
 */
const accounts = {
  tenants: tenantIn,
  companies: (context: Context) => primaryUserOf(context.var.company, firmIn(context)),
};

for (const [name, accountIn] of Object.entries(accounts)) {
  routes.post(`/rf/${name}/change-status/:id`, context => {
    allowed(context, 'UPDATE', 'tenants');
    const account = accountIn(context);
    // This flips the status and takes no wanted value, so a repeated request undoes the first.
    account.isActive = !account.isActive;
    return ok(context, null, changed);
  });
}

routes.get('/rf/related-companies', context => {
  allowed(context, 'VIEW', 'tenants');
  const { tenantCompanies } = context.var.company;
  const { related } = recordSent('company_id', tenantCompanies, numberAsked(context, 'company_id') ?? 0);
  return list(context, related, relatedCompanyView);
});

routes.post('/rf/related-companies/validate', async context => {
  allowed(context, 'VIEW', 'tenants');
  // Nothing is stored here. The related company is kept when the whole company is sent, where
  // `firmFrom` checks its logo again.
  const { company_logo } = await bodyOf(context, relatedCompanyBody);
  checkFiles(context.var.company, { company_logo: logos(company_logo) });
  return ok(context);
});
