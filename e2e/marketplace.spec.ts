import type { Page } from '@playwright/test';
import type { Platform } from '../platform/app';
import { addDays, addMonths, today, weekDayOf } from '../platform/common/days';
import { inArabic, inEnglish } from '../platform/common/words';
import { known } from '../platform/known';
import {
  arabic,
  arabicMarket,
  banners,
  bodies,
  button,
  card,
  checkbox,
  english,
  englishMarket,
  eventually,
  expect,
  field,
  fromOutside,
  front,
  inBothLanguages,
  ledTo,
  link,
  open,
  orderedMessage,
  people,
  picker,
  press,
  queries,
  radio,
  scrollTo,
  sent,
  settled,
  signIn,
  tab,
  test,
  text,
  toggle,
  told,
  turnMonth,
  write,
} from './journey';
import { asMember } from './member';

/** The invitation's link ends in a question mark. */
const loginLink = (page: Page, login: string) => link(page, new RegExp(`^${login} `));

/** Sheets and dialogs also close by what lies around them, which comes first. */
const close = (page: Page, name: string) => button(page, name).last().click();

const nextMonth = addMonths(`${today().slice(0, 8)}01`, 1);
const firstSunday = [0, 1, 2, 3, 4, 5, 6]
  .map(days => addDays(nextMonth, days))
  .find(day => weekDayOf(day) === 'sunday');

/** In an open calendar, the first such week day of the month on show. */
const weekDay = (page: Page, name: string) => front(page).getByRole('button', { name }).first();

const tokensOf = (platform: Platform, request: string) => [
  ...new Set(platform.requests(request).map(({ headers }) => headers.authorization?.split('-')[0])),
];

const stored = (page: Page) => page.evaluate(() => JSON.stringify(localStorage));

