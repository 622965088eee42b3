/*
 * Checks the frame around the screens: sign-in and its storage, tabs by role, language,
 * notifications, links, maintenance and lost connections. Tests enter with a phone number or with
 * signIn, play messages and links into the page with fromOutside, and then look at which screen is
 * in front. Messages meant for the start are put on window.kivo before the page's own scripts run.
 * Where timing matters, platform.hold and platform.order set up the answers first, and settled
 * waits for the page to come to rest before something is said to be absent or unchanged.
 */
import { inArabic } from '../platform/common/words';
import { known } from '../platform/known';
import { type Message, notificationsOf, notify } from '../platform/notifications/records';
import {
  arabic,
  banners,
  button,
  english,
  enter,
  eventually,
  expect,
  field,
  fromOutside,
  heading,
  ledTo,
  open,
  people,
  press,
  radio,
  scrollTo,
  settled,
  signIn,
  tab,
  test,
  text,
  told,
  write,
} from './journey';

test('a manager signs in, stays signed in, changes the language and signs out', async ({ page }) => {
  await enter(page, people.manager);
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  await expect(tab(page, arabic.dashboardTab)).toBeVisible();
  // The reload drops what the page held in memory, so the tabs come back from the stored sign-in
  // alone.
  await page.reload();
  await expect(tab(page, arabic.dashboardTab)).toBeVisible();

  await press(page, arabic.profile);
  await press(page, arabic.changeLanguage);
  await radio(page, arabic.common.english).click();
  // Update has to be pressed twice before the language changes and the page turns from
  // right-to-left to left-to-right.
  await press(page, arabic.common.update);
  await press(page, arabic.common.update);

  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
  await expect(tab(page, english.dashboardTab)).toBeVisible();
  await press(page, english.profile);
  await text(page, english.newProfile.logout).click();
  await expect(page.getByRole('textbox')).toBeVisible();
  // The number field must still be there after a reload, which shows that signing out has cleared
  // the stored sign-in too.
  await page.reload();
  await expect(page.getByRole('textbox')).toBeVisible();
});

/**
 * The names are keys of the texts and stand in the order in which the tabs appear. The constant
 * type lets them index the translations.
 */
const staff = ['dashboardTab', 'propertiesTab', 'requestsTab', 'accountingTab', 'contactsTab'] as const;
const resident = ['ownerDashboardTab', 'OffersTab', 'VisitorsTab'] as const;

/**
 * Pairs each role with the number to sign in with and the exact tabs expected. A new tab for a
 * role has to be entered here at its right place.
 */
const tabsOf = {
  Admins: [people.admin, staff],
  accountAdmins: [people.accountAdmin, staff],
  Managers: [people.manager, staff],
  Owners: [people.owner, [...resident, 'propertiesTab', 'requestsTab']],
  Tenants: [people.tenant, [...resident, 'requestsTab']],
  accountingManagers: [people.accountingManager, ['dashboardTab', 'accountingTab', 'contactsTab']],
  salesAndLeasingManagers: [people.leasingManager, ['dashboardTab', 'propertiesTab', 'contactsTab']],
  marketingManagers: [people.marketingManager, ['dashboardTab', 'propertiesTab']],
  serviceManagers: [people.serviceManager, ['dashboardTab', 'requestsTab', 'contactsTab']],
} as const;

for (const [role, [phone, tabs]] of Object.entries(tabsOf)) {
  test(`${role} see their own tabs`, async ({ page }) => {
    await signIn(page, phone);
    // A function, so that eventually can read the tabs again while they are still being built. The
    // whole list is compared, so a surplus tab or another order fails as well.
    const names = () => page.getByRole('tab').evaluateAll(all => all.map(tab => tab.ariaLabel));
    await eventually(names).toEqual(tabs.map(tab => arabic[tab]));
  });
}

test('a professional works in the requests alone, and is led to an announcement there', async ({ page }) => {
  await signIn(page, people.professional);
  await expect(tab(page, arabic.Home)).toBeVisible();
  // The requests have their own inner tabs, such as Home. For a professional they fill the
  // application, so the outer tab leading to them is left out.
  await expect(tab(page, arabic.requestsTab)).toBeHidden();
  await fromOutside(page, 'push-opened', { data: { notify_type: 'ANNOUNCEMENT', id: '1' } });
  await expect(button(page, arabic.announcements.eventDetails.addToCalendar)).toBeVisible();
});

