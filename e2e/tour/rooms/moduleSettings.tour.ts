/*
 * Changes the settings for visitor access, the directory, leasing fees and the market as an admin.
 * Every row spreads the same person and stack, and adds its own route and presses.
 */
import { fill, press, see } from '../hands';
import { walk } from '../walk';

const admin = { who: 'admin', in: 'Settings' } as const;

walk([
  { ...admin, route: 'VisitorAccessSettings', press: ['custom', '+', 'optional', 'common.save'] },
  { ...admin, route: 'DirectorySettings', press: ['directorySettings.enable/disable_title'] },
  {
    ...admin,
    route: 'LasingSettingsList',
    press: ['common.add'],
    // The fee is named in both languages, found by the exact field labels with their stars. It is
    // deleted again in the same row, once its success message has shown.
    async steps() {
      await fill('اسم الرسوم باللغة العربية*', 'رسوم النظافة');
      await fill('Fess Name in English*', 'Cleaning');
      await press('common.save');
      see('feeAddedSuccessfully');
      await press(/^حذف /, 'common.yes');
    },
  },
  { ...admin, route: 'MarketPlaceSettings' },
  { ...admin, route: 'MarketPlaceBankDetails', press: ['common.edit', 'common.saveChanges'] },
  {
    ...admin,
    route: 'MarketPlaceVisitsSettings',
    press: ['common.saveChanges', 'newProfile.facilities.custom', /^وقت البدء\*/],
  },
]);
