/*
 * Opens the lists, forms and detail screens of owners, professionals and managers, each as a
 * person who looks after them. Detail rows pass only an id, while the edit forms get a full record
 * read from the platform. Some rows go on to save or to deactivate an account.
 */
import { known } from '../../../platform/known';
import { read, see } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

const { landlord, professional, serviceManager } = known.people;

/**
 * Returns a function, so nothing is read while the rows are being built. For the path /rf/owners/7
 * the later call resolves to an object whose user is owner 7's record.
 */
const editing = (path: string) => async () => ({ user: await read<{ id: number }>(path) });

walk([
  { route: 'ContactTypes', in: 'contactsTab', who: 'admin' },
  { route: 'ContactsList', in: 'contactsTab', who: 'admin', params: { type: 'Owners' } },

  {
    route: 'CreateOwner',
    who: 'leasingManager',
    params: editing(`/rf/owners/${landlord}`),
    press: ['common.save'],
  },
  {
    route: 'ViewOwner',
    who: 'leasingManager',
    params: { item: { id: landlord } },
    press: ['ViewTenant.deactivateAccount', 'common.yes'],
  },
  {
    route: 'ViewOwner',
    who: 'leasingManager',
    title: 'without transactions',
    // The ordered answer holds the id and nothing else, so the screen has to cope without
    // transactions or the owner's other fields.
    before: () => platform.order('GET /rf/owners/*', { status: 200, body: { data: { id: landlord } } }),
    params: { item: { id: landlord } },
    // The section must still appear when there is nothing to list in it.
    steps: () => see('accounting.transactions'),
  },
  { route: 'OwnerFamilyMembers', who: 'leasingManager', params: { id: landlord } },

  {
    route: 'CreateProfessional',
    who: 'serviceManager',
    params: editing(`/rf/professionals/${professional}`),
    press: ['common.next', 'common.next'],
  },
  { route: 'ViewProfessional', who: 'serviceManager', params: { item: { id: professional } } },
  { route: 'AssignedProperties', who: 'serviceManager', params: { id: professional } },

  {
    route: 'CreateManager',
    who: 'admin',
    params: editing(`/rf/admins/${serviceManager}`),
    press: ['common.next', 'common.next', 'common.save'],
  },
  { route: 'ViewManager', who: 'admin', params: { item: { id: serviceManager } } },
]);
