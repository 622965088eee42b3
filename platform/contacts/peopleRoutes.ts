// Owners, managers and professionals, one at a time.
import { type Context, Hono } from 'hono';
import type { AbilityAction, AbilitySubject } from '@/core/permissions';
import { countryView } from '../accounts/countries';
import { addPerson, freePhone, type Person, type Role } from '../accounts/records';
import { bodyOf, management, ok, recordIn, recordSent, refuse, refuseField } from '../common/answers';
import { byName, list } from '../common/lists';
import { allowed, signedIn } from '../common/rights';
import { bothNames, named, say, type Text } from '../common/words';
import { isInScope } from '../properties/records';
import { buildingRow, communityRow } from '../properties/views';
import {
  categoriesBody,
  isEmail,
  managerBody,
  managerCheck,
  ownerBody,
  type PersonBody,
  professionalBody,
  propertiesBody,
} from './bodies';
import { type Kind, kinds, managerRoles, scopeOf } from './records';
import { managerView, ownerView, professionalView } from './views';

/**
 * The routes are added through `routes`, which puts the base path before them and shares its
 * router with `peopleRoutes`. That is how they end up in the exported one.
 */
export const peopleRoutes = new Hono();
const routes = peopleRoutes.basePath(management);

/**
 * Digits only, so that words such as `manager-roles` in the same place are not taken for an id.
 */
const one = ':id{[0-9]+}';

/**
 * Admins are guarded by a subject of their own, so a right over managers does not extend to them.
 */
const subjectOf = (kind: Kind, role: Role): AbilitySubject =>
  role === 'Admins' ? 'admins' : kinds[kind].subject;

/**
 * Finds the person in the path for one kind of contact. An id whose role belongs to another kind
 * is not found. Viewing needs the right for the kind, while a change needs the one for the
 * person's present role. An account administrator can be viewed here but not changed.
 */
function personIn(context: Context, kind: Kind, action: AbilityAction) {
  signedIn(context);
  const person = recordIn(context, context.var.company.people, ({ role }) =>
    kinds[kind].roles.includes(role),
  );
  allowed(context, action, action === 'VIEW' ? kinds[kind].subject : subjectOf(kind, person.role));
  if (action === 'VIEW' || person.role !== 'accountAdmins') return person;
  return refuse(403, ['لا يمكن تعديل مدير الحساب', "The account's administrator can't be changed"]);
}

/** The person that the path names, or nobody where one is to be added. */
function personToSave(context: Context, kind: Kind) {
  // PUT changes the person in the path. Otherwise the result is `undefined`, which `save` takes as
  // the sign to add somebody.
  if (context.req.method === 'PUT') return personIn(context, kind, 'UPDATE');
  allowed(context, 'CREATE', kinds[kind].subject);
}

/** The sent details as they are kept, unless somebody else is known by them. */
export function detailsIn(context: Context, sent: Omit<PersonBody, 'age'>, own?: Person) {
  // `own` is the person being changed, who must not count as a duplicate of himself when his own
  // number comes back. An empty national id is not compared, so it never clashes.
  const { company } = context.var;
  const { national_id, nationality, gender, email, phone_country_code } = sent;
  const phone_number = freePhone(company, sent, own);
  if (national_id && company.people.find(other => other !== own && other.national_id === national_id)) {
    refuseField('national_id', ['رقم الهوية مسجل مسبقًا', 'This national ID is already registered']);
  }
  if (!isEmail(email)) refuseField('email', ['البريد الإلكتروني غير صحيح', 'The email address is not valid']);
  if (nationality && !countryView(context, nationality)) {
    refuseField('nationality', ['الجنسية غير معروفة', 'The nationality is not known']);
  }
  // A name that comes back as it was shown keeps its other language.
  const kept = (name: string, stored?: Text) => (stored && say(context, stored) === name ? stored : name);
  // If the stored name is the pair سارة and Sara, and an English request sends Sara, the pair
  // stays. If it sends Sarah, that one wording replaces both. An empty birth date becomes
  // `undefined`, which still overwrites an earlier date when the details are assigned.
  return {
    first_name: kept(sent.first_name, own?.first_name),
    last_name: kept(sent.last_name, own?.last_name),
    georgian_birthdate: sent.georgian_birthdate || undefined,
    ...{ phone_number, phone_country_code, national_id, nationality, gender, email },
  };
}

/**
 * The role comes from the caller, and only the fields that `detailsIn` lists are kept, so extras
 * such as `age` or `invite` are dropped. An existing row is changed in place and keeps its id and
 * whatever else it holds.
 */
function save(context: Context, role: Role, sent: PersonBody, own?: Person) {
  const details = { ...detailsIn(context, sent, own), role };
  return own ? Object.assign(own, details) : addPerson(context.var.company, details);
}

/**
 * Registers adding and changing with one handler. `personToSave` runs before `answer`, so rights
 * are checked before the body is read.
 */
function onSave(kind: Kind, answer: (context: Context, own?: Person) => Promise<unknown>) {
  const handle = async (context: Context) => ok(context, await answer(context, personToSave(context, kind)));
  routes.post(`/rf/${kind}`, handle);
  routes.put(`/rf/${kind}/${one}`, handle);
}

onSave('owners', async (context, own) =>
  ownerView(context, save(context, 'Owners', await bodyOf(context, ownerBody), own)),
);

