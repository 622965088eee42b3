/** @jest-environment node */
import { transactionCategories } from '../accounting/catalogue';
import { duesOfLease } from '../accounting/records';
import { createPlatform } from '../app';
import { as } from '../asking';
import { fromToday, today } from '../common/days';
import { known } from '../known';
import { notificationsOf } from '../notifications/records';

const { active, expired, terminated, ofCompany } = known.leases;
/**
 * The amount is in riyals, as a client sends it.
 */
const deducting = (deduction_amount: number) => [{ deduction_amount, deduction_description: 'Paint' }];

// The refusals share one platform, which works because a refused request leaves the leases as they
// were.
test('a lease ends only as its status, its days, its deposit and the rights allow', async () => {
  const platform = createPlatform();
  // Each row trips a different check or another side of one: the right, the status, an ended
  // lease, a day before the lease's end or after today, deductions above the deposit, and an
  // amount with three decimals.
  const refused = [
    ['tenant', 'terminate', { rf_lease_id: active }, 403],
    ['admin', 'terminate', { rf_lease_id: expired }, 422],
    ['admin', 'terminate', { rf_lease_id: terminated }, 422],
    ['admin', 'move-out', { rf_lease_id: active }, 422],
    ['admin', 'move-out', { rf_lease_id: expired, end_at: fromToday(-60) }, 422],
    ['admin', 'terminate', { rf_lease_id: active, end_at: fromToday(1) }, 422],
    ['admin', 'terminate', { rf_lease_id: active, deductions: deducting(1_000_000) }, 422],
    ['admin', 'terminate', { rf_lease_id: active, deductions: deducting(1.234) }, 422],
  ] as const;
  for (const [who, kind, body, status] of refused) {
    const ask = as(platform, known.people[who]);
    // The case's body is spread last, so its own end_at replaces today's date.
    const answer = await ask(`POST /rf/leases/change-status/${kind}`, { end_at: today(), ...body });
    // The kind and body are compared with themselves only to show in a failure which case it was.
    expect({ kind, body, status: answer.status }).toEqual({ kind, body, status });
  }
});

test('a termination drops the later rent, owes the tenant the rest of the deposit, and is told to the staff', async () => {
  const platform = createPlatform();
  const { rent, refund } = transactionCategories;
  const ahead = () => duesOfLease(platform.company, active).filter(({ due_on }) => due_on > today());
  expect(ahead()).toMatchObject([{ category: rent.id }]);

  await as(platform, known.people.accountingManager)('POST /rf/leases/change-status/terminate', {
    rf_lease_id: active,
    end_at: today(),
    deductions: deducting(100.5),
  });
  const { deposit } = platform.company.leases.require(active);
  // The refund falls due in 14 days, so it is now the one entry ahead. The 100.5 riyals deducted
  // are 10,050 halalas.
  expect(ahead()).toMatchObject([{ category: refund.id, amount: deposit - 10_050 }]);
  // The leasing manager is asked because the accounting manager ended the lease, and whoever does
  // so isn't notified.
  const [latest] = notificationsOf(platform.company, known.people.leasingManager);
  expect(latest).toMatchObject({ about: [expect.anything(), active], read: false });
});

// The statuses differ by where the lease is named: a hidden one is 404 in the path and 422 in the
// query. Deleting gives 403, since the right is checked before the lease is looked up.
test("a tenant reads his own lease and nobody else's", async () => {
  const ask = as(createPlatform(), known.people.tenant);
  expect((await ask('GET /rf/leases?is_paginate=1')).data.list).toMatchObject([{ id: active }]);
  expect((await ask(`GET /rf/leases/${ofCompany}`)).status).toBe(404);
  expect((await ask(`DELETE /rf/leases/${active}`)).status).toBe(403);
  expect((await ask(`GET /rf/sub-leases?lease_id=${ofCompany}`)).status).toBe(422);
  expect((await ask(`GET /images/models?model_type=lease&model_id=${ofCompany}`)).status).toBe(422);
});
