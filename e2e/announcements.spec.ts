import { readFile } from 'node:fs/promises';
import dayjs from 'dayjs';
import { nameOf } from '../platform/accounts/records';
import { inEnglish } from '../platform/common/words';
import { attachedTo } from '../platform/files/records';
import { known } from '../platform/known';
import {
  arabic,
  attach,
  bodies,
  button,
  checkbox,
  chooseNextMonth,
  delaySending,
  english,
  expect,
  field,
  fromOutside,
  ledTo,
  open,
  orderedMessage,
  people,
  picker,
  picture,
  press,
  radio,
  sent,
  settled,
  signIn,
  tab,
  takePlace,
  test,
  text,
  told,
  write,
} from './journey';

test.describe('in English', () => {
  test.use({ language: 'en' });
  const { common, newAnnouncement: form } = english;
  const details = english.announcements.eventDetails;

  test('staff publish an announcement to one tenant, who reads it and puts it into the calendar', async ({
    page,
    platform,
  }) => {
    const title = 'Lift works, tower A';
    const today = dayjs().startOf('day');
    await page.clock.install({ time: today.hour(9).minute(31).toDate() });
    await signIn(page, people.marketingManager);
    await open(page, 'dashboardTab/EventCalendarStack');
    await tab(page, english.eventCalendar.completed).click();
    await press(page, common.add);
    let lastDay = '';

    await test.step('what is missing or wrong is told, and nothing is sent', async () => {
      await press(page, common.save);
      await expect(text(page, form.errors.endDate)).toBeVisible();
      await write(field(page, form.formRequest.title), title);
      await write(field(page, form.formRequest.details), 'The lift stands still.');
      await picker(page, form.formRequest.location).click();
      await takePlace(page, english);
      await attach(page, form.uploadEventPhoto, { ...picture, buffer: Buffer.alloc(4 * 1024 * 1024) });
      await told(page, `${english.documentPicker.maxSize} 3.2`);
      await attach(page, form.uploadEventPhoto, picture);
      await picker(page, 'Start Date & Time').click();
      await press(page, common.confirm);
      lastDay = await chooseNextMonth(page, 'End Date & Time');

      await press(page, common.save);
      await told(page, form.errors.notifyOptions);
      await radio(page, form.owner).click();
      await press(page, 'Select Owners');
      await page.getByRole('checkbox', { name: /\+966/ }).first().click();
      await press(page, common.save);
      await expect(button(page, 'Select Owners 1')).toBeVisible();
      await radio(page, form.tenant).click();
      await press(page, common.save);
      await told(page, form.errors.notifyUsers);
      expect(platform.requests('POST /rf/announcements')).toEqual([]);
    });

    await test.step('the recipient is searched for', async () => {
      await press(page, 'Select Tenants');
      await write(field(page, common.Search), people.tenant);
      await expect(text(page, 'Total Tenants : 1')).toBeVisible();
      await text(page, inEnglish(nameOf(platform.company.people.require(known.people.tenant)))).click();
      await press(page, common.save);
    });

    await test.step('after a banner that failed, Save sends the banner alone', async () => {
      platform.order('POST /images/multiple', { status: 422, times: 1 });
      await expect(button(page, 'Select Tenants 1')).toBeVisible();
      await press(page, common.save);
      await told(page, english.documentPicker.savedWithoutPhoto);
      await press(page, common.save);
      await told(page, english.alerts.success);
      await sent(platform, 'POST /rf/announcements', {
        title,
        details: 'The lift stands still.',
        location: expect.stringContaining('Riyadh'),
        start_date: today.format('YYYY-MM-DD'),
        end_date: lastDay,
        start_time: '09:35',
        end_time: '12:00',
        startDateToShow: today.hour(9).minute(35).toISOString(),
        endDateToShow: dayjs(lastDay).hour(12).toISOString(),
        maps: expect.objectContaining({ latitude: expect.any(Number) }),
        notifed_users: null,
        is_visible: '1',
        organized_by: '',
        notify_users: [known.people.tenant],
        notify_user_type: '3',
        notify_type: '1',
        notify_custom_type: '',
        description: 'The lift stands still.',
      });
      expect(platform.requests('PUT /rf/announcements/*')).toEqual([]);
      const banner = { model_type: 'announcement', model_id: '8', tag: 'property_images' };
      expect(bodies(platform, 'POST /images/multiple')).toMatchObject([banner, banner]);
      await expect(text(page, title)).toBeVisible();
    });

    await test.step('the tenant opens its push message', async () => {
      await signIn(page, people.tenant);
      await fromOutside(page, 'push-opened', { data: { notify_type: 'ANNOUNCEMENT', id: '8' } });
      await expect(text(page, 'Sent to you')).toBeVisible();
      await expect(text(page, '09:35 AM - 12:00 PM')).toBeVisible();
      await expect(button(page, english.LocationMapComponent.getDirections)).toBeVisible();
      await expect(button(page, details.editEvent)).toHaveCount(0);

      const [file] = await Promise.all([page.waitForEvent('download'), press(page, details.addToCalendar)]);
      const lines = (await readFile(await file.path(), 'utf8')).replaceAll('\r\n ', '').split('\r\n');
      expect(lines).toEqual(
        expect.arrayContaining([
          'SUMMARY:Lift works\\, tower A',
          `DTSTART;VALUE=DATE:${today.format('YYYYMMDD')}`,
          `DTEND;VALUE=DATE:${dayjs(lastDay).date(16).format('YYYYMMDD')}`,
        ]),
      );
    });

    await test.step("and finds among the others none that is the owners'", async () => {
      await press(page, details.other);
      await expect(text(page, 'Cleaning of the water tanks')).toBeVisible();
      await expect(text(page, "owners' association")).toHaveCount(0);
      await expect(button(page, common.add)).toHaveCount(0);
      await tab(page, english.eventCalendar.completed).click();
      await expect(text(page, 'Evacuation drill')).toBeVisible();
    });
  });
});

