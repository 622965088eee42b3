import type { Page } from '@playwright/test';
import type { Platform } from '../platform/app';
import { as } from '../platform/asking';
import { addDays } from '../platform/common/days';
import { known } from '../platform/known';
import { statusOf } from '../platform/requests/records';
import { agree, book, chooseMonday, dayButton, monday, option } from './booking';
import {
  attach,
  banners,
  bodies,
  button,
  card,
  checkbox,
  choose,
  english,
  englishMarket,
  eventually,
  expect,
  field,
  fromOutside,
  front,
  inBothLanguages,
  lastQuery,
  ledTo,
  open,
  orderedMessage,
  people,
  picker,
  picture,
  press,
  scrollTo,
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

const { subCategories, serviceTypes, requests, units } = known;
const create = 'POST /rf/users/requests';
const list = 'GET /rf/users/requests';
const noCar = { car_model: '', car_color: '', car_plate: '' };
const inRiyadh = expect.objectContaining({ formattedAddress: expect.stringContaining('Riyadh') });

const shownDay = monday.split('-').reverse().join('/');

const ticket = (page: Page, id: number) => text(page, new RegExp(`^${id}$`));
const newest = ({ company }: Platform) => company.requests.require(company.requests.all().at(-1)?.id ?? 0);

/** Runs the application as the build of a brand that has manager requests. */
const withManagerRequests = (page: Page) =>
  page.route('**/*.js', async route => {
    const response = await route.fetch();
    const code = await response.text();
    const body = code.replace('enableServiceProviderSettings:', 'managerRequests:true,$&');
    await route.fulfill({ response, body });
  });

inBothLanguages(({ texts, say, language }) => {
  test.use({ timezoneId: language === 'ar' ? 'Asia/Riyadh' : 'America/Los_Angeles' });

  test('a tenant books a repair, in spite of a lost photo and an hour that another has taken', async ({
    page,
    platform,
  }) => {
    const upload = [texts.common.uploadPhoto, texts.attachImage.selectFromGallery];
    const description = field(page, texts.newRequest.description);

    await test.step('the quick action leads to what is offered', async () => {
      platform.order('GET /rf/users/requests/available-slots', { status: 403 });
      await signIn(page, people.tenant);
      await fromOutside(page, 'quick-action', 'AddMainRequestsType');
      await expect(option(page, say('خدمات المرافق', 'Common Area Services'))).toBeVisible();
      await expect(text(page, say('دخول الزوار', 'Visitor Access'))).toBeHidden();
      await expect(text(page, say('طلب إلى المدير', 'Manager Request'))).toBeHidden();
      await option(page, say('خدمات الوحدة', 'Home Services')).click();
      await option(page, say('التكييف', 'Air Conditioning')).click();
    });

    await test.step('the form knows his only unit, and asks for the rest', async () => {
      await expect(picker(page, texts.requests.selectUnit)).toHaveText(say('شقة 101', 'Apartment 101'));
      await expect(button(page, texts.bookAppointment)).toBeDisabled();
      await agree(page);
      await press(page, texts.bookAppointment);
      await told(page, texts.newRequest.errorCategory);
      await expect(text(page, texts.descriptionRequired)).toBeVisible();
      await expect(picker(page, texts.newRequest.location)).toBeHidden();
      await choose(page, texts.requests.unitType, say('غسيل مكيف', 'Unit cleaning'));
      await write(description, 'It drips');
    });

    await test.step('a photo that fails is told, and the other stays', async () => {
      const uploading = platform.hold('POST /rf/files');
      await attach(page, upload, picture);
      await uploading.arrived;
      await expect(button(page, texts.bookAppointment)).toBeDisabled();
      await uploading.release();
      platform.order('POST /rf/files', { status: 500, times: 1 });
      await attach(page, upload, { ...picture, name: 'back.png' });
      await told(page, orderedMessage);
    });

    await test.step('a failed look at the unit frees the button', async () => {
      platform.order(`GET /rf/units/${units.home}`, { status: 500, times: 1 });
      await press(page, texts.bookAppointment);
      await told(page, orderedMessage);
      await press(page, texts.bookAppointment);
    });

    await test.step('no day is offered as free that nobody has asked about', async () => {
      await button(page, texts.notEnabledButtonTitle).waitFor();
      platform.answerNormally();
      await press(page, texts.notEnabledButtonTitle);
      await expect(button(page, texts.notEnabledButtonTitle)).toBeHidden();
      await chooseMonday(page);
    });

    await test.step('the hour is taken while he chooses', async () => {
      const other = platform.company.requests.require(requests.ofOwner);
      Object.assign(other, { subCategory: subCategories.airConditioning, appointment: `${monday} 09:00` });
      await book(page, texts, '09:00 AM');
      await told(page, say('هذا الموعد لم يعد متاحًا', 'This time is no longer available'));
      await expect(description).toHaveValue('It drips');
    });

    await test.step('it is no longer offered, and the next is his, as he picked it', async () => {
      await press(page, texts.bookAppointment);
      await press(page, texts.newAnnouncement.select);
      await expect(front(page).getByRole('radio', { name: '08:00 AM' })).toBeVisible();
      await expect(front(page).getByRole('radio', { name: '09:00 AM' })).toBeHidden();
      await press(page, texts.cancel);
      await book(page, texts, '10:00 AM');
      await told(page, texts.msgRequestCreatedSuccessfully);

      const body = {
        rf_category_id: 1,
        rf_sub_category_id: subCategories.airConditioning,
        rf_type_id: serviceTypes.fixed,
        rf_unit_id: units.home,
        user_id: known.people.tenant,
        company_id: 0,
        service_id: 0,
        description: 'It drips',
        attachments: [1],
        data: noCar,
      };
      await sent(
        platform,
        create,
        { ...body, date_time: `${monday} 09:00` },
        { ...body, date_time: `${monday} 10:00` },
      );
      await expect(ticket(page, newest(platform).id)).toBeVisible();
      await expect(text(page, `${shownDay} ${texts.common.at} 10:00 ${say('ص', 'am')}`)).toBeVisible();
      await expect(button(page, texts.common.back)).toBeHidden();
    });
  });
});

test.describe('en', () => {
  test.use({ language: 'en', timezoneId: 'Pacific/Auckland' });
  const texts = english;
  const { common, newRequest } = texts;

  async function chooseUnit(page: Page, name: string) {
    await picker(page, texts.requests.selectUnit).click();
    await write(field(page, texts.search), name);
    await expect(front(page).getByRole('checkbox')).toHaveCount(1);
    await checkbox(page, name).click();
  }

  test('an owner reports a light, has a car washed at a unit without a position, and moves a visit', async ({
    page,
    platform,
  }) => {
    const villa = platform.company.units.require(units.ownersVilla);

    await test.step('a neighbourhood request has a place of its own and no appointment', async () => {
      const home = villa.map;
      await signIn(page, people.owner);
      await fromOutside(page, 'link', 'kivo://AddMainRequestsType');
      await option(page, 'Common Area Services').click();
      await option(page, 'Lighting').click();
      await expect(picker(page, newRequest.location)).toBeHidden();
      await chooseUnit(page, 'Villa 12');
      await choose(page, texts.requests.unitType, 'Corridor light');
      await write(field(page, newRequest.description), 'It flickers');
      await agree(page);
      await press(page, common.submit);
      await told(page, newRequest.errorLocation);
      await picker(page, newRequest.location).click();
      await takePlace(page, texts);

      const answer = platform.hold(create);
      await button(page, common.submit).dblclick();
      await answer.release();
      await told(page, texts.msgRequestCreatedSuccessfully);
      await sent(platform, create, {
        rf_category_id: 2,
        rf_sub_category_id: subCategories.lighting,
        rf_type_id: serviceTypes.corridorLight,
        rf_unit_id: units.ownersVilla,
        user_id: known.people.owner,
        company_id: 0,
        service_id: 0,
        description: 'It flickers',
        attachments: [],
        maps: inRiyadh,
        data: noCar,
      });
      expect(platform.requests('GET /rf/units/*')).toEqual([]);
      expect(villa.map, "the owner's home stays where it is").toBe(home);
      await expect(tab(page, texts.requests.neighborhoodRequests)).toHaveAttribute('aria-selected', 'true');
      await expect(ticket(page, newest(platform).id)).toBeVisible();
      await expect(text(page, texts.requests.scheduleTime)).toBeHidden();
    });

    await test.step('a unit gets its position before its appointment', async () => {
      villa.map = null;
      await press(page, common.add);
      await option(page, 'Home Services').click();
      await option(page, 'Car Cleaning').click();
      await chooseUnit(page, 'Villa 12');
      await choose(page, texts.requests.subtype, 'Outside wash');
      await write(field(page, newRequest.plate), 'RSB 4821');
      await write(field(page, newRequest.description), 'By the gate');
      await agree(page);
      await press(page, texts.bookAppointment);
      await expect(text(page, texts.noLocation)).toBeVisible();
      await press(page, common.add);
      await takePlace(page, texts);
      await eventually(() => villa.map).toEqual(inRiyadh);

      await press(page, texts.bookAppointment);
      await chooseMonday(page);
      await book(page, texts, '07:00 AM');
      await told(page, texts.msgRequestCreatedSuccessfully);
      expect(bodies(platform, create).at(-1)).toMatchObject({
        rf_type_id: serviceTypes.carWash,
        maps: inRiyadh,
        data: { ...noCar, car_plate: 'RSB 4821' },
        date_time: `${monday} 07:00`,
      });
    });

    await test.step('rescheduling can be called off, and is told when the answer comes', async () => {
      const move = `PUT /rf/users/requests/${newest(platform).id}`;
      await expect(text(page, `${shownDay} at 07:00 am`)).toBeVisible();
      await press(card(page, `${newest(platform).id}`), 'Reschedule');
      await press(page, texts.cancel);
      await expect(text(page, texts.rescheduleRequest)).toBeHidden();

      await press(card(page, `${newest(platform).id}`), 'Reschedule');
      await chooseMonday(page);
      const answer = platform.hold(move);
      await book(page, texts, '08:00 AM', 'click');
      await expect(text(page, texts.rescheduleRequest)).toBeHidden();
      await answer.release();
      await told(page, texts.RequestRescheduledSuccessfully);
      await sent(platform, move, { date_time: `${monday} 08:00` });
      await expect(text(page, `${shownDay} at 08:00 am`)).toBeVisible();
    });
  });

  test('a message that is read before the answer stays in front', async ({ page, platform }) => {
    const read = async () => {
      const message = { notify_type: 'OFFER', id: `${known.offers.plain}` };
      await fromOutside(page, 'push-opened', { data: message });
      await ledTo(page, 'OfferDetails');
    };

    await test.step('the form is gone from beneath it', async () => {
      await signIn(page, people.owner);
      await fromOutside(page, 'link', 'kivo://AddMainRequestsType');
      await option(page, 'Common Area Services').click();
      await option(page, 'Lighting').click();
      await chooseUnit(page, 'Villa 12');
      await choose(page, texts.requests.unitType, 'Corridor light');
      await write(field(page, newRequest.description), 'It flickers');
      await agree(page);
      await picker(page, newRequest.location).click();
      await takePlace(page, texts);
      const answer = platform.hold(create);
      await press(page, common.submit);
      await answer.arrived;
      await read();
      await answer.release();
      await told(page, texts.msgRequestCreatedSuccessfully);
      await settled(page);
      await ledTo(page, 'OfferDetails');
      await press(page, common.back);
      await ledTo(page, 'RequestsList');
    });

    await test.step('another appointment leads nowhere, either', async () => {
      await open(page, 'RequestDetails', { requestID: requests.ofOwner });
      await press(page, 'Reschedule');
      await chooseMonday(page);
      const answer = platform.hold('PUT /rf/users/requests/*');
      await book(page, texts, '08:00 AM', 'click');
      await answer.arrived;
      await read();
      await answer.release();
      await told(page, texts.RequestRescheduledSuccessfully);
      await settled(page);
      await ledTo(page, 'OfferDetails');
    });
  });

  test('a brand with manager requests lets a tenant raise one, and staff complete it in the list', async ({
    page,
    platform,
  }) => {
    const home = platform.company.units.require(units.home);
    home.map = null;
    const placeIn = async (district: string) => {
      await write(field(page, texts.search), district);
      await text(page, `${district}, Riyadh, Saudi Arabia`).click();
      await expect(text(page, new RegExp(`Street, ${district}|Road, ${district}`))).toBeVisible();
      await takePlace(page, texts);
    };
    await withManagerRequests(page);
    await signIn(page, people.tenant);
    await open(page, 'AddMainRequestsType');
    await option(page, 'Manager Request').click();
    await option(page, 'Meet the manager').click();
    await picker(page, newRequest.location).click();
    await placeIn('Al Malqa');
    await write(field(page, newRequest.description), 'About the rent');
    await attach(page, [common.uploadPhoto, texts.attachImage.selectFromGallery], picture);
    await agree(page);
    await press(page, texts.bookAppointment);
    await press(page, common.add);
    await placeIn('Al Olaya');
    await eventually(() => home.map?.latitude, 'the place of the unit').toBe(24.6953);
    await press(page, texts.bookAppointment);
    await chooseMonday(page);
    await expect(dayButton(page, addDays(monday, 4)), 'a Friday').toBeDisabled();
    await book(page, texts, '10:00 AM');
    await told(page, common.success);
    await sent(platform, 'POST /requests', {
      type: 9,
      date: `${monday} 10:00`,
      model_id: units.home,
      is_urgent: 0,
      terms_and_conditions: true,
      description: 'About the rent',
      maps: expect.objectContaining({ latitude: 24.8056 }),
      attachments: [1],
    });
    await expect(text(page, texts.requestDetails.title)).toBeVisible();
    await expect(text(page, 'About the rent')).toBeVisible();
    await press(page, common.back);
    await expect(text(page, 'Meet the manager').first()).toBeVisible();
    await lastQuery(platform, list).toMatchObject({ 'rf_category_id[]': ['1', '4'] });

    const raised = newest(platform);
    platform.company.requests.remove(...platform.company.requests.filter(one => one !== raised));
    await signIn(page, people.admin);
    await open(page, 'AddMainRequestsType');
    await expect(option(page, 'Home Services')).toBeVisible();
    await expect(option(page, 'Manager Request')).toBeHidden();
    await open(page, 'requestsTab');
    await press(page, 'Complete');
    await press(page, texts.completeRequestTitle);
    await sent(platform, 'POST /rf/requests/change-status/complete', {
      rf_request_id: newest(platform).id,
      reason: '',
    });
    await expect(button(page, 'Complete')).toBeHidden();
    await text(page, 'Meet the manager').click();
    await expect(text(page, 'About the rent')).toBeVisible();
  });

  test('staff search, filter and page the list, and assign a request', async ({ page, platform }) => {
    const firstPage = { is_paginate: '1', page: '1', query: '' };
    const commonArea = tab(page, texts.requests.neighborhoodRequests);

    await test.step('a service manager begins with the common areas', async () => {
      await signIn(page, people.serviceManager);
      await tab(page, texts.requestsTab).click();
      await expect(ticket(page, requests.neighbourhood)).toBeVisible();
      await lastQuery(platform, list).toEqual({ ...firstPage, rf_category_id: '2' });
    });

    await test.step("a route's status ends a search, and belongs to its own tab", async () => {
      await write(field(page, texts.search), `${requests.neighbourhood}`);
      await lastQuery(platform, list).toMatchObject({ query: `${requests.neighbourhood}` });
      await open(page, 'RequestsList', { activeTab: 'HOME', filterId: 1 });
      await lastQuery(platform, list).toEqual({ ...firstPage, rf_category_id: '1', 'rf_status_id[]': '1' });
      await commonArea.click();
      await lastQuery(platform, list).toEqual({ ...firstPage, rf_category_id: '2' });
    });

    await test.step('a filter goes with its tab, and a search stays', async () => {
      await press(page, texts.properties.filter);
      await checkbox(page, common.Completed).click();
      await press(page, common.apply);
      await expect(ticket(page, requests.neighbourhood)).toBeHidden();
      await lastQuery(platform, list).toEqual({ ...firstPage, rf_category_id: '2', 'rf_status_id[]': '3' });
      const resolved = platform.company.requests.filter(
        one => one.category === 2 && statusOf(one) === 'resolved',
      );
      await scrollTo(page, ticket(page, resolved.sort((a, b) => b.created_at - a.created_at)[11]?.id ?? 0));
      await write(field(page, texts.search), `${requests.new}`);
      await expect(text(page, englishMarket.noResultFound)).toBeVisible();
      await tab(page, texts.visitors).click();
      await lastQuery(platform, 'GET /rf/users/visitor-access').toEqual({
        ...firstPage,
        query: `${requests.new}`,
      });
      await expect(button(page, texts.scanQR1)).toBeHidden();
      await expect(button(page, common.viewHistory).or(commonArea).first()).toHaveText(common.viewHistory);
    });

    await test.step('a list that fails says so', async () => {
      platform.order('GET /rf/users/requests', { status: 403 });
      await tab(page, texts.Home).click();
      await expect(text(page, common.tryAgainError)).toBeVisible();
      platform.answerNormally();
      await press(page, texts.notEnabledButtonTitle);
      await expect(ticket(page, requests.new)).toBeVisible();
    });

    await test.step('the chosen professional outlasts a search and a refusal', async () => {
      const assignment = 'POST /rf/requests/change-status/assigned';
      await press(page, texts.assign);
      await expect(text(page, texts.selectProfessional)).toBeVisible();
      await expect(button(page, texts.assign)).toBeDisabled();
      await front(page).getByRole('radio').first().click();
      await write(field(page, texts.search), 'nobody');
      await expect(text(page, englishMarket.noResultFound)).toBeVisible();

      const professional = platform.company.people.require(known.people.professional);
      professional.isActive = false;
      await press(page, texts.assign);
      await told(page, 'This professional is not available');
      expect(await banners(page)).toEqual([]);
      professional.isActive = true;
      await button(page, texts.assign).dblclick();
      await expect(text(page, texts.selectProfessional)).toBeHidden();
      await expect(text(page, englishMarket.noResultFound), 'among the new ones').toBeVisible();
      await press(page, texts.properties.filter);
      await press(page, common.clearFilter);
      await expect(button(page, 'Re-Assign')).toBeVisible();
      const body = { rf_request_id: requests.new, assignee_id: professional.id };
      await sent(platform, assignment, body, body);
    });

    await test.step('a card and a message open their details', async () => {
      await ticket(page, requests.new).click();
      await expect(text(page, texts.professionalAssigned)).toBeVisible();
      const data = { notify_type: 'REQUEST', id: `${requests.toManager}`, category_id: '4' };
      await fromOutside(page, 'push-opened', { data });
      await expect(button(page, 'Complete')).toBeVisible();
      await fromOutside(page, 'push-opened', { data: { notify_type: 'COMPLAINT' } });
      await expect(tab(page, texts.requestsTab)).toHaveAttribute('aria-selected', 'true');
    });
  });

  test('the older screens choose a provider, and send a request once', async ({ page, platform }) => {
    await signIn(page, people.tenant);

    await test.step('a service belongs to its company', async () => {
      await open(page, 'requestsTab/ServiceProviderList', { typeID: serviceTypes.fixed });
      const choice = (name: string) => front(page).getByRole('radio', { name });
      await choice('Al Hirafi').click();
      await press(page, common.next);
      await choice('Basic').click();
      await press(page, common.cancel);
      await choice('Naseem').click();
      await press(page, common.next);
      await expect(button(page, common.add)).toBeDisabled();
      await choice('200 SAR 170 SAR 15% Off').click();
      await press(page, common.add);
      await expect(text(page, texts.selectServiceProvider)).toBeHidden();

      const subCategoryID = subCategories.airConditioning;
      await open(page, 'AddNewRequest', { mainRequestType: 1, mainCategoryID: 1, subCategoryID, type: '1' });
      await choose(page, texts.requests.unitType, 'Unit cleaning');
      await write(field(page, newRequest.description), 'Both units');
      await agree(page);
      await press(page, texts.bookAppointment);
      await chooseMonday(page);
      await book(page, texts, '09:00 AM');
      await told(page, texts.msgRequestCreatedSuccessfully);
      expect(bodies(platform, create)).toMatchObject([{ company_id: known.provider, service_id: 4 }]);
    });

    await test.step('lost photos are told, and only a position that failed is sent again', async () => {
      const { map: position } = (await as(platform, known.people.admin)(`GET /rf/units/${units.ownersVilla}`))
        .data;
      const placing = `PUT /rf/units/maps/${units.home}`;
      const data = { model_id: units.home, description: 'The tap leaks' };
      const media = [{ name: 'tap.png', type: 'image/png', uri: 'data:image/png;base64,AAAA' }];
      platform.order('POST /images/multiple', { status: 500 });
      platform.order(placing, { status: 500, times: 1 });
      await open(page, 'ScheduleRequestTime', { type: '2', subtype: '21', data, media, position });
      await front(page)
        .getByRole('radio', { name: /\d\d [A-Z][a-z]{2}/ })
        .nth(1)
        .click();
      await front(page)
        .getByRole('radio', { name: /\D2 PM/ })
        .click();
      await press(page, texts.reqTimeDate.submit);
      await told(page, texts.reqTimeDate.photosLost);
      await told(page, orderedMessage);
      expect(await banners(page)).toEqual([]);

      await press(page, texts.reqTimeDate.submit);
      await told(page, 'Request Submitted');
      const date = expect.stringMatching(/^\d{4}-\d\d-\d\d 14:00$/);
      await sent(platform, 'POST /requests', { ...data, type: 2, subtype: 21, date, model_type: 'property' });
      await sent(platform, placing, { map: position }, { map: position });
      await expect(text(page, 'The tap leaks')).toBeVisible();
    });
  });
});
