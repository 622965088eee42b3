/** @jest-environment node */
import { createPlatform } from './app';
import { as } from './asking';
import { addMonths, dayOf, fromToday, today } from './common/days';
import { halalas, percentOf, riyals } from './common/money';
import { createCompany, resetCompany } from './company';
import { known } from './known';
import { awaitsMoveOut, holdsUnits, leaseStatusOf } from './leasing/records';
import { notificationsOf } from './notifications/records';

/**
 * Gives back each value that has come up before, so an empty result means that all are different:
 * [5, 7, 5, 5] gives [5, 5]. `seen.add` returns the set, which is truthy, so a first sighting is
 * noted and left out in the same step. A repeated `undefined` counts as a repeat too.
 */
const twice = <Value>(values: Value[]) => {
  const seen = new Set<Value>();
  return values.filter(value => seen.has(value) || !seen.add(value));
};

// The clock is mocked in one of the tests. Without this its fixed time would leak into those that
// run after it.
afterEach(() => jest.restoreAllMocks());

// Checks a freshly seeded company as a whole, by gathering every id that the records below name
// and looking each one up in its own table.
test('records name only records that exist, and what must be unique is', () => {
  const company = createCompany();
  const { people, units, leases, files, communities, buildings, tenantCompanies } = company;
  const places = [...communities.all(), ...buildings.all()];
  const references = {
    people: [
      ...units.all().map(({ owner }) => owner),
      ...leases.all().flatMap(({ tenant, dealOwner }) => [tenant, dealOwner]),
      ...people.all().map(({ family }) => family?.head),
      ...tenantCompanies.all().map(({ primaryUser }) => primaryUser),
    ],
    units: leases.all().flatMap(lease => lease.units),
    files: [
      ...units.all().flatMap(unit => [...unit.photos, ...unit.plans, ...unit.documents]),
      ...places.flatMap(place => [...place.images, ...place.documents]),
      ...people.all().flatMap(({ documents }) => documents),
    ],
  };
  // An `undefined` id is a reference left open and passes. The table's name stands on both sides
  // of the comparison, so that a failure shows which table lacks the ids.
  for (const [name, table] of Object.entries({ people, units, files })) {
    const ids = references[name as keyof typeof references];
    expect([name, ids.filter(id => id !== undefined && !table.get(id))]).toEqual([name, []]);
  }
  // A notification carries the table itself next to the id, so it can be looked up without knowing
  // its kind.
  expect(company.notifications.filter(({ about: [table, id] }) => !table.get(id))).toEqual([]);

  // A unit may be held by one running lease at most, and no tenant of such a lease may be
  // deactivated.
  const running = leases.filter(holdsUnits);
  expect(twice(running.flatMap(lease => lease.units))).toEqual([]);
  expect(running.filter(({ tenant }) => !people.require(tenant).isActive)).toEqual([]);
  // Some tenants may have several leases, but few: 100 running leases need at least 91 different
  // tenants.
  expect(new Set(running.map(({ tenant }) => tenant)).size).toBeGreaterThan(running.length * 0.9);
  expect(twice(people.all().map(person => person.phone_number))).toEqual([]);
  expect(twice(people.all().map(person => person.national_id))).toEqual([]);
  expect(units.all()).toHaveLength(12_000);
});

// The times are hard ones for date arithmetic: seconds into a new year, the last minute of a leap
// day, and the 31st before a month of 30 days. They carry no offset, so they are read in the local
// time zone.
test.each(['2027-01-01T00:00:05', '2028-02-29T23:59:00', '2031-08-31T12:00:00'])(
  'the known stories hold at %s, and nothing has happened in the future',
  time => {
    // The clock has to be set before the company is created, so that seeding and the checks after
    // it see the same moment.
    const now = Date.parse(time);
    jest.spyOn(Date, 'now').mockReturnValue(now);
    const company = createCompany();
    const { leases, people, notifications } = company;

    // All of `known.leases` is compared, so a lease added there needs its status here as well. A
    // lease that ends soon has the same status as an active one, 31.
    const statuses = Object.entries(known.leases).map(([name, id]) => [
      name,
      leaseStatusOf(leases.require(id)).id,
    ]);
    expect(Object.fromEntries(statuses)).toEqual({
      active: 31,
      new: 30,
      endingSoon: 31,
      ofCompany: 31,
      expired: 32,
      terminated: 33,
    });
    // Expired is a matter of dates only: this lease has status 32 while the move-out is still to
    // come.
    expect(awaitsMoveOut(leases.require(known.leases.expired))).toBe(true);

    const records = [...leases.all(), ...people.all(), ...notifications.all()];
    // The negated comparison also reports a record whose `created_at` is missing, which
    // `created_at > now` would let through, as a comparison with `undefined` is false either way.
    expect(records.filter(({ created_at }) => !(created_at <= now))).toEqual([]);
    const news = notificationsOf(company, known.people.manager).map(({ created_at }) => dayOf(created_at));
    expect(news).toEqual(expect.arrayContaining([today(), fromToday(-1)]));
    expect(news.length).toBeGreaterThan(30);
  },
);