test('an announcement is changed, gets another banner and none, and is deleted', {
  tag: '@poorConnection',
}, async ({ page, platform }) => {
  const { common, newAnnouncement: form } = arabic;
  const details = arabic.announcements.eventDetails;
  const id = known.announcements.forEveryone;

  await test.step('the home takes neither a slow answer nor a failure for an empty list', async () => {
    platform.order('GET /rf/announcements', { status: 422, times: 1 });
    const list = platform.hold('GET /rf/announcements');
    await signIn(page, people.admin);
    await list.arrived;
    await expect(text(page, arabic.walkThrough.latestAnnouncement)).toBeVisible();
    await expect(text(page, arabic.dashboard.main.createAnnouncement)).toBeHidden();
    await list.release();
    await press(page, arabic.notEnabledButtonTitle);
    // The latest comes first.
    await button(page, arabic.viewDetails).first().click();
    await ledTo(page, 'EventDetails', { id });
  });

  await test.step('the change keeps its place, and shows at once', async () => {
    await press(page, details.editEvent);
    await write(field(page, form.formRequest.title), 'أمسيات الجيران');
    await press(page, common.delete);
    await attach(page, form.uploadEventPhoto, picture);
    await checkbox(page, form.selectAll).click();
    await press(page, common.save);
    await told(page, form.errors.notifyOptions);
    await radio(page, form.owner).click();
    await press(page, common.save);
    await told(page, arabic.alerts.success);

    const [body] = bodies(platform, `PUT /rf/announcements/${id}`);
    expect(body).toMatchObject({
      location: 'ساحة المجمع',
      start_time: '18:30',
      notify_user_type: '5',
      notifed_users: 'all',
    });
    expect(body).not.toHaveProperty('maps');
    await expect(text(page, arabic.announcements.sentTo.all.owner)).toBeVisible();
  });

  await test.step('a new banner takes the place of all earlier ones, and can be taken away', async () => {
    const banners = () => attachedTo(platform.company, 'announcement', id);
    expect(banners()).toEqual([1]);
    await press(page, details.editEvent);
    await press(page, common.delete);
    await press(page, common.save);
    await told(page, arabic.alerts.success);
    expect(banners()).toEqual([]);
  });

  await test.step('a deletion that fails leaves the question open', async () => {
    platform.order(`DELETE /rf/announcements/${id}`, { status: 422, times: 1 });
    await press(page, details.deleteEvent);
    await press(page, common.yes);
    await told(page, orderedMessage);
    await press(page, common.yes);
    await told(page, arabic.alerts.success);
    await expect(text(page, 'تنظيف خزانات المياه')).toBeVisible();
    await settled(page);
    await expect(text(page, 'أمسيات الجيران')).toHaveCount(0);
    await press(page, common.back);
    await expect(text(page, 'ورشة السلامة المهنية')).toBeVisible();
    await expect(text(page, 'أمسيات الجيران')).toHaveCount(0);
  });

  await test.step('its push message leads to nothing any more', async () => {
    await fromOutside(page, 'push-opened', { data: { notify_type: 'ANNOUNCEMENT', id: String(id) } });
    await expect(text(page, 'لم يتم العثور على بيانات')).toBeVisible();
  });
});

test('of two announcements that are deleted in a row neither comes back', async ({ page, platform }) => {
  const details = arabic.announcements.eventDetails;
  const titles = ['تنظيف خزانات المياه', 'أمسيات الجيران'];
  await signIn(page, people.admin);
  await open(page, 'dashboardTab/EventCalendarStack');
  await expect(text(page, titles[1] ?? '')).toBeVisible();
  const late = platform.hold('GET /rf/announcements');
  for (const title of titles) {
    await text(page, title).click();
    await press(page, details.deleteEvent);
    await press(page, arabic.common.yes);
    await told(page, arabic.alerts.success);
    await expect(text(page, title)).toBeHidden();
  }
  await late.release();
  await settled(page);
  for (const title of titles) await expect(text(page, title)).toBeHidden();
});

test('an announcement is listed also when its form was left before the answer', async ({ page }) => {
  const { common, newAnnouncement: form } = arabic;
  const { dayAndTime, startDate, endDate, time } = form.formRequest;
  await signIn(page, people.admin);
  await open(page, 'dashboardTab/EventCalendarStack');
  await press(page, common.add);
  await write(field(page, form.formRequest.title), 'صيانة المصعد');
  await write(field(page, form.formRequest.details), 'يتوقف المصعد');
  for (const day of [startDate, endDate]) {
    await picker(page, dayAndTime.replace('{{day}}', day).replace('{{time}}', time)).click();
    await press(page, common.confirm);
  }
  await checkbox(page, form.selectAll).click();

  const send = await delaySending(page, '**/rf/announcements');
  await press(page, common.save);
  await press(page, common.back);
  await expect(text(page, 'تنظيف خزانات المياه')).toBeVisible();
  send();
  await expect(text(page, 'صيانة المصعد')).toBeVisible();
});
