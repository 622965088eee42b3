/*
 * Answers requests for lists of people: one route for each entry of `kinds`, and one for the
 * family of a given person. A list handler checks the right, filters the company's people by role
 * and flags, then searches, sorts and shapes them with `contactRow`. The routes of `peopleRoutes`
 * are mounted on the same app.
 */
import { Hono } from 'hono';
import { familyOf, nameOf } from '../accounts/records';
import { management } from '../common/answers';
import { flagAsked, list, numberAsked, searched, sorted } from '../common/lists';
import { allowed, may, signedIn } from '../common/rights';
import { peopleRoutes } from './peopleRoutes';
import { kinds } from './records';
import { contactRow, familyView } from './views';

export const contactRoutes = new Hono();
const routes = contactRoutes.basePath(management);
contactRoutes.route('/', peopleRoutes);

for (const [name, { subject, roles }] of Object.entries(kinds)) {
  routes.get(`/rf/${name}`, context => {
    // Those who publish announcements pick their recipients from all the lists.
    if (!may(signedIn(context), 'CREATE', 'announcements')) allowed(context, 'VIEW', subject);
    const isActive = flagAsked(context, 'active');
    const withoutFamily = flagAsked(context, 'not_has_family_member');
    // A flag that wasn't sent makes `??` compare the person's value with itself, so active and
    // inactive people both pass.
    const people = context.var.company.people.filter(
      person =>
        roles.includes(person.role) &&
        person.isActive === (isActive ?? person.isActive) &&
        !(withoutFamily && person.family),
    );
    const found = searched(context, people, person => [nameOf(person), person.phone_number]);
    return list(context, sorted(context, found, { created_at: person => person.created_at }), contactRow);
  });
}

routes.get('/rf/family-members', context => {
  const { company } = context.var;
  const head = company.people.get(numberAsked(context, 'parent_id'));
  // An unknown parent falls under the right for tenants and gets an empty list.
  allowed(context, 'VIEW', head?.role === 'Owners' ? 'owners' : 'tenants');
  return list(context, head ? familyOf(company, head.id) : [], familyView);
});
