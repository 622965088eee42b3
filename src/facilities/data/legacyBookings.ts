import { useQuery } from '@tanstack/react-query';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { readTime } from '@/core/dates';
import { tellMessage } from '@/core/errors';
import { getData, mngmtHttp } from '@/core/http';
import { logFailure } from '@/core/log';
import { orMaybeSaved } from '@/core/lostSaves';
import type { FromServer } from '@/core/records';
import { type AppThunk, useAppDispatch } from '@/core/store/store';
import { twoDigits } from '@/data/times';
import type { Said } from './bookings';
import { FacilitiesQueryKeys } from './keys';
import type { TimeSpan } from './times';

// The older bookings, which last one hour and have paths of their own.

export type LegacyFacility = FromServer<{
  id: number;
  name: string;
  start_time: string;
  end_time: string;
  /** "Sunday" to "Saturday". */
  days: string[];
  category: { name: string };
  image: { url: string };
}>;

export type LegacyBookingRecord = FromServer<{
  id: number;
  facility_id: LegacyFacility;
  image: { url: string };
  start_time: string;
  booking_date: string;
  day: string;
}>;

/** "HH", "Sunday" and "YYYY-MM-DD"; empty until chosen. */
export type HourChoice = { hour: string; day: string; date: string };

export const legacyBookingBody = (
  { hour, day, date }: HourChoice,
  facility_id?: number,
  user_id?: number,
) => ({
  facility_id,
  user_id,
  day,
  booking_date: `${date} ${hour}:00:00`,
  start_time: `${hour}:00:00`,
  end_time: `${twoDigits(Number(hour) + 1)}:00:00`,
});

export type LegacyBookingRequestBody = ReturnType<typeof legacyBookingBody>;

/** From the hour of opening on, as many as fit. That of closing is among them. */
export function hoursOffered({ start_time, end_time }: TimeSpan) {
  const [start, end] = [readTime(start_time ?? ''), readTime(end_time ?? '')];
  if (!start || !end) return [];
  const minutes = ((end.hour - start.hour + 24) * 60 + end.minute - start.minute) % (24 * 60);
  const length = Math.floor(minutes / 60) + 1;
  return Array.from({ length }, (_, index) => twoDigits((start.hour + index) % 24));
}

/** It fills a form, so that no earlier answer may stand in for it. */
export const useLegacyBooking = (id: number) =>
  useQuery({
    queryKey: [FacilitiesQueryKeys.LEGACY_BOOKING, id],
    queryFn: () => getData<LegacyBookingRecord>(mngmtHttp, pathTo('bookings', id)),
    gcTime: 0,
  });

type Reporting = { cb?: (outcome: { status: 'success' | 'fail'; data?: unknown[] }) => void };
type Sending = Reporting & { body: LegacyBookingRequestBody };

export const getBookings =
  ({ pageNum, nextPage, cb }: Reporting & { pageNum: number; nextPage?: boolean }): AppThunk<Promise<void>> =>
  dispatch =>
    mngmtHttp.get<{ data?: unknown[] } | null>(`bookings/action/get-user-booking?page=${pageNum}`).then(
      ({ data: page }) => {
        dispatch({ type: nextPage ? 'GET_BOOKINGS_NEXT_PAGE' : 'GET_BOOKINGS', payload: page ?? {} });
        cb?.({ status: 'success', data: page?.data });
      },
      failure => {
        logFailure(failure);
        cb?.({ status: 'fail' });
      },
    );

const report = (
  request: Promise<{ data: Said }>,
  { cb }: Reporting,
  { success, tell = tellMessage }: { success?: string; tell?: (failure: unknown) => void },
) =>
  request.then(
    ({ data }) => {
      AlertHelper.showMessage('success', success ?? data?.message);
      cb?.({ status: 'success' });
    },
    failure => {
      tell(failure);
      cb?.({ status: 'fail' });
    },
  );

export const createBooking =
  ({ body, cb }: Sending): AppThunk<Promise<void>> =>
  () =>
    report(mngmtHttp.post('bookings', body), { cb }, { tell: orMaybeSaved(tellMessage) });

export const editBooking =
  ({ id, body, cb }: Sending & { id: number }): AppThunk<Promise<void>> =>
  () =>
    report(mngmtHttp.patch(pathTo('bookings', id), body), { cb }, { success: 'Booking has been updated' });

/** Books, or moves the booking with this id. */
export function useSaveLegacyBooking() {
  const dispatch = useAppDispatch();
  return useChange({
    send: ({ id, body }: { id?: number; body: LegacyBookingRequestBody }) =>
      new Promise<void>((resolve, reject) => {
        const cb: Reporting['cb'] = ({ status }) => (status === 'success' ? resolve() : reject(status));
        void dispatch(id ? editBooking({ id, body, cb }) : createBooking({ body, cb }));
      }),
    contested: [[FacilitiesQueryKeys.LEGACY_BOOKING]],
    onSuccess: () => void dispatch(getBookings({ pageNum: 1 })),
    // The requests have told it.
    tell: false,
  });
}
