import type { Locator, Page } from '@playwright/test';
import jsQR from 'jsqr';
import { inArabic } from '../platform/common/words';
import { known } from '../platform/known';
import { visitorNameOf } from '../platform/visitors/records';
import {
  arabic,
  arabicMarket,
  banners,
  bodies,
  button,
  checkbox,
  choose,
  eventually,
  expect,
  field,
  fromOutside,
  front,
  inBothLanguages,
  lastQuery,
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
  type Texts,
  tab,
  test,
  text,
  told,
  write,
} from './journey';
import { agree, fillVisitor, idField, pickVisit, visitDay } from './visiting';

const path = '/rf/users/visitor-access';
const cars = '/rf/users/parkings/cars';

async function fillCar(
  page: Page,
  texts: Texts,
  [make, color, digits, letters]: [string, string, string, string],
) {
  await press(page, texts.selectMake);
  await write(field(page, texts.search), make.slice(1).toUpperCase());
  await expect(front(page).getByRole('radio')).toHaveText([make]);
  await radio(page, make).click();
  await press(page, texts.selectColor);
  await radio(page, color).click();
  await write(field(page, texts.enterNumbers), digits);
  await write(field(page, texts.enterLetters), letters);
}

/** What is pressed on a request's card; the card's buttons stand beside it. */
const summary = (page: Page, name: string) => front(page).getByRole('button', { name }).first();
const cardOf = (page: Page, name: string) => summary(page, name).locator('..');

/** The text of the code that a camera would see there. */
async function decoded(picture: Locator) {
  const shot = await picture.screenshot({ scale: 'css' });
  const { pixels, width, height } = await picture.evaluate(
    async (_, bytes) => {
      const image = await createImageBitmap(new Blob([new Uint8Array(bytes)]));
      const { width, height } = image;
      const canvas = new OffscreenCanvas(width, height).getContext('2d');
      canvas?.drawImage(image, 0, 0);
      return { pixels: canvas?.getImageData(0, 0, width, height).data.join(), width, height };
    },
    [...shot],
  );
  return jsQR(Uint8ClampedArray.from(pixels?.split(',') ?? [], Number), width, height)?.data;
}

async function scan(page: Page, texts: Texts, code: string) {
  await press(page, texts.scanQR1);
  await write(field(page, texts.codeText), code);
  await field(page, texts.codeText).press('Enter');
}

