import type { FromServer } from '@/core/records';
import { type LegacyAction, tableReducer } from './reducer';

export type BookingAvailability = FromServer<{ days: string[]; start_time: string; end_time: string }>;

const initial = {
  loaderBooking: false,
  singleBookingDetails: {} as object,
  availableDaysAndTimes: {} as BookingAvailability,
};

const takeDetails = ({ payload }: LegacyAction) => ({
  singleBookingDetails: payload ?? {},
  loaderBooking: false,
});
const takeDays = ({ payload }: LegacyAction) => ({ availableDaysAndTimes: payload ?? {} });

export const myBookingsSlice = tableReducer(initial, {
  'getBookingByIDAction/pending': () => ({ loaderBooking: true }),
  'getBookingByIDAction/fulfilled': takeDetails,
  'getBookingByIDAction/rejected': takeDetails,
  'getAvailableDaysAction/fulfilled': takeDays,
  'getAvailableDaysAction/rejected': takeDays,
  'logoutAction/fulfilled': () => initial,
  'auth/clearUserData': () => initial,
});