// The test changes only the lease's end and the unit's owner. The new status, the missing tenant,
// the count of vacant units and the resident's loss of access must all follow from these.
test('a unit follows its lease and its owner, for staff and residents alike', async () => {
  const platform = createPlatform();
  const { admin, tenant, owner } = known.people;
  const [staff, resident] = [as(platform, admin), as(platform, tenant)];
  const home = `GET /rf/units/${known.units.home}`;
  // A function, as the total is needed twice, before and after the lease ends.
  const vacant = async () => (await staff('GET /rf/units/?is_paginate=1&status[]=26')).data.paginator.total;

  // An array in `toMatchObject` must match in length as well, so the resident sees this one unit
  // and no other.
  expect((await resident('GET /rf/units')).data).toMatchObject([{ id: known.units.home }]);
  expect((await resident(home)).data).toMatchObject({
    status: { id: 24 },
    tenant: { id: tenant },
    lease: { id: known.leases.active },
  });
  // To an owner who has no part in it, the unit answers as if it did not exist.
  expect((await as(platform, owner)(home)).status).toBe(404);

  // Has to be counted while the lease still runs, or the rise by one below could not be seen.
  const before = await vacant();
  platform.company.leases.require(known.leases.active).actual_end_at = today();
  await staff(`POST /properties/${known.units.home}/unassign-owner`);
  expect((await staff(home)).data).toMatchObject({ status: { id: 26 }, tenant: null, owner: null });
  expect(await vacant()).toBe(before + 1);
  expect((await resident(home)).status).toBe(404);
});

// With `is_paginate=1` the paging comes inside `data`. With a page alone the rows are `data`
// themselves and the paging is `meta`. With `is_paginate=0` all rows come at once. Twenty
// communities at ten a page make two pages.
test('a list takes the form that is asked for, and finds words of either language', async () => {
  const staff = as(createPlatform(), known.people.admin);
  const paging = { current_page: 2, last_page: 2, total: 20 };
  expect((await staff('GET /rf/communities?is_paginate=1&page=2')).data.paginator).toEqual(paging);
  expect(await staff('GET /rf/communities?page=2')).toMatchObject({ data: { length: 10 }, meta: paging });
  expect((await staff('GET /rf/buildings?is_paginate=0')).data).toHaveLength(300);
  expect((await staff('GET /rf/buildings?rf_community_id=1')).data).toHaveLength(15);
  // The word sent is Arabic while the name in the answer is English, so the search has to look at
  // both wordings.
  expect((await staff('GET /rf/communities?search=الياسمين')).data).toMatchObject([
    { name: 'Al Yasmin Oasis' },
  ]);
});

// A missing right gives 403, a record that can't be found 404, and a deactivated person 401. Only
// a path that no route serves is noted in `faults`, which is why the list is still empty after the
// first two.
test('rights, deactivation and unknown paths are each refused in their own way', async () => {
  const platform = createPlatform();
  const tenant = as(platform, known.people.tenant);
  expect((await tenant('POST /rf/modules/change-status/1')).status).toBe(403);
  expect((await tenant('GET /rf/units/99999')).status).toBe(404);
  expect(platform.faults).toEqual([]);
  await tenant('GET /rf/nothing');
  expect(platform.faults).toHaveLength(1);

  // The same client is used before and after, so the flag has to be read on each request and not
  // just at sign-in.
  platform.company.people.require(known.people.tenant).isActive = false;
  expect((await tenant('GET /tenancy/api/me')).status).toBe(401);
  const phone = { phone_number: '500000005', phone_country_code: 'SA' };
  expect(await tenant('POST /tenancy/send-verification', phone)).toMatchObject({
    status: 422,
    errors: { phone_number: ['This account has been deactivated'] },
  });
});