inBothLanguages(({ texts, say }) => {
  // A visit is at the hour that was picked, wherever the phone's clock stands.
  test.use({ timezoneId: 'America/Los_Angeles' });

  test('a visitor is registered, approved, let in by the pass and out again', async ({ page, platform }) => {
    const { common, requestDetails } = texts;
    const visitor = 'سامي العتيبي';
    const id = platform.company.visitorRequests.all().length + 1;
    const pass = front(page).getByRole('img', { name: texts.checkInPass });
    let code: string | undefined;

    await test.step('a tenant registers him, with two companions and a car', async () => {
      await signIn(page, people.tenant);
      await tab(page, texts.VisitorsTab).click();
      await press(page, common.add);
      await fillVisitor(page, texts, ['سامي', 'العتيبي', '٤٠٢٣٤٥٦٧٨٩', '٥٥١١١٢٢٣٣']);
      await pickVisit(page, texts);
      await expect(picker(page, texts['visitDate*'])).toContainText(say('10:00 م', '10:00 PM'));

      await press(page, texts.addMoreVisitors);
      await fillVisitor(page, texts, ['هدى', 'العتيبي', '1023456780', '551112234']);
      await press(page, common.add);
      await press(page, texts.addMoreVisitors);
      await expect(field(page, texts.visitorFirstName)).toHaveValue('');
      await fillVisitor(page, texts, ['لمى', 'العتيبي', '1023456781', '551112235']);
      await press(page, common.add);
      await press(page, `${common.edit} هدى العتيبي`);
      await write(field(page, texts.visitorFirstName), 'هند');
      await press(page, common.add);

      await press(page, texts.addCarDetails);
      await fillCar(page, texts, [say('نيسان', 'Nissan'), say('أزرق', 'Blue'), '4821', 'KSA']);
      await press(page, common.save);
      await told(page, texts.carAddedSuccess);

      await expect(button(page, common.save)).toBeDisabled();
      await agree(page, texts);
      await button(page, common.save).dblclick();
      await told(page, texts.addedSuccess);
      const other = { last_name: 'العتيبي', phone_country_code: { id: 'SA' } };
      await sent(platform, `POST ${path}`, {
        first_name: 'سامي',
        last_name: 'العتيبي',
        id_number: '4023456789',
        phone_number: '551112233',
        phone_country_code: 'SA',
        number_of_visitors: 1,
        visit_date: visitDay,
        visit_time: '22:00',
        visit_reason: 'reason',
        terms_agreed: true,
        rf_unit_id: known.units.home,
        car_type: 'Nissan',
        car_color: '#1F4E9E',
        car_color_code: '#1F4E9E',
        car_number_letters: 'KSA',
        car_number_numbers: '4821',
        other_visitors: [
          { ...other, id: '0', first_name: 'هند', id_number: '1023456780', phone_number: '551112234' },
          { ...other, id: '1', first_name: 'لمى', id_number: '1023456781', phone_number: '551112235' },
        ],
      });

      await summary(page, visitor).click();
      await expect(text(page, '4821 KSA')).toBeVisible();
      await expect(pass).toBeHidden();
    });

    await test.step('an administrator approves', async () => {
      await signIn(page, people.admin);
      await tab(page, texts.requestsTab).click();
      await tab(page, texts.visitors).click();
      await press(cardOf(page, visitor), say('قبول', 'Approve'));
      await told(page, say('تم قبول طلب الزيارة', 'Visit approved'));
      await expect(summary(page, visitor)).toContainText(say('تمت الموافقة', 'Approved'));
      await sent(platform, `POST ${path}/${id}/approve`, {});
    });

    await test.step('the tenant hears of it, and shares the pass', async () => {
      await page.addInitScript(() =>
        Object.assign(navigator, { share: async (shared: object) => Object.assign(window, { shared }) }),
      );
      await signIn(page, people.tenant);
      await front(page).getByRole('button', { name: texts.notifications.title }).click();
      await text(page, visitor).click();
      await eventually(async () => {
        code = await decoded(pass);
        return code;
      }).toBeDefined();
      await press(page, texts.LocationMapComponent.share);
      const words = expect.stringContaining(`/passes/${id}.svg`);
      await eventually(() => page.evaluate('window.shared')).toEqual({ title: words, text: words });
    });

    await test.step('the gate scans it, and checks him in and out', async () => {
      await signIn(page, people.professional);
      await tab(page, texts.visitors).click();
      await scan(page, texts, String(code));
      const checkIn = button(page, say('تسجيل الدخول', 'Check-In'));
      await checkIn.waitFor();
      await settled(page);
      const reading = platform.hold(`GET ${path}/${id}`);
      const list = platform.hold(`GET ${path}`);
      await checkIn.click();
      await reading.arrived;
      await expect(checkIn).toBeDisabled();
      await reading.release();
      await expect(text(page, requestDetails.checkedInBy)).toBeVisible();
      await expect(pass).toBeAttached();
      await press(page, say('تسجيل الخروج', 'Check-Out'));
      await expect(text(page, requestDetails.checkedOutTime)).toBeVisible();
      await list.release();
      await expect(pass).toBeHidden();
      await sent(platform, `POST ${path}/${id}/check-in`, {});
      await sent(platform, `POST ${path}/${id}/check-out`, {});
    });

    await test.step('the history shows the visit', async () => {
      await press(page, common.back);
      await press(page, common.viewHistory);
      await expect(text(page, texts.visitorHistory)).toBeVisible();
      await write(field(page, texts.search), 'سامي');
      await lastQuery(platform, `GET ${path}`).toEqual({
        type: 'history',
        query: 'سامي',
      });
      await expect(summary(page, visitor)).toContainText(say('تم الخروج', 'Checked out'));

      await summary(page, visitor).click();
      await expect(text(page, requestDetails.checkedOutTime)).toBeVisible();
      await settled(page);
      platform.company.visitorRequests.require(id).status = 'rejected';
      await press(page, common.back);
      await expect(summary(page, visitor)).toContainText(say('مرفوض', 'Rejected'));
    });
  });
});

