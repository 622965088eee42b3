import { readTime } from '@/core/dates';
import type { AvailableSlotsRecord } from '@/requests/data/appointments';
import { refuseField } from '../common/answers';
import { addDays, addMonths, type Day, daysBetween, week, weekDayOf, written } from '../common/days';
import type { Company } from '../company';
import { flowOf, type SubCategory } from '../services/records';
import { type ServiceRequest, statusOf } from './records';

const twoDigits = (number: number) => `${number}`.padStart(2, '0');
const appointmentAt = (day: Day, hour: number) => `${day} ${twoDigits(hour)}:00`;

/** What the appointments of one period have in common. */
const periods = {
  hour: (appointment: string) => appointment,
  day: (appointment: string) => appointment.slice(0, 10),
  week: (appointment: string) =>
    addDays(appointment.slice(0, 10), -week.indexOf(weekDayOf(appointment.slice(0, 10)))),
};

const isWorkingDay = (sub: SubCategory, day: Day) => sub.working_days.includes(weekDayOf(day));

/**
 * Gives the hours of a day that can be booked: working hours that lie far enough ahead, in which the sub-category
 * has no other request, and for which the category has capacity left. A request that is `moved` holds none.
 */
function freeHours(company: Company, sub: SubCategory, moved?: ServiceRequest) {
  const flow = flowOf(company, sub.category);
  const notice =
    Number(flow.submit_request_before_value ?? 0) * (flow.submit_request_before_type === 'day' ? 24 : 1);
  const earliest = written(Date.now() + Math.max(notice, 0) * 3_600_000);
  const [start, end] = sub.hours ? [sub.hours.start, sub.hours.end].map(time => readTime(time)?.hour) : [];
  const working = Array.from({ length: (end ?? 24) - (start ?? 0) }, (_, index) => (start ?? 0) + index);

  const booked = company.requests
    .filter(
      request => request.category === sub.category && request !== moved && statusOf(request) !== 'canceled',
    )
    .flatMap(({ appointment, subCategory }) => (appointment ? [{ appointment, subCategory }] : []));
  const taken = new Set(booked.map(({ appointment, subCategory }) => subCategory === sub.id && appointment));

  const periodOf = flow.capacity_type ? periods[flow.capacity_type] : undefined;
  const filled = booked.map(({ appointment }) => periodOf?.(appointment));
  function hasRoom(appointment: string) {
    const period = periodOf?.(appointment);
    return (
      !period || filled.filter(other => other === period).length < (Number(flow.capacity_value) || Infinity)
    );
  }

  return (day: Day) =>
    working.filter(hour => {
      const appointment = appointmentAt(day, hour);
      return (
        isWorkingDay(sub, day) && appointment > earliest && !taken.has(appointment) && hasRoom(appointment)
      );
    });
}

export function slotsOf(company: Company, sub: SubCategory, first: Day): AvailableSlotsRecord {
  const hoursOn = freeHours(company, sub);
  const days = Array.from({ length: daysBetween(first, addMonths(first, 1)) }, (_, index) =>
    addDays(first, index),
  );
  const timeOf = (hour: number) => `${twoDigits(hour % 12 || 12)}:00 ${hour < 12 ? 'AM' : 'PM'}`;
  return {
    // Of work that is done all day, the application takes an empty list for any hour.
    blocked_days: days.filter(day => (sub.hours ? !isWorkingDay(sub, day) : hoursOn(day).length === 0)),
    available_hours: Object.fromEntries(days.map(day => [day, hoursOn(day).map(timeOf)])),
  };
}

/** Refuses an appointment that isn't free. */
export function checkSlot(
  company: Company,
  sub: SubCategory,
  [field, appointment]: [field: string, appointment: string],
  moved?: ServiceRequest,
) {
  const day = appointment.slice(0, 10);
  if (!freeHours(company, sub, moved)(day).some(hour => appointmentAt(day, hour) === appointment)) {
    refuseField(field, [
      'هذا الموعد لم يعد متاحًا، يرجى اختيار موعد آخر',
      'This time is no longer available. Please choose another',
    ]);
  }
}
