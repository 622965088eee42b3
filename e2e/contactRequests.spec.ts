import { known } from '../platform/known';
import { isActive, ratingsOf } from '../platform/requests/records';
import {
  arabic,
  button,
  card,
  checkbox,
  eventually,
  expect,
  field,
  front,
  inBothLanguages,
  lastQuery,
  open,
  people,
  press,
  queries,
  signIn,
  tab,
  test,
  text,
  write,
} from './journey';

const firstPage = { is_paginate: '1', page: '1', active_requests: '1' };

inBothLanguages(({ texts, say }) => {
  const { common, ViewProfessional } = texts;

  test('staff go through what a tenant has open', async ({ page, platform }) => {
    const total = (count: number) => text(page, `${texts.totalRequests}: ${count}`);
    const ofTenant = { ...firstPage, user_id: `${known.people.tenant}` };
    const ticket = `${known.requests.new}`;

    await test.step('requests for his home, by status and by text', async () => {
      await signIn(page, people.admin);
      await open(page, 'ContactActiveRequestsList', { id: known.people.tenant });
      const own = platform.company.requests.filter(
        request => request.resident === known.people.tenant && request.category === 1 && isActive(request),
      );
      await expect(total(own.length)).toBeVisible();
      await press(page, texts.properties.filter);
      await expect(front(page).getByRole('checkbox')).toHaveCount(10);
      await front(page).getByRole('checkbox').first().click();
      await press(page, common.apply);
      await write(field(page, texts.search), ticket);
      await lastQuery(platform, 'GET /rf/users/requests').toEqual({
        ...ofTenant,
        rf_category_id: '1',
        'rf_status_id[]': '1',
        query: ticket,
      });
      await expect(total(1)).toBeVisible();
      await press(page, texts.viewDetails);
      await eventually(() => platform.requests(`GET /rf/users/requests/${ticket}`)).not.toEqual([]);
      await press(page, common.back);
    });

    await test.step('another tab begins without either', async () => {
      await tab(page, texts.requests.neighborhoodRequests).click();
      await expect(text(page, `${known.requests.neighbourhood}`)).toBeVisible();
      await expect(field(page, texts.search)).toHaveValue('');
      await lastQuery(platform, 'GET /rf/users/requests').toEqual({ ...ofTenant, rf_category_id: '2' });
    });

    await test.step('a visit that is rejected leaves the list, and another opens among the requests', async () => {
      await tab(page, texts.visitors).click();
      await expect(total(4)).toBeVisible();
      await lastQuery(platform, 'GET /rf/users/visitor-access').toEqual(ofTenant);
      await press(page, say('رفض', 'Reject'));
      await expect(total(3)).toBeVisible();
      await press(card(page, say('سلمان الشريف', 'Salman Alsharif')), texts.viewDetails);
      await expect(text(page, texts.requestDetails.visitorDetails).first()).toBeVisible();
      await expect(tab(page, texts.requestsTab)).toHaveAttribute('aria-selected', 'true');
    });
  });

  test("staff read what residents have said of a professional's work", async ({ page, platform }) => {
    const { professional: id, tenant } = known.people;
    const { company } = platform;
    company.ratings.remove(...ratingsOf(company, id));
    const created_at = Date.now() - 3 * 3_600_000;
    const rating = { professional: id, request: known.requests.rated, by: tenant, created_at };
    company.ratings.add({ ...rating, rate: 2, tags: [1, 4], comment: 'Came late' });
    company.ratings.add({ ...rating, rate: 5, tags: [], comment: 'Never shown' });
    company.ratings.add({ ...rating, rate: 5, tags: [] });

    await signIn(page, people.serviceManager);
    platform.order('GET /rf/users/rates/*', { status: 404, times: 1 });
    await open(page, 'RatingAndReviews', { id });
    await expect(text(page, common.tryAgainError)).toBeVisible();
    await press(page, texts.notEnabledButtonTitle);

    await expect(text(page, /^\d+%$/)).toHaveText(['67%', '33%']);
    await expect(text(page, '4.0')).toBeVisible();
    await expect(text(page, say(`${ViewProfessional.reviews} 3`, '3 Reviews'))).toBeVisible();
    await expect(text(page, say('3 ساعة', '3 hours ago'))).toHaveCount(3);
    await expect(text(page, texts.whatCouldBeBetter)).toHaveCount(1);
    await expect(text(page, say('جودة الخدمة، أخرى', 'Service Quality , Other'))).toBeVisible();
    await expect(text(page, 'Came late')).toBeVisible();
    await expect(text(page, 'Never shown')).toBeHidden();
  });
});

test('what is open on a lease names no person, and no total before it is known', async ({
  page,
  platform,
}) => {
  const ofLease = { ...firstPage, rf_lease_id: `${known.leases.active}` };
  await signIn(page, people.admin);
  platform.order('GET /rf/users/requests?active_requests=1', { status: 403 });
  await open(page, 'ContactActiveRequestsList', {
    leaseID: known.leases.active,
    unitID: known.units.home,
    showOnlyActiveStatusInFilter: true,
  });
  await expect(button(page, arabic.notEnabledButtonTitle)).toBeVisible();
  await expect(text(page, arabic.totalRequests)).toHaveText(`${arabic.totalRequests}:`);
  expect(queries(platform, 'GET /rf/users/requests?active_requests=1')).toEqual([
    { ...ofLease, rf_category_id: '1' },
  ]);

  await press(page, arabic.properties.filter);
  await expect(front(page).getByRole('checkbox')).toHaveCount(7);
  await press(page, arabic.common.apply);
  await tab(page, arabic.visitors).click();
  await press(page, arabic.properties.filter);
  await checkbox(page, arabic.common.checkedIn).click();
  await press(page, arabic.common.apply);
  await expect(text(page, `${arabic.totalRequests}: 1`)).toBeVisible();
  expect(queries(platform, 'GET /rf/users/visitor-access')).toEqual([
    ofLease,
    { ...ofLease, 'status[]': '16' },
  ]);
});