test('a resident pages, narrows and cancels requests', async ({ page, platform }) => {
  const { visitorRequests } = platform.company;
  const nameOf = (id: number) => inArabic(visitorNameOf(visitorRequests.require(id)));
  const { waiting, checkedIn } = known.visitorRequests;
  const asked = () => queries(platform, `GET ${path}`).at(-1);
  const total = (count: number) => text(page, new RegExp(`^${arabic.totalRequests}: ${count}$`));
  await signIn(page, people.tenant);

  await test.step('a list that fails has no total', async () => {
    platform.order(`GET ${path}`, { status: 403 });
    await tab(page, arabic.VisitorsTab).click();
    await expect(text(page, arabic.common.tryAgainError)).toBeVisible();
    await expect(text(page, arabic.totalRequests)).toBeHidden();
    platform.answerNormally();
    await press(page, arabic.notEnabledButtonTitle);
    await expect(total(15)).toBeVisible();
  });

  await test.step('a cancellation asks first, and a refused one is told', async () => {
    const cancel = `POST ${path}/${waiting}/cancel`;
    platform.order(cancel, { status: 422, times: 1 });
    for (const answer of [orderedMessage, 'تم إلغاء الزيارة']) {
      await press(cardOf(page, nameOf(waiting)), 'إلغاء');
      await press(page, arabic.yes);
      await told(page, answer);
      await expect(page.getByText(arabic.cancelVisitMsg)).toBeHidden();
    }
    await expect(summary(page, nameOf(waiting))).toContainText('ملغي');
    await sent(platform, cancel, {}, {});
    await scrollTo(page, summary(page, nameOf(15)));
  });

  await test.step('the filter outlives a look at a request, the search does not', async () => {
    await press(page, arabic.properties.filter);
    await checkbox(page, arabic.common.checkedIn).click();
    await press(page, arabic.common.apply);
    await expect(total(1)).toBeVisible();
    await write(field(page, arabic.search), 'لا أحد');
    await expect(text(page, arabicMarket.noResultFound)).toBeVisible();
    await write(field(page, arabic.search), nameOf(checkedIn));
    await summary(page, nameOf(checkedIn)).click();
    await expect(text(page, arabic.requestDetails.checkedInTime)).toBeVisible();
    await settled(page);
    visitorRequests.require(waiting).status = 'checkedIn';
    await press(page, arabic.common.back);
    await expect(total(2)).toBeVisible();
    await expect(field(page, arabic.search)).toHaveValue('');
    expect(asked()).toEqual({ is_paginate: '1', page: '1', 'status[]': '16' });
  });
});