test('on a small phone the tabs stand above its three buttons', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  const phone = await page.context().newCDPSession(page);
  // Imitates a strip of 48 pixels at the bottom that belongs to the phone's own buttons. It goes
  // through the browser's debugging protocol, which Playwright offers for Chromium alone.
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { bottom: 48 } });
  await signIn(page, people.manager);
  const label = await tab(page, arabic.dashboardTab).getByText(arabic.dashboardTab).first().boundingBox();
  // The label's lower edge must lie above 640 - 48 = 592. If the label has no box, the sum is 640
  // and the check fails instead of passing by accident.
  expect((label?.y ?? 640) + (label?.height ?? 0)).toBeLessThan(640 - 48);
});

test('a module that the company has switched off takes its tab along', async ({ page, platform }) => {
  // The answer names one module, and the visitors tab, which it doesn't mention, stays. The flag
  // is the text '0', which JavaScript counts as true unless it is compared or converted.
  platform.order('GET /rf/modules', {
    status: 200,
    body: { data: [{ id: 1, is_active: '0' }] },
  });
  await signIn(page, people.tenant);
  await expect(tab(page, arabic.VisitorsTab)).toBeVisible();
  await expect(tab(page, arabic.OffersTab)).toBeHidden();
});

test('a message that arrives in front is shown and counted, and its press leads to its own item', async ({
  page,
  platform,
}) => {
  const { company } = platform;
  // Counts in the platform's records at each call, so the expectation below includes the message
  // added in between.
  const unread = () => notificationsOf(company, known.people.manager).filter(({ read }) => !read).length;
  const bell = page.getByRole('button', { name: arabic.notifications.title });
  await signIn(page, people.manager);
  // The first page of messages must have been read before the new one is added. Otherwise the bell
  // could show the right number without having heard of the push.
  await eventually(() => platform.requests('GET /notifications?page=1')).not.toEqual([]);
  await settled(page);

  const about = [company.leases, 4] satisfies Message['about'];
  // The record and the push are separate: this line makes the message exist and count as unread,
  // the next one tells the running page about it.
  notify(company, [{ id: known.people.manager }], { notify_type: 'lease', title: 'lease', text: '', about });
  await fromOutside(page, 'push', {
    notification: { title: 'lease' },
    data: { notify_type: 'lease', id: '4' },
  });
  await expect(bell).toContainText(String(unread()));
  // A later message without data arrives before the press. The press must still lead to lease 4,
  // and not to whatever came last.
  await fromOutside(page, 'push', { notification: { title: 'empty' } });
  await page.getByRole('button', { name: 'lease' }).click();
  await expect(text(page, 'VR-100004')).toBeVisible();
});

test('a message opened before the sign-in leads on after it', async ({ page }) => {
  const message = { data: { notify_type: 'VISITOR_ACCESS_REQUEST', id: '2' } };
  // Runs before the scripts of the page, so the application finds the opened message at its start,
  // when nobody is signed in yet.
  await page.addInitScript(opened => Object.assign(window, { kivo: { 'push-opened': opened } }), message);
  await enter(page, people.manager);
  await expect(text(page, arabic.requestDetails.visitorDetails)).toBeVisible();
});

for (const [notify_type, screen] of [
  ['lease', 'LeaseDetails'],
  // Leads through a tab, which comes after the terms.
  ['ANNOUNCEMENT', 'EventDetails'],
] as const) {
  test(`nothing opens before the terms are accepted, and then the ${notify_type} that waited for it`, async ({
    page,
  }) => {
    await enter(page, people.newcomer);
    const agree = button(page, arabic.terms['agree&continue']);
    // The terms must be on the screen first, so that the link and the message arrive while they
    // are still waiting for an answer.
    await agree.waitFor();
    // Comes before the message and must not open either. After the terms it is the pressed message
    // that leads on, and the way back from it ends at the dashboard.
    await fromOutside(page, 'link', 'kivo://requestsTab');
    await fromOutside(page, 'push', { notification: { title: 'message' }, data: { notify_type, id: '2' } });
    await page.getByRole('button', { name: 'message' }).click();
    // Asks for more than visibility, which a button moved off the screen would still satisfy.
    await expect(agree).toBeInViewport();
    await agree.click();
    // The message carried the id as text, while the screen is expected to receive the number 2.
    await ledTo(page, screen, { id: 2 });
    await press(page, arabic.common.back);
    await ledTo(page, 'Dashboards');
  });
}

