/*
 * Lets staff add a sublease to a lease and replace an existing one. Both routes check for staff
 * first and then use `subleaseSent`, which validates the body and turns its flat fields into the
 * nested form that is stored. What a sublease holds depends on `tenant_type`: a person under
 * `tenant`, or a firm under `company`.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { phoneIn } from '../accounts/records';
import { bodyOf, management, ok, recordIn, recordSent, refuseField } from '../common/answers';
import { companyBody, tenantBody } from '../contacts/tenantBodies';
import { checkFiles } from '../files/records';
import { ofStaff } from './routes';

export const subleaseRoutes = new Hono();
const routes = subleaseRoutes.basePath(management);

const MOST_SUBLEASES = 10;

const sublease = tenantBody.pick({ documents: true }).extend({ lease_id: z.int(), note: z.string() });
/**
 * Taken from the tenant forms, so a subtenant's fields follow the same rules as a tenant's, and a
 * change there applies here too.
 */
const { first_name, last_name, national_id, phone_country_code, phone_number } = tenantBody.shape;
const { name_ar, name_en, commercial_registration_no, tax_identifier_no } = companyBody.shape;

/** The other fields of a tenant come along, empty. */
const subleaseBody = z.discriminatedUnion('tenant_type', [
  sublease.extend({
    tenant_type: z.literal('individual'),
    ...{ first_name, last_name, national_id, phone_country_code, phone_number },
  }),
  sublease.extend({
    tenant_type: z.literal('company'),
    ...{ name_ar, name_en, registration_no: commercial_registration_no, tax_identifier_no },
  }),
]);

async function subleaseSent(context: Context) {
  const { company } = context.var;
  const { lease_id, note, documents, ...party } = await bodyOf(context, subleaseBody);
  checkFiles(company, { documents });
  // The stored id comes from the lease that was found in this company, not straight from the body.
  const terms = { lease: recordSent('lease_id', company.leases, lease_id).id, note, documents };
  if (party.tenant_type === 'individual') {
    const { tenant_type, ...tenant } = party;
    return { ...terms, tenant_type, tenant: { ...tenant, phone_number: phoneIn(tenant) } };
  }
  // What remains in `numbers` is the registration and tax numbers; the two names become one Arabic
  // and English pair.
  const { tenant_type, name_ar, name_en, ...numbers } = party;
  return { ...terms, tenant_type, company: { ...numbers, name: [name_ar, name_en] as const } };
}

routes.post('/rf/sub-leases', async context => {
  ofStaff(context);
  const { subleases } = context.var.company;
  const sent = await subleaseSent(context);
  // Counted before adding: with nine subleases there is room for a tenth, and the eleventh is
  // refused.
  if (subleases.filter(({ lease }) => lease === sent.lease).length >= MOST_SUBLEASES) {
    refuseField('lease_id', [
      'بلغ العقد الحد الأقصى لعقود التأجير الفرعي',
      'The lease has as many subleases as it may',
    ]);
  }
  return ok(context, { id: subleases.add(sent).id });
});

routes.put('/rf/sub-leases/:id', async context => {
  ofStaff(context);
  const { subleases } = context.var.company;
  const { id } = recordIn(context, subleases);
  // The sublease is passed whole, not merged, so nothing but the id is carried over from the old
  // one.
  subleases.add({ ...(await subleaseSent(context)), id });
  return ok(context, { id });
});
