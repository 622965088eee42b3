import type { Page } from '@playwright/test';
import arabic from '../src/localization/texts/translation.ar.json';
import english from '../src/localization/texts/translation.en.json';
import { enter, expect, signIn, test } from './journey';

const manager = '500000003';

/** What reaches a phone from outside reaches the page as an event. */
const fromOutside = (page: Page, kind: string, detail: unknown) =>
  page.evaluate(([kind, detail]) => window.dispatchEvent(new CustomEvent(`kivo:${kind}`, { detail })), [
    kind,
    detail,
  ] as const);

const screen = (page: Page, route: string) => page.getByTestId(route);

test('a manager signs in, stays signed in, changes the language and signs out', async ({ page }) => {
  await signIn(page, manager);
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  await expect(page.getByRole('tab', { name: arabic.dashboardTab })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: arabic.dashboardTab })).toBeVisible();

  await page.getByRole('button', { name: arabic.profile }).click();
  await page.getByText(arabic.changeLanguage).click();
  await page.getByText(arabic.common.english).click();
  await page.getByText(arabic.common.update).click();
  await page.getByText(arabic.common.update).last().click();

  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  await expect(page.getByRole('tab', { name: english.dashboardTab })).toBeVisible();
  await page.getByRole('button', { name: english.profile }).click();
  await page.getByText(english.newProfile.logout).click();
  await expect(page.getByRole('textbox')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('textbox')).toBeVisible();
});

const staff = ['dashboardTab', 'propertiesTab', 'requestsTab', 'accountingTab', 'contactsTab'] as const;
const resident = ['ownerDashboardTab', 'OffersTab', 'VisitorsTab'] as const;

const tabsOf = {
  Admins: ['500000001', staff],
  accountAdmins: ['500000002', staff],
  Managers: [manager, staff],
  Owners: ['500000004', [...resident, 'propertiesTab', 'requestsTab']],
  Tenants: ['500000005', [...resident, 'requestsTab']],
  accountingManagers: ['500000007', ['dashboardTab', 'accountingTab', 'contactsTab']],
  salesAndLeasingManagers: ['500000008', ['dashboardTab', 'propertiesTab', 'contactsTab']],
  marketingManagers: ['500000009', ['dashboardTab', 'propertiesTab']],
  serviceManagers: ['500000010', ['dashboardTab', 'requestsTab', 'contactsTab']],
} as const;

for (const [role, [phone, tabs]] of Object.entries(tabsOf)) {
  test(`${role} see their own tabs`, async ({ page }) => {
    await signIn(page, phone);
    const names = () => page.getByRole('tab').evaluateAll(all => all.map(tab => tab.ariaLabel));
    await expect.poll(names).toEqual(tabs.map(tab => arabic[tab]));
  });
}

