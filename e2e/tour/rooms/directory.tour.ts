/*
 * Opens the directory, edits and then deletes a complete entry, and adds a new one with a logo
 * from the camera.
 */
import { known } from '../../../platform/known';
import { fill, press, see } from '../hands';
import { walk } from '../walk';

walk([
  { route: 'DirectoryList', in: 'dashboardTab', who: 'tenant' },
  {
    route: 'ViewDirectory',
    who: 'admin',
    params: { item: { id: known.directory.complete } },
    press: ['common.edit', 'contacts.addLogo', 'common.save'],
    // Success has to show before the entry is opened again, so that deleting it follows a finished
    // save.
    async steps() {
      see('common.success');
      await press('common.edit', 'dashboard.ownerFlow.deleteUser', 'common.delete');
    },
  },
  {
    route: 'AddNewContact',
    who: 'serviceManager',
    press: ['contacts.addLogo', 'attachImage.takePhoto'],
    // The row leaves out other fields: a logo, a name and a phone number must be enough to create
    // the entry.
    async steps() {
      await fill('dashboard.ownerFlow.entityName', 'صيدلية الحي');
      await fill('dashboard.ownerFlow.phoneNumber', '0114500000');
      await press('common.save');
      see('contactCreatedSuccesfullyMsg');
    },
  },
]);
