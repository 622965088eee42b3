/** @jest-environment node */
import { createPlatform } from '../app';
import { as } from '../asking';
import { known } from '../known';
import { notificationsOf } from '../notifications/records';
import { requestStatuses, statusOf } from './records';

const { people, requests } = known;

// What is refused changes nothing, so these share one company.
const unchanged = createPlatform();

/**
 * Borrowed from an existing request, so that the rows that send photos fail because of the person
 * or the status, and not for want of a photo.
 */
const photo = unchanged.company.requests.require(requests.new).attachments;
/**
 * The sum is right as it stands: fees of 100, no further lines, a total of 100. The row that
 * lowers the total to 90 expects 422 for that reason.
 */
const quotation = { service_fees: '100', total_fees: 100, spare_parts: [], additional_fees: [] };

// 403 stands for a person who has no way into that status at all, 409 for the right person at the
// wrong moment, and 422 for a body that won't do. An admin can't complete `new`, for instance,
// because completing exists just for requests to the management.
test.each<[keyof typeof people, string, keyof typeof requests, object, number]>([
  ['admin', 'accept', 'assigned', {}, 403],
  ['professional', 'accept', 'new', {}, 403],
  ['professional', 'accept', 'accepted', {}, 409],
  ['professional', 'start', 'assigned', { before_starting: photo }, 409],
  ['professional', 'start', 'accepted', {}, 422],
  ['admin', 'start', 'new', { before_starting: photo }, 403],
  ['professional', 'quoteRaised', 'started', { ...quotation, total_fees: 90 }, 422],
  ['professional', 'quoteAccept', 'quoteRaised', {}, 403],
  ['landlord', 'quoteAccept', 'quoteRaised', {}, 403],
  ['professional', 'resolved', 'quoteRaised', { after_completing: photo }, 409],
  ['professional', 'canceled', 'assigned', { reason: 'No time' }, 409],
  ['tenant', 'canceled', 'quoteRaised', { reason: 'Too dear' }, 409],
  ['tenant', 'canceled', 'toManager', { reason: 'Settled' }, 403],
  ['admin', 'canceled', 'rated', { reason: 'Too late' }, 409],
  ['admin', 'complete', 'new', { reason: '' }, 403],
])('%s may not send "%s" for the request "%s" with %j', async (who, type, name, body, status) => {
  const rf_request_id = requests[name];
  // The copy is needed because steps change the stored request in place. Without it, the last
  // expectation would compare the object with itself and could not fail.
  const before = structuredClone(unchanged.company.requests.require(rf_request_id));
  const answer = await as(unchanged, people[who])(`POST /rf/requests/change-status/${type}`, {
    rf_request_id,
    ...body,
  });
  // In this pattern \w matches Latin letters, digits and the underscore but no Arabic letters, so
  // an answer in Arabic alone might not pass.
  expect(answer).toMatchObject({ status, message: expect.stringMatching(/\w/) });
  expect(unchanged.company.requests.require(rf_request_id)).toEqual(before);
});

test('everybody lists what is theirs, and a professional never reads the code', async () => {
  const listed = async (who: number, query = '') => {
    const { data } = await as(unchanged, who)(`GET /rf/users/requests/?is_paginate=1&${query}`);
    // Without a comparator, `sort` compares the ids as text. The expected lists below have to be
    // written in that order.
    return data.list.map(({ id }: { id: number }) => id).sort();
  };
  const { quoteAccepted, quoteRejected, quoteRaised, started } = requests;
  expect(await listed(people.neighbour)).toEqual([quoteRejected, quoteAccepted]);
  expect(await listed(people.landlord)).toEqual([requests.accepted]);
  // Repeated parameters of one name widen the search, while different names narrow it: either
  // category will do, but the status must fit as well.
  expect(await listed(people.tenant, 'rf_category_id[]=1&rf_category_id[]=4&rf_status_id[]=1')).toEqual([
    requests.toManager,
    requests.new,
  ]);
  expect(await listed(people.tenant, 'query=LEAK')).toEqual([quoteRaised]);
  expect(
    await listed(people.leasingManager, `rf_lease_id=${known.leases.ofCompany}&active_requests=1`),
  ).toEqual([started]);
  expect(await listed(people.professional, `rf_unit_id=${known.units.office}`)).toEqual([started]);

  const codeFor = async (who: number) =>
    (await as(unchanged, who)(`GET /rf/users/requests/${quoteRaised}`)).data.confirmation_code;
  // Four digits, the first of them not 0. The template turns the code into text, whichever type it
  // arrives in.
  expect(`${await codeFor(people.tenant)}`).toMatch(/^[1-9]\d{3}$/);
  expect(await codeFor(people.professional)).toBeNull();
});

