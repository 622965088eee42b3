import { defineRoutes } from '@/core/navigation';
import type { PropertyListItem } from '@/properties/data/propertiesList';
import type { PropertyKind } from './data/offerForm';
import type { OfferId, OfferRecord } from './data/offers';

/** The chip that was selected in the list, or whatever a push message names as its category. */
type FromList = { id: OfferId; selectedCategory?: unknown };

type OfferRoutes = {
  OfferDetails: FromList & { serviceProviderStatus?: OfferRecord['service_provider_status'] };
  ViewRedeemers: { offer: OfferRecord };
  CreateOffer: undefined;
  EditOffer: FromList;
  SelectProperty: {
    name: PropertyKind;
    selected?: PropertyListItem[];
    onSelect: (choice: { selected: PropertyListItem[] }) => void;
  };
};

export const offerRoutes = defineRoutes<OfferRoutes>({
  OfferDetails: () => import('./screens/OfferDetails'),
  ViewRedeemers: () => import('./screens/ViewRedeemers'),
  CreateOffer: () => import('./screens/CreateOffer'),
  EditOffer: () => import('./screens/EditOffer'),
  SelectProperty: () => import('./screens/SelectProperty'),
});

/** A tab of the residents, and for staff a screen of the dashboard. */
type OfferListRoutes = { OffersTab: undefined; Offers: undefined };

const Offers = () => import('./screens/Offers');

export const offerListRoutes = defineRoutes<OfferListRoutes>({ OffersTab: Offers, Offers });

declare global {
  namespace ReactNavigation {
    interface RootParamList extends OfferRoutes, OfferListRoutes {}
  }
}