test('a professional works in the requests alone, and is led to an announcement there', async ({ page }) => {
  await enter(page, '500000006');
  await expect(screen(page, 'RequestsList')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
  await fromOutside(page, 'push-opened', { data: { notify_type: 'ANNOUNCEMENT', id: '1' } });
  await expect(screen(page, 'EventDetails')).toBeVisible();
});

test('a module that the company has switched off takes its tab along', async ({ page, platform }) => {
  platform.order('GET /api/api-management/rf/modules', {
    status: 200,
    body: { data: [{ id: 1, is_active: '0' }] },
  });
  await signIn(page, '500000005');
  await expect(page.getByRole('tab', { name: arabic.OffersTab })).toBeHidden();
  await expect(page.getByRole('tab', { name: arabic.VisitorsTab })).toBeVisible();
});

test('a message that arrives in front is shown, and its press leads to its own item', async ({ page }) => {
  await signIn(page, manager);
  await fromOutside(page, 'push', {
    notification: { title: 'lease' },
    data: { notify_type: 'lease', id: '4' },
  });
  await fromOutside(page, 'push', { notification: { title: 'empty' } });
  await page.getByRole('button', { name: 'lease' }).click();
  await expect(screen(page, 'LeaseDetails')).toBeVisible();
});

test('a message opened before the sign-in leads on after it', async ({ page }) => {
  const message = { data: { notify_type: 'VISITOR_ACCESS_REQUEST', id: '2' } };
  await page.addInitScript(opened => Object.assign(window, { kivo: { 'push-opened': opened } }), message);
  await signIn(page, manager);
  await expect(screen(page, 'VisitorDetails')).toBeVisible();
});

test('nothing opens before the terms are accepted, and then what waited for it', async ({ page }) => {
  await enter(page, '500000011');
  const agree = page.getByRole('button', { name: arabic.terms['agree&continue'] });
  await agree.waitFor();
  await fromOutside(page, 'link', 'kivo://requestsTab');
  await fromOutside(page, 'push', {
    notification: { title: 'lease' },
    data: { notify_type: 'lease', id: '4' },
  });
  await page.getByRole('button', { name: 'lease' }).click();
  await expect(agree).toBeInViewport();
  await agree.click();
  await expect(screen(page, 'LeaseDetails')).toBeVisible();
  await page.getByRole('button', { name: arabic.common.back }).click();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('links open what they may, and nothing else', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('textbox').waitFor();
  await fromOutside(page, 'link', 'kivo://AddMainRequestsType');
  await signIn(page, manager);
  for (const link of ['kivo://nowhere', 'nonsense', '', 'kivo://ViewTenant', 'kivo://Policies']) {
    await fromOutside(page, 'link', link);
  }
  await expect(screen(page, 'Dashboards')).toBeVisible();
  await fromOutside(page, 'link', `${new URL(page.url()).origin}/requestsTab`);
  await expect(screen(page, 'RequestsList')).toBeVisible();
  await fromOutside(page, 'quick-action', 'AddMainRequestsType');
  await expect(screen(page, 'AddMainRequestsType')).toBeVisible();
});

test('the platform says that it is in maintenance', async ({ page, platform }) => {
  await signIn(page, manager);
  platform.order('/notifications', { status: 503 });
  await page.reload();
  await expect(page.getByRole('heading', { name: arabic.hangOn })).toBeVisible();
  platform.answerNormally();
  await page.getByRole('button', { name: arabic.notEnabledButtonTitle }).click();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('an ended sign-in says so once and leaves nothing', async ({ page, platform }) => {
  await signIn(page, manager);
  // The last request of the start: from here on every answer is an ordered one.
  await expect.poll(() => platform.received.some(({ path }) => path.endsWith('/rf/modules'))).toBe(true);
  platform.order('/api/', { status: 401 });
  await page.reload({ waitUntil: 'commit' });
  const alert = page.getByRole('alert');
  await expect(alert).toHaveText(arabic.common.sessionExpired);
  await alert.click();
  await expect(alert).toBeHidden();
  await expect(page.getByRole('textbox')).toBeVisible();
  expect(await page.evaluate(() => localStorage.user)).toBeUndefined();
});

test('the notification centre pages, groups by day, and counts', async ({ page, platform }) => {
  await signIn(page, manager);
  const bell = page.getByRole('button', { name: arabic.notifications.title });
  await expect(bell).toContainText('6');
  await bell.click();
  await expect(page.getByText(arabic.accounting.today, { exact: true })).toBeVisible();
  await expect(page.getByText(arabic.common.yesterday, { exact: true })).toBeVisible();
  await page.getByText('إغلاق المسبح').first().hover();
  for (let turn = 0; turn < 12; turn++) await page.mouse.wheel(0, 1500);
  await expect.poll(() => platform.received.some(({ path }) => path.endsWith('/notifications'))).toBe(true);
  await page.getByText(arabic.notifications.markAllAsRead).click();
  await expect(bell).not.toContainText('6');
});

test('an owner finds the ways of the side drawer', async ({ page }) => {
  await signIn(page, '500000004');
  await page.getByRole('button', { name: arabic.common.menu }).click();
  await page.getByText(arabic.dashboard.ownerFlow.directory).click();
  await expect(screen(page, 'DirectoryList')).toBeVisible();
});

test('a stored sign-in that cannot be read signs nobody in and breaks nothing', async ({ page }) => {
  await page.addInitScript(() => {
    localStorage.user = '{"access_token":';
  });
  await page.goto('/');
  await expect(page.getByRole('textbox')).toBeVisible();
});
