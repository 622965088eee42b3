import type { Page } from '@playwright/test';
import { known } from '../platform/known';
import {
  attach,
  bodies,
  button,
  card,
  checkbox,
  choose,
  english,
  expect,
  field,
  fromOutside,
  front,
  group,
  inBothLanguages,
  lastQuery,
  open,
  orderedMessage,
  people,
  picker,
  pickHour,
  picture,
  press,
  queries,
  radio,
  sent,
  settled,
  signIn,
  type Texts,
  tab,
  test,
  text,
  told,
  turnMonth,
  write,
} from './journey';

// Far from the platform's own zone: days and hours must stay as they were picked.
test.use({ timezoneId: 'Pacific/Honolulu' });

/** A day of the month after this, where nothing is booked yet. */
const dayAhead = (page: Page, date: number) =>
  page.evaluate(date => {
    const now = new Date();
    return new Date(Date.UTC(now.getFullYear(), now.getMonth() + 1, date)).toISOString().slice(0, 10);
  }, date);

const dayButton = (page: Page, name: string) => front(page).getByRole('button', { name: new RegExp(name) });

/** From a facility's details to its free slots on the 20th of next month. */
async function toSlots(page: Page, texts: Texts, duration: string, unit?: string) {
  await press(page, `${texts.dashboard.ownerFlow.book} ${texts.facility}`);
  if (unit) {
    await picker(page, texts.requests.selectUnit).click();
    await checkbox(page, unit).click();
  }
  await picker(page, texts.selectDate).click();
  await turnMonth(page);
  await dayButton(page, ' 20 ').click();
  await press(page, texts.common.confirm);
  await press(page, duration);
  await checkbox(page, `${texts.requests.agreeToThe} ${texts.drawer.termsAndConditions}`).click();
}

