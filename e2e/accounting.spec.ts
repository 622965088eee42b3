import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import { PDFDocument } from 'pdf-lib';
import { pay } from '../platform/accounting/records';
import { nameOf } from '../platform/accounts/records';
import type { Platform } from '../platform/app';
import { inArabic, inEnglish } from '../platform/common/words';
import { attachedTo } from '../platform/files/records';
import { known } from '../platform/known';
import {
  arabic,
  arabicMarket,
  attach,
  bodies,
  button,
  choose,
  eventually,
  expect,
  field,
  fromOutside,
  front,
  inBothLanguages,
  ledTo,
  link,
  lookFor,
  open,
  orderedMessage,
  paper,
  people,
  picker,
  picture,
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
  told,
  write,
} from './journey';

const today = dayjs().format('YYYY-MM-DD');
const tenant = 'محمد الحربي';

/** The card of the accounting list that shows this. */
const cardWith = (page: Page, words: string) => front(page).getByRole('button').filter({ hasText: words });

async function chooseToday(page: Page, title: string, confirm: string) {
  await picker(page, title).click();
  await press(page, confirm);
}

/** The title of the PDF in the window that the press opens. It opens at once: after the answer no browser lets it. */
async function documentBehind(page: Page, platform: Platform, name: string) {
  const held = platform.hold('GET /transaction-*-download/*');
  const [opened] = await Promise.all([page.waitForEvent('popup'), press(page, name)]);
  expect(await opened.evaluate(() => window.opener)).toBeNull();
  await held.release();
  await expect(opened).toHaveURL(/\.pdf/);
  const file = await (await page.request.get(opened.url())).body();
  await opened.close();
  return (await PDFDocument.load(file.toString('base64'))).getTitle();
}

