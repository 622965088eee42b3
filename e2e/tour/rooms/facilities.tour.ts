/*
 * Covers facilities from both sides: an admin lists, edits and deletes them, and a tenant books,
 * changes and cancels. The forms for editing and booking get a full facility record, while detail
 * screens fetch by id. Bookings in different states come from the known data, so each row starts
 * from the state it needs.
 */
import type { FacilityRecord } from '@/facilities/data/facilities';
import { known } from '../../../platform/known';
import { press, read, see } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

const { court, hall } = known.facilities;
const { booked, rejected, waiting } = known.bookings;

const facility = (id: number) => read<FacilityRecord>(`/rf/facilities/${id}`);

walk([
  { route: 'FacilitiesSettings', who: 'admin' },
  { route: 'FacilitiesList', who: 'admin', params: { complexID: known.community } },
  {
    route: 'AddNewFacility',
    who: 'admin',
    params: async () => ({ complexID: known.community, facilityData: await facility(hall) }),
    // The pattern finds the start time by its caption, whatever time follows the comma. Several of
    // these labels sound like saving, yet only one PUT may go out.
    async steps() {
      await press(/^وقت البدء, /, 'common.save', 'common.update', 'تحديث المرفق');
      expect(platform.requests('PUT /rf/facilities/*')).toHaveLength(1);
    },
  },
  {
    route: 'FacilityDetails',
    who: 'admin',
    params: { id: hall },
    press: ['newProfile.facilities.deleteFacility', 'newProfile.facilities.deleteFacility'],
  },
  {
    route: 'BookFacility',
    who: 'tenant',
    params: async () => ({ facilityData: await facility(court) }),
    async steps() {
      // The first pattern fits a month and year such as مارس 2025, the second a day label with the
      // 25th after any one-word weekday. Neither ties the row to a given month.
      await press('1 ساعة', 'selectDate', /^\S+ \d{4}$/, /^\S+ 25 /, 'common.confirm');
      // The slot lasts from 3 to 4 in the afternoon, which agrees with the one hour chosen first.
      await press('03:00 م - 04:00 م', 'requests.agreeToThe', 'dashboard.ownerFlow.confirm');
    },
  },
  { route: 'Bookings', who: 'tenant', press: ['dashboard.ownerFlow.myBookings'] },
  { route: 'FacilitiesBookingsHistory', who: 'admin' },
  { route: 'BookingDetails', who: 'admin', params: { id: rejected } },
  {
    route: 'BookingDetails',
    who: 'tenant',
    title: 'cancelling',
    params: { id: waiting },
    // A reason is picked before submitting, and the booking must then show it.
    async steps() {
      await press('إلغاء', 'requests.cancelRequestPlaceholder', 'requests.iamNotAvailable', 'common.submit');
      see('cancellationReason');
    },
  },
  {
    route: 'NewAndEditBook',
    who: 'tenant',
    params: { isEdit: true, bookingData: { id: booked } },
    press: ['dashboard.ownerFlow.confirm'],
  },
]);