test('an answer reaches the professional, and a rating counts once', async () => {
  // The steps below change requests, so this test needs a platform of its own and leaves the
  // shared one as it was.
  const platform = createPlatform();
  const tenant = as(platform, people.tenant);
  // The tenant takes this step himself, and whoever takes a step isn't told of it. The news
  // therefore has to turn up with the professional.
  await tenant('POST /rf/requests/change-status/quoteRejected', { rf_request_id: requests.quoteRaised });
  expect(notificationsOf(platform.company, people.professional)[0]).toMatchObject({
    title: [expect.any(String), 'Quotation rejected'],
    about: [expect.anything(), requests.quoteRaised],
  });

  const rating = { rf_request_id: requests.unrated, user_id: people.professional, rate: 1, tags: [] };
  const details = async () => (await tenant(`GET /rf/users/requests/${requests.unrated}`)).data;
  // Read before the rating is sent, to have a rate to compare with. A single star should pull it
  // down.
  const { assignee } = await details();
  // The neighbour tries first, so that an existing rating can't be the cause of his refusal.
  expect((await as(platform, people.neighbour)('POST /rf/users/rates', rating)).status).toBe(403);
  expect((await tenant('POST /rf/users/rates', rating)).status).toBe(200);
  expect((await tenant('POST /rf/users/rates', rating)).status).toBe(409);
  expect((await details()).assignee.rate).toBeLessThan(assignee.rate);
});

test('a professional cancels his own work, and hears when a job has gone to another', async () => {
  const platform = createPlatform();
  // Work that has started may be canceled by its professional, whereas one that is merely assigned
  // to him gave 409 in the table above.
  const cancellation = { rf_request_id: requests.started, reason: 'No time' };
  const professional = as(platform, people.professional);
  expect((await professional('POST /rf/requests/change-status/canceled', cancellation)).status).toBe(200);

  const admin = as(platform, people.admin);
  const rf_request_id = requests.new;
  const { data } = await admin(
    `GET /rf/users/requests/professionals?is_paginate=1&rf_request_id=${rf_request_id}`,
  );
  // The order matters: the second assignment takes the job away from the first professional, and
  // just that change sends the message. The calls must also run one after the other.
  for (const assignee_id of [people.professional, data.list.at(-1).id]) {
    await admin('POST /rf/requests/change-status/assigned', { rf_request_id, assignee_id });
  }
  // The message to the former professional goes out before the step is announced, and the
  // announcement reaches the new one instead. So it is still at the top of the former's list.
  expect(notificationsOf(platform.company, people.professional)[0]?.type).toBe('ReAssignRequestNotification');
});

test('just after midnight there are requests in every status, and their steps lie in order and behind', () => {
  const now = Date.parse('2027-01-01T00:00:05');
  // The company has to be built while the clock is stopped, as its requests are dated then. The
  // clock is released before the expectations, so a failure can't leave it stopped.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  const all = createPlatform().company.requests.all();
  clock.mockRestore();

  expect(new Set(all.map(statusOf))).toEqual(new Set(Object.keys(requestStatuses)));
  // The last moment has no successor and is compared with `now`, which catches steps in the
  // future. Equal moments count as in order.
  const isInOrder = (moments: number[]) => moments.every((at, index) => at <= (moments[index + 1] ?? now));
  expect(all.filter(({ history }) => !isInOrder(history.map(({ at }) => at)))).toEqual([]);
});
