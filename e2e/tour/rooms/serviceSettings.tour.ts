import { known } from '../../../platform/known';
import { first, press } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

const admin = { who: 'admin', in: 'Settings' } as const;
const subcategoryID = known.subCategories.airConditioning;
const typeID = known.serviceTypes.range;

walk([
  { ...admin, route: 'ServiceSettingsList' },
  { ...admin, route: 'ServiceCategoriesList' },
  {
    ...admin,
    route: 'ServiceSubcategoriesList',
    params: async () => ({ mainCategory: await first<{ id: number }>('/rf/requests/categories') }),
    press: ['delete'],
  },
  {
    ...admin,
    route: 'ServiceAddNewSubcategory',
    params: { type: 'EDIT', subcategoryID: known.subCategories.carpentry, mainCategoryID: 1 },
    async steps() {
      await press(/^المجمعات: 3/, 'common.save', /^وقت البدء\*, /, 'common.save', 'common.save');
      expect(platform.requests('PUT /rf/requests/sub-categories/*')).toHaveLength(1);
    },
  },
  { ...admin, route: 'ServiceAddNewType', params: { type: 'EDIT', subcategoryID, typeID } },
  {
    ...admin,
    route: 'ServiceSubcategoryDetails',
    params: { subcategoryID, mainCategoryID: 1 },
    press: ['types'],
  },
  { ...admin, route: 'ServiceSubcategoryTypeDetails', params: { subcategoryID, typeID } },
  { ...admin, route: 'ServiceSubcategoryTypesList', params: { subcategoryID } },
  {
    ...admin,
    route: 'ServiceSubcategoryAvailableFor',
    params: { subcategoryID: known.subCategories.carpentry },
    press: ['properties.buildings'],
  },
  { ...admin, route: 'ServiceFlowList' },
  { ...admin, route: 'ServiceFlowDetails', params: { categoryID: 1, flow: 'HOME' }, press: ['common.save'] },
  { ...admin, route: 'ServicesProvidersSettings' },
  { ...admin, route: 'ServiceProviderDetails', params: { item: { id: known.provider } } },
  { ...admin, route: 'ServicesProvidersOffers', params: { companyId: known.provider } },
  {
    ...admin,
    route: 'ServiceProviderOfferDetails',
    params: { id: known.providerOffers.active, companyID: known.provider },
    press: ['common.photo'],
  },
  { ...admin, route: 'SendInvites', press: ['common.sendInvite'] },
]);
