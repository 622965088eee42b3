import { Hono } from 'hono';
import { nameOf } from '../accounts/records';
import { personView } from '../accounts/views';
import { management } from '../common/answers';
import { flagAsked, list, searched, sorted } from '../common/lists';
import { allowed } from '../common/rights';

export const contactRoutes = new Hono();
const routes = contactRoutes.basePath(management);

routes.get('/rf/owners', context => {
  allowed(context, 'VIEW', 'owners');
  const isActive = flagAsked(context, 'active');
  const withoutFamily = flagAsked(context, 'not_has_family_member');
  const owners = context.var.company.people.filter(
    person =>
      person.role === 'Owners' &&
      person.isActive === (isActive ?? person.isActive) &&
      !(withoutFamily && person.family),
  );
  const found = searched(context, owners, owner => [nameOf(owner), owner.phone_number]);
  return list(context, sorted(context, found, { created_at: owner => owner.created_at }), personView);
});