inBothLanguages(({ texts, say }) => {
  const { common, alerts } = texts;
  const { facilities } = texts.newProfile;
  const { ownerFlow } = texts.dashboard;

  test('a new facility is booked by residents, and their bookings are decided and cancelled', async ({
    page,
    platform,
  }) => {
    const name = say('صالة السينما', 'Cinema');
    const hour = say('1 ساعة', '1 Hour');
    const [evening, night] = [
      say('10:00 م - 11:00 م', '10:00 PM - 11:00 PM'),
      say('12:00 ص - 01:00 ص', '12:00 AM - 01:00 AM'),
    ];
    const cancel = say('إلغاء', 'Cancel');
    const lastBooking = () => platform.company.bookings.all().at(-1)?.id;

    await test.step('an administrator adds it to a community', async () => {
      await signIn(page, people.admin);
      await open(page, 'PropertiesCommunityOrBuildingDetails', { type: 'communities', ID: known.community });
      await text(page, texts.facilityButtonSubtitle).click();
      await write(field(page, texts.search), '?');
      await press(page, common.add);
      await radio(group(page, facilities.setWorkingHours), facilities.custom).click();
      await press(page, common.save);
      await told(page, texts.facilityNameRequired);
      for (const error of [
        facilities.pleaseSelectWorkingDays,
        facilities.startTimeReq,
        facilities.endTimeReq,
      ]) {
        await expect(text(page, error)).toBeVisible();
      }

      await attach(page, facilities.uploadFacility, picture);
      await write(field(page, facilities.facilityName), 'Cinema');
      await write(field(page, facilities.facilityArName), 'صالة السينما');
      const days = await group(page, `${facilities.selectWorkingDays}*`).getByRole('button').all();
      for (const day of days.reverse()) await day.click();

      await pickHour(page, texts, facilities.endTime, '02', 'AM');
      await pickHour(page, texts, facilities.startTime, '02', 'AM');
      await expect(text(page, texts.tenant.errorEndTime)).toBeVisible();
      await pickHour(page, texts, facilities.startTime, '10', 'PM');
      // The wheels open where they were left.
      await picker(page, facilities.startTime).click();
      await press(page, common.save);
      await expect(text(page, texts.tenant.errorEndTime)).toBeHidden();
      await press(group(page, texts.maxBookingDuration), '+');
      await radio(group(page, facilities.maxCapacity), facilities.custom).click();
      await press(group(page, facilities.maxCapacity), '−');
      await write(group(page, texts.ageLimit).getByRole('textbox'), '١8a');
      await checkbox(page, facilities.letFacilityBooking).click();
      await button(page, common.save).dblclick();
      await told(page, alerts.success);
      await sent(platform, 'POST /rf/facilities', {
        booking_type: 'private',
        complex_id: known.community,
        name_en: 'Cinema',
        name_ar: 'صالة السينما',
        description: '',
        days: ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'],
        start_time: '22:00:00',
        end_time: '02:00:00',
        reservation_duration: 60,
        capacity: 1,
        approved: 1,
        age: '18',
        gender: 'both',
      });
      await expect(card(page, name)).toContainText(say('10:00 م - 02:00 ص', '10:00 PM - 02:00 AM'));
    });

    const id = Number(platform.company.facilities.all().at(-1)?.id);
    const booking_date = await dayAhead(page, 20);
    await sent(platform, 'POST /images/multiple', {
      'image[]': expect.anything(),
      model_type: 'facilities',
      model_id: String(id),
      tag: 'property_images',
    });

    const tenants = await test.step('a tenant books it, but only once a month', async () => {
      await signIn(page, people.tenant);
      await open(page, 'Bookings');
      await press(card(page, name), texts.viewDetails);
      await toSlots(page, texts, hour);
      await press(page, evening);
      await button(page, ownerFlow.confirm).dblclick();
      await told(page, alerts.success);
      await sent(platform, 'POST /rf/bookings', {
        facility_id: id,
        start_time: '22:00:00',
        end_time: '23:00:00',
        booking_date,
        property_id: known.units.home,
      });

      await toSlots(page, texts, hour);
      await press(page, night);
      await press(page, ownerFlow.confirm);
      await expect(text(page, texts.reachedBookingLimitSubtitle)).toBeVisible();
      await press(page, common.ok);
      await expect(button(page, night)).toHaveAttribute('aria-pressed', 'true');
      return lastBooking();
    });

    const owners = await test.step('that slot is gone for the next resident', async () => {
      await signIn(page, people.owner);
      await open(page, 'FacilityDetails', { id });
      await toSlots(page, texts, hour, say('شقة 304', 'Apartment 304'));
      await press(page, night);
      await expect(button(page, evening)).toBeHidden();
      await press(page, ownerFlow.confirm);
      await told(page, alerts.success);
      return lastBooking();
    });

    await test.step('the administrator approves one and rejects the other', async () => {
      await signIn(page, people.admin);
      await open(page, 'Bookings', { activeTab: 'Bookings' });
      await write(field(page, texts.search), name);
      await expect(text(page, `${ownerFlow.Bookings}: 2`)).toBeVisible();
      await button(page, say('قبول', 'Approve')).last().click();
      await told(page, say('تم قبول الحجز', 'approved'));
      await sent(platform, 'POST /rf/bookings/change-status/booked', { booking_id: tenants });
      await expect(button(page, cancel)).toBeVisible();

      await text(page, night).click();
      await press(page, say('رفض', 'Reject'));
      await expect(button(page, common.submit)).toBeDisabled();
      await write(field(page, texts.booking.typeYourReason), 'صيانة');
      await press(page, common.submit);
      await sent(platform, 'POST /rf/bookings/change-status/rejected', {
        booking_id: owners,
        reason: 'صيانة',
      });
      await expect(text(page, texts.rejectedBy)).toBeVisible();
      await expect(text(page, booking_date.split('-').reverse().join('/'))).toBeVisible();

      await press(page, common.back);
      await expect(text(page, `${ownerFlow.Bookings}: 1`)).toBeVisible();
      await press(page, common.viewHistory);
      await expect(text(page, night)).toBeVisible();
    });

    await test.step('the tenant is told, and cancels', async () => {
      await signIn(page, people.tenant);
      await fromOutside(page, 'push-opened', {
        data: { notify_type: 'FACILITY_BOOKING', id: String(tenants) },
      });
      await expect(text(page, evening)).toBeVisible();
      await expect(text(page, texts.approvedBy)).toBeHidden();
      await press(page, cancel);
      const reason = texts.requests.iamNotAvailable;
      await choose(page, texts.requests.cancelRequestPlaceholder, reason);
      await press(page, common.submit);
      await sent(platform, 'POST /rf/bookings/change-status/canceled', { booking_id: tenants, reason });
      await expect(text(page, texts.cancellationReason)).toBeVisible();
      await expect(button(page, cancel)).toBeHidden();
    });
  });
});

