import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import { strFromU8, unzipSync } from 'fflate';
import { PDFDocument } from 'pdf-lib';
import { nameOf } from '../platform/accounts/records';
import { inArabic, inEnglish, type Text } from '../platform/common/words';
import { known } from '../platform/known';
import {
  arabic,
  button,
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
  ledTo,
  lookFor,
  open,
  orderedMessage,
  people,
  picker,
  press,
  queries,
  radio,
  settled,
  signIn,
  tab,
  test,
  text,
  told,
  write,
} from './journey';

const daysAgo = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DD');

/** Searches the open picker, and presses the one row that has this name. */
async function tick(page: Page, search: string, name: string, words = name) {
  await lookFor(page, search, words);
  await front(page).getByRole('checkbox', { name }).click();
}

/** What the open sheet saves as this kind of file. */
async function save(page: Page, kind: string) {
  const [file] = await Promise.all([page.waitForEvent('download'), press(page, kind)]);
  return { name: file.suggestedFilename(), bytes: await readFile(await file.path()) };
}

const cellsOf = (sheet: Uint8Array) =>
  Object.values(unzipSync(sheet)).flatMap(part =>
    [...strFromU8(part).matchAll(/>([^<]+)<\/t>/g)].map(([, cell]) => cell),
  );

inBothLanguages(({ texts, say }) => {
  const { common, reports } = texts;
  const kinds = reports.leaseStatementContent;
  const said = (words: Text) => say(inArabic(words), inEnglish(words));

  test('staff narrow the lease statement to a tenant, preview it and save both files', async ({
    page,
    platform,
  }) => {
    const { company } = platform;
    const request = 'GET /reports/lease-statement';
    const pick = (id: number) => {
      const person = company.people.require(id);
      return tick(page, common.Search, said(nameOf(person)), person.phone_number);
    };

    await test.step('the catalogue holds what they may see', async () => {
      await signIn(page, people.leasingManager);
      await open(page, 'ReportScreen');
      await expect(text(page, kinds.completeList)).toBeVisible();
      await expect(text(page, reports.maintenanceRequestsContent.containsInformation)).toHaveCount(0);
      await text(page, kinds.completeList).click();
      await expect(picker(page, texts.tenantSubtitle)).toContainText(texts.all);
    });

    await test.step('ticks outlast searches and closings', async () => {
      await picker(page, texts.tenantSubtitle).click();
      await pick(known.people.neighbour);
      await pick(known.people.tenant);
      await press(page, texts.dashboard.ownerFlow.close);
      const names = [known.people.neighbour, known.people.tenant].map(id =>
        said(nameOf(company.people.require(id))),
      );
      await expect(picker(page, texts.tenantSubtitle)).toHaveText(names.join(say('، ', ',')));

      await picker(page, texts.tenantSubtitle).click();
      await expect(field(page, common.Search)).toHaveValue('');
      await pick(known.people.neighbour);
      await press(page, common.save);
      await front(page).getByRole('switch').click();
    });

    await test.step('the preview is asked for once', async () => {
      const held = platform.hold(request);
      await press(page, texts.Preview);
      await held.arrived;
      await button(page, texts.Preview).click({ force: true });
      await held.release();
      await expect(page.locator('iframe')).toHaveAttribute('src', /\/stored\/\d+\.pdf$/);
      expect(queries(platform, request)).toEqual([
        { is_active: '1', 'user_ids[0]': `${known.people.tenant}` },
      ]);
      await press(page, texts.dashboard.ownerFlow.close);
    });

    await test.step('a failure is told, and leaves the sheet open', async () => {
      platform.order(request, { status: 500, times: 1 });
      await press(page, texts.BulkUpload.Download);
      await press(page, kinds.pdf);
      await told(page, orderedMessage);
    });

    await test.step('the files open, and hold that lease alone', async () => {
      const pdf = await save(page, kinds.pdf);
      expect(pdf.name).toMatch(/^Report-\d+\.pdf$/);
      const document = await PDFDocument.load(pdf.bytes);
      expect([document.getTitle(), document.getPageCount()]).toEqual([reports.leaseStatement, 1]);

      await press(page, texts.BulkUpload.Download);
      const sheet = await save(page, kinds.excel);
      expect(sheet.name).toMatch(/^Report-\d+\.xlsx$/);
      expect(cellsOf(sheet.bytes).filter(cell => cell?.startsWith('VR-'))).toEqual([
        company.leases.require(known.leases.active).contract_number,
      ]);
    });
  });
});

