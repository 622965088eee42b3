/*
 * Goes through the service settings from the categories down to subcategories, types and flows,
 * then to the service providers, their offers and the invitation. The rows share the admin and the
 * Settings stack through one spread object. Known ids choose the records, and the rows that edit
 * open the same forms with `type: 'EDIT'`.
 */
import { known } from '../../../platform/known';
import { fill, first, press } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

/**
 * The `as const` keeps both values literal, so the spread rows still fit the types of person and
 * route.
 */
const admin = { who: 'admin', in: 'Settings' } as const;
const subcategoryID = known.subCategories.airConditioning;
const typeID = known.serviceTypes.range;

walk([
  { ...admin, route: 'ServiceSettingsList' },
  { ...admin, route: 'ServiceCategoriesList', press: ['خدمات الوحدة'] },
  {
    ...admin,
    route: 'ServiceSubcategoriesList',
    // The screen takes a category record, not an id, so the first one is read from the platform.
    params: async () => ({ mainCategory: await first<{ id: number }>('/rf/requests/categories') }),
    press: ['delete', 'yes'],
  },
  {
    ...admin,
    route: 'ServiceAddNewSubcategory',
    params: { type: 'EDIT', subcategoryID: known.subCategories.carpentry, mainCategoryID: 1 },
    async steps() {
      // The patterns match the start of a label whose rest shows the current value. The order
      // matters: the communities are opened and saved, then the start time, and the last save is
      // for the form itself.
      await press(/^المجمعات: 3/, 'common.save', /^وقت البدء\*, /, 'common.save', 'common.save');
      // Three saves are pressed, yet exactly one update may go out: the first two must send none.
      // The star stands for the id.
      expect(platform.requests('PUT /rf/requests/sub-categories/*')).toHaveLength(1);
    },
  },
  {
    ...admin,
    route: 'ServiceAddNewType',
    params: { type: 'EDIT', subcategoryID, typeID },
    press: ['common.save'],
  },
  {
    ...admin,
    route: 'ServiceSubcategoryDetails',
    params: { subcategoryID, mainCategoryID: 1 },
    press: ['types', 'التكييف'],
  },
  { ...admin, route: 'ServiceSubcategoryTypeDetails', params: { subcategoryID, typeID } },
  {
    ...admin,
    route: 'ServiceSubcategoryTypesList',
    params: { subcategoryID },
    press: ['delete', 'yes'],
  },
  {
    ...admin,
    route: 'ServiceSubcategoryAvailableFor',
    params: { subcategoryID: known.subCategories.carpentry },
    press: ['properties.buildings'],
  },
  { ...admin, route: 'ServiceFlowList' },
  { ...admin, route: 'ServiceFlowDetails', params: { categoryID: 1, flow: 'HOME' }, press: ['common.save'] },
  { ...admin, route: 'ServicesProvidersSettings' },
  {
    ...admin,
    route: 'ServiceProviderDetails',
    params: { item: { id: known.provider } },
    press: ['serviceProvider.EnableOffer', 'serviceProvider.Deactivate'],
  },
  {
    ...admin,
    route: 'ServicesProvidersOffers',
    params: { companyId: known.provider },
    press: ['serviceProvider.Deactivate'],
  },
  {
    ...admin,
    route: 'ServiceProviderOfferDetails',
    params: { id: known.providerOffers.active, companyID: known.provider },
    press: ['common.photo'],
  },
  {
    ...admin,
    route: 'SendInvites',
    // The fields have to be filled before the press, and the presses of a row come before its
    // steps, so the sending stands here.
    async steps() {
      await fill('credit.fullName', 'شركة الإتقان');
      await fill('tenantDetails.PhoneNumber', '512345678');
      await fill('signUp.email', 'office@itqan.test');
      await press('common.sendInvite');
    },
  },
]);
