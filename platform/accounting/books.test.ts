/** @jest-environment node */
import { createPlatform } from '../app';
import { as } from '../asking';
import { addMonths, today } from '../common/days';
import { known } from '../known';
import { rentsOf } from '../leasing/records';
import { billLease, duesOfLease, netOf, sumOf } from './records';

/**
 * One platform serves all the tests, so what one of them records is still there for the next.
 */
const platform = createPlatform();
const { company } = platform;
const { accountingManager, tenant, neighbour } = known.people;
const { partlyPaid } = known.transactions;
const staff = as(platform, accountingManager);

test('the instalments of a lease add up to its rents, and end when the tenant has left', () => {
  // The id of 0 keeps the new rows apart from the lease's own, and without a deposit only rents
  // are summed. A year of 1,000,001 halalas doesn't divide by 12: eleven instalments take 83,333
  // each and the first takes 83,338.
  const lease = { ...company.leases.require(known.leases.ofCompany), id: 0, rent: 1_000_001, deposit: 0 };
  const billed = billLease(company, { ...lease, paymentsAYear: 12 });
  expect(sumOf(billed, netOf)).toBe(sumOf(rentsOf(lease), rent => rent));
  expect(billed.at(-1)?.due_on).toBe(addMonths(lease.start_date, 12 * lease.years - 1));
  expect(duesOfLease(company, known.leases.terminated).filter(({ due_on }) => due_on > today())).toEqual([]);
});

test("residents read their own books and nobody else's", async () => {
  for (const path of [
    `/transactions/${partlyPaid}`,
    `/transactions/${partlyPaid}/payments`,
    `/payments/${known.payment}`,
    `/transaction-invoice-download/${partlyPaid}`,
  ]) {
    const answers = await Promise.all([tenant, neighbour].map(person => as(platform, person)(`GET ${path}`)));
    // The path is part of the comparison so that a failure names it.
    expect([path, ...answers.map(({ status }) => status)]).toEqual([path, 200, 404]);
  }
  for (const path of [`/rf/transactions?user_id=${tenant}`, `/contacts/${tenant}/transactions`]) {
    expect((await as(platform, neighbour)(`GET ${path}`)).data).toEqual([]);
  }
  const remind = async (person: number) => {
    const body = { transaction_id: partlyPaid, method_type: 'notification' };
    return (await as(platform, person)('POST /contacts/send-reminder', body)).status;
  };
  // The id comes in the body here, so the neighbour gets a refused field (422) and not a missing
  // record (404).
  expect([await remind(tenant), await remind(neighbour)]).toEqual([200, 422]);
});

test('a payment is above zero and at most the rest, and sums have no tails', async () => {
  const pay = (amount: string, ask = staff) =>
    ask(`POST /transactions/${partlyPaid}/payments`, {
      method: { id: 2 },
      amount,
      paid_at: today(),
      details: '',
    });
  // Of the seeded 1,150 riyals 400 are paid, so 750.01 is one halala more than what is left. The
  // others already fail in `amountIn`.
  for (const amount of ['750.01', '0', '-1', '0.001', '1e2']) {
    expect([amount, Object.keys((await pay(amount)).errors)]).toEqual([amount, ['amount']]);
  }
  // The amount itself would do; what the tenant lacks is the right to record payments.
  expect((await pay('1', as(platform, tenant))).status).toBe(403);
  await pay('0.1');
  await pay('0.2');
  // In floating point 0.1 + 0.2 is 0.30000000000000004; counted in halalas it is 30. The sums also
  // show that the refused payments left nothing behind.
  expect((await staff(`GET /transactions/${partlyPaid}`)).data).toMatchObject({ paid: 400.3, left: 749.7 });
});
