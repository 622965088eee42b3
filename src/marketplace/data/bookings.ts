// The older way of booking a visit, whose answers are kept in the store.

import { createAsyncThunk } from '@reduxjs/toolkit';
import { pathTo } from '@/core/client';
import type { ErrorBody } from '@/core/errors';
import { type ApiEnvelope, dataOf } from '@/core/http';
import { axiosAPI } from '@/core/marketHttp';
import type { BookingAvailability, BookingsPage } from '@/core/store/marketBookings';
import { twoDigits } from '@/data/times';
import { isRefusedInBody, textOf } from './account';
import { clockTime } from './visitSettings';

type BookingBody = { day: string; time: string; message: string; property_id?: number };

type ListCall = { page: number; cb?: (body: unknown) => void; cbErr?: () => void; loaderWhenFetch?: boolean };

const listAction = (type: string, path: string) =>
  createAsyncThunk(type, async ({ page, cb, cbErr, loaderWhenFetch }: ListCall) => {
    try {
      const answer = await axiosAPI.get<ApiEnvelope<BookingsPage>>(path + page);
      const { list, paginator } = dataOf(answer);
      cb?.(answer.data);
      return { data: answer.data, list, paginator, loaderWhenFetch };
    } catch (failure) {
      cbErr?.();
      throw failure;
    }
  });

export const getMyBookingsAction = listAction('getMyBookingsAction', 'bookings?page=');
export const getMyHistoryBookingsAction = listAction(
  'getMyHistoryBookingsAction',
  'bookings?type=history&page=',
);

export const getBookingByIDAction = createAsyncThunk(
  'getBookingByIDAction',
  async ({ id }: { id: number }) => (await axiosAPI.get<object>(pathTo('bookings', id))).data,
);

export const getAvailableDaysAction = createAsyncThunk(
  'getAvailableDaysAction',
  async () => (await axiosAPI.get<ApiEnvelope<BookingAvailability>>('bookings/settings/show')).data.data,
);

type SaveCall = { body: BookingBody; cb?: () => void; cbErr?: (failure: unknown) => void };

async function save(method: 'post' | 'put', path: string, { body, cb, cbErr }: SaveCall) {
  try {
    const { data } = await axiosAPI[method]<ApiEnvelope<unknown> & ErrorBody>(path, body);
    if (isRefusedInBody(data)) return cbErr?.({ message: textOf(data) });
    cb?.();
    return data;
  } catch (failure) {
    cbErr?.(failure);
  }
}

export const addNewBooking = createAsyncThunk('addNewBooking', (call: SaveCall) =>
  save('post', 'bookings', call),
);

export const editBooking = createAsyncThunk('editBooking', (call: SaveCall & { bookingId: number }) =>
  save('put', pathTo('bookings', call.bookingId), call),
);

/** The hours of the first visit, the last, and all between, in two digits. */
export function hoursOf({ start_time, end_time }: BookingAvailability) {
  if (!start_time || !end_time) return [];
  const first = clockTime(start_time).hour();
  const length = clockTime(end_time).hour() - first + 1;
  return Array.from({ length }, (_, index) => twoDigits(first + index));
}