inBothLanguages(({ texts, say }) => {
  const { accounting, common, recordTransaction: form, transactionOverview: overview } = texts;
  const save = (page: Page) => press(page, common.save);

  test('money comes in with tax and files, is paid in two parts, and all that shows it follows', async ({
    page,
    platform,
  }) => {
    const { company } = platform;
    const id = company.transactions.all().length + 1;

    await test.step('the form says what is missing; a new payer clears the unit, and a new unit the date', async () => {
      await signIn(page, people.accountingManager);
      await open(page, 'accountingTab');
      await write(field(page, texts.search), 'VR-');
      await press(page, common.add);
      await save(page);
      await told(page, texts.categoryRequired);
      await expect(text(page, texts.payerRequired)).toBeVisible();

      await choose(page, form.category, say('فواتير المرافق', 'Utilities'));
      await choose(page, form.subCat, say('مياه', 'Water'));
      await choose(page, form.category, say('تعويض أضرار', 'Damages'));

      await press(page, form.selectPayer);
      await front(page).getByRole('radio', { name: tenant }).click();
      await press(page, 'Add');
      await expect(picker(page, form.unit)).toHaveText(say('شقة 101', 'Apartment 101'));
      await expect(picker(page, form.unit)).toBeDisabled();
      await chooseToday(page, form.dueDate, common.confirm);

      await press(page, tenant);
      await front(page).getByRole('radio', { name: 'سارة الشمري' }).click();
      await press(page, 'Add');
      await expect(picker(page, form.unit)).toHaveText(form.selectUnit);
      await expect(picker(page, form.dueDate)).toBeHidden();
      await choose(page, form.unit, say('شقة 305', 'Apartment 305'));
      await chooseToday(page, form.dueDate, common.confirm);
      await choose(page, form.unit, say('شقة 202', 'Apartment 202'));
      await expect(picker(page, form.dueDate)).toHaveText(form.selectDate);

      await press(page, 'سارة الشمري');
      await write(field(page, common.Search), '500000005');
      await press(page, common.Search);
      await expect(front(page).getByRole('radio')).toHaveCount(1);
      await front(page).getByRole('radio').click();
      await press(page, 'Add');
      await expect(picker(page, form.dueDate)).toHaveText(form.selectDate);
      await chooseToday(page, form.dueDate, common.confirm);
    });

    await test.step('nothing is saved without the rate of the tax', async () => {
      platform.order('GET /invoice-settings', { status: 422, times: 1 });
      await write(field(page, form.amount), '٣٣٫٣٣');
      await radio(page, form.excludingVAT).click();
      await expect(button(page, texts.notEnabledButtonTitle)).toBeVisible();
      await expect(button(page, common.save)).toBeDisabled();
      await press(page, texts.notEnabledButtonTitle);
      await expect(field(page, form.totalAmount)).toHaveValue('38.33');
    });

    await test.step('a file that fails is sent again, and nothing else', async () => {
      await radio(page, form.notPaid).click();
      await write(field(page, form.description), 'A broken pane');
      await attach(page, form.upload, paper);
      await attach(page, form.upload, picture);
      await told(page, picture.name);
      await attach(page, form.upload, { ...paper, name: 'offer.pdf' });
      await expect(text(page, 'offer.pdf')).toBeVisible();
      platform.order('POST /images', { status: 422, times: 1 });
      await save(page);
      await told(page, form.filesFailed);
      await expect(text(page, form.sendFilesAgain)).toBeVisible();
      await expect(field(page, form.amount)).toBeHidden();
      await save(page);
      await told(page, texts.alerts.success);

      await sent(platform, 'POST /transactions', {
        type: 0,
        amount: '33.33',
        assignee: { id: known.people.tenant },
        details: 'A broken pane',
        due_on: today,
        unit: { id: known.units.home },
        category: 5,
        subcategory: { id: null },
        paid: false,
        vat_status: 2,
        vat: 15,
        vat_amount: '5.00',
      });
      const upload = { model_type: 'transaction', model_id: `${id}`, tag: `${id}` };
      expect(bodies(platform, 'POST /images')).toMatchObject([upload, upload, upload]);
      expect(attachedTo(company, 'transaction', id)).toHaveLength(2);
      await expect(cardWith(page, '38.33')).toBeInViewport();
    });

    await test.step('it is paid in two parts, each of them once', async () => {
      const pay = async (amount: string) => {
        await press(page, accounting.recordPayment);
        await choose(page, accounting.payments.method, accounting.payments.methods.mada);
        await write(field(page, form.amount), amount);
        await chooseToday(page, accounting.payments.paid_at, common.confirm);
      };
      await cardWith(page, '38.33').click();
      await pay('10.1');
      const held = platform.hold('POST /transactions/*/payments');
      await button(page, common.save).dblclick();
      const news = platform.hold(`GET /transactions/${id}`);
      await held.release();
      await expect(text(page, `${texts.sar} 28.23`)).toBeVisible();

      await pay('28.24');
      await save(page);
      await told(page, texts.createTransaction.errorAmountExceed);
      await news.release();
      await write(field(page, form.amount), '28.23');
      await attach(page, [form.upload, texts.attachImage.addFile], paper);
      await expect(text(page, paper.name)).toBeVisible();
      platform.order('GET /transactions', { status: 422 });
      platform.order('POST /images', { status: 422, times: 1 });
      await save(page);
      await told(page, form.filesFailed);
      await settled(page);
      await save(page);
      await expect(text(page, say('مدفوعة', 'Paid')).first()).toBeVisible();
      await expect(text(page, `${texts.sar} 0.00`)).toBeVisible();
      await expect(button(page, accounting.recordPayment)).toBeHidden();

      const payment = { method: { id: 2 }, paid_at: today, details: '' };
      await sent(
        platform,
        `POST /transactions/${id}/payments`,
        { ...payment, amount: '10.1' },
        { ...payment, amount: '28.23' },
      );
      expect(bodies(platform, 'POST /images').at(-1)).toMatchObject({ tag: 'property_images' });
    });

    await test.step('invoice and receipt are documents', async () => {
      expect(await documentBehind(page, platform, overview.viewInvoice)).toBe(
        say('فاتورة ضريبية', 'Tax invoice'),
      );
      await text(page, `${texts.sar} 28.23`).click();
      await expect(front(page).getByRole('link', { name: paper.name })).toBeVisible();
      platform.order('GET /transaction-payment-*', { status: 422, times: 1 });
      const [empty] = await Promise.all([page.waitForEvent('popup'), press(page, overview.viewReceipt)]);
      await told(page, orderedMessage);
      await eventually(() => empty.isClosed()).toBe(true);
      expect(await documentBehind(page, platform, overview.viewReceipt)).toBe(say('سند قبض', 'Receipt'));
      await press(page, common.back);
      await press(page, common.back);
      await expect(cardWith(page, '38.33')).toContainText(`${texts.sar} 0.00`);
      platform.answerNormally();
    });

    await test.step('a search leaves its field and the rows where they are, until its answer comes', async () => {
      // The list could not be read again above.
      await press(page, texts.notEnabledButtonTitle);
      await settled(page);
      const search = field(page, texts.search);
      await search.evaluate(input => input.scrollIntoView());
      const place = await search.boundingBox();
      const held = platform.hold('GET /transactions');
      await write(search, '38.33');
      await held.arrived;
      await expect(cardWith(page, '38.33')).toBeVisible();
      expect(await search.boundingBox()).toEqual(place);
      await held.release();
      await expect(button(page, texts.OverdueReceipts.sendReminder)).toHaveCount(1);
    });

    await test.step('the graph shows it once its month is picked', async () => {
      company.transactions.remove(
        ...company.transactions.filter(row => row.id !== id && row.due_on >= '2025'),
      );
      await tab(page, accounting.moneyIn).click();
      await front(page)
        .getByRole('button', { name: /^2022 / })
        .click();
      const month = (name: string, englishName: string) => press(page, say(name, englishName));
      for (let year = 2022; year <= dayjs().year() + 1; year += 1) {
        await press(page, `${year}`);
        if (year === 2025) await month('يناير', 'Jan');
      }
      await expect(button(page, texts.done)).toBeDisabled();
      await month('مارس', 'Mar');
      await press(page, texts.done);
      const graph = front(page).getByRole('img', { name: / 38\.33/ });
      await expect(graph.locator('..')).toContainText(`${accounting.paid}SAR 38.33`);
      expect(queries(platform, 'GET /transactions-graph/money-in-transactions').at(-1)).toEqual({
        from: '2025-01-01',
        to: `${dayjs().year() + 1}-03-01`,
      });
    });

    await test.step('the tenant finds it among what he has paid', async () => {
      await signIn(page, people.tenant);
      await open(page, 'MyAllDues');
      await expect(text(page, say('38.33 ر.س', 'SAR 38.33'))).toBeVisible();
      await expect(button(page, texts.viewDetails)).toBeHidden();
      await press(page, texts.properties.filter);
      await radio(page, common.overdue).click();
      await press(page, common.apply);
      await expect(text(page, `${texts.total}: 0`)).toBeVisible();
      await settled(page);
      // The home has asked for them as well, if there was time.
      const all = { is_paginate: '1', page: '1' };
      expect(queries(platform, 'GET /rf/transactions')[0]).toEqual(all);
      expect(queries(platform, 'GET /rf/transactions?status=3')).toEqual([{ ...all, status: '3' }]);
    });
  });

  test('money goes out, and its form is left before the files have arrived', async ({ page, platform }) => {
    const { people: contacts, units } = platform.company;
    // One of thousands, and far from the first of them.
    const payee = contacts.require(units.filter(({ owner }) => owner).at(-1)?.owner ?? 0);
    const { attachImage, createTransaction } = texts;
    await signIn(page, people.admin);
    await open(page, 'accountingTab');
    await tab(page, accounting.moneyOut).click();
    await press(page, common.add);

    await choose(page, createTransaction.category, say('صيانة', 'Maintenance'));
    await choose(page, createTransaction.subCategory, say('سباكة', 'Plumbing'));
    await picker(page, accounting.unit).click();
    await front(page).getByRole('checkbox').first().click();
    await picker(page, accounting.payee).click();
    await lookFor(page, texts.contacts.searchPlaceholder, payee.phone_number);
    await press(page, say(inArabic(nameOf(payee)), inEnglish(nameOf(payee))));
    await chooseToday(page, createTransaction.due_on, common.confirm);
    await write(field(page, createTransaction.amount), '0');
    await radio(page, form.includingVAT).click();
    await expect(field(page, form.percentage)).toHaveValue('15');
    await radio(page, form.notApplicable).click();

    await test.step('photos fill five places at most', async () => {
      const photos = (count: number) => Array.from({ length: count }, () => picture);
      const deletes = front(page).getByRole('button', { name: new RegExp(`^${common.delete} `) });
      await attach(page, [form.upload, attachImage.addFile], paper, paper, paper);
      await expect(deletes).toHaveCount(3);
      await attach(page, [form.upload, attachImage.selectFromGallery], ...photos(3));
      await told(page, `${texts.reachedMaxNumberOfFiles}: 2`);
      await attach(page, [form.upload, attachImage.addFile], paper, paper);
      await expect(deletes).toHaveCount(5);
      await press(page, form.upload);
      await press(page, attachImage.takePhoto);
      await told(page, `${texts.reachedMaxNumberOfFiles}: 0`);
      await deletes.first().click();
      await expect(deletes).toHaveCount(4);
    });

    await save(page);
    await told(page, say('يجب أن يكون المبلغ أكبر من صفر', 'The amount must be above zero'));
    await write(field(page, createTransaction.amount), '1,407');
    platform.order('POST /transactions', { lost: 'answer', times: 1 });
    await save(page);
    await told(page, common.maybeSaved);
    await write(field(page, createTransaction.amount), '1,500');
    platform.order('POST /images', { status: 422 });
    const upload = platform.hold('POST /images');
    await save(page);
    await expect(cardWith(page, `${texts.sar} (1,500.00)`)).toBeInViewport();
    await expect(cardWith(page, `${texts.sar} (1,407.00)`)).toBeVisible();
    await test.step('who signs out waits for them, and hears what has become of them', async () => {
      await open(page, 'NewProfile');
      await press(page, texts.newProfile.logout);
      await upload.release();
      await told(page, `${form.filesFailed}\n${orderedMessage}`);
      await expect(text(page, texts.signIn.hello)).toBeVisible();
    });
    expect(bodies(platform, 'POST /transactions').slice(2)).toEqual([
      {
        type: 1,
        category: 11,
        amount: '1500',
        subcategory: { id: 112 },
        due_on: today,
        assignee: { id: payee.id },
        property: { id: '' },
        unit: { id: expect.any(Number) },
        vat: 0,
        paid: 0,
        vat_status: 0,
        total_amount: '',
        vat_amount: '0',
      },
    ]);
  });
});

