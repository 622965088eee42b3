import { walk } from '../walk';

walk([
  { route: 'ContactTypes', in: 'contactsTab', who: 'admin' },
  { route: 'ContactsList', in: 'contactsTab', who: 'admin', params: { type: 'Owners' } },
]);
