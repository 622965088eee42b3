import { defineRoutes } from '@/core/navigation';
import type { FacilityRecord } from './data/facilities';
import type { LegacyFacility } from './data/legacyBookings';

export type BookingsTab = 'Facilities' | 'Bookings';

type FacilityRoutes = {
  FacilitiesSettings: undefined;
  /** The facilities of the community with this id and name, or of all communities. */
  FacilitiesList: { complexID?: number; fromSettings?: boolean; name?: string | null } | undefined;
  /** Edits the facility in `facilityData`, or adds one to the community. */
  AddNewFacility: { complexID?: number; facilityData?: FacilityRecord } | undefined;
  FacilityDetails: { id: number };
  BookFacility: { facilityData: FacilityRecord };
  Bookings: { activeTab?: BookingsTab } | undefined;
  FacilitiesBookingsHistory: undefined;
  /** A push message gives the id as text. */
  BookingDetails: { id?: number | string; isHistory?: boolean };
  NewAndEditBook:
    | { isEdit: true; bookingData: { id: number } }
    | { isEdit?: false; facilityData: LegacyFacility };
};

export const facilityRoutes = defineRoutes<FacilityRoutes>({
  FacilitiesSettings: () => import('./screens/FacilitiesSettings'),
  FacilitiesList: () => import('./screens/FacilitiesList'),
  AddNewFacility: () => import('./screens/AddNewFacility'),
  FacilityDetails: () => import('./screens/FacilityDetails'),
  BookFacility: () => import('./screens/BookFacility'),
  Bookings: () => import('./screens/FacilitiesBookingsList'),
  FacilitiesBookingsHistory: () => import('./screens/FacilitiesBookingsHistory'),
  BookingDetails: () => import('./screens/BookingDetails'),
  NewAndEditBook: () => import('./screens/NewAndEditBook'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends FacilityRoutes {}
  }
}
