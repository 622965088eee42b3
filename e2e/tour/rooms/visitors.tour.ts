/*
 * Walks the visitor passes and parked cars, as tenants, owners and staff meet them. The harder
 * rows replace something around the application, such as the stored user, the camera permission or
 * the build's configuration, and that has to happen before the screen in question opens. The
 * scanner has no real camera here: its callback is taken from the drawn view and called by hand.
 */
import BrandConfig from '@/core/config/tenant';
import { saveMeData } from '@/core/session';
import { store } from '@/core/store/store';
import type { ParkingCarRecord } from '@/visitors/data/cars';
import { known } from '../../../platform/known';
import { first, navigators, open, press, propOf, routesInFront, see, shows } from '../hands';
import { askForCamera } from '../phone/libraries';
import { rest } from '../time';
import { walk } from '../walk';

const { approved, checkedOut } = known.visitorRequests;

/**
 * Throws when no drawn view has the prop, and the row without camera permission relies on that.
 */
const cameraHandler = () => propOf<(event: object) => void>('onBarcodeScanned');

walk([
  {
    route: 'VisitorsTab',
    who: 'tenant',
    params: { goTo: 'VisitorAccessHistory' },
    async steps() {
      // The history must lie on top of the tab's list, so that going back leads to the list and
      // not out of the tab.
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
    press: ['LocationMapComponent.share', 'cancel', 'yes'],
  },
  { route: 'VisitorDetails', who: 'leasingManager', params: { id: checkedOut } },
  {
    route: 'VisitorDetails',
    who: 'tenant',
    title: 'whose access is switched off by a number',
    before() {
      // Missing user data is passed on as it is; otherwise a copy is changed, not the store's own
      // object.
      const { data } = store.getState().user;
      // The cast lets the number 0 into a field whose type does not allow it. The dispatch is
      // returned so that the visit waits for it.
      return store.dispatch(saveMeData({ data: data && { ...data, visitor_access_enabled: 0 as never } }));
    },
    params: { id: approved },
  },
  {
    route: 'RequestsList',
    in: 'requestsTab',
    who: 'professional',
    title: 'a pass that is read in many frames opens one screen',
    press: ['visitors', 'scanQR1'],
    async steps() {
      // Taken once, before the first frame, because the scanner may be gone after it. All three
      // calls then reach the same function.
      const read = cameraHandler();
      // Three frames of one code, differing only in its place, with no pause between them in which
      // the screen could change.
      for (const x of [1, 2, 3]) read({ nativeEvent: { type: 'qr', data: String(approved), bounds: { x } } });
      await rest();
      see('checkInPass');
      // The full list of routes is compared, since a second `VisitorDetails` on top would look the
      // same on the screen.
      expect(
        navigators()
          .at(-1)
          ?.routes.map(({ name }) => name),
      ).toEqual(['RequestsList', 'VisitorDetails']);
    },
  },
  {
    route: 'RequestsList',
    in: 'requestsTab',
    who: 'professional',
    title: 'a scanner that may not use the camera stays empty, and closes',
    async steps() {
      // The refusal must be queued before the scanner opens, so the presses stand in the steps and
      // not in `press`. It holds for one question only.
      askForCamera.mockResolvedValueOnce({
        granted: false,
        status: 'denied',
        canAskAgain: false,
        expires: 'never',
      });
      await press('visitors', 'scanQR1');
      expect(askForCamera).toHaveBeenCalledTimes(1);
      see('placeQR1');
      // The function itself is passed, not its result, so that `expect` can catch the throw: no
      // camera view is drawn.
      expect(cameraHandler).toThrow();
      await press('common.back');
      expect(shows('placeQR1')).toBe(false);
    },
  },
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
      // Set before the profile opens, so that `myCars` is there to press. The first step back
      // leaves the parking screen that the row itself opened.
      const parking = jest.replaceProperty(BrandConfig, 'hasParkingCars', true);
      await press('common.back');
      await open(['NewProfile']);
      await press('myCars');
      // Restored before the check, so that a failed expectation does not leave the flag on for
      // later rows.
      parking.restore();
      expect(routesInFront().slice(-2)).toEqual(['Settings', 'MyParking']);
    },
  },
  {
    route: 'ParkingAddCarDetails',
    in: 'Settings',
    who: 'owner',
    // The edit form takes the whole car, so the first one is read from the platform.
    params: async () => ({
      state: {
        source: 'PARKING',
        isEdit: true,
        selectedCarData: await first<ParkingCarRecord>('rf/users/parkings/cars'),
      },
    }),
    press: ['deleteCar', 'common.yes'],
  },
]);