test('links open what they may, and nothing else', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('textbox').waitFor();
  // Arrives while nobody is signed in. The dashboard after the sign-in shows that it was not kept
  // for later.
  await fromOutside(page, 'link', 'kivo://AddMainRequestsType');
  await enter(page, people.manager);
  await expect(text(page, arabic.dashboard.main.requireAttentions)).toBeVisible();
  // An unknown name, a text that is no address, an empty one, and two names that a link must not
  // open. None may move the page from the dashboard.
  for (const link of ['kivo://nowhere', 'nonsense', '', 'kivo://ViewTenant', 'kivo://Policies']) {
    await fromOutside(page, 'link', link);
  }
  await expect(text(page, arabic.dashboard.main.requireAttentions)).toBeVisible();
  // As a messenger passes a link on.
  await fromOutside(page, 'link', `${new URL(page.url()).origin}/requestsTab?from=message`);
  await expect(tab(page, arabic.Home)).toBeVisible();
  // The name that the link before the sign-in did not open does open its screen as a quick action.
  await fromOutside(page, 'quick-action', 'AddMainRequestsType');
  await expect(text(page, arabic.maintenance.message)).toBeVisible();
});

test('the requests tab returns to its list, and nothing lies under it', async ({ page }) => {
  const message = { data: { notify_type: 'VISITOR_ACCESS_REQUEST', id: '2' } };
  await page.addInitScript(opened => Object.assign(window, { kivo: { 'push-opened': opened } }), message);
  await signIn(page, people.manager);
  await expect(text(page, arabic.requestDetails.visitorDetails)).toBeVisible();
  await tab(page, arabic.requestsTab).click();
  await expect(tab(page, arabic.Home)).toBeVisible();
  // The visit was opened directly from the message. Pressing the tab must replace it by the list,
  // not put the list on top with a way back.
  await expect(button(page, arabic.common.back)).toBeHidden();
});

test('a message about a visit that is gone says so, whatever is answered after it', async ({
  page,
  platform,
}) => {
  // Held so that the list is answered after the missing visit. That late answer must not wipe out
  // the notice, which is why it is checked once more after the release.
  const list = platform.hold('GET /rf/users/requests');
  const message = { data: { notify_type: 'VISITOR_ACCESS_REQUEST', id: '999999' } };
  await page.addInitScript(opened => Object.assign(window, { kivo: { 'push-opened': opened } }), message);
  await signIn(page, people.manager);
  await expect(text(page, arabic.NoDataFound_desc)).toBeVisible();
  await list.release();
  await settled(page);
  await expect(text(page, arabic.NoDataFound_desc)).toBeVisible();
});

test('a record that is gone still says so after another was opened', async ({ page }) => {
  const pushed = (notify_type: string, id: number) =>
    fromOutside(page, 'push-opened', { data: { notify_type, id } });
  await signIn(page, people.admin);
  // Functions, so that each record is opened in its own turn. They cover a screen with a plain id,
  // one with an item, and one reached by a message.
  const ways = [
    () => open(page, 'LeaseDetails', { id: 999999 }),
    () => open(page, 'ViewDirectory', { item: { id: 999999 } }),
    () => pushed('SUGGESTION', 999999),
  ];
  for (const openGone of ways) {
    await openGone();
    await expect(text(page, arabic.NoDataFound_desc)).toBeVisible();
    // Lays an existing record over the missing one. On the way back the notice must still be
    // there, with nothing left over from the offer.
    await pushed('OFFER', known.offers.plain);
    await expect(button(page, arabic.viewOffersRedeemers)).toBeVisible();
    await press(page, arabic.common.back);
    await expect(text(page, arabic.NoDataFound_desc)).toBeVisible();
  }
});