test('20,000 transactions are asked for page by page, and a reminder reaches the payer', async ({
  page,
  platform,
}) => {
  const { transactions, notifications } = platform.company;
  const overdue = transactions.require(known.transactions.overdue);
  const created_at = Date.now();
  for (let id = 100_001; id <= 120_000; id += 1) {
    transactions.add({ ...overdue, id, amount: id * 100, created_at });
  }
  const pagesOf = (request: string) => queries(platform, request).map(query => query.page);
  const { sendReminder } = arabic.OverdueReceipts;

  await signIn(page, people.manager);
  await open(page, 'accountingTab');
  await expect(cardWith(page, '120,000.00')).toBeInViewport();
  await expect(text(page, arabic.accounting.allTransactions)).toBeHidden();
  await scrollTo(page, text(page, '119,988.00').first());
  await settled(page);
  expect(pagesOf('GET /transactions')).toEqual(['1', '2']);

  await write(field(page, arabic.search), '100777');
  await expect(button(page, sendReminder)).toHaveCount(1);
  expect(queries(platform, 'GET /transactions').at(-1)).toEqual({
    page: '1',
    filter_type: 'all',
    search: '100777',
    sort_dir: 'latest',
  });

  platform.order('POST /contacts/send-reminder', { status: 422, times: 1 });
  await press(page, sendReminder);
  await told(page, orderedMessage);
  await press(page, sendReminder);
  await told(page, 'تم إرسال التذكير');
  expect(notifications.all().at(-1)).toMatchObject({
    person: known.people.tenant,
    notify_type: 'TRANSACTION',
  });

  await cardWith(page, '100,777.00').click();
  await expect(text(page, tenant)).toBeVisible();
  await press(page, arabic.TransactionHistory);
  await expect(text(page, overdue.due_on).first()).toBeVisible();
  await write(field(page, arabic.search), 'إيجار');
  await expect(text(page, arabicMarket.noResultFound)).toBeVisible();
  await settled(page);
  expect(pagesOf('GET /contacts/*/transactions')).toEqual(['1']);

  await open(page, 'MyAllDues', { comeFrom: 'LEASE_DETAILS', leaseID: known.leases.active });
  await expect(text(page, `${arabic.total}: 5`)).toBeVisible();
  await open(page, 'MyAllDues', { fromContact: true, userID: known.people.tenant });
  await expect(text(page, `${arabic.total}: 20007`)).toBeVisible();
  await settled(page);
  expect(pagesOf('GET /rf/transactions')).toEqual(['1', '1']);

  await test.step("an owner's dues and open requests lead to each of them, and to all", async () => {
    const { owner } = known.people;
    await open(page, 'ViewOwner', { item: { id: owner } });
    /** The first button after the heading of a strip. */
    const firstIn = (title: string) =>
      front(page).getByRole('heading', { name: title }).locator('xpath=following::button[1]');
    const { 'Active Requests': activeRequests, requests } = arabic.ViewTenant;
    for (const [control, route, params] of [
      [
        firstIn(arabic.accounting.transactions),
        'TransactionOverview',
        { transactionId: known.transactions.ofOwner },
      ],
      [link(page, arabic.dashboard.main.viewAll).last(), 'MyAllDues', { fromContact: true, userID: owner }],
      [firstIn(activeRequests), 'RequestDetails', { requestID: expect.any(Number) }],
      [link(page, requests['All Request']).last(), 'ContactActiveRequestsList', { id: owner }],
    ] as const) {
      await control.click();
      await ledTo(page, route, params);
      await press(page, arabic.common.back);
    }
  });
});

