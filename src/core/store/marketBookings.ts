/*
 * Keeps a member's current and past marketplace bookings, the details of one booking and the free
 * days, as answers to the requests arrive. Each fulfilled list replaces the held one rather than
 * adding to it. Both sign-out actions bring the whole initial state back, so that nothing passes
 * to the next member.
 */
import type { FromServer } from '@/core/records';
import { type LegacyAction, tableReducer } from './reducer';

export type BookingAvailability = FromServer<{ days: string[]; start_time: string; end_time: string }>;

export type BookingsPage = FromServer<{ list: object[]; paginator: { last_page: number } }>;

const initial = {
  myBookingsList: [] as object[],
  currentPage: 1,
  totalPages: 0,
  myHistoryBookingsList: [] as object[],
  historyCurrentPage: 1,
  historyTotalPages: 0,
  loaderBooking: false,
  singleBookingDetails: {} as object,
  availableDaysAndTimes: {} as BookingAvailability,
};

/**
 * A page without a list gives an empty one, and below, a missing paginator gives 0 pages; the
 * payload itself must be an object.
 */
const listOf = ({ payload }: LegacyAction) => (payload as BookingsPage).list ?? [];
const pagesOf = ({ payload }: LegacyAction) => (payload as BookingsPage).paginator?.last_page ?? 0;
/**
 * Serves success and failure alike: a rejection without a payload leaves {}, so the booking opened
 * before doesn't stay on show.
 */
const takeDetails = ({ payload }: LegacyAction) => ({
  singleBookingDetails: payload ?? {},
  loaderBooking: false,
});
const takeDays = ({ payload }: LegacyAction) => ({ availableDaysAndTimes: payload ?? {} });

export const resetPagination = () => ({ type: 'myBookings/resetPagination' });

export const myBookingsSlice = tableReducer(initial, {
  'myBookings/resetPagination': () => ({ currentPage: 1, myBookingsList: [] }),
  'getMyBookingsAction/pending': (_, { currentPage }) => (currentPage === 1 ? { loaderBooking: true } : {}),
  'getMyBookingsAction/fulfilled': action => ({
    myBookingsList: listOf(action),
    totalPages: pagesOf(action),
    loaderBooking: false,
  }),
  'getMyBookingsAction/rejected': () => ({ loaderBooking: false }),
  'getMyHistoryBookingsAction/fulfilled': action => ({
    myHistoryBookingsList: listOf(action),
    historyCurrentPage: 1,
    historyTotalPages: pagesOf(action),
    loaderBooking: false,
  }),
  'getBookingByIDAction/pending': () => ({ loaderBooking: true }),
  'getBookingByIDAction/fulfilled': takeDetails,
  'getBookingByIDAction/rejected': takeDetails,
  'getAvailableDaysAction/fulfilled': takeDays,
  'getAvailableDaysAction/rejected': takeDays,
  'logoutAction/fulfilled': () => initial,
  'auth/clearUserData': () => initial,
});
