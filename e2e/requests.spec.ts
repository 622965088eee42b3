import type { Page } from '@playwright/test';
import type { Platform } from '../platform/app';
import { addMonths, today } from '../platform/common/days';
import { known } from '../platform/known';
import { statusOf, stepTo } from '../platform/requests/records';
import {
  arabic,
  attach,
  banners,
  bodies,
  button,
  checkbox,
  choose,
  english,
  expect,
  field,
  fromOutside,
  front,
  open,
  orderedMessage,
  people,
  picker,
  picture,
  press,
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
  turnMonth,
  write,
} from './journey';

const { requests } = known;
const texts = english;
const { common } = texts;

const change = (type: string) => `POST /rf/requests/change-status/${type}`;
const statusIn = ({ company }: Platform, id: number) => statusOf(company.requests.require(id));
const ring = (page: Page) => front(page).getByRole('progressbar', { name: /\d/ });

async function openAs(page: Page, phone: string, requestID: number) {
  await signIn(page, phone);
  await open(page, 'RequestDetails', { requestID });
}

const addPhotos = (page: Page, words: Texts, ...files: (typeof picture)[]) =>
  attach(page, [words.common.uploadPhoto, words.attachImage.selectFromGallery], ...files);

test('a home request passes from a tenant through the office to a professional, and back', async ({
  page,
  platform,
  context,
}) => {
  test.slow();
  const { common, requests: words } = arabic;
  const rf_request_id = Math.max(...platform.company.requests.all().map(({ id }) => id)) + 1;
  const job = () => front(page).getByRole('button', { name: new RegExp(`${rf_request_id}`) });
  const showList = async (phone: string) => {
    await signIn(page, phone);
    if (phone !== people.professional) await tab(page, arabic.requestsTab).click();
  };
  /** Presses a button of the request's card. */
  const act = (name: string) => press(job().locator('..'), name);
  let code = '';

  await test.step('the tenant raises it', async () => {
    await showList(people.tenant);
    await press(page, common.add);
    await text(page, /^خدمات الوحدة$/).click();
    await text(page, /^التكييف$/).click();
    await expect(picker(page, words.selectUnit), 'an only unit chooses itself').toContainText('شقة 101');
    await choose(page, words.unitType, 'المكيف لا يبرّد');
    await write(field(page, arabic.newRequest.description), 'مكيف غرفة النوم');
    await front(page).getByRole('checkbox').click();
    await press(page, arabic.bookAppointment);
    await turnMonth(page);
    await front(page).getByRole('button', { name: / 15 / }).click();
    await press(page, arabic.newAnnouncement.select);
    await front(page).getByRole('radio', { name: /10:00/ }).click();
    await press(page, common.save);
    await press(page, common.confirm);
    await told(page, arabic.msgRequestCreatedSuccessfully);
    expect(bodies(platform, 'POST /rf/users/requests')).toMatchObject([
      {
        rf_type_id: known.serviceTypes.range,
        rf_unit_id: known.units.home,
        date_time: `${addMonths(today(), 1).slice(0, 7)}-15 10:00`,
      },
    ]);
  });

  await test.step('an administrator assigns it', async () => {
    await showList(people.admin);
    await job().click();
    await expect(text(page, arabic.requestPendingMsg)).toBeVisible();
    await press(page, 'تعيين');
    await front(page)
      .getByRole('radio', { name: /رشيد خان/ })
      .click();
    await press(page, arabic.assign);
    await expect(text(page, arabic.professionalAssignedMsg)).toBeVisible();
    await sent(platform, change('assigned'), { rf_request_id, assignee_id: known.people.professional });
  });

  await test.step('the professional accepts, starts and quotes', async () => {
    await showList(people.professional);
    await act('قبول');
    await act('بدء');
    await expect(ring(page)).toHaveText('1/5');
    await expect(button(page, arabic.startRequest.title)).toBeDisabled();
    await addPhotos(page, arabic, picture);
    await press(page, arabic.startRequest.title);
    await told(page, common.successfulUpload);

    await act('ارسال عرض سعر');
    await write(field(page, arabic.serviceFeesIncl), '150');
    await press(front(page).getByRole('group', { name: arabic.additionalFees }), arabic.add);
    await write(field(page, arabic.description), 'فريون');
    await write(field(page, arabic.totalAmount), '80');
    await press(page, arabic.startRequest.raiseQuotation);
    await expect(job()).toContainText('تم إرسال العرض');
    await sent(platform, change('accept'), { rf_request_id });
    await sent(platform, change('start'), { rf_request_id, before_starting: [1] });
    await sent(platform, change('quoteRaised'), {
      rf_request_id,
      service_fees: '150',
      total_fees: 230,
      spare_parts: [],
      additional_fees: [{ description: 'فريون', amount: '80' }],
    });
  });

  await test.step('the tenant hears of the quotation, accepts it and reads his code', async () => {
    await signIn(page, people.tenant);
    await front(page).getByRole('button', { name: arabic.notifications.title }).click();
    await text(page, `عرض سعر الطلب ${rf_request_id}`).click();
    await expect(text(page, '230 ر.س')).toBeVisible();
    await press(page, 'قبول');
    await expect(text(page, new RegExp(`^${words.approved}$`))).toBeVisible();
    await sent(platform, change('quoteAccept'), { rf_request_id });
    code = await text(page, words.confirmationCodeText)
      .locator('../..')
      .getByText(/^\d{4}$/)
      .innerText();
  });

  await test.step('the professional completes it with that code', async () => {
    await showList(people.professional);
    await act('إنهاء');
    await addPhotos(page, arabic, picture);
    await press(page, common.next);
    await expect(text(page, 'SAR 230')).toBeVisible();
    await press(page, common.next);
    await expect(ring(page)).toHaveText('5/5');
    await write(field(page, words.confirmation_code), code);
    await press(page, common.complete);
    await expect(job()).toContainText('مكتمل');
    await sent(platform, change('resolved'), {
      rf_request_id,
      after_completing: [2],
      confirmation_code: Number(code),
    });
  });

  await test.step('the tenant rates the work', async () => {
    await showList(people.tenant);
    await job().click();
    await expect(button(page, common.submit)).toBeInViewport({ ratio: 1 });
    await expect(button(page, common.submit)).toBeDisabled();
    await radio(page, '4 / 5').click();
    await checkbox(page, 'أخرى').click();
    await checkbox(page, 'جودة الخدمة').click();
    await expect(button(page, common.submit)).toBeDisabled();
    await write(field(page, arabic.booking.typeYourReason), '  ');
    await expect(button(page, common.submit)).toBeDisabled();
    await write(field(page, arabic.booking.typeYourReason), ' تأخر ١٠ دقائق ');
    await press(page, common.submit);
    await told(page, common.success);
    await sent(platform, 'POST /rf/users/rates', {
      rate: 4,
      user_id: known.people.professional,
      rf_request_id,
      tags: [1, 4],
      comment: 'تأخر 10 دقائق',
    });
  });

  await test.step('and opens his invoice', async () => {
    const [answer] = await Promise.all([
      context.waitForEvent('response', answer => answer.url().includes('invoice.pdf')),
      press(page, arabic.transactionOverview.viewInvoice),
    ]);
    expect([answer.status(), answer.headers()['content-type']]).toEqual([200, 'application/pdf']);
  });
});

