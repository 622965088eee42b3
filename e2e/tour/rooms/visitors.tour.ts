import BrandConfig from '@/core/config/tenant';
import type { ParkingCarRecord } from '@/visitors/data/cars';
import { known } from '../../../platform/known';
import { first, open, press, routesInFront } from '../hands';
import { walk } from '../walk';

const { approved, checkedOut } = known.visitorRequests;

walk([
  {
    route: 'VisitorsTab',
    who: 'tenant',
    params: { goTo: 'VisitorAccessHistory' },
    async steps() {
      expect(routesInFront().slice(-2)).toEqual(['VisitorsTab', 'VisitorAccessHistory']);
      await press('common.back');
      expect(routesInFront()).toContain('VisitorsList');
    },
  },
  { route: 'VisitorsList', in: 'VisitorsTab', who: 'tenant' },
  { route: 'VisitorAccess', in: 'VisitorsTab', who: 'tenant' },
  { route: 'VisitorAccessHistory', in: 'requestsTab', who: 'admin' },
  {
    route: 'VisitorDetails',
    in: 'VisitorsTab',
    who: 'tenant',
    params: { id: approved },
    press: ['LocationMapComponent.share', 'cancel'],
  },
  { route: 'VisitorDetails', who: 'leasingManager', params: { id: checkedOut } },
  { route: 'VisitorAddNewAccess', in: 'VisitorsTab', who: 'tenant', press: ['addMoreVisitors'] },
  {
    route: 'AddCarDetails',
    in: 'VisitorsTab',
    who: 'tenant',
    params: { state: { source: 'VISITOR_ACCESS' } },
    press: ['selectMake'],
  },
  {
    route: 'MyParking',
    in: 'Settings',
    who: 'owner',
    title: 'from the profile, in a build that has parking',
    async steps() {
      const parking = jest.replaceProperty(BrandConfig, 'hasParkingCars', true);
      await press('common.back');
      await open(['NewProfile']);
      await press('myCars');
      parking.restore();
      expect(routesInFront().slice(-2)).toEqual(['Settings', 'MyParking']);
    },
  },
  {
    route: 'ParkingAddCarDetails',
    in: 'Settings',
    who: 'owner',
    params: async () => ({
      state: {
        source: 'PARKING',
        isEdit: true,
        selectedCarData: await first<ParkingCarRecord>('rf/users/parkings/cars'),
      },
    }),
    press: ['deleteCar'],
  },
]);