test.describe('in English', () => {
  test.use({ language: 'en' });
  const { common, alerts } = english;
  const { facilities } = english.newProfile;
  const { ownerFlow } = english.dashboard;
  const { court, hall, meetingRoom } = known.facilities;

  test('facilities are kept from the settings, whatever fails on the way', {
    tag: '@poorConnection',
  }, async ({ page, platform }) => {
    await signIn(page, people.admin);

    await test.step('only communities with facilities are listed, and closed while the module is off', async () => {
      await open(page, 'FacilitiesSettings');
      await expect(text(page, `${english.totalCommunity} (12)`)).toBeVisible();
      const toggle = front(page).getByRole('switch');
      await toggle.click();
      await expect(button(page, english.viewFacilities).first()).toBeDisabled();
      await toggle.click();
      await button(page, english.viewFacilities).first().click();
      await expect(text(page, 'Al Aziziyah Towers Facilities')).toBeVisible();
      await expect(button(page, english.viewDetails)).toHaveCount(2);
      await expect(button(page, common.add)).toBeHidden();
    });

    await test.step('a photo that fails adds no second facility', async () => {
      await open(page, 'AddNewFacility', { complexID: known.community });
      await radio(page, facilities.sharedFacility).click();
      await attach(page, facilities.uploadFacility, picture);
      await write(field(page, facilities.facilityName), 'Mosque');
      await write(field(page, facilities.facilityArName), 'المسجد');
      await press(page, 'Fri');
      platform.order('POST /images/multiple', { status: 413, times: 2 });
      await press(page, common.save);
      await told(page, english.documentPicker.savedWithoutPhoto);
      await press(page, 'Mon');
      await press(page, common.save);
      await told(page, orderedMessage);
      await press(page, common.save);
      await told(page, alerts.success);
      expect(bodies(platform, 'POST /rf/facilities')).toHaveLength(1);
      expect(bodies(platform, 'PUT /rf/facilities/*')).toMatchObject([{ days: ['monday', 'friday'] }]);
    });

    await test.step('shorter hours shorten the longest booking, and an update is asked about', async () => {
      await open(page, 'FacilityDetails', { id: hall });
      await press(page, common.edit);
      await pickHour(page, english, facilities.endTime, '12', 'PM');
      await expect(button(group(page, english.maxBookingDuration), '+')).toBeDisabled();
      await press(page, common.update);
      await press(page, common.cancel);
      await press(page, common.update);
      await press(page, 'Update Facility');
      await told(page, alerts.success);
      await expect(text(page, '10:00 AM - 12:00 PM')).toBeVisible();
      expect(bodies(platform, `PUT /rf/facilities/${hall}`)).toMatchObject([{ reservation_duration: 120 }]);
      expect(bodies(platform, 'POST /images/multiple')).toHaveLength(3);
    });

    await test.step('a refused deletion can be tried again', async () => {
      platform.order('DELETE /rf/facilities/*', { status: 400, times: 1 });
      await press(page, facilities.deleteFacility);
      await press(page, facilities.deleteFacility);
      await told(page, 'Error 400');
      await press(page, facilities.deleteFacility);
      await told(page, alerts.success);
      await expect(text(page, 'Al Aziziyah Towers Facilities')).toBeVisible();
      expect(platform.company.facilities.get(hall)).toBeUndefined();
    });

    await test.step('a form keeps its values when its facility is gone', async () => {
      await open(page, 'FacilityDetails', { id: meetingRoom });
      await expect(text(page, 'Su,Mo,Tu,We,Th')).toBeVisible();
      await press(page, common.edit);
      await write(field(page, facilities.facilityName), 'Board Room');
      platform.company.facilities.remove(platform.company.facilities.require(meetingRoom));
      await press(page, common.update);
      await press(page, 'Update Facility');
      await told(page, 'no longer exists');
      await expect(field(page, facilities.facilityName)).toHaveValue('Board Room');
    });
  });

  test('a booking needs a whole profile, an open day and a slot that is still free', async ({
    page,
    platform,
  }) => {
    const { bookings, people: everybody } = platform.company;
    everybody.require(known.people.owner).gender = '';
    await signIn(page, people.owner);
    await open(page, 'FacilityDetails', { id: court });
    await press(page, 'Book Facility');
    await expect(text(page, /update your gender in/)).toBeVisible();
    await press(page, english.goToProfile);
    await expect(radio(page, common.female)).toBeVisible();

    await signIn(page, people.tenant);
    await open(page, 'FacilityDetails', { id: meetingRoom });
    await press(page, 'Book Facility');
    await picker(page, english.selectDate).click();
    await turnMonth(page);
    await expect(dayButton(page, 'Friday').last()).toBeDisabled();
    await expect(dayButton(page, 'Thursday').last()).toBeEnabled();
    await press(page, english.cancel);
    await press(page, common.back);
    await press(page, common.back);

    await open(page, 'FacilityDetails', { id: court });
    platform.order('GET /rf/bookings/avliable/slot', { status: 403, times: 1 });
    await toSlots(page, english, '30 Mins');
    await front(page).getByRole('link', { name: english.drawer.termsAndConditions }).click();
    await expect(page.locator('iframe')).toHaveAttribute('src', /facility-booking-terms/);
    await button(page, ownerFlow.close).last().click();
    await press(page, english.notEnabledButtonTitle);
    await press(page, '03:00 PM - 03:30 PM');
    await press(page, '1 Hour');
    const slot = button(page, '03:00 PM - 04:00 PM');
    await expect(slot).toBeVisible();
    await expect(button(page, ownerFlow.confirm)).toBeDisabled();

    await slot.click();
    const taken = { id: undefined, day: await dayAhead(page, 20), from: 15 * 60, to: 16 * 60 };
    bookings.add({ ...bookings.require(known.bookings.booked), ...taken });
    await press(page, ownerFlow.confirm);
    await told(page, 'This time is taken');
    await expect(slot).toBeHidden();
    await press(page, '04:00 PM - 05:00 PM');
    await press(page, ownerFlow.confirm);
    await told(page, alerts.success);
  });

  test('each role has its own list and buttons', async ({ page, platform }) => {
    const list = 'GET /rf/bookings';
    const page1 = { is_paginate: '1', page: '1' };

    await test.step('staff approve and reject by their rights, and filter by status', async () => {
      platform.company.people.require(known.people.serviceManager).permissions = ['VIEW', 'APPROVED'].map(
        action => ({ action, subject: 'bookings' }),
      );
      await signIn(page, people.serviceManager);
      await open(page, 'Bookings');
      await expect(button(page, 'Approve').first()).toBeVisible();
      await expect(button(page, 'Reject')).toHaveCount(0);
      await expect(button(page, common.viewHistory)).toBeHidden();
      await press(page, english.properties.filter);
      await checkbox(page, common.awaitingApproval).click();
      await checkbox(page, common.booked).click();
      await press(page, common.apply);
      await lastQuery(platform, list).toEqual({ ...page1, history: '0', 'status[]': ['19', '20'] });
    });

    await test.step('a manager only looks', async () => {
      await signIn(page, people.manager);
      await open(page, 'BookingDetails', { id: known.bookings.waiting });
      await expect(text(page, english.residentDetails)).toBeVisible();
      await expect(button(page, 'Approve')).toBeHidden();
    });

    await test.step('a resident sees a booking as it is after a refusal, and can change no past one', async () => {
      await signIn(page, people.tenant);
      await open(page, 'Bookings');
      await tab(page, ownerFlow.myBookings).click();
      await button(page, 'Cancel').first().click();
      expect(queries(platform, list).at(-1)).toEqual(page1);
      platform.company.bookings.require(known.bookings.waiting).status = 'rejected';
      await choose(page, english.requests.cancelRequestPlaceholder, english.requests.bookingTimeNotCorrect);
      await press(page, common.submit);
      await told(page, 'status of this booking has changed');
      await expect(card(page, 'Roof Terrace')).toContainText('Rejected');

      await press(page, common.viewHistory);
      await lastQuery(platform, list).toEqual({ ...page1, history: '1' });
      await write(field(page, english.search), String(known.bookings.past));
      await expect(button(page, 'View Details')).toHaveCount(1);
      await press(page, 'View Details');
      await expect(text(page, english.bookingNumber)).toBeVisible();
      await expect(button(page, 'Cancel')).toBeHidden();
    });

    await test.step('a late answer leaves the sheet about another booking', async () => {
      await signIn(page, people.admin);
      await open(page, 'Bookings');
      const answer = platform.hold('POST /rf/bookings/change-status/rejected');
      const reason = field(page, english.booking.typeYourReason);
      await button(page, 'Reject').first().click();
      await write(reason, 'Closed');
      await press(page, common.submit);
      await answer.arrived;
      await button(page, ownerFlow.close).last().click();
      await button(page, 'Reject').last().click();
      await write(reason, 'Under repair');
      await answer.release();
      await told(page, 'rejected');
      await settled(page);
      await expect(reason).toHaveValue('Under repair');
    });
  });

  test('the hourly screen books an open day, and moves the booking', async ({ page, platform }) => {
    const facilityData = { id: court, name: 'Padel Court', start_time: '15:00:00', end_time: '23:00:00' };
    const pick = async (day: string) => {
      await picker(page, english.selectDate).click();
      await turnMonth(page);
      await dayButton(page, day).last().click();
      await press(page, common.confirm);
    };
    await signIn(page, people.tenant);
    await open(page, 'NewAndEditBook', { facilityData: { ...facilityData, days: ['Sunday', 'Monday'] } });
    await pick('Friday');
    await told(page, `${english.bookingDayNoAvailable} Sunday,Monday`);
    await pick('Monday');
    await press(page, '16:00');
    // A message opens its screen above the form, which is gone when the user comes back.
    const answer = platform.hold('POST /bookings');
    await button(page, ownerFlow.confirm).dblclick();
    await answer.arrived;
    await fromOutside(page, 'push-opened', {
      data: { notify_type: 'FACILITY_BOOKING', id: String(known.bookings.booked) },
    });
    await expect(text(page, english.bookingNumber)).toBeVisible();
    await answer.release();
    await settled(page);
    await press(page, common.back);
    await expect(tab(page, ownerFlow.myBookings)).toBeVisible();

    const { id = 0, day } = platform.company.bookings.all().at(-1) ?? {};
    const bodyAt = (hour: number) => ({
      facility_id: court,
      user_id: known.people.tenant,
      day: 'Monday',
      booking_date: `${day} ${hour}:00:00`,
      start_time: `${hour}:00:00`,
      end_time: `${hour + 1}:00:00`,
    });
    await sent(platform, 'POST /bookings', bodyAt(16));

    await open(page, 'NewAndEditBook', { isEdit: true, bookingData: { id } });
    await expect(button(page, '16:00')).toHaveAttribute('aria-pressed', 'true');
    await press(page, '18:00');
    await press(page, ownerFlow.confirm);
    await told(page, 'Booking has been updated');
    await sent(platform, `PATCH /bookings/${id}`, bodyAt(18));
    await settled(page);
    expect(platform.requests('GET /bookings/action/get-user-booking?page=1')).toHaveLength(2);
  });
});