inBothLanguages(({ texts, market, say }) => {
  test('a stranger finds a home, registers, visits it and leaves nothing behind', async ({
    page,
    platform,
  }) => {
    const { name } = platform.company.units.require(known.units.forSale);
    const unit = say(inArabic(name), inEnglish(name));
    const heart = toggle(page, market.favourite);
    const enterCode = () => write(field(page, texts.verifyPhone.title), '١٢٣٤');

    await test.step('explores and filters', async () => {
      await page.goto('/');
      await link(page, market.checkOurCommunities).click();
      await press(page, texts.common.filter);
      await checkbox(page, market.selectAllCities).click();
      await radio(page, say('الرياض', 'Riyadh')).click();
      await press(page, market.apply);
      await eventually(() => platform.requests('GET /marketplace/community?city_id=1')).not.toEqual([]);

      const community = say('واحة الياسمين', 'Al Yasmin Oasis');
      await scrollTo(page, text(page, community));
      await press(card(page, community), market.viewDetails);
      await write(field(page, market.Search), unit);
      await expect(button(page, market.viewDetails)).toHaveCount(1);
      await press(page, market.viewDetails);
      await expect(button(page, market.scheduleAVisit)).toBeVisible();
    });

    await test.step('is asked to sign in by the heart, and registers', async () => {
      await heart.click();
      await link(page, market.signUp).click();
      await press(page, market.signUp);
      for (const missing of [market.firstNameErrorText, market.lastNameErrorText, market.enterPhoneNumber]) {
        await expect(front(page).getByRole('alert').getByText(missing)).toBeVisible();
      }
      await write(field(page, market.firstName), 'عبد الله');
      await write(field(page, market.lastName), 'Alharbi');
      await write(field(page, market.phoneNumber), '550000001');
      await radio(page, market.rent).click();
      await press(page, market.signUp);
      await told(page, say('رقم الجوال مسجل مسبقًا', 'This phone number is already registered'));

      await write(field(page, market.phoneNumber), '٥٥١٢٣٤٥٦٧');
      await press(page, market.signUp);
      // The profile is read again where it is shown.
      platform.order('GET /tenancy/marketplace/profile/me', { status: 500, times: 1 });
      await enterCode();
      await sent(platform, 'POST /tenancy/marketplace/register', {
        first_name: 'عبد الله',
        last_name: 'Alharbi',
        phone_number: '551234567',
        dial_code: 966,
        phone_country_code: 'SA',
        interested: 'rent',
        email: '',
        privacy_policy_accept: true,
        recaptcha_token: '',
        vid: expect.any(String),
        code: '1234',
        fcm_token: expect.any(String),
      });
    });

    await test.step('has no visit yet, and searches all the same', async () => {
      await tab(page, market['My Visits']).click();
      await expect(text(page, market.noVisitScheduled)).toBeVisible();
      await write(field(page, market.search), '4101');
      await expect(text(page, market.noResultFound)).toBeVisible();
      await tab(page, market.Explore).click();
    });

    await test.step('marks the unit, and finds it among the favourites', async () => {
      await expect(button(page, market.scheduleAVisit)).toBeVisible();
      await settled(page);
      await heart.click();
      await expect(heart).toBeChecked();
      await tab(page, market.Favourite).click();
      await press(card(page, unit), market.viewDetails);
    });

    await test.step('schedules a visit, on an open day and at a free time', async () => {
      const schedule = async (shown: string, time: string) => {
        await front(page).getByRole('button', { name: shown }).last().click();
        const entry = front(page).getByRole('radio', { name: time });
        await entry.click();
        // The wheel has to turn there first.
        await expect(entry).toBeChecked();
        await press(page, texts.common.save);
        await press(page, texts.common.confirm);
      };
      const slot = { unit: known.units.forSale, day: firstSunday ?? '', time: '10:00:00' };
      platform.company.marketVisits.add({ ...slot, member: known.members.fresh, status: 'scheduled' });

      await press(page, market.scheduleAVisit);
      await turnMonth(page);
      await expect(weekDay(page, say('الجمعة', 'Friday'))).toBeDisabled();
      await weekDay(page, say('الأحد', 'Sunday')).click();
      await schedule(texts.newAnnouncement.select, '10:00');
      await told(page, say('هذا الموعد محجوز', 'This time is taken'));

      // The visitor needn't wait on the page to hear that it has worked.
      const answer = platform.hold('POST /marketplace/visits');
      await press(page, market.scheduleAVisit);
      await schedule('10:00', '11:00');
      await press(page, texts.common.back);
      await ledTo(page, 'FavouriteScreen');
      await answer.release();
      await told(page, market.visitScheduled);
      expect(bodies(platform, 'POST /marketplace/visits')[1]).toEqual({
        rf_unit_id: known.units.forSale,
        day: firstSunday,
        time: '11:00:00',
        user_id: platform.company.members.all().at(-1)?.id,
      });
    });

    await test.step('finds the visit, which the search would hide, and cancels it with a reason', async () => {
      await tab(page, market['My Visits']).click();
      await press(card(page, unit), market.viewDetails);
      await press(page, market.cancelVisit);
      await write(field(page, market.typeYourReason), '  ');
      await expect(button(page, market.submit)).toBeDisabled();
      await write(field(page, market.typeYourReason), ' I am away ');
      await press(page, market.submit);
      await told(page, market.visitCancelledSuccessfully);
      await sent(platform, 'POST /marketplace/visits/canceled/*', { reason: ' I am away ' });
      await expect(text(page, market.cancellationReason)).toBeVisible();
      await expect(button(page, market.cancelVisit)).toBeHidden();
      await press(page, texts.common.back);
      await expect(text(page, market.canceled)).toBeVisible();

      await tab(page, market.Explore).click();
      await settled(page);
      Object.assign(platform.company.marketVisits.all().at(-1) ?? {}, { status: 'rejected' });
      await tab(page, market['My Visits']).click();
      await expect(text(page, say('مرفوضة', 'Rejected'))).toBeVisible();
      const details = platform.hold('GET /marketplace/visits/*');
      await press(card(page, unit), market.viewDetails);
      await ledTo(page, 'MarketVisitDetailsScreen');
      await expect(text(page, say('مرفوضة', 'Rejected')), 'as the list has said').toBeVisible();
      await details.release();
      await press(page, texts.common.back);
    });

    await test.step('signs out; the next member sees nothing of him', async () => {
      await press(page, market.myAccount);
      await expect(text(page, 'عبد الله Alharbi')).toBeVisible();
      await settled(page);
      platform.received.length = 0;
      await press(page, texts.newProfile.logout);
      await expect(tab(page, market.Explore)).toHaveAttribute('aria-selected', 'true');
      await expect(loginLink(page, market.login)).toBeVisible();
      await settled(page);
      expect(tokensOf(platform, '*')).toEqual([undefined]);
      expect(await stored(page)).not.toMatch(/member-|Alharbi/);

      // Whatever were left in the cache would show while the answers are held back.
      platform.hold('GET /marketplace/visits');
      platform.hold('GET /marketplace/favorites');
      await loginLink(page, market.login).click();
      await write(field(page, market.enterMobileNumber), '550000002');
      await press(page, market.login);
      await enterCode();
      await expect(text(page, market.loginSuccessfullyMsg)).toBeVisible();
      await close(page, market.close);
      for (const [name, path] of [
        [market['My Visits'], 'visits'],
        [market.Favourite, 'favorites'],
      ] as const) {
        await tab(page, name).click();
        await eventually(() => platform.requests(`GET /marketplace/${path}`)).toHaveLength(1);
        await expect(text(page, unit)).toBeHidden();
      }
      platform.answerNormally();
    });
  });
});

