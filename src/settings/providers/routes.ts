import { defineRoutes } from '@/core/navigation';

type ProviderRoutes = {
  ServicesProvidersSettings: undefined;
  ServicesProvidersOffers: { companyId: number };
  ServiceProviderDetails: { item: { id: number } };
  SendInvites: undefined;
  ServiceProviderOfferDetails: { id: number; companyID: number };
};

export const providerRoutes = defineRoutes<ProviderRoutes>({
  ServicesProvidersSettings: () => import('./screens/ServicesProvidersSettings'),
  ServicesProvidersOffers: () => import('./screens/ServicesProvidersOffers'),
  ServiceProviderDetails: () => import('./screens/ServiceProviderDetails'),
  SendInvites: () => import('./screens/SendInvites'),
  ServiceProviderOfferDetails: () => import('./screens/ServiceProviderOfferDetails'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ProviderRoutes {}
  }
}