onSave('professionals', async (context, own) =>
  professionalView(
    context,
    save(context, 'serviceProfessionals', await bodyOf(context, professionalBody), own),
  ),
);

onSave('admins', async (context, own) => {
  const { role, types, ...sent } = await bodyOf(context, managerBody);
  // The person's present role was checked before. This checks the role asked for, so that nobody
  // without the right over admins can turn a manager into one.
  allowed(context, own ? 'UPDATE' : 'CREATE', subjectOf('admins', role));
  // Service managers need at least one type. For other roles the field must be left out
  // altogether, as even an empty array is truthy and refused.
  if (role === 'serviceManagers' ? !types?.length : types) {
    refuseField('types', ['تُحدَّد الخدمات لمدير الخدمات وحده', 'Service managers, and only they, need types']);
  }
  // Looks up every type before `save`, so that the row is not touched until they have all been
  // checked.
  for (const id of types ?? []) recordSent('types', context.var.company.categories, id);
  const manager = save(context, role, sent, own);
  // Assigned even when `undefined`, so that somebody who stops being a service manager loses his
  // types.
  manager.serviceTypes = types;
  // Becoming an admin drops the properties that an earlier role was limited to.
  if (role === 'Admins') manager.scope = undefined;
  return managerView(context, manager);
});

// Runs the same checks as a save but stores nothing. When an id is sent, that person's own details
// do not count as taken. Without one, `get` finds nobody and everyone is compared.
routes.post('/rf/admins/check-validate', async context => {
  allowed(context, 'CREATE', 'managers');
  const sent = await bodyOf(context, managerCheck);
  detailsIn(context, sent, context.var.company.people.get(sent.id));
  return ok(context);
});

routes.get('/rf/admins/manager-roles', context => {
  allowed(context, 'VIEW', 'managers');
  const types = context.var.company.categories.all().map(category => named(context, category));
  const rows = Object.entries(managerRoles).map(([role, name]) => ({
    role,
    ...bothNames(name),
    types: role === 'serviceManagers' ? types : [],
  }));
  return ok(context, rows);
});

/**
 * The view for each kind that the loop below serves. Tenants are not among them.
 */
const views = { owners: ownerView, admins: managerView, professionals: professionalView };

for (const kind of ['owners', 'admins', 'professionals'] as const) {
  routes.get(`/rf/${kind}/${one}`, context =>
    ok(context, views[kind](context, personIn(context, kind, 'VIEW'))),
  );

  routes.post(`/rf/${kind}/change-status/${one}`, context => {
    const person = personIn(context, kind, 'UPDATE');
    // Both are rows of the same table, so identity is enough to tell that it is the same person.
    if (person === signedIn(context)) {
      refuse(409, ['لا يمكنك تعطيل حسابك', "You can't deactivate your own account"]);
    }
    // Flips the state instead of setting it, so sending the request twice brings the account back
    // to where it was.
    person.isActive = !person.isActive;
    return ok(
      context,
      null,
      person.isActive
        ? ['تم تنشيط الحساب', 'The account has been activated']
        : ['تم تعطيل الحساب', 'The account has been deactivated'],
    );
  });
}

// What they do, and where

routes.post(`/rf/professionals/attach/category/${one}`, async context => {
  const { company } = context.var;
  const professional = personIn(context, 'professionals', 'UPDATE');
  const { categories } = await bodyOf(context, categoriesBody);
  if (categories.length === 0) refuseField('categories', ['الفئات مطلوبة', 'The categories are required']);
  // Replaces the whole list. The new one is complete before it is assigned, so each id has been
  // looked up by then.
  professional.trades = categories.map(({ category_id, subcategory_id }) => ({
    category: recordSent('categories', company.categories, category_id).id,
    subCategory: subcategory_id && recordSent('categories', company.subCategories, subcategory_id).id,
  }));
  return ok(context);
});

for (const kind of ['admins', 'professionals'] as const) {
  routes.post(`/rf/${kind}/attach/property/${one}`, async context => {
    const person = personIn(context, kind, 'UPDATE');
    // Also replaces what was there. Sending only the community 3 gives communities [3] and no
    // buildings, while `all_building` alone gives all buildings and no communities.
    person.scope = scopeOf(context.var.company, (await bodyOf(context, propertiesBody)).available_for);
    return ok(context);
  });
}

/**
 * These paths don't say which kind of contact the id belongs to, so the role decides whose rules
 * apply. An unknown id falls to `admins`, where `personIn` looks it up again and deals with its
 * absence.
 */
function scopeAsked(context: Context) {
  const isProfessional =
    context.var.company.people.get(context.req.param('id'))?.role === 'serviceProfessionals';
  return personIn(context, isProfessional ? 'professionals' : 'admins', 'VIEW').scope;
}

routes.get(`/rf/attach/community/${one}`, context => {
  const scope = scopeAsked(context);
  // Filters the whole table by the scope, so a scope of `all` needs no list of ids.
  const assigned = context.var.company.communities.filter(({ id }) => isInScope(scope, 'communities', id));
  return list(context, byName(context, assigned), (context, community) => ({
    ...communityRow(context, community),
    community: named(context, community),
  }));
});

// The counterpart for buildings, which looks only at the scope's buildings and uses the plain row.
routes.get(`/rf/attach/building/${one}`, context => {
  const scope = scopeAsked(context);
  const assigned = context.var.company.buildings.filter(({ id }) => isInScope(scope, 'buildings', id));
  return list(context, byName(context, assigned), buildingRow);
});