test.describe('in English', () => {
  test.use({ language: 'en' });
  const [texts, market] = [english, englishMarket];

  test('codes and numbers that are refused are told, and a new code takes over', async ({
    page,
    platform,
  }) => {
    await page.clock.install();
    await page.goto('/');
    await open(page, 'MarketStack');
    const code = field(page, texts.verifyPhone.title);
    const number = {
      phone_number: '550000001',
      privacy_policy_accept: true,
      phone_country_code: { id: 'SA' },
      is_market_place: true,
    };

    await test.step('the number', async () => {
      await loginLink(page, market.login).click();
      await write(field(page, market.enterMobileNumber), '55000000');
      await expect(button(page, market.login)).toBeDisabled();
      // Somebody of the company is no member by that.
      await write(field(page, market.enterMobileNumber), people.admin);
      await press(page, market.login);
      await expect(text(page, 'This phone number is not registered')).toBeVisible();
      expect(await banners(page)).toEqual([]);
      await write(field(page, market.enterMobileNumber), number.phone_number);
      await press(page, market.login);
    });

    await test.step('a wrong code, and a new one', async () => {
      await write(code, '1111');
      await expect(text(page, 'The verification code is wrong')).toBeVisible();
      await expect(button(page, market.resendCode)).toBeHidden();
      await page.clock.fastForward(60_000);
      platform.order('POST /tenancy/send-verification', { lost: 'request', times: 1 });
      await press(page, market.resendCode);
      await expect(text(page, texts.common.noConnection)).toBeVisible();
      await press(page, market.resendCode);
      await expect(text(page, market.newOTPInfo)).toBeVisible();
      await expect(button(page, market.resendCode)).toBeHidden();

      await write(code, '1234');
      await expect(text(page, market.loginSuccessfullyMsg)).toBeVisible();
      const signingIn = { ...number, fcm_token: expect.any(String) };
      await sent(
        platform,
        'POST /tenancy/login',
        { ...signingIn, code: '1111', vid: 'verification-1' },
        { ...signingIn, code: '1234', vid: 'verification-2' },
      );
    });

    await test.step('the sign-in outlives a restart, and the bell leads to a visit', async () => {
      await eventually(() => stored(page)).toContain('Alsubaie');
      await page.reload();
      await open(page, 'MarketStack');
      await press(page, `${texts.notifications.title} 2`);
      await text(page, 'Visit 4112:').click();
      await expect(button(page, market.cancelVisit)).toBeVisible();
      await expect(text(page, /^4112$/)).toBeVisible();
    });
  });

  test("a manager's token and a member's each keep to their paths", async ({ page, platform }) => {
    await signIn(page, people.marketingManager);
    await asMember(page, platform);

    await test.step('side by side', async () => {
      platform.received.length = 0;
      await open(page, 'PropertyDetailsScreen', { id: known.units.forSale });
      await tab(page, market['My Visits']).click();
      await expect(button(page, market.cancel)).toHaveCount(2);
      await open(page, 'PropertiesUnitDetails', { unitID: known.units.forSale });
      await eventually(() => tokensOf(platform, 'GET /rf/units/*')).toEqual(['Bearer person']);
      await eventually(() => tokensOf(platform, 'GET /marketplace/admin/*')).toEqual(['Bearer person']);
      expect(tokensOf(platform, 'GET /marketplace/units/*')).toEqual(['Bearer member']);
      expect(tokensOf(platform, 'GET /marketplace/visits')).toEqual(['Bearer member']);
    });

    await test.step("a 401 to the member's ends that sign-in alone", async () => {
      platform.order('GET /marketplace/visits', { status: 401, times: 1 });
      await press(page, texts.common.back);
      await told(page, texts.common.sessionExpired);
      await expect(loginLink(page, market.login)).toBeVisible();
      await eventually(() => stored(page)).not.toContain('member-');
      expect(await stored(page)).toContain('person-');
    });

    await test.step('a message about a visit opens it for the manager, who can cancel it', async () => {
      const data = { notify_type: 'rejected_marketplace_visit', id: '4108', is_market_place: '1' };
      await fromOutside(page, 'push-opened', { data });
      await expect(text(page, 'The unit is being serviced at that time')).toBeVisible();

      await open(page, 'dashboardTab');
      await front(page).getByRole('button', { name: texts.notifications.title }).click();
      await text(page, 'Visit 4112:').click();
      await press(page, market.cancelVisit);
      await write(field(page, market.typeYourReason), 'Nobody can show it');
      await press(page, market.submit);
      await told(page, market.visitCancelledSuccessfully);
    });

    await test.step("a 401 to the manager's ends both", async () => {
      await asMember(page, platform);
      platform.order('GET /rf/units/*', { status: 401 });
      await open(page, 'PropertiesUnitDetails', { unitID: known.units.forSale });
      await expect(link(page, market.checkOurCommunities)).toBeVisible();
      await eventually(() => stored(page)).not.toMatch(/member-|person-/);
    });
  });

  test('a member pages, filters and cancels visits, and books in the older way', async ({
    page,
    platform,
  }) => {
    await asMember(page, platform);
    await tab(page, market['My Visits']).click();

    await test.step('the list follows the platform to its end, by status and by text', async () => {
      await scrollTo(page, text(page, /^4101$/));
      await settled(page);
      expect(queries(platform, 'GET /marketplace/visits')).toEqual([
        { page: '1', is_paginate: '1' },
        { page: '2', is_paginate: '1' },
      ]);
      await press(page, texts.common.filter);
      await radio(page, market.scheduled).click();
      await press(page, market.apply);
      await write(field(page, market.search), '4112');
      await eventually(() =>
        platform.requests('GET /marketplace/visits?status_id=35&search=4112'),
      ).toHaveLength(1);
      await expect(button(page, market.viewDetails)).toHaveCount(1);
    });

    await test.step('a cancellation fails, then succeeds, and the details know of it', async () => {
      const cancel = async () => {
        await press(page, market.cancel);
        await expect(field(page, market.typeYourReason)).toBeEmpty();
        await write(field(page, market.typeYourReason), ' Too far ');
        await press(page, market.submit);
      };
      await press(page, market.viewDetails);
      await expect(button(page, market.cancelVisit)).toBeVisible();
      await press(page, texts.common.back);

      platform.order('POST /marketplace/visits/canceled/*', { status: 500, times: 1 });
      await cancel();
      await told(page, orderedMessage);
      await cancel();
      await expect(text(page, market.noResultFound)).toBeVisible();
      await sent(
        platform,
        'POST /marketplace/visits/canceled/4112',
        { reason: 'Too far' },
        { reason: 'Too far' },
      );
      await open(page, 'MarketVisitDetailsScreen', { id: 4112 });
      await expect(text(page, 'Too far')).toBeVisible();
    });

    await test.step('one that the company has rejected meanwhile shows so', async () => {
      await open(page, 'MarketVisitDetailsScreen', { id: 4111 });
      await press(page, market.cancelVisit);
      const visit = platform.company.marketVisits.require(4111);
      Object.assign(visit, { status: 'rejected', reason: ['مؤجرة', 'It is let'] });
      await write(field(page, market.typeYourReason), 'Too late');
      await press(page, market.submit);
      await told(page, 'This visit is no longer scheduled');
      await close(page, market.close);
      await expect(text(page, 'It is let')).toBeVisible();
    });

    await test.step('visiting hours that are not there yet close no day', async () => {
      await tab(page, market.Explore).click();
      platform.order('GET /marketplace/admin/settings/visits', { status: 403, times: 2 });
      await open(page, 'PropertyDetailsScreen', { id: known.units.forRent });
      await button(page, market.scheduleAVisit).waitFor();
      await settled(page);
      await press(page, market.scheduleAVisit);
      await told(page, orderedMessage);
      await expect(button(page, texts.cancel)).toBeHidden();
      await press(page, market.scheduleAVisit);
      await turnMonth(page);
      await expect(weekDay(page, 'Sunday')).toBeEnabled();
      await press(page, texts.cancel);
    });

    await test.step('the older booking names the open days, and tells a refusal', async () => {
      platform.order('GET /bookings/settings/show', { status: 403, times: 1 });
      await open(page, 'Book Visit');
      await press(page, texts.notEnabledButtonTitle);
      await picker(page, market.bookingDate).click();
      await turnMonth(page);
      await weekDay(page, 'Friday').click();
      await press(page, texts.common.confirm);
      await expect(text(page, 'Sunday,Monday,Tuesday,Wednesday,Thursday,Saturday')).toBeVisible();
      await radio(page, '09:00').click();
      await expect(button(page, market.confirm)).toBeDisabled();

      await picker(page, market.bookingDate).click();
      await weekDay(page, 'Sunday').click();
      await press(page, texts.common.confirm);
      platform.order('POST /bookings', { status: 422, times: 1 });
      await press(page, market.confirm);
      await told(page, orderedMessage);
      await press(page, market.confirm);
      await press(page, texts.common.ok);
      await expect(button(page, market.scheduleAVisit)).toBeVisible();
      expect(bodies(platform, 'POST /bookings')[1]).toEqual({
        day: firstSunday?.split('-').reverse().join('-'),
        time: '09:00:00',
        message: expect.any(String),
        property_id: known.units.forRent,
      });
    });
  });

  test('an account is made on the full screens, changed and deleted', async ({ page, platform }) => {
    const { edit } = texts.newProfile;
    await page.goto('/');

    await test.step('the video loads with its screen, which leads to the registration', async () => {
      const videos: string[] = [];
      page.on('request', request => request.resourceType() === 'media' && videos.push(request.url()));
      await open(page, 'MarketStack');
      await settled(page);
      expect(videos).toEqual([]);
      await open(page, 'SignInScreen');
      await eventually(() =>
        page.locator('video').evaluate(video => (video as HTMLVideoElement).currentTime),
      ).not.toBe(0);

      await write(front(page).getByRole('textbox'), '557654321');
      await press(page, texts.login);
      await told(page, 'This phone number is not registered');
      await sent(platform, 'POST /tenancy/send-verification', {
        phone_number: '557654321',
        phone_country_code: 'SA',
        privacy_policy_accept: true,
        recaptcha_token: '',
      });

      await link(page, market.signUp).click();
      await write(field(page, market.firstName), 'Noura');
      await write(field(page, market.lastName), 'Alotaibi');
      await write(field(page, market.phoneNumber), '557654321');
      await press(page, market.signUp);
      await write(field(page, texts.verifyPhone.title), '1234');
      await eventually(() => stored(page)).toContain('Alotaibi');
      await press(page, texts.common.back);
      await link(page, market.checkOurCommunities).click();
    });

    await test.step('the profile', async () => {
      await expect(button(page, market.myAccount)).toBeVisible();
      const noura = platform.company.members.find(({ first_name }) => first_name === 'Noura');
      Object.assign(noura ?? {}, { national_id: '1087654322' });
      await open(page, 'EditProfile');
      await expect(field(page, edit.nationalityId)).not.toBeEditable();
      await write(field(page, market.lastName), ' ');
      await press(page, edit.save);
      await told(page, market.lastNameErrorText);
      await write(field(page, market.lastName), 'Alqahtani');
      await picker(page, edit.age).click();
      await turnMonth(page);
      await weekDay(page, 'Sunday').click();
      await press(page, texts.common.confirm);
      await press(page, edit.save);
      await told(page, texts.common.success);
      await sent(platform, 'POST /profile/edit-profile', {
        first_name: 'Noura',
        last_name: 'Alqahtani',
        phone_number: '557654321',
        phone_country_code: '966',
        interested: 'buying',
        gender: 'male',
        email: '',
        birth_date: firstSunday,
      });
      await press(page, market.myAccount);
      await expect(text(page, 'Noura Alqahtani')).toBeVisible();
    });

    await test.step('a deletion that is refused, and one that is not', async () => {
      await open(page, 'EditProfile');
      await press(page, edit.delete);
      platform.order('POST /visitors/*', { status: 200, body: { code: 400, message: 'Not now.' }, times: 1 });
      await press(page, texts.common.yes);
      await told(page, 'Not now.');
      await press(page, texts.common.yes);
      await expect(loginLink(page, market.login)).toBeVisible();
      expect(platform.company.members.find(({ first_name }) => first_name === 'Noura')).toBeUndefined();
      expect(await stored(page)).not.toContain('member-');
    });
  });
});

test('the answer about one visit leaves the sheet about the next', async ({ page, platform }) => {
  const reason = field(page, arabicMarket.typeYourReason);
  const ask = async (place: number, why: string) => {
    await button(page, arabicMarket.cancel).nth(place).click();
    await write(reason, why);
  };
  const cancel = 'POST /marketplace/visits/canceled/*';
  await asMember(page, platform);
  await tab(page, arabicMarket['My Visits']).click();
  await ask(0, 'بعيدة');
  const answer = platform.hold(cancel);
  await press(page, arabicMarket.submit);
  await answer.arrived;
  await close(page, arabic.dashboard.ownerFlow.close);
  await expect(reason).toBeHidden();

  await ask(1, 'صغيرة');
  await answer.release();
  await told(page, arabicMarket.visitCancelledSuccessfully);
  await settled(page);
  await expect(reason).toHaveValue('صغيرة');
  const list = platform.hold('GET /marketplace/visits');
  await press(page, arabicMarket.submit);
  await sent(platform, cancel, { reason: 'بعيدة' }, { reason: 'صغيرة' });
  await expect(button(page, arabicMarket.cancel).first(), 'what was just cancelled').toBeDisabled();
  await list.release();
});
