import type { Page } from '@playwright/test';
import type { Platform } from '../platform/app';
import { resetCompany } from '../platform/company';
import { known } from '../platform/known';
import {
  arabic,
  banners,
  bodies,
  button,
  card,
  english,
  englishMarket,
  eventually,
  expect,
  field,
  front,
  inBothLanguages,
  ledTo,
  link,
  open,
  orderedMessage,
  people,
  press,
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

const counts = 'GET /dashboard/requires-attention';
const overdue = 'GET /dashboard/require-attentions/overdueRecipes';
const expiring = 'GET /dashboard/require-attentions/expiringLeases';
const signatures = 'POST /rf/users/agreements';

const { main, ownerFlow, ownerHandover, tutorials, dashboardMenu } = english.dashboard;

/** A tile is named "title, count" while it has a badge. */
const tile = (page: Page, title: string) =>
  front(page).getByRole('button', { name: new RegExp(`^${title}(, \\d+)?$`) });

const grant = (platform: Platform, id: number, ...subjects: string[]) => {
  platform.company.people.require(id).permissions = subjects.map(subject => ({ action: 'VIEW', subject }));
};

inBothLanguages(({ texts }) => {
  const { main, ownerFlow } = texts.dashboard;

  test('the home of the staff counts what waits, and leads to every section', async ({ page, platform }) => {
    await signIn(page, people.admin);
    const countOf = async (title: string) => {
      await expect(tile(page, title)).toHaveAccessibleName(/\d$/);
      return Number((await tile(page, title).getAttribute('aria-label'))?.split(', ')[1]);
    };

    for (const [title, category] of [
      [main.pendingHomeRequest, '1'],
      [main.pendingNeighborhoodRequest, '2'],
      [main.pendingHomeRequest, '1'],
    ] as const) {
      await test.step(`${title} opens as many new requests as it counts`, async () => {
        const count = await countOf(title);
        const answer = page.waitForResponse(
          new RegExp(`/rf/users/requests/\\?(?=.*rf_category_id[^=]*=${category})(?=.*rf_status_id[^=]*=1)`),
        );
        await tile(page, title).click();
        expect((await (await answer).json()).data.paginator.total).toBe(count);
        await tab(page, texts.dashboardTab).click();
      });
    }

    await test.step('so do the overdue receipts; leaving and coming back count anew', async () => {
      const count = await countOf(main.overdue);
      await settled(page);
      const before = platform.requests(counts).length;
      await tile(page, main.overdue).click();
      await expect(text(page, `${texts.total}: ${count}`)).toBeVisible();
      await settled(page);
      const { transactions } = platform.company;
      transactions.remove(transactions.require(known.transactions.overdue));
      await press(page, texts.common.back);
      await eventually(() => countOf(main.overdue)).toBe(count - 1);
      expect(platform.requests(counts).slice(before)).toMatchObject(
        Array(2).fill({ query: { complaints_status: '1', expiring_lease_type: '4', overdue_search: '1' } }),
      );
    });

    await link(page, texts.walkThrough.latestAnnouncement).click();
    await ledTo(page, 'EventCalendar');
    await press(page, texts.common.back);
    for (const [title, route, params] of [
      [texts.leasing.leasing, 'LeasesList'],
      [main.bookingRequests, 'Bookings', { activeTab: 'Bookings' }],
      [main.offers, 'Offers'],
      [main.suggestions, 'Suggestions'],
      [main.directory, 'DirectoryList'],
      [texts.walkThrough.reports, 'ReportScreen'],
    ] as const) {
      await press(page, title);
      await ledTo(page, route, params);
      await press(page, texts.common.back);
    }
  });

  test("a resident's home leads to what is used most", async ({ page, platform }) => {
    await test.step('its requests start together, behind one spinner', async () => {
      const units = platform.hold('GET /rf/units');
      await signIn(page, people.tenant);
      for (const path of [
        '/rf/announcements',
        '/rf/users/agreements',
        '/forms?not_answered=true',
        '/rf/transactions',
      ]) {
        await eventually(() => platform.requests(`GET ${path}`), path).not.toEqual([]);
      }
      await expect(tile(page, ownerFlow.serviceRequest)).toBeHidden();
      await units.release();
      await expect(tile(page, ownerFlow.serviceRequest)).toBeVisible();
      expect(platform.requests('GET /rf/units')).toHaveLength(1);
    });

    await test.step('six of the seven dues stand in the strip', async () => {
      await expect(text(page, texts.myUnits.remainingAmount)).toHaveCount(6);
    });

    await test.step('a unit opens, and coming back asks for the units alone', async () => {
      await button(page, texts.reviewContract.viewDetails).last().click();
      await ledTo(page, 'PropertiesUnitDetails', { unitID: known.units.home });
      await settled(page);
      const others = () =>
        ['/rf/announcements', '/rf/users/agreements', '/forms', '/rf/transactions'].map(
          path => platform.requests(`GET ${path}`).length,
        );
      const before = others();
      await press(page, texts.common.back);
      await eventually(() => platform.requests('GET /rf/units')).toHaveLength(2);
      await settled(page);
      expect(others()).toEqual(before);
    });

    for (const [title, route, list] of [
      [ownerFlow.serviceRequest, 'AddMainRequestsType', 'RequestsList'],
      [ownerFlow.addAVisitor, 'VisitorAddNewAccess', 'VisitorsList'],
    ] as const) {
      await press(page, title);
      await ledTo(page, route);
      await press(page, texts.common.back);
      await ledTo(page, list);
      await tab(page, texts.ownerDashboardTab).click();
    }
    for (const [control, route, params] of [
      [button(page, ownerFlow.BookAFacility), 'Bookings', { activeTab: 'Facilities' }],
      [button(page, ownerFlow.viewDirectory), 'DirectoryList'],
      [link(page, main.viewAll).first(), 'EventCalendar'],
      [link(page, main.viewAll).last(), 'MyAllDues'],
    ] as const) {
      await control.click();
      await ledTo(page, route, params);
      await press(page, texts.common.back);
    }
  });
});

test('an administrator who has just accepted the terms is shown round', async ({ page, platform }) => {
  const { dashboardMenu, tutorials } = arabic.dashboard;
  platform.company.people.require(known.people.admin).privacy_policy_accepted = false;
  await signIn(page, people.admin);
  await press(page, arabic.terms['agree&continue']);
  await press(page, dashboardMenu.start);

  const events = text(page, arabic.walkThrough.latestAnnouncement);
  const titles = ['title1', 'title2', 'title4', 'title5', 'title6', 'title7', 'title8', 'title6'] as const;
  for (const [index, title] of titles.entries()) {
    await expect(text(page, `${index + 1}/8`)).toBeVisible();
    await expect(text(page, tutorials[title])).toBeInViewport({ ratio: 1 });
    // The second and the third step stand further down.
    await (index === 1 || index === 2 ? expect(events).not : expect(events)).toBeInViewport();
    await press(page, index < 7 ? arabic.common.next : arabic.common.goToProperties);
  }
  await ledTo(page, 'PropertiesList');
  await tab(page, arabic.dashboardTab).click();
  await press(page, arabic.dashboard.main.offers);
  await ledTo(page, 'Offers');
});

test.describe('en', () => {
  test.use({ language: 'en' });

  test('a sign-in stored before it knew of the terms asks nobody to accept them twice', async ({ page }) => {
    await signIn(page, people.manager);
    await page.evaluate(() => {
      const { data, ...session } = JSON.parse(localStorage.user);
      localStorage.user = JSON.stringify({
        ...session,
        data: { ...data, privacy_policy_accepted: undefined },
      });
    });
    await page.reload();
    await expect(text(page, main.requireAttentions)).toBeVisible();
    await expect(page.getByText(dashboardMenu.welcome)).toBeHidden();
  });

  test('terms that have changed since the sign-in come before the home', async ({ page, platform }) => {
    await signIn(page, people.manager);
    platform.company.people.require(known.people.manager).privacy_policy_accepted = false;
    await page.reload();
    await press(page, english.terms['agree&continue']);
    await press(page, dashboardMenu.skip);
    await expect(text(page, main.requireAttentions)).toBeVisible();
    await expect(page.getByText(main.requireAttentions), 'one home, not a second above it').toHaveCount(1);
    await expect(page.getByText(dashboardMenu.welcome)).toBeHidden();
    await expect(page.getByText(tutorials.title1)).toBeHidden();
  });

  test('tiles and rows go by role, rights and modules', async ({ page, platform }) => {
    const { pendingHomeRequest: home, pendingNeighborhoodRequest: common, overdue } = main;
    const { bookingRequests, offers, suggestions, directory } = main;
    const [{ leasing }, { reports }] = [english.leasing, english.walkThrough];
    const { serviceRequest, addAVisitor, BookAFacility, viewDirectory } = ownerFlow;
    const all = [home, common, overdue, leasing, bookingRequests, offers, suggestions, directory, reports];
    all.push(serviceRequest, addAVisitor, BookAFacility, viewDirectory);

    const sees = (who: keyof typeof people, titles: string[]) =>
      test.step(who, async () => {
        await signIn(page, people[who]);
        await eventually(async () => {
          const shown = await Promise.all(all.map(title => tile(page, title).isVisible()));
          return all.filter((_, index) => shown[index]);
        }).toEqual(titles);
      });

    await sees('manager', [home, common, leasing, bookingRequests, offers, suggestions, directory, reports]);
    await sees('accountingManager', [overdue, leasing, offers, directory, reports]);
    await sees('leasingManager', [overdue, leasing, offers, directory, reports]);
    await sees('marketingManager', [offers, suggestions, directory]);
    await sees('owner', [serviceRequest, addAVisitor, BookAFacility, viewDirectory]);

    grant(platform, known.people.accountAdmin, 'tenantStatementReports');
    await sees('accountAdmin', [overdue, reports]);
    await expect(text(page, english.walkThrough.latestAnnouncement)).toBeHidden();

    grant(platform, known.people.tenant, 'visitorAccess', 'facilities');
    await sees('tenant', [serviceRequest]);
    await press(page, serviceRequest);
    await ledTo(page, 'AddMainRequestsType');

    for (const module of platform.company.modules.all()) module.isActive = false;
    await sees('serviceManager', [home, common, reports]);
    await sees('owner', [serviceRequest]);
  });

  test('a home stays usable with little or nothing from the platform', async ({ page, platform }) => {
    const tryAgain = english.notEnabledButtonTitle;

    await test.step('counts that are missing, or have failed, show no badge', async () => {
      platform.order(counts, { status: 200, body: { data: { requests_approval: '3', overdue_recipes: 0 } } });
      await signIn(page, people.admin);
      await expect(button(page, `${main.pendingHomeRequest}, 3`)).toBeVisible();
      await expect(button(page, main.pendingNeighborhoodRequest)).toBeVisible();
      platform.order(counts, { status: 500 });
      platform.order(overdue, { status: 400 });
      await press(page, main.overdue);
      await expect(text(page, `${english.total}: ${english.na}`)).toBeVisible();
      await press(page, english.common.back);
      await expect(button(page, main.pendingHomeRequest)).toBeVisible();
      await settled(page);
      expect(await banners(page)).toEqual([]);
      platform.answerNormally();
      await press(page, tryAgain);
      await expect(tile(page, main.overdue)).toHaveAccessibleName(/\d$/);
    });

    await test.step('units that have failed are not "none"; one without a type is left out', async () => {
      platform.order('GET /rf/units', { status: 500 });
      await signIn(page, people.tenant);
      await expect(button(page, tryAgain)).toBeVisible();
      await expect(text(page, english.noDataAvailable)).toBeHidden();
      const photos = [{ url: '/favicon.ico?first' }, { url: '/favicon.ico?last' }];
      const data = [
        { id: 1, name: 'Untyped' },
        { id: 2, name: 'Loft', type: { id: 1, name: 'Studio' }, photos },
      ];
      platform.order('GET /rf/units', { status: 200, body: { data } });
      await press(page, tryAgain);
      await expect(text(page, '-- - Studio')).toBeVisible();
      await expect(page.locator('img[src*="favicon.ico"]')).toHaveAttribute('src', /last$/);
      await expect(text(page, 'Untyped')).toBeHidden();
      platform.answerNormally();
    });

    await test.step('modules that have failed are not "off"', async () => {
      platform.order('GET /rf/modules', { status: 403 });
      await signIn(page, people.manager);
      await button(page, tryAgain).waitFor();
      platform.answerNormally();
      await press(page, tryAgain);
      await expect(tile(page, main.bookingRequests)).toBeVisible();
      await expect(button(page, tryAgain)).toBeHidden();
    });

    await test.step('a company with nothing in it', async () => {
      resetCompany(platform.company, platform.company.people.require(known.people.owner));
      await signIn(page, people.owner);
      await expect(text(page, english.noDataAvailable)).toHaveCount(3);
    });
  });

  test('overdue receipts are paged and searched', async ({ page, platform }) => {
    await signIn(page, people.accountingManager);
    await tile(page, main.overdue).click();
    await scrollTo(page, text(page, 'SAR 386.4').first());
    expect(platform.requests(`${overdue}?page=2`)).toMatchObject([{ query: { search: '' } }]);

    await write(front(page).getByPlaceholder(english.search), 'محمد الحربي');
    await expect(text(page, new RegExp(`^${english.total}: 1$`))).toBeVisible();
    await expect(text(page, 'SAR 386.4')).toHaveCount(2);
    expect(platform.requests(overdue).filter(({ query }) => query.search)).toMatchObject([
      { query: { search: 'محمد الحربي', page: '1' } },
    ]);
  });

  test('expiring leases stand in three sections, which page by themselves', async ({ page, platform }) => {
    const { expiredLeases, expiringWithin31to60, expiringWithin61to90 } = english.ExpiringLeases;
    const search = front(page).getByPlaceholder(english.search);
    const unit = `Unit ${known.units.ownersFlat}`;
    const asked = (page: number) =>
      platform.requests(`${expiring}?page=${page}`).map(({ query }) => query.type);
    await signIn(page, people.leasingManager);
    await open(page, 'ExpiringLease');

    await test.step('only an open section goes on, and after a failure only when asked', async () => {
      await expect(button(page, expiringWithin61to90)).toBeVisible();
      await settled(page);
      expect(asked(1).sort()).toEqual(['1', '2', '3']);
      await press(page, expiringWithin31to60);
      await settled(page);
      expect(asked(2)).toEqual([]);
      platform.order(`${expiring}?page=2`, { status: 400, times: 1 });
      await scrollTo(page, button(page, english.notEnabledButtonTitle));
      await settled(page);
      await expect(button(page, english.notEnabledButtonTitle)).toBeInViewport();
      expect(asked(2)).toEqual(['2']);
      await press(page, english.notEnabledButtonTitle);
      await expect(button(page, english.notEnabledButtonTitle)).toBeHidden();
      expect(asked(2)).toEqual(['2', '2']);
    });

    await test.step('a search leaves the sections that hold something', async () => {
      await write(search, 'لولوة المهنا');
      await press(page, expiredLeases);
      await expect(text(page, unit)).toBeVisible();
      await expect(button(page, expiringWithin61to90)).toBeHidden();
    });

    await test.step('the way back from a contract begins anew', async () => {
      await press(card(page, unit), english.LeaseDetailsCard.viewDetails);
      await ledTo(page, 'ContractDetails', { leaseID: known.leases.endingSoon });
      await press(page, english.common.back);
      await expect(search).toHaveValue('');
      await expect(text(page, /^Unit \d+$/).nth(1)).toBeVisible();
      await settled(page);
      await write(search, 'nobody');
      await expect(text(page, englishMarket.noResultFound)).toBeVisible();
      await expect(search).toBeFocused();
    });
  });

  test('an owner signs two handovers with one ID', async ({ page, platform }) => {
    const { errors, agree, idNumber } = ownerHandover;
    const [first, second] = platform.company.handovers.all().map(({ unit }) => unit);
    const id = field(page, idNumber);
    await signIn(page, known.buyersPhone);

    await test.step('an ID that breaks the rules is not sent', async () => {
      await press(page, agree);
      await expect(text(page, errors.pleaseAddYourNationalId)).toBeInViewport({ ratio: 1 });
      await write(id, '10-98');
      await expect(text(page, errors.specialCharactersAreNotAllowed)).toBeVisible();
      await id.press('Enter');
      await write(id, '1234567890123456');
      await expect(id).toHaveValue('123456789012345');
      expect(bodies(platform, signatures)).toEqual([]);
    });

    await test.step('one that was refused can be corrected', async () => {
      platform.order(signatures, { status: 422, times: 1 });
      await press(page, agree);
      await told(page, orderedMessage);
      await write(id, '١٠٩٨٧٦٥٤٣٢');
      await id.press('Enter');
    });

    await test.step('the second keeps the ID, also through a lost connection', async () => {
      await expect(id).not.toBeEditable();
      await expect(id).toHaveValue('1098765432');
      platform.order(signatures, { lost: 'request', times: 1 });
      await press(page, agree);
      await told(page, errors.agreeDefaultError);
      await settled(page);
      await press(page, agree);
      await expect(text(page, 'Welcome to Vora !')).toBeVisible();
      await sent(
        platform,
        signatures,
        { unit_id: first, national_id: '123456789012345' },
        { unit_id: first, national_id: '1098765432' },
        { unit_id: second, national_id: '1098765432' },
        { unit_id: second, national_id: '1098765432' },
      );
    });

    await test.step("the agreement lies among the unit's documents", async () => {
      await press(page, ownerFlow.close);
      await open(page, 'PropertiesUnitDetails', { unitID: Number(second) });
      await text(page, /^\d+ Documents$/).click();
      await expect(text(page, ownerHandover.handoverAgreement)).toBeVisible();
    });
  });

  test('each handover is signed with the ID on its own sheet', async ({ page, platform }) => {
    const id = field(page, ownerHandover.idNumber);
    const ofUnit = (unit: number, national_id: string | null) => ({
      property_details: { id: unit, name: `Unit ${unit}` },
      buyer_details: { national_id },
    });
    const data = [ofUnit(1, '1045'), ofUnit(2, '2077'), ofUnit(3, null)];
    platform.order('GET /rf/users/agreements', { status: 200, body: { data } });
    platform.order(signatures, { status: 200, body: {} });
    await signIn(page, people.owner);
    for (const shown of ['1045', '2077', '1045']) {
      await expect(id).toHaveValue(shown);
      await press(page, ownerHandover.agree);
    }
    await expect(text(page, 'Welcome to Vora !')).toBeVisible();
    await sent(
      platform,
      signatures,
      { unit_id: 1, national_id: '1045' },
      { unit_id: 2, national_id: '2077' },
      { unit_id: 3, national_id: '1045' },
    );
  });

  test('a handover can wait, and is no matter of tenants', async ({ page, platform }) => {
    const agree = page.getByRole('button', { name: ownerHandover.agree, exact: true });
    const data = [{ property_details: { id: 1 }, buyer_details: { national_id: '1045' } }];
    platform.order('GET /rf/users/agreements', { status: 200, body: { data } });
    const seesNoSheet = async () => {
      await expect(button(page, ownerFlow.serviceRequest)).toBeVisible();
      await settled(page);
      await expect(agree).toBeHidden();
    };

    await signIn(page, people.owner);
    await expect(field(page, ownerHandover.idNumber)).toHaveValue('1045');
    await expect(field(page, ownerHandover.idNumber)).not.toBeEditable();
    await press(page, ownerFlow.close);
    await tab(page, english.requestsTab).click();
    await tab(page, english.ownerDashboardTab).click();
    await seesNoSheet();

    await signIn(page, people.tenant);
    await seesNoSheet();
    platform.company.plan.handover_enabled = false;
    await signIn(page, people.owner);
    await seesNoSheet();
  });
});
