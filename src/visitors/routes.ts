import { defineRoutes } from '@/core/navigation';
import type { CarData, ParkingCarRecord } from './data/cars';

type CarOf<Source, Car> = { source: Source; isEdit?: boolean; selectedCarData?: Car };
type CarParams = { state: CarOf<'PARKING', ParkingCarRecord> | CarOf<'VISITOR_ACCESS', CarData> };

type VisitorRequestRoutes = {
  /** The id may be whatever text a scanned code holds. */
  VisitorDetails: { id: number | string };
  VisitorAccessHistory: undefined;
};

type NewVisitorRoutes = {
  /** The car's form hands `carData` back, or null for none. The form asks for the unit itself. */
  VisitorAddNewAccess: { carData?: CarData | null; unitID?: number } | undefined;
  AddCarDetails: CarParams;
};

type VisitorListRoutes = { VisitorsList: undefined; VisitorAccess: undefined };

type ParkingRoutes = { MyParking: undefined; ParkingAddCarDetails: CarParams };

const AddCarDetails = () => import('./screens/AddCarDetails');

/** Inside "requestsTab". */
export const visitorRequestRoutes = defineRoutes<VisitorRequestRoutes>({
  VisitorDetails: () => import('./screens/VisitorDetails'),
  VisitorAccessHistory: () => import('./screens/VisitorAccessHistory'),
});

/** For those who are led here without having the tab. */
export const signedInVisitorRoutes = {
  ...visitorRequestRoutes,
  ...defineRoutes<NewVisitorRoutes>({
    VisitorAddNewAccess: () => import('./screens/VisitorAddNewAccess'),
    AddCarDetails,
  }),
};

/** Inside "VisitorsTab". */
export const visitorsStackRoutes = {
  ...defineRoutes<VisitorListRoutes>({
    VisitorsList: () => import('./screens/VisitorsList'),
    VisitorAccess: () => import('./screens/VisitorAccess'),
  }),
  ...signedInVisitorRoutes,
};

/** Inside "Settings", and for a link. */
export const parkingRoutes = defineRoutes<ParkingRoutes>({
  MyParking: () => import('./screens/ParkingList'),
  ParkingAddCarDetails: AddCarDetails,
});

declare global {
  namespace ReactNavigation {
    interface RootParamList
      extends VisitorRequestRoutes,
        NewVisitorRoutes,
        VisitorListRoutes,
        ParkingRoutes {}
  }
}