test('visitor requests are narrowed to a person or a lease, kept from neighbours, and move on only once', async () => {
  const platform = createPlatform();
  const { admin, leasingManager, tenant, neighbour } = known.people;
  const { waiting, approved, checkedIn } = known.visitorRequests;
  const path = '/rf/users/visitor-access';

  // Narrowing by the tenant and by his lease must lead to the same four requests.
  for (const whose of [`user_id=${tenant}`, `rf_lease_id=${known.leases.active}`]) {
    const { data } = await as(
      platform,
      leasingManager,
    )(`GET ${path}?is_paginate=1&active_requests=1&${whose}`);
    const ids = data.list.map(({ id }: { id: number }) => id);
    // `sort` without a comparator compares numbers as text, and the expected ids stand in that
    // order.
    expect(ids.sort()).toEqual([known.visitorRequests.new, waiting, approved, checkedIn]);
  }

  const statusOf = async (person: number, type: string) =>
    (await as(platform, person)(`POST ${path}/${waiting}/${type}`, {})).status;
  // The neighbour can't find the request, the tenant finds it but may not approve it, and check-in
  // is not possible while it is waiting. None of the three may change it, or the rejection that
  // follows would not give 200.
  expect(await statusOf(neighbour, 'cancel')).toBe(404);
  expect(await statusOf(tenant, 'approve')).toBe(403);
  expect(await statusOf(admin, 'check-in')).toBe(422);
  // The calls run from left to right. The rejection settles the request, so the approval after it
  // gets 422.
  expect([await statusOf(admin, 'reject'), await statusOf(admin, 'approve')]).toEqual([200, 422]);
});

// `visitor_car_access` is not among the sent rules. It is set beforehand, so that a save which
// replaced the settings instead of merging into them would lose it.
test('saved visitor settings leave the rule for cars as it is', async () => {
  const platform = createPlatform();
  platform.company.visitorSettings.visitor_car_access = true;
  const [staff, resident] = [as(platform, known.people.admin), as(platform, known.people.tenant)];
  const rules = {
    visitor_access_enabled: true,
    daily_visitor_limit: 'no_limit',
    custom_capacity: 3,
    visitor_id_number_state: 'optional',
    request_approval: false,
  };
  expect((await resident('POST /rf/visitor-settings', rules)).status).toBe(403);
  await staff('POST /rf/visitor-settings', rules);
  expect((await resident('GET /rf/visitor-settings')).data).toEqual({ ...rules, visitor_car_access: true });
});

// Only the leases are removed, and the notifications are left alone. `notificationsOf` must itself
// leave out those whose record is gone.
test('a notification goes with its record', () => {
  const company = createCompany();
  const ofLeases = (person: number) =>
    notificationsOf(company, person).filter(({ notify_type }) => notify_type === 'lease');
  expect(ofLeases(known.people.tenant)).toEqual([]);
  expect(ofLeases(known.people.leasingManager)).not.toEqual([]);
  company.leases.remove(...company.leases.all());
  expect(ofLeases(known.people.leasingManager)).toEqual([]);
});

test('a reset leaves the founder alone in an empty company', async () => {
  const platform = createPlatform();
  const { company } = platform;
  const { accountAdmin, admin } = known.people;
  // Both clients are made before the reset, so the other one comes back with a token for a person
  // who is no longer there and gets 401.
  const [founder, other] = [as(platform, accountAdmin), as(platform, admin)];
  resetCompany(company, company.people.require(accountAdmin));

  expect([...company.leases.all(), ...company.files.all(), ...company.notifications.all()]).toEqual([]);
  expect(company.people.all()).toHaveLength(1);
  expect((await founder('GET /rf/units?is_paginate=1')).data.list).toEqual([]);
  expect((await founder('GET /rf/modules')).data).toHaveLength(4);
  expect((await other('GET /tenancy/api/me')).status).toBe(401);
});

// Reads the first row without checking for one, so an empty list fails the test too.
test.each([1, 2, 3])('the lease that heads expiring list %i has its dues', async type => {
  const ask = as(createPlatform(), known.people.admin);
  const { data } = await ask(`GET /dashboard/require-attentions/expiringLeases?type=${type}&page=1`);
  expect((await ask(`GET /rf/leases/${data[0].id}`)).data.transactions).not.toEqual([]);
});

test('money has no tails, and months keep to their days', () => {
  // As plain numbers, 0.1 + 0.2 gives 0.30000000000000004. Counted in hundredths it is 10 + 20 =
  // 30, which is 0.3 exactly.
  expect(riyals(halalas(0.1) + halalas('0.2'))).toBe(0.3);
  // 1.005 * 100 comes out just below 100.5 in floating point, so simple rounding would give 100
  // and not 101.
  expect([halalas(1.005), halalas('19.99'), halalas(-2.5), halalas(12)]).toEqual([101, 1999, -250, 1200]);
  // Halves go up: 15% of 1010 is 151.5 and becomes 152, and 1.15% of 5000 is 57.5 and becomes 58.
  expect([percentOf(1010, 15), percentOf(5000, 1.15)]).toEqual([152, 58]);
  // A day that the target month lacks becomes its last day, and going back two months from January
  // crosses into the year before.
  expect([addMonths('2028-01-31', 1), addMonths('2027-01-15', -2)]).toEqual(['2028-02-29', '2026-11-15']);
});
