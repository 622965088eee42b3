/*
 * Routes for the signed-in person's profile and family, with the sign-in routes mounted beside
 * them. A handler first finds the user through `signedIn` or `allowed`, then checks the body, and
 * then changes the stored `Person` in place, so there is no separate step that saves. The country
 * list alone asks for no user.
 */
import { type Context, Hono } from 'hono';
import { api, bodyOf, checked, formOf, management, ok, recordIn, refuse } from '../common/answers';
import { allowed, signedIn } from '../common/rights';
import { addUpload } from '../files/records';
import { memberBody, profileBody } from './bodies';
import { countriesView, countryCodeOf } from './countries';
import { addPerson, familyOf, freePhone, headOf, type Person, removePerson } from './records';
import { signInRoutes } from './signIn';
import { familyMemberView, userView } from './views';

export const accountRoutes = new Hono().route('/', signInRoutes);
/**
 * `basePath` gives an instance that shares its router with `accountRoutes`, so what is added to
 * `routes` is served by the exported one too.
 */
const routes = accountRoutes.basePath(`${api}/tenancy/api`);

// The list stands in the message, as the platform has always sent it.
accountRoutes.get(`${management}/countries`, context =>
  context.json({ code: 200, message: countriesView(context) }),
);

routes.get('/me', context => ok(context, userView(context, signedIn(context))));

routes.post('/accept-terms', context => {
  signedIn(context).privacy_policy_accepted = true;
  return ok(context);
});

routes.post('/profile-image-update', async context => {
  const person = signedIn(context);
  person.image = addUpload(context.var.company, 'image', (await formOf(context)).get('image')).id;
  return ok(context, userView(context, person));
});

routes.post('/profile-update', async context => {
  const person = allowed(context, 'UPDATE', 'profiles');
  const form = checked(profileBody, Object.fromEntries(await formOf(context)));
  const { 'phone_country_code[id]': phone_country_code, ...sent } = form;
  // `freePhone` runs before anything is assigned, so a refused number leaves the person unchanged;
  // passing `person` lets them keep their own number. The later fields override those of `sent`: a
  // national id that is already set stays, while an empty one can be filled in, and an unknown or
  // absent nationality keeps the old one.
  Object.assign(person, sent, {
    phone_number: freePhone(context.var.company, { ...sent, phone_country_code }, person),
    phone_country_code,
    national_id: person.national_id || sent.national_id,
    nationality: countryCodeOf(sent.nationality) ?? person.nationality,
  });
  return ok(context);
});

/** Each user may end only the own account. */
accountRoutes.delete(`${management}/contacts/:id`, context => {
  const { company } = context.var;
  const user = allowed(context, 'DELETE', 'profiles');
  // The id in the path must be the user's own, since no other record passes the condition.
  const own = recordIn(context, company.people, person => person === user);
  removePerson(company, own);
  return ok(context);
});

// The family

async function memberSent(context: Context, user: Person) {
  // The family hangs on `headOf(user)`, not on the user, so a relative added by a family member
  // still belongs to the head and families stay one level deep.
  const { relation, nationality, ...sent } = await bodyOf(context, memberBody);
  return { ...sent, nationality: countryCodeOf(nationality), family: { head: headOf(user), relation } };
}

/**
 * Finds only relatives under the user's own head. The head has no `family` and so can't be edited
 * or removed through these routes.
 */
const memberIn = (context: Context, user: Person) =>
  recordIn(context, context.var.company.people, ({ family }) => family?.head === headOf(user));

routes.get('/family_members', context => {
  const members = familyOf(context.var.company, headOf(allowed(context, 'VIEW', 'family_members')));
  return ok(
    context,
    members.map(member => familyMemberView(context, member)),
  );
});

routes.post('/family_members', async context => {
  const user = allowed(context, 'CREATE', 'family_members');
  // A relative takes the user's role, which is also the head's.
  addPerson(context.var.company, { ...(await memberSent(context, user)), role: user.role });
  return ok(context);
});

routes.post('/family_members/:id', async context => {
  const user = allowed(context, 'UPDATE', 'family_members');
  const member = memberIn(context, user);
  // The update arrives as a POST with `_method=PUT` in the query; without it the answer is 405.
  if (context.req.query('_method') !== 'PUT') refuse(405, 'The method is not allowed.');
  const sent = await memberSent(context, user);
  // `sent` holds the number as typed, so the normalised one from `freePhone` has to override it.
  Object.assign(member, sent, { phone_number: freePhone(context.var.company, sent, member) });
  return ok(context);
});

routes.delete('/family_members/:id', context => {
  removePerson(context.var.company, memberIn(context, allowed(context, 'DELETE', 'family_members')));
  return ok(context);
});
