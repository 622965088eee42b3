/*
 * Visits the company's settings as the account admin: invoices, offer categories, the profile, the
 * reset and face login. Rows that change something count the requests sent or read back what the
 * phone has stored.
 */
import { faceLoginData } from '@/accounts/data/faceLogin';
import { fill, press, routesInFront } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

const founder = { who: 'accountAdmin', in: 'Settings' } as const;

walk([
  { ...founder, route: 'ListSettings' },
  {
    ...founder,
    route: 'InvoiceSettings',
    async steps() {
      // The photo is taken before the save, and the check below expects a single upload.
      await press('settings.invoiceSetting.uploadInvoicePhoto', 'attachImage.takePhoto', 'common.save');
      expect(platform.requests('POST /images')).toHaveLength(1);
    },
  },
  {
    ...founder,
    route: 'OfferSettings',
    async steps() {
      await press('common.add');
      await fill('Category Name', 'Books');
      await fill('اسم الفئة', 'كتب');
      // The category just added is opened again and deleted, so one visit covers both ends of its
      // life.
      await press('common.save', 'settings.offers.editCategory', 'common.delete', 'common.yes');
      expect(platform.requests('POST /categories')).toHaveLength(1);
      expect(platform.requests('DELETE /categories/*')).toHaveLength(1);
    },
  },
  { ...founder, route: 'CompanyProfile', press: ['common.save'] },
  { ...founder, route: 'ResetAccount', press: ['approveResetTerms', 'deleteAllData', 'common.yes'] },
  {
    ...founder,
    route: 'SetUpFaceID',
    async steps() {
      await press('settings.faceSetUp.start');
      // Reads the stored choice itself; leaving the screen alone would not prove that it was kept.
      expect(await faceLoginData()).toMatchObject({ wantFaceLogin: true });
      expect(routesInFront()).not.toContain('SetUpFaceID');
    },
  },
]);
