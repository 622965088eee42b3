/** @jest-environment node */
import { createPlatform } from '../app';
import { as } from '../asking';
import { fromToday } from '../common/days';
import { known } from '../known';
import { leaseStatement, maintenanceReport, ownerStatement } from './statements';

/**
 * One platform serves all the tests below, which only read from it. Refusals go through the
 * routes; the statements are called directly with the company.
 */
const platform = createPlatform();
const { company } = platform;
const { people, requests, units } = known;
/**
 * Wide enough that the period drops nothing, leaving the filter under test to decide.
 */
const always = { date_from: '2000-01-01', date_to: '2100-01-01' };

// The 403 rows lack the right or the role. The 422 rows ask as admin, so they get past the rights
// check and fail on the query: a flag other than 0 or 1, a 30th of February, an unknown date_type.
test.each<[keyof typeof people, string, number]>([
  ['tenant', 'lease-statement?is_active=1', 403],
  ['serviceManager', 'tenant-statement?date_from=2025-01-01&date_to=2025-01-31&is_active=1', 403],
  ['accountingManager', 'maintenance-request?date_from=2025-01-01&date_to=2025-01-31', 403],
  ['tenant', 'performance/financial', 403],
  ['owner', 'performance/leases', 403],
  ['admin', 'lease-statement?is_active=yes', 422],
  ['admin', 'tenant-statement?date_from=2025-02-30&date_to=2025-03-31&is_active=1', 422],
  ['admin', 'performance/requests?date_type=5', 422],
])('%s is refused %s', async (who, path, status) => {
  expect(await as(platform, people[who])(`GET /reports/${path}`)).toMatchObject({ status });
});

test('a lease that has ended is listed only among all statuses', () => {
  // Restricting the tenants to two people makes the exact comparison below possible.
  const rowsOf = (onlyActive: boolean) =>
    leaseStatement(company, { onlyActive, tenants: [people.tenant, people.formerTenant] }).rows;
  const numberOf = (id: number) => company.leases.require(id).contract_number;
  // The first cell of a row is the contract number.
  expect(rowsOf(true).map(([number]) => number)).toEqual([numberOf(known.leases.active)]);
  expect(rowsOf(false).map(([number]) => number)).toContain(numberOf(known.leases.terminated));
});

test("an owner's statement holds the rent of his units in the period, and nobody else's", () => {
  // Cell 2 of a row holds the unit's name, which is how the home is found below.
  const rowsOf = (owner: number, period = always) =>
    ownerStatement(company, { ...period, onlyActive: true, owners: [owner] }).rows;
  const home = company.units.require(units.home).name;
  // Shows that the home does have rows, without which the next check would prove little.
  expect(rowsOf(people.landlord).filter(row => row[2] === home)).not.toEqual([]);
  expect(rowsOf(people.owner).filter(row => row[2] === home)).toEqual([]);
  // The period is reversed, and no day lies both after its start and before its end.
  expect(rowsOf(people.landlord, { date_from: fromToday(400), date_to: fromToday(-400) })).toEqual([]);
});

// Each row gives a filter, a request that must stay and one that must go.
test.each([
  [{ units: [units.home] }, requests.rated, requests.quoteAccepted],
  [{ assignees: [people.professional] }, requests.rated, requests.new],
  [{ tenants: [people.neighbour] }, requests.quoteAccepted, requests.rated],
  [{ statuses: [4] }, requests.canceled, requests.rated],
  [{ categories: [2] }, requests.neighbourhood, requests.new],
  [{ isUrgent: true }, requests.new, requests.neighbourhood],
  [{ isUrgent: false }, requests.neighbourhood, requests.new],
])('requests narrowed by %j', (filter, kept, left) => {
  // The report writes ids as text, so they are turned back into numbers.
  const listed = maintenanceReport(company, { ...always, ...filter }).rows.map(([id]) => Number(id));
  expect(listed).toContain(kept);
  expect(listed).not.toContain(left);
});
