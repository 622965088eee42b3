/*
 * Lets signed-in users keep their own profile, picture and family, end their account and list
 * their units. Each route starts from the person that current finds and changes that record in
 * place, so the shared list of people shows the change at once. Families live in memory, by user
 * id, for as long as these routes do. Two routes share their path with company-wide ones and pass
 * on with next what isn't theirs, so the handlers for those have to be registered after them.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { FamilyMemberRecord } from '@/accounts/data/family';
import type { MyUnits } from '@/accounts/data/profile';
import type { Accounts } from './account';
import { bodyOf, checked, ok, refuse, refuseField, say } from './answers';
import { countryIn } from './company';
import type { Files } from './files';

const day = z.iso.date();
/**
 * The empty string stands for a gender that wasn't chosen.
 */
const gender = z.enum(['male', 'female', '']);

/**
 * The data comes from a form, so the values are text, and phone_country_code[id] is the literal
 * name of one field, not a nested object.
 */
const profile = z.object({
  national_id: z.string().regex(/^\d+$/, 'The national id must be a number.').optional(),
  georgian_birthdate: day.optional(),
  first_name: z.string().min(1),
  last_name: z.string().min(1),
  gender,
  'phone_country_code[id]': z.string().length(2),
  phone_number: z.string().min(1),
  nationality: z.string().length(2).optional(),
  email: z.union([z.literal(''), z.email()]),
});

const member = z.object({
  first_name: z.string().min(1),
  last_name: z.string().min(1),
  national_id: z.string().nullish(),
  nationality: z.string().nullish(),
  georgian_birthdate: day.nullish(),
  email: z.union([z.literal(''), z.email()]).nullish(),
  phone_number: z.string().min(1),
  phone_country_code: z.string().length(2),
  relation: z.int().min(1).max(5),
  gender: gender.nullish(),
});

/**
 * Units hang on the role and not on the person: any two Owners see the same two names.
 */
const unitsOf: Record<string, string[]> = { Owners: ['فيلا 12', 'شقة 304'], Tenants: ['شقة 101'] };

/** The user's own record, family and units. */
export function profileRoutes({ current, people, numberIn, recordOf }: Accounts, { formOf, store }: Files) {
  const families = new Map<number, FamilyMemberRecord[]>();
  // One counter for all families. It never goes back, so the id of a deleted member isn't given
  // out again.
  let lastMember = 0;
  const routes = new Hono();

  routes.post('/tenancy/api/profile-image-update', async context => {
    const person = current(context);
    const picture = (await formOf(context)).get('image');
    if (!(picture instanceof File)) return refuseField('image', 'The image field is required.');
    person.image = store(context, picture, picture.name).url;
    return ok(context, recordOf(context, person));
  });

  routes.post('/tenancy/api/profile-update', async context => {
    const person = current(context);
    const form = checked(profile, Object.fromEntries(await formOf(context)));
    // The three fields taken out here need work before they are stored; what remains in sent can
    // be copied as it is.
    const { 'phone_country_code[id]': phone_country_code, nationality, national_id, ...sent } = form;
    const phone_number = numberIn(context, { ...sent, phone_country_code });
    // The own record is left out, or saving an unchanged number would be refused. A deleted
    // account doesn't block its number. The check comes before the first change to the person.
    if (people.some(other => other !== person && other.phone_number === phone_number && !other.isDeleted)) {
      refuseField(
        'phone_number',
        say(context, 'رقم الجوال مستخدم في حساب آخر', 'This phone number belongs to another account'),
      );
    }
    // The national id can be set once: a stored one wins over what is sent. An unknown or missing
    // nationality keeps the old one.
    Object.assign(person, sent, {
      name: `${sent.first_name} ${sent.last_name}`,
      phone_number,
      phone_country_code,
      full_phone_number: `+${countryIn(context, phone_country_code)?.Dial}${phone_number}`,
      national_id: person.national_id ?? national_id,
      nationality: countryIn(context, nationality) ?? person.nationality,
    });
    return ok(context, null);
  });

  /** Contacts are many; each user may end only the own account here. */
  routes.delete('/api-management/contacts/:id', (context, next) => {
    const person = current(context);
    // Any other id belongs to a contact and goes to the next handler.
    if (String(person.id) !== context.req.param('id')) return next();
    person.isDeleted = true;
    return Promise.resolve(ok(context, null));
  });

  const familyOf = (id: number) => families.get(id) ?? [];

  // The number is brought into its stored form with the country code sent beside it, for new and
  // changed members alike.
  async function memberFrom(context: Context) {
    const sent = await bodyOf(context, member);
    return { ...sent, phone_number: numberIn(context, sent) };
  }

  routes.get('/tenancy/api/family_members', context => {
    // Members are stored with the country as it was sent and shown with its name, worked out anew
    // for each request.
    const members = familyOf(current(context).id).map(member => ({
      ...member,
      nationality: countryIn(context, member.nationality)?.Name,
    }));
    return ok(context, members);
  });

  routes.post('/tenancy/api/family_members', async context => {
    const { id } = current(context);
    const sent = await memberFrom(context);
    lastMember += 1;
    // A new array is set rather than pushed to, because familyOf gives a loose empty one to a user
    // without an entry, and a push to that would be lost.
    families.set(id, [...familyOf(id), { ...sent, id: lastMember, relation_key: sent.relation }]);
    return ok(context, null);
  });

  /** The member of the path, among the own family only. */
  function memberIn(context: Context) {
    // Someone else's member gets the same 404 as one that doesn't exist.
    const found = familyOf(current(context).id).find(({ id }) => String(id) === context.req.param('id'));
    return found ?? refuse(404, 'No such family member.');
  }

  routes.post('/tenancy/api/family_members/:id', async context => {
    const found = memberIn(context);
    // Changes arrive as a POST with _method=PUT in the query. The member is looked up first, so an
    // unknown one gives 404 and not 405.
    if (context.req.query('_method') !== 'PUT') refuse(405, 'The method is not allowed.');
    const sent = await memberFrom(context);
    Object.assign(found, sent, { relation_key: sent.relation });
    return ok(context, null);
  });

  routes.delete('/tenancy/api/family_members/:id', context => {
    const found = memberIn(context);
    const { id } = current(context);
    // Compared by identity, which holds because memberIn returns the stored object itself.
    families.set(
      id,
      familyOf(id).filter(one => one !== found),
    );
    return ok(context, null);
  });

  // With parameters this is the company's list.
  routes.get('/api-management/rf/units', (context, next) => {
    if (Object.keys(context.req.query()).length > 0) return next();
    // Roles without an entry get an empty list and a total of 0.
    const names = unitsOf[current(context).role] ?? [];
    const units: MyUnits = {
      data: names.map((name, index) => ({ id: index + 1, name })),
      meta: { total: names.length },
    };
    return Promise.resolve(context.json(units));
  });

  return routes;
}