test("a new request keeps to the company's rules", async ({ page, platform }) => {
  const rules = platform.company.visitorSettings;
  Object.assign(rules, { visitor_id_number_state: 'optional', visitor_car_access: true, custom_capacity: 0 });
  const save = () => press(page, arabic.common.save);
  await signIn(page, people.owner);
  platform.order('GET /rf/visitor-settings', { status: 403, times: 1 });
  await open(page, 'VisitorsTab', { screen: 'VisitorAddNewAccess' });
  await agree(page, arabic);

  await test.step('a unit is needed, and here a car, but no ID, which nobody knows before the rules are there', async () => {
    await expect(button(page, arabic.common.save)).toBeDisabled();
    await picker(page, arabic.requests.selectUnit).click();
    await front(page).getByRole('checkbox', { name: 'فيلا' }).click();
    await press(page, arabic.notEnabledButtonTitle);
    await expect(idField(page, arabic)).not.toHaveAccessibleName(/\*/);
    await fillVisitor(page, arabic, ['سامي', 'العتيبي', '', '551112233']);
    await pickVisit(page, arabic);
    await save();
    await told(page, arabic.addCarDetails);

    await press(page, arabic.addCarDetails);
    await fillCar(page, arabic, ['مازدا', 'أبيض', '12 34', '']);
    await save();
    await expect(button(page, `${arabic.common.edit} Mazda`)).toBeVisible();
    await expect(front(page).getByRole('alert')).toBeHidden();
    expect(bodies(platform, `POST ${path}`)).toEqual([]);
  });

  await test.step('the daily limit has a pop-up of its own, and other refusals keep the form too', async () => {
    await save();
    await expect(text(page, arabic.reachedYourLimit)).toBeVisible();
    await expect(text(page, 'الحد اليومي لعدد زوار الوحدة هو 0')).toBeVisible();
    expect(await banners(page)).toEqual([]);
    await press(page, arabic.common.ok);

    platform.order(`POST ${path}`, { status: 401, times: 1 });
    await save();
    await told(page, orderedMessage);
    await expect(field(page, arabic.visitorFirstName)).toHaveValue('سامي');
  });

  await test.step('a car that was taken away is asked for again, or not sent', async () => {
    await press(page, `${arabic.common.edit} Mazda`);
    await expect(field(page, arabic.enterNumbers)).toHaveValue('12 34');
    await press(page, arabic.deleteCar);
    await expect(front(page).getByRole('alert')).toHaveText(arabic.addCarDetails);

    Object.assign(rules, {
      visitor_car_access: false,
      daily_visitor_limit: 'no_limit',
      request_approval: false,
    });
    await signIn(page, people.tenant);
    await open(page, 'VisitorsTab', { screen: 'VisitorAddNewAccess' });
    await fillVisitor(page, arabic, ['سامي', 'العتيبي', '', '551112233']);
    await pickVisit(page, arabic);
    await agree(page, arabic);

    rules.visitor_id_number_state = 'required';
    await save();
    await told(page, 'رقم هوية سامي غير صحيح');
    await settled(page);
    await save();
    await expect(text(page, arabic.dashboard.ownerOnboarding.enterNationalId)).toBeVisible();
    await write(idField(page, arabic), '1087654321');
    await save();
    await expect(summary(page, 'سامي العتيبي')).toContainText('جديد');
    expect(Object.keys(bodies<object>(platform, `POST ${path}`).at(-1) ?? {}).join()).not.toContain('car');
  });
});

test('the gate scans what is no pass, and turns a visitor away', async ({ page, platform }) => {
  const { approved } = known.visitorRequests;
  await signIn(page, people.professional);
  await tab(page, arabic.visitors).click();

  for (const code of ['https://example.com/a?b=1#c', '../x', '..', 'x'.repeat(2000)]) {
    await test.step(`the code ${code.slice(0, 30)}`, async () => {
      const request = page.waitForRequest(new RegExp(`${path}/[^/?#]+$`));
      await scan(page, arabic, code);
      await request;
      await expect(text(page, arabic.NoDataFound).first()).toBeVisible();
      await press(page, arabic.common.back);
    });
  }

  await test.step('the answer about one visitor leaves the question about the next', async () => {
    const why = async (place: number) => {
      await button(page, 'إلغاء').nth(place).click();
      const { cancelRequestPlaceholder, incorrectVisitorInformation } = arabic.requests;
      await choose(page, cancelRequestPlaceholder, incorrectVisitorInformation);
    };
    await why(0);
    const answer = platform.hold(`POST ${path}/*/cancel`);
    await press(page, arabic.common.submit);
    await answer.arrived;
    await press(page, arabic.dashboard.ownerFlow.close);
    await why(1);
    await answer.release();
    await settled(page);
    await press(page, arabic.common.submit);
    const cancelled = () => new Set(platform.requests(`POST ${path}/*/cancel`).map(request => request.path));
    await eventually(() => cancelled().size).toBe(2);
    await expect(button(page, arabic.common.submit)).toBeHidden();
  });

  await scan(page, arabic, String(approved));
  await press(page, 'إلغاء');
  await choose(page, arabic.requests.cancelRequestPlaceholder, arabic.requests.incorrectVisitorInformation);
  await press(page, arabic.common.submit);
  await sent(platform, `POST ${path}/${approved}/cancel`, {
    reason: arabic.requests.incorrectVisitorInformation,
  });
  await expect(text(page, arabic.requestDetails.canceledBy)).toBeVisible();
  await expect(text(page, arabic.requests.incorrectVisitorInformation)).toBeVisible();
});

