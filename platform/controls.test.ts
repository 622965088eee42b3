/*
 * Tests the controls through a small Hono app with the interceptor in front of it. `setUp` gives
 * each test its own app, controls and list of stored bodies, so nothing carries over. The units
 * route answers with the number of bodies stored so far, which shows whether and in what order
 * requests were carried out.
 */
import { Hono } from 'hono';
import { createControls } from './controls';

function setUp() {
  const { intercept, controls } = createControls();
  const stored: unknown[] = [];
  const app = new Hono()
    .use('/api/*', intercept)
    .post('/api/api-management/units', async context => context.json(stored.push(await context.req.json())))
    .get('/api/broken', () => {
      throw new Error('broken');
    })
    .onError((_, context) => context.text('', 500));
  const post = async (query = '') =>
    app.request(`/api/api-management/units${query}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: '{"name":"A"}',
    });
  return { ...controls, app, stored, post };
}

// The whole path has to match, which rules out `/unit`. A query asks only for values among those
// sent: `status[]=7` is found beside 6, `page=1` is not.
test.each([
  ['POST /units', 1],
  ['POST /units?page=2&status[]=7', 1],
  ['* /un*', 1],
  ['POST /unit', 0],
  ['GET /units', 0],
  ['POST /units?page=1', 0],
])('%s names %d of the requests', async (request, count) => {
  const { post, requests } = setUp();
  await post('?page=2&status[]=6&status[]=7');
  expect(requests(request)).toHaveLength(count);
});

test('only a lost answer has been carried out, and orders run out, the latest first', async () => {
  const { post, order, stored } = setUp();
  order('POST /units', { lost: 'answer', times: 1 });
  order('POST /units', { lost: 'request', times: 1 });
  order('POST /units', { status: 502, body: '<h1>Bad Gateway', times: 1 });
  // Orders are used up from the latest back: 502, then the lost request, then the lost answer. The
  // third post is stored although its answer is lost, so the fourth answers 2.
  expect(await (await post()).text()).toBe('<h1>Bad Gateway');
  await post();
  expect(stored).toEqual([]);
  await post();
  expect(await (await post()).json()).toBe(2);
});

test('a held answer is overtaken by others until it is released', async () => {
  const { post, hold } = setUp();
  const answers: unknown[] = [];
  const ask = async (query: string) => answers.push(await (await post(query)).json());
  const slow = hold('POST /units?slow=1');
  // Not awaited, since it can't finish before the release. Its body is stored before its answer is
  // held, hence 1 for it and 2 for the one that overtakes.
  const held = ask('?slow=1');
  await slow.arrived;
  await ask('');
  expect(answers).toEqual([2]);
  await slow.release();
  await held;
  expect(answers).toEqual([2, 1]);
});

test('over a poor connection answers overtake each other, and in the same way every time', async () => {
  jest.useFakeTimers();
  const arrivals = async () => {
    const { app, slowDown } = setUp();
    slowDown('a');
    const arrived: string[] = [];
    const ask = async (unit: string) => {
      await app.request(`/api/${unit}`);
      arrived.push(unit);
    };
    for (const unit of 'abcd') void ask(unit);
    // Delays run from 300 to 1800 ms: at 299 none can have arrived, and 1501 more reach the upper
    // end.
    await jest.advanceTimersByTimeAsync(299);
    expect(arrived).toEqual([]);
    await jest.advanceTimersByTimeAsync(1501);
    return arrived;
  };
  const order = await arrivals();
  expect(order).toHaveLength(4);
  expect(order).not.toEqual([...'abcd']);
  expect(await arrivals()).toEqual(order);
  jest.useRealTimers();
});

test('what is unknown or breaks is a fault, even under an order', async () => {
  const { app, post, order, faults } = setUp();
  order('GET /units', { status: 200 });
  await post();
  // No route but the interceptor matches this GET, and the ordered 200 doesn't hide that.
  await app.request('/api/api-management/units');
  await app.request('/api/broken');
  expect(faults).toEqual(['GET /api/api-management/units is unknown', 'GET /api/broken: Error: broken']);
});