test.describe('en', () => {
  test.use({ language: 'en' });
  const { common, performanceMeasure } = english;
  const { excel } = english.reports.leaseStatementContent;
  const download_type = 'mobile_excel';

  async function sheetOf(page: Page) {
    await press(page, english.BulkUpload.Download);
    return cellsOf((await save(page, excel)).bytes);
  }

  test('every filter of the requests report and the owner statement is sent', async ({ page, platform }) => {
    const { company } = platform;
    const request = 'GET /reports/maintenance-request';
    const lastSent = (to = request) => queries(platform, to).at(-1);
    const pick = (id: number) => {
      const person = company.people.require(id);
      return tick(page, common.Search, inEnglish(nameOf(person)), person.phone_number);
    };

    await test.step('at first it is the urgent requests of thirty days', async () => {
      await signIn(page, people.admin);
      platform.order('GET /rf/requests/statuses', { status: 422, times: 1 });
      await open(page, 'MaintenanceRequests');
      expect(await sheetOf(page)).toContain(`${known.requests.quoteAccepted}`);
      expect(lastSent()).toEqual({
        date_from: daysAgo(30),
        date_to: daysAgo(0),
        priority: '1',
        download_type,
      });
    });

    await test.step('professionals and tenants stay apart, and statuses keep the order of picking', async () => {
      await checkbox(page, english.last90Days).click();
      await picker(page, english.Properties).click();
      await write(field(page, common.Search), 'no such unit');
      await expect(text(page, englishMarket.noResultFound)).toBeVisible();
      company.units.require(known.units.home).name = 'Garden flat with a terrace and a view of the old town';
      await tick(page, common.Search, 'Garden flat');
      await press(page, common.save);
      const arrowOf = async (title: string) => (await picker(page, title).locator('svg').boundingBox())?.x;
      expect(await arrowOf(english.Properties), 'a long name pushes nothing out of its field').toBe(
        await arrowOf(english.assignee),
      );
      await picker(page, english.assignee).click();
      await pick(known.people.professional);
      await press(page, common.save);
      await picker(page, english.tenantTitle).click();
      await pick(known.people.tenant);
      await page.keyboard.press('Escape');

      await picker(page, english.status).click();
      await press(page, english.notEnabledButtonTitle);
      for (const status of ['Quote Raised', 'Completed']) await checkbox(page, status).click();
      await expect(checkbox(page, 'New')).toHaveCount(0);
      await picker(page, english.priority).click();
      await radio(page, 'All').click();
      await picker(page, english.category).click();
      await checkbox(page, 'Home Services').click();
      await expect(checkbox(page, 'Visitor Access')).toHaveCount(0);

      const listed = (await sheetOf(page)).filter(cell => /^\d{4}$/.test(cell ?? '')).map(Number);
      expect(lastSent()).toEqual({
        date_from: daysAgo(90),
        date_to: daysAgo(0),
        'property_ids[0]': `${known.units.home}`,
        'assignee_ids[0]': `${known.people.professional}`,
        'tenant_ids[0]': `${known.people.tenant}`,
        'statuses[0]': '7',
        'statuses[1]': '3',
        'category_ids[0]': '1',
        download_type,
      });
      const { rated, unrated, quoteRaised } = known.requests;
      expect(listed.sort()).toEqual([rated, unrated, quoteRaised]);
    });

    await test.step('a custom range begins as the range before it', async () => {
      await open(page, 'OwnerStatementReport');
      await checkbox(page, english.last60Days).click();
      await checkbox(page, english.custom).click();
      await expect(picker(page, english.from)).toHaveText(daysAgo(60));
      await picker(page, english.until).click();
      await front(page).getByText('15', { exact: true }).click();
      await press(page, common.confirm);
      await picker(page, english.Owner).click();
      await pick(known.people.owner);
      await press(page, common.save);
      await sheetOf(page);
      expect(lastSent('GET /reports/tenant-statement')).toEqual({
        date_from: daysAgo(60),
        date_to: dayjs().format('YYYY-MM-15'),
        is_active: '1',
        'tenant_ids[0]': `${known.people.owner}`,
        download_type,
      });
    });
  });

  test('the performance dashboard charts money, requests and leases', async ({ page, platform }) => {
    const answer = (name: string, data: object) =>
      platform.order(`GET /reports/performance/${name}`, { status: 200, body: { data } });
    // The bar of the application has tabs of the same names.
    const show = (name: string) => tab(page, name).first().click();
    const scripts: Promise<string>[] = [];
    page.on('response', response => response.url().endsWith('.js') && scripts.push(response.text()));
    const hasChartLibrary = async () => (await Promise.all(scripts)).join().includes('Gradient package');

    await test.step('the chart library comes with the first chart', async () => {
      await signIn(page, people.admin);
      await settled(page);
      expect(await hasChartLibrary()).toBe(false);
      const MoneyInGraph = [{ name: 'September', value: 10_000 }];
      // More came back than was paid: the line leaves the chart, whose labels stay in their places.
      const MoneyOutGraph = [{ name: 'September', value: -2000 }];
      answer('financial', { MoneyInGraph, MoneyOutGraph, totalMoneyIn: 10000.5 });
      await fromOutside(page, 'link', 'kivo://MeasurePerformance');
      for (const words of ['SAR 10000.5', 'SAR 0', '11.0 K', /^Sep$/])
        await expect(text(page, words)).toBeVisible();
      await expect(text(page, '11000')).toHaveCount(0);
      expect(await hasChartLibrary()).toBe(true);
    });

    await test.step('the counts stay until those of another period replace them', async () => {
      answer('requests?date_type=3', { new: 40, completed: '2' });
      answer('requests?date_type=4', { new: 700, reopened: 7 });
      await show(performanceMeasure.requests);
      await expect(text(page, /^42$/)).toBeVisible();
      const held = platform.hold('GET /reports/performance/requests');
      await choose(page, english.status, performanceMeasure.yearly);
      await held.arrived;
      await expect(text(page, /^42$/)).toBeVisible();
      await held.release();
      await expect(text(page, /^707$/)).toBeVisible();
    });

    await test.step('a failure is told and not tried again, until the user does', async () => {
      answer('leases', { '0': 1, '31_60': 4, '121': 9 });
      platform.order('GET /reports/performance/leases', { status: 500, times: 1 });
      await show(performanceMeasure.leases);
      await told(page, orderedMessage);
      await expect(text(page, '-- Leases')).toBeVisible();
      await press(page, english.notEnabledButtonTitle);
      await expect(text(page, '14 Leases')).toBeVisible();
      await choose(page, english.expiredLeases, english['31_60days']);
      await expect(text(page, /^4 Leases$/)).toBeVisible();
    });

    await test.step('a tab that is shown again asks again, and leads on to recording', async () => {
      await show(performanceMeasure.financial);
      await eventually(() => platform.requests('GET /reports/performance/financial').length).toBe(2);
      await press(page, `${common.add} ${english.financial.moneyOut}`);
      await ledTo(page, 'RecordMoneyOut', { type: 'out' });
    });
  });
});

test('a parameter form sends nothing, and only its cross closes its sheet', async ({ page, platform }) => {
  await signIn(page, people.admin);
  await settled(page);
  await fromOutside(page, 'link', 'kivo://PropertyExpenses');
  await expect(text(page, 'Property Expenses Reports')).toBeVisible();
  await expect(text(page, 'Use grouping')).toHaveCount(0);
  await press(page, 'Expenses Categories');
  await front(page).getByRole('switch').click();
  await expect(front(page).getByRole('switch')).not.toBeChecked();

  await press(page, 'Preview');
  await press(page, 'Download');
  await press(page, 'PDF File');
  await page.mouse.click(10, 10);
  await page.keyboard.press('Escape');
  await settled(page);
  await press(page, arabic.dashboard.ownerFlow.close);
  await expect(text(page, 'Generate the report')).toHaveCount(0);
  expect(platform.requests('GET /reports/*')).toEqual([]);
});