test.describe('en', () => {
  test.use({ language: 'en', timezoneId: 'America/Los_Angeles' });

  test('a tenant cancels with a reason, unless the work has begun meanwhile', async ({ page, platform }) => {
    await test.step('a message opens the request, with its appointment as it was picked', async () => {
      platform.company.requests.require(requests.assigned).appointment = '2031-03-09 02:30';
      await signIn(page, people.tenant);
      const data = { notify_type: 'REQUEST', id: `${requests.assigned}`, category_id: '1' };
      await fromOutside(page, 'push-opened', { data });
      await expect(text(page, /^09\/03\/2031 at 02:30\sam$/)).toBeVisible();
      await expect(text(page, 'RSB 4821')).toBeVisible();
    });

    await test.step('a reason in his own words outlasts a failure of the server', async () => {
      await press(page, 'Cancel');
      await picker(page, texts.requests.cancelRequestPlaceholder).click();
      await expect(button(page, texts.requests.iamNotAvailable)).toBeVisible();
      await expect(button(page, texts.requests.tenantNotAvailable)).toBeHidden();
      await press(page, texts.requests.other);
      await write(field(page, texts.booking.typeYourReason), 'I sold the car');
      platform.order(change('canceled'), { status: 500, times: 1 });
      await press(page, common.submit);
      await told(page, orderedMessage);

      await press(page, common.submit);
      await told(page, texts.requests.cancelRequestAlertMessage);
      const body = { rf_request_id: requests.assigned, reason: 'I sold the car' };
      await sent(platform, change('canceled'), body, body);
      await expect(text(page, texts.requestDetails.canceledBy)).toBeVisible();
      await expect(text(page, 'I sold the car')).toBeVisible();
      await expect(text(page, texts.assignedTo)).toBeHidden();
      await expect(button(page, 'Cancel')).toBeHidden();
    });

    await test.step('another is started while he chooses', async () => {
      await open(page, 'RequestDetails', { requestID: requests.new });
      await press(page, 'Cancel');
      await choose(page, texts.requests.cancelRequestPlaceholder, texts.requests.iamNotAvailable);
      const started = { status: 'started', by: known.people.admin, at: Date.now() } as const;
      platform.company.requests.require(requests.new).history.push(started);
      await press(page, common.submit);
      await told(page, 'The status of the request has changed');
      await expect(button(page, common.submit)).toBeDisabled();
      expect(await banners(page)).toEqual([]);
      expect(statusIn(platform, requests.new)).toBe('started');
    });

    await test.step("a neighbour's request is not his to see", async () => {
      await page.reload();
      const categories = platform.hold('GET /rf/users/requests/categories');
      await open(page, 'RequestDetails', { requestID: requests.quoteAccepted });
      await expect(text(page, texts.NoDataFound_desc)).toBeVisible();
      await categories.release();
      await settled(page);
      await expect(text(page, texts.NoDataFound_desc)).toBeVisible();
    });
  });

  test('a professional turns a job down, quotes anew, and closes one with the right code', async ({
    page,
    platform,
  }) => {
    await test.step('a double press rejects once', async () => {
      await openAs(page, people.professional, requests.assigned);
      const answer = platform.hold(change('reject'));
      await button(page, 'Reject').dblclick();
      await answer.release();
      await told(page, texts.alerts.success);
      await expect(text(page, /^Rejected$/)).toBeVisible();
      await expect(button(page, 'Accept')).toBeHidden();
      await sent(platform, change('reject'), { rf_request_id: requests.assigned });
      expect(platform.company.requests.require(requests.assigned).assignee).toBeUndefined();
    });

    await test.step('amounts are numbers, in whatever digits', async () => {
      await open(page, 'RequestDetails', { requestID: requests.quoteRejected });
      await expect(text(page, texts.requests.declined)).toBeVisible();
      await press(page, 'Raise Quotation');
      const parts = front(page).getByRole('group', { name: texts.spareParts });
      const amounts = field(parts, texts.totalAmount);
      await write(field(page, texts.serviceFeesIncl), '١٥٠');
      await press(parts, texts.add);
      await press(page, texts.addAnotherSpareParts);
      await press(page, texts.addAnotherSpareParts);
      await write(amounts.nth(0), '999');
      await write(amounts.nth(1), 'forty');
      await write(field(parts, texts.description).nth(1), 'Hinge');
      await press(page, `${common.delete} ${texts.spareParts} 1`);

      await press(page, texts.startRequest.raiseQuotation);
      await told(page, texts.requests.amountNotNumber);
      await write(amounts.first(), '-40');
      await press(page, texts.startRequest.raiseQuotation);
      await told(page, "An amount can't be negative");

      await write(amounts.first(), '٤٠٫٥');
      await expect(text(page, 'SAR 190.5')).toBeVisible();
      await press(page, texts.startRequest.raiseQuotation);
      await expect(text(page, texts.requests.pending)).toBeVisible();
      await expect(text(page, 'SAR 40.50')).toBeVisible();
      expect(bodies(platform, change('quoteRaised')).slice(1)).toEqual([
        {
          rf_request_id: requests.quoteRejected,
          service_fees: '150',
          total_fees: 190.5,
          spare_parts: [
            { description: 'Hinge', amount: '40.5' },
            { description: '', amount: 0 },
          ],
          additional_fees: [],
        },
      ]);
    });

    await test.step('what the work takes is not guessed: the rules are read again', async () => {
      const rules = 'GET /rf/users/requests/categories';
      platform.order(rules, { status: 403 });
      await page.reload();
      await open(page, 'RequestsCompleteRequest', { requestID: requests.quoteAccepted });
      await button(page, texts.notEnabledButtonTitle).waitFor();
      await expect(button(page, common.next)).toBeHidden();
      await open(page, 'RequestDetails', { requestID: requests.accepted });
      await button(page, texts.notEnabledButtonTitle).waitFor();
      await expect(button(page, 'Start')).toBeHidden();
      platform.answerNormally();
      await press(page, texts.notEnabledButtonTitle);
      await expect(button(page, 'Start')).toBeVisible();
    });

    await test.step('a photo that fails is told, and the other stays', async () => {
      await open(page, 'RequestDetails', { requestID: requests.quoteAccepted });
      await press(page, 'Complete');
      await expect(button(page, common.next)).toBeDisabled();
      await addPhotos(page, texts, picture);
      await expect(button(page, common.next)).toBeEnabled();
      platform.order('POST /rf/files', { status: 500 });
      await addPhotos(page, texts, { ...picture, name: 'back.png' });
      await told(page, orderedMessage);
      await press(page, common.next);
      await expect(text(page, 'SAR 252.5')).toBeVisible();
      await press(page, common.next);
    });

    await test.step('only the whole and right code closes the request', async () => {
      const right = platform.company.requests.require(requests.quoteAccepted).confirmation_code;
      const code = field(page, texts.requests.confirmation_code);
      await write(code, '٠١٢٣');
      await press(page, common.complete);
      await told(page, 'The confirmation code is wrong');
      await write(code, '012');
      await press(page, common.complete);
      await told(page, 'The confirmation code is required');
      await write(code, `${right}`);
      await press(page, common.complete);
      await told(page, common.successfulUpload);
      const body = { rf_request_id: requests.quoteAccepted, after_completing: [1] };
      await sent(platform, change('resolved'), { ...body, confirmation_code: 123 }, body, {
        ...body,
        confirmation_code: right,
      });
    });
  });

  test("the company's switches drop steps and hide names", async ({ page, platform }) => {
    const home = platform.company.categories.require(1);
    const rf_request_id = requests.new;
    platform.company.requests.require(rf_request_id).created_at = Date.now();
    home.flow = {
      permissions: {
        manager_close_Request: true,
        not_require_professional_upload_request_photo: true,
        not_require_professional_enter_request_code: true,
      },
    };

    await test.step('a manager does the work himself, without photos or code', async () => {
      await openAs(page, people.manager, rf_request_id);
      await expect(text(page, texts.wantToAssign)).toBeVisible();
      await press(page, 'Start');
      await expect(text(page, texts.requestStartedManagerMsg)).toBeVisible();
      await expect(front(page).getByRole('listitem')).toHaveText([/New$/, /Start$/, /^Complete$/]);
      await sent(platform, change('start'), { rf_request_id });

      await press(page, 'Raise Quotation');
      await expect(ring(page)).toHaveText('1/2');
      await press(page, texts.startRequest.raiseQuotation);
      await expect(text(page, texts.requests.pending)).toBeVisible();
      const accepted = { status: 'quoteAccepted', by: known.people.tenant, at: Date.now() } as const;
      platform.company.requests.require(rf_request_id).history.push(accepted);

      await openAs(page, people.manager, rf_request_id);
      await press(page, 'Complete');
      await expect(ring(page)).toHaveText('2/2');
      await press(page, common.next);
      await expect(text(page, /total time required is 00:\d\d:\d\d$/)).toBeVisible();
      await sent(platform, change('resolved'), { rf_request_id, after_completing: [] });
    });

    platform.company.profile.unified_number = '920001234';
    const [resident, number, professional] = ['محمد الحربي', '+966500000005', 'رشيد خان'];
    for (const [visibilities, shown, calls] of [
      [{}, [resident, professional], 2],
      [{ hide_resident_number: true, hide_professional_number_and_name: true }, [resident], 0],
      [{ hide_resident_name: true }, [number, professional], 2],
      [{ hide_resident_name: true, hide_resident_number: true }, [professional], 1],
      [{ show_unified_number_only: true }, ['920001234'], 0],
    ] as const) {
      await test.step(`shown with ${JSON.stringify(visibilities)}`, async () => {
        home.flow = { visibilities };
        await page.reload();
        await open(page, 'RequestDetails', { requestID: requests.assigned });
        const names = new RegExp(`^(${resident}|\\${number}|${professional}|920001234)$`);
        await expect(text(page, names)).toHaveText([...shown]);
        await expect(front(page).getByRole('button', { name: /^Call/ })).toHaveCount(calls);
      });
    }
  });

  test('what was just done is not offered again, and the next step waits for its own record alone', async ({
    page,
    platform,
  }) => {
    await signIn(page, people.professional);
    await settled(page);
    const job = front(page).getByRole('button', { name: new RegExp(`${requests.assigned}`) });
    await scrollTo(page, job);
    const list = platform.hold('GET /rf/users/requests');
    await job.click();
    const answer = platform.hold(change('accept'));
    await press(page, 'Accept');
    await press(page, common.back);
    await expect(button(job.locator('..'), 'Accept')).toBeDisabled();
    await answer.release();
    await job.click();
    await press(page, 'Start');
    await addPhotos(page, texts, picture);

    const record = platform.hold('GET /rf/users/requests/*');
    await press(page, texts.startRequest.title);
    await told(page, common.successfulUpload);
    await expect(button(page, 'Start')).toBeDisabled();
    await expect(button(page, 'Cancel')).toBeDisabled();
    await record.release();
    await expect(button(page, 'Raise Quotation')).toBeEnabled();
    await list.release();
  });

  test('the timer runs while its screen is in front, and a closed request tells its days', async ({
    page,
    platform,
  }) => {
    const recordOf = (id: number) => platform.company.requests.require(id);
    const hour = 3_600_000;
    const now = Math.ceil(Date.now() / hour) * hour + hour;
    recordOf(requests.new).created_at = now - 50 * hour;
    await page.clock.install();
    await openAs(page, people.admin, requests.new);
    const timer = page.getByRole('timer', { includeHidden: true });
    await expect(timer).toBeVisible();

    await page.clock.pauseAt(now);
    await page.clock.runFor(65_000);
    await expect(timer).toHaveText(/^2 Days, 02:01:0[45]$/);

    await page.clock.resume();
    await open(page, 'NewProfile');
    await settled(page);
    const behind = await timer.textContent();
    await page.clock.runFor(5000);
    await settled(page);
    expect(await timer.textContent()).toBe(behind);

    const closed = stepTo(recordOf(requests.rated), 'resolved');
    recordOf(requests.rated).created_at = (closed?.at ?? 0) - 26 * hour - 9000;
    await open(page, 'RequestDetails', { requestID: requests.rated });
    await expect(text(page, `${texts.requestClosedMsg}1 Day, 02:00:09`)).toBeVisible();
    await expect(front(page).getByRole('timer')).toBeHidden();
  });
});