test('a step that comes too late, or has no answer, shows how the visit stands', async ({
  page,
  platform,
}) => {
  const { waiting } = known.visitorRequests;
  await signIn(page, people.serviceManager);
  await open(page, 'VisitorDetails', { id: waiting });
  await button(page, 'قبول').waitFor();

  platform.company.visitorRequests.require(waiting).first_name = 'مساعد';
  platform.order(`POST ${path}/${waiting}/approve`, { status: 504 });
  await press(page, 'قبول');
  await told(page, orderedMessage);
  await expect(text(page, 'مساعد')).toBeVisible();

  await press(page, 'رفض');
  await expect(text(page, 'مرفوض')).toBeVisible();
  await sent(platform, `POST ${path}/${waiting}/reject`, {});
  await expect(button(page, 'قبول')).toBeHidden();

  const another = platform.company.visitorRequests.require(known.visitorRequests.new);
  another.status = 'waiting';
  await open(page, 'VisitorDetails', { id: another.id });
  await button(page, 'قبول').waitFor();
  another.status = 'cancelled';
  await press(page, 'قبول');
  await expect(text(page, 'ملغي')).toBeVisible();
  await expect(button(page, 'قبول')).toBeHidden();
});

test('a resident keeps one car for each unit', async ({ page, platform }) => {
  const edit = front(page).getByRole('button', { name: arabic.common.edit });
  await signIn(page, people.tenant);
  await fromOutside(page, 'link', 'kivo://MyParking');
  await edit.waitFor();
  await settled(page);

  await press(page, arabic.common.add);
  await told(page, arabic.unitMustBeGreaterThanCars);

  await test.step('a deletion that fails keeps its question open', async () => {
    await edit.click();
    await press(page, arabic.deleteCar);
    platform.order(`DELETE ${cars}/1`, { status: 422, times: 1 });
    await press(page, arabic.common.yes);
    await told(page, orderedMessage);
    const late = platform.hold(`GET ${cars}`);
    await press(page, arabic.common.yes);
    await told(page, arabic.carDeletedSuccessfully);
    await expect(button(page, arabic.addNewCar)).toBeVisible();
    await late.release();
  });

  await test.step('a new car, whose plate takes no Arabic digits', async () => {
    await press(page, arabic.addNewCar);
    await fillCar(page, arabic, ['مازدا', 'أسود', '١٢٣', 'ABC']);
    await press(page, arabic.common.save);
    await told(page, arabic.CanOnlyContainNumbersMaximum10characters);
    await write(field(page, arabic.enterNumbers), '1234');
    await press(page, arabic.common.save);
    await told(page, arabic.carDetailsSuccessMsg);
    await expect(text(page, 'ABC,1234')).toBeVisible();

    await edit.click();
    await write(field(page, arabic.enterLetters), '');
    await press(page, arabic.common.save);
    await expect(text(page, /^\W?1234$/)).toBeVisible();
    const car = { plate_number: '1234', model: 'test', color: '#1C1C1E', make: 'Mazda' };
    await sent(platform, `POST ${cars}`, { ...car, plate_char: 'ABC' });
    await sent(platform, `PUT ${cars}/*`, { ...car, plate_char: '' });
  });
});
