/** @jest-environment node */
import type { ServiceFlowSettingsRecord } from '@/requests/data/categories';
import { createCompany } from '../company';
import { known } from '../known';
import { slotsOf } from './slots';

// Each row builds its company before it stops the clock, so the clock has to run again before the
// next row calls `createCompany`.
afterEach(() => jest.restoreAllMocks());

// A Monday, on which an air conditioner is booked for 4 and a plumber for 3 in the afternoon.
test.each<[ServiceFlowSettingsRecord, string[]]>([
  [{}, ['02:00 PM', '03:00 PM', '05:00 PM']],
  [{ submit_request_before_type: 'hour', submit_request_before_value: '1' }, ['03:00 PM', '05:00 PM']],
  [{ submit_request_before_type: 'day', submit_request_before_value: 1 }, []],
  [{ capacity_type: 'hour', capacity_value: 1 }, ['02:00 PM', '05:00 PM']],
  [{ capacity_type: 'day', capacity_value: '3' }, ['02:00 PM', '03:00 PM', '05:00 PM']],
  [{ capacity_type: 'week', capacity_value: '2' }, []],
])('at half past one, the rules %j leave %j', (flow, hours) => {
  const company = createCompany();
  const { airConditioning, plumbing } = known.subCategories;
  const book = (id: number, subCategory: number, hour: number) =>
    Object.assign(company.requests.require(id), { subCategory, appointment: `2041-03-11 ${hour}:00` });
  // Both bookings count towards the category's capacity, but just this one is of the sub-category
  // asked about. That is why 16:00 is missing from every row.
  book(known.requests.new, airConditioning, 16);
  book(known.requests.assigned, plumbing, 15);
  // Being canceled, it must not hold 17:00.
  book(known.requests.canceled, airConditioning, 17);
  company.categories.require(1).flow = flow;
  // An hour's notice from 13:30 reaches 14:30, so 14:00 drops out and 15:00 stays. A day's notice
  // reaches past the end of this Monday.
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2041-03-11T13:30:00'));

  const slots = slotsOf(company, company.subCategories.require(airConditioning), '2041-03-01');
  expect(slots.available_hours?.['2041-03-11']).toEqual(hours);
});