test('the platform says that it is in maintenance', async ({ page, platform }) => {
  await signIn(page, people.manager);
  // Lets the requests of the sign-in finish first, so that the failure begins with the reload.
  await settled(page);
  platform.order('GET /notifications*', { status: 503 });
  await page.reload();
  await expect(heading(page, arabic.hangOn)).toBeVisible();
  // The failing requests must be over before the platform answers normally again, so that the
  // recovery comes from the press of the button.
  await settled(page);
  platform.answerNormally();
  await press(page, arabic.notEnabledButtonTitle);
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('an ended sign-in says so once and leaves nothing', async ({ page, platform }) => {
  await signIn(page, people.manager);
  // While no application runs, which might hear of it before the reload.
  await page.goto('/metadata.json');
  // Every request is refused from here on, so several may fail together at the start, and still
  // just one message may come of it.
  platform.order('*', { status: 401 });
  await page.goto('/');
  await told(page, arabic.common.sessionExpired);
  await expect(page.getByRole('textbox')).toBeVisible();
  await settled(page);
  // The expected message has been seen by now. Anything left would be a repetition.
  expect(await banners(page)).toEqual([]);
  expect(await page.evaluate(() => localStorage.user)).toBeUndefined();
});

test('the notification centre pages, groups by day, and counts', async ({ page, platform }) => {
  const inbox = notificationsOf(platform.company, known.people.manager);
  const unread = String(inbox.filter(({ read }) => !read).length);
  await signIn(page, people.manager);
  const bell = page.getByRole('button', { name: arabic.notifications.title });
  await expect(bell).toContainText(unread);
  await bell.click();
  await expect(heading(page, arabic.accounting.today)).toBeVisible();
  await expect(heading(page, arabic.common.yesterday)).toBeVisible();
  // The third page is fetched by scrolling, not in advance.
  expect(platform.requests('GET /notifications?page=3')).toEqual([]);
  // The last rows of the second and the third page.
  for (const row of [inbox[19], inbox[29]]) await scrollTo(page, text(page, inArabic(row?.text ?? '?')));
  await press(page, arabic.notifications.markAllAsRead);
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(bell).not.toContainText(unread);
});

test('an owner finds the ways of the side drawer', async ({ page }) => {
  await signIn(page, people.owner);
  await press(page, arabic.common.menu);
  await page.getByRole('link', { name: arabic.dashboard.ownerFlow.directory }).click();
  await expect(text(page, 'مغسلة الغيمة')).toBeVisible();

  await test.step('closed again, it takes no focus, and is not read out', async () => {
    const name = arabic.dashboard.ownerFlow.suggestion;
    // The closed drawer stays in the document, so it is found by its attribute and must be out of
    // the tab order. The search by role skips what is hidden from screen readers, and has to find
    // nothing.
    await expect(page.locator('[role=link]', { hasText: name })).toHaveAttribute('tabindex', '-1');
    await expect(page.getByRole('link', { name })).toHaveCount(0);
  });
});

test('a stored sign-in that cannot be read signs nobody in and breaks nothing', async ({ page }) => {
  await page.addInitScript(() => {
    // The text breaks off in the middle, so parsing it as JSON throws. The start must treat that
    // as no sign-in at all.
    localStorage.user = '{"access_token":';
  });
  await page.goto('/');
  await expect(page.getByRole('textbox')).toBeVisible();
});

test('a sign-in needs no room in the storage', async ({ page }) => {
  await page.addInitScript(() => {
    const { setItem } = Storage.prototype;
    // Only localStorage is full, and other storage keeps working through the original method. It
    // has to be a function with its own this, which tells the two apart.
    Storage.prototype.setItem = function (...item) {
      if (this === localStorage) throw new DOMException('It is full.', 'QuotaExceededError');
      setItem.apply(this, item);
    };
  });
  await enter(page, people.manager);
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('code that a lost connection has kept away comes at another try', async ({ page }) => {
  const rooms = '**/rooms-*.js';
  const missing = text(page, arabic.common.tryAgainError);
  // The texts fail once and come at the next request, while the code of the rooms stays away until
  // its route is removed.
  await page.route('**/translation-*.js', route => route.abort(), { times: 1 });
  await page.route(rooms, route => route.abort());
  await page.goto('/');
  // What the first screen doesn't wait for has failed by then, and is missed by nobody.
  await page.waitForEvent('requestfailed', request => request.url().includes('/rooms-'));
  await write(page.getByRole('textbox'), people.manager);
  await press(page, arabic.signIn.signIn);
  await expect(missing).toBeVisible();
  // The connection is still broken, so this try must end in the same message, from which yet
  // another try is possible.
  await press(page, arabic.notEnabledButtonTitle);
  await expect(missing).toBeVisible();
  await page.unroute(rooms);
  await press(page, arabic.notEnabledButtonTitle);
  await expect(field(page, arabic.verifyPhone.title)).toBeVisible();
});

test('it starts in Safari, which never says that it is idle', async ({ page, platform }) => {
  // Removes the function before the application looks for it. The countries must then be asked for
  // in another way, and once.
  await page.addInitScript(() => Reflect.deleteProperty(window, 'requestIdleCallback'));
  await signIn(page, people.manager);
  await expect(page.getByRole('tablist')).toBeVisible();
  await eventually(() => platform.requests('GET /countries')).toHaveLength(1);
});

test.describe('in English', () => {
  test.use({ language: 'en' });

  test('a stored sign-in asks for nothing before its language is known', async ({ page, platform }) => {
    // The phone's push token is stored as the application starts; the texts come only after that.
    await page.route('**/translation-*.js', async route => {
      // Holds the texts back until the push token is stored, a sign that the application is
      // already running. A request sent too early would thus go out in the wrong language.
      await page.waitForFunction(() => localStorage.NOTIFICATIONS_TOKEN, null, { polling: 50 });
      await route.continue();
    });
    await signIn(page, people.owner);
    // The list must have exactly one entry. A request made before the language was known would
    // show as a second one or with another locale.
    await eventually(() => platform.requests('GET /countries')).toMatchObject([
      { headers: { 'x-app-locale': 'en' } },
    ]);
  });
});

test('a message about the record in front has just that read again', async ({ page, platform }) => {
  const { transactions, requests, offers, visitorRequests, bookings, announcements, surveys } = known;
  const { suggestions, leases } = known;
  const id = transactions.overdue;
  await signIn(page, people.admin);
  // Each row gives a screen, its parameters, a message about the same record, and the paths that
  // may be read because of it. For the payment the id 7 is not the transaction's, which stands in
  // transaction_id, and two paths are expected.
  for (const [route, params, data, ...reads] of [
    [
      'TransactionOverview',
      { transactionId: id },
      { notify_type: 'PAYMENT', id: '7', transaction_id: `${id}` },
      `/transactions/${id}`,
      `/transactions/${id}/payments`,
    ],
    [
      'RequestDetails',
      { requestID: requests.assigned },
      { notify_type: 'REQUEST', id: `${requests.assigned}` },
      `/rf/users/requests/${requests.assigned}`,
    ],
    ['LeaseDetails', { id: leases.active }, { notify_type: 'lease', id: `${leases.active}` }, '/rf/leases/1'],
    ['OfferDetails', { id: offers.plain }, { notify_type: 'OFFER', id: `${offers.plain}` }, '/offers/103'],
    [
      'VisitorDetails',
      { id: visitorRequests.waiting },
      { notify_type: 'VISITOR_ACCESS_REQUEST', id: `${visitorRequests.waiting}` },
      `/rf/users/visitor-access/${visitorRequests.waiting}`,
    ],
    [
      'BookingDetails',
      { id: bookings.waiting },
      { notify_type: 'FACILITY_BOOKING', id: `${bookings.waiting}` },
      `/rf/bookings/${bookings.waiting}`,
    ],
    [
      'EventDetails',
      { id: announcements.forEveryone },
      { notify_type: 'ANNOUNCEMENT', id: `${announcements.forEveryone}` },
      `/rf/announcements/${announcements.forEveryone}`,
    ],
    [
      'SurveyFormDetails',
      { formID: surveys.closed },
      { notify_type: 'FORM', id: `${surveys.closed}` },
      '/forms/1',
    ],
    [
      'SuggestionsStack/SuggestionDetails',
      { suggestion: { id: suggestions.withPhoto } },
      { notify_type: 'SUGGESTION', id: `${suggestions.withPhoto}` },
      `/suggestions/${suggestions.withPhoto}`,
    ],
  ] as const) {
    // The parameters differ from screen to screen, and the compiler can't match them to the route
    // within a loop, hence the cast.
    await open(page, route, params as never);
    await settled(page);
    // Empties the platform's own list in place, so that only requests caused by the message are
    // counted.
    platform.received.length = 0;
    await fromOutside(page, 'push-opened', { data });
    await eventually(() => platform.received.length, route).toBe(reads.length);
    // The expected number may be reached before a surplus request is sent. Waiting here lets such
    // a request show up in the comparison.
    await settled(page);
    expect(platform.received.map(({ path }) => path)).toEqual(reads);
  }
});