test('staff complete one manager request and cancel another', async ({ page, platform }) => {
  const request = platform.company.requests.require(requests.toManager);
  const rf_request_id = request.id;
  const show = () =>
    fromOutside(page, 'push-opened', {
      data: { notify_type: 'REQUEST', id: rf_request_id, category_id: '4' },
    });
  await signIn(page, people.serviceManager);

  await test.step('completing keeps its text after a failure, and then leaves the screen', async () => {
    await show();
    await press(page, 'إستكمال');
    await write(field(page, arabic.addDescriptionHere), 'اتفقنا على التجديد');
    platform.order(change('complete'), { status: 500, times: 1 });
    await press(page, arabic.completeRequestTitle);
    await told(page, orderedMessage);
    await press(page, arabic.completeRequestTitle);
    await expect(tab(page, arabic.requestsTab)).toBeVisible();
    const body = { rf_request_id, reason: 'اتفقنا على التجديد' };
    await sent(platform, change('complete'), body, body);

    await open(page, 'ManagerRequestDetails', { requestID: rf_request_id });
    await expect(text(page, arabic.completedDetails)).toBeVisible();
    await expect(text(page, body.reason)).toBeVisible();
    await expect(button(page, 'إستكمال')).toBeHidden();
  });

  await test.step('cancelling sends the listed reason, though another was typed', async () => {
    request.history.pop();
    await page.reload();
    await open(page, 'ManagerRequestDetails', { requestID: rf_request_id });
    const { cancelRequest, cancelRequestPlaceholder, other, tenantNotAvailable } = arabic.requests;
    await press(page, 'إلغاء');
    await choose(page, cancelRequestPlaceholder, other);
    await expect(button(page, cancelRequest)).toBeDisabled();
    await write(field(page, arabic.booking.typeYourReason), 'مكرر');
    await choose(page, other, tenantNotAvailable);
    await press(page, cancelRequest);
    await told(page, arabic.requests.cancelRequestAlertMessage);
    await sent(platform, change('canceled'), { rf_request_id, reason: tenantNotAvailable });
    await expect(text(page, 'سلطان العنزي')).toBeVisible();
  });
});