test('a message opens its transaction for a tenant, and says when that is gone', async ({
  page,
  platform,
}) => {
  const { overdue, partlyPaid } = known.transactions;
  const { transactionOverview: overview } = arabic;
  const message = (data: object) => fromOutside(page, 'push-opened', { data });
  await signIn(page, people.tenant);

  await message({ notify_type: 'PAYMENT', id: '1', transaction_id: `${partlyPaid}` });
  await expect(text(page, 'ر.س 750.00')).toBeVisible();
  await expect(text(page, overview.paymentDetails)).toBeVisible();
  await expect(button(page, overview.viewInvoice)).toBeHidden();
  await press(page, arabic.common.back);

  platform.order(`GET /transactions/${overdue}`, { status: 404 });
  const payments = platform.hold(`GET /transactions/${overdue}/payments`);
  await message({ notify_type: 'TRANSACTION', id: `${overdue}` });
  const notFound = text(page, 'لم يتم العثور على بيانات');
  await expect(notFound).toBeVisible();
  await payments.release();
  await settled(page);
  await expect(notFound).toBeVisible();
});

test('what a colleague has been paid meanwhile is no longer asked for', async ({ page, platform }) => {
  const { accounting, common, createTransaction } = arabic;
  const { company } = platform;
  const { id: _, ...first } = company.payments.require(known.payment);
  const payColleague = (transaction: number, amount: number) =>
    pay(company, company.transactions.require(transaction), { ...first, amount });
  await signIn(page, people.accountingManager);

  await test.step('nor once more, by what was read when the transaction was last open', async () => {
    const record = button(page, accounting.recordPayment);
    const show = () => open(page, 'TransactionOverview', { transactionId: known.transactions.overdue });
    await show();
    await expect(record).toBeEnabled();
    await press(page, common.back);
    payColleague(known.transactions.overdue, 30_000);
    const news = platform.hold(`GET /transactions/${known.transactions.overdue}`);
    await show();
    await expect(record).toBeDisabled();
    await news.release();
    await expect(record).toBeEnabled();
    await expect(text(page, 'ر.س 300.00').first()).toBeVisible();
    await press(page, common.back);
  });

  await open(page, 'TransactionOverview', { transactionId: known.transactions.partlyPaid });
  await press(page, accounting.recordPayment);
  await choose(page, accounting.payments.method, accounting.payments.methods.mada);
  const amount = field(page, `${common.amount} (${arabic.dashboard.sar})`);
  await write(amount, '750');
  await chooseToday(page, accounting.payments.paid_at, common.confirm);

  payColleague(known.transactions.partlyPaid, 50_000);
  await press(page, common.save);
  await told(page, 'المبلغ أكبر من المتبقي');
  await settled(page);

  platform.received.length = 0;
  await press(page, common.save);
  await expect(text(page, createTransaction.errorAmountExceed)).toBeVisible();
  expect(platform.received).toEqual([]);
  await write(amount, '250');

  platform.order('POST /transactions/*/payments', { lost: 'answer', times: 1 });
  const news = platform.hold('GET /transactions/*');
  await press(page, common.save);
  await told(page, common.maybeSaved);
  await press(page, common.back);
  await expect(button(page, arabic.transactionOverview.viewInvoice)).toBeVisible();
  await expect(text(page, 'ر.س 250.00'), 'what remained before').toBeHidden();
  await news.release();
  await expect(text(page, 'ر.س 0.00')).toBeVisible();
});
