import type { Context, MiddlewareHandler } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { matchedRoutes } from 'hono/route';
import { createDice } from './common/dice';

type Received = {
  method: string;
  /** Without `/api`, `/api-management` and a last slash. */
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  body: unknown;
};

/** What a test orders in place of the platform's own answer: for so many `times`, or until it is taken back. */
type Order = { times?: number } & (
  | {
      status: number;
      /** A text goes out as it is, like a proxy's page; anything else as JSON. */
      body?: unknown;
    }
  | {
      /** The connection breaks before the platform has done anything, or after it has done everything. */
      lost: 'request' | 'answer';
    }
);

/** The message of an ordered answer that has no body of its own. */
export const orderedMessage = 'Ordered by a test.';

const shortPath = (path: string) => path.replace(/^\/api(\/api-management)?(?=\/)/, '').replace(/\/$/, '');

/**
 * Requests are named by method and short path: 'POST /rf/units'. A star stands for anything, and a query names
 * values that must be among those sent: 'GET /rf/units/*', 'GET /notifications?page=2', '*'.
 */
function named(request: string) {
  const [line = '', query] = request.split('?');
  const pattern = line.replace(/\/.*/, shortPath).replaceAll('.', '\\.').replaceAll('*', '.*');
  const values = [...new URLSearchParams(query)];
  return (sent: Received) =>
    new RegExp(`^${pattern}$`).test(`${sent.method} ${sent.path}`) &&
    values.every(([name, value]) => [sent.query[name]].flat().includes(value));
}

/** Values by name, those with one name in a list. */
function byName<Value>(entries: [string, Value][]) {
  const values: Record<string, Value | Value[]> = {};
  for (const [name] of entries) {
    const all = entries.filter(([other]) => other === name).map(([, value]) => value);
    values[name] = all.length > 1 ? all : (all[0] as Value);
  }
  return values;
}

async function bodyIn({ req }: Context): Promise<unknown> {
  const type = req.header('Content-Type') ?? '';
  if (type.includes('json')) return req.json().catch(() => undefined);
  if (!type.includes('form-data')) return undefined;
  return req.formData().then(
    form => byName([...form.entries()]),
    () => undefined,
  );
}

function answerOf(order: Order) {
  // A browser sends a request again when its socket is merely closed. What it can't unpack, it gives up.
  if ('lost' in order) return new Response('lost', { headers: { 'Content-Encoding': 'gzip' } });
  const { status, body = { message: orderedMessage } } = order;
  if (typeof body !== 'string') return Response.json(body, { status });
  return new Response(body || null, { status, headers: { 'Content-Type': 'text/html; charset=utf-8' } });
}

function signal() {
  let give = () => {};
  const given = new Promise<void>(resolve => {
    give = resolve;
  });
  return { give, given };
}

/** How tests see what the platform is sent, and decide what it answers and when. */
export function createControls() {
  const received: Received[] = [];
  const faults: string[] = [];
  let orders: { matches: (sent: Received) => boolean; order: Order; left: number }[] = [];
  const holds = new Set<{ matches: (sent: Received) => boolean; wait: () => Promise<void> }>();
  let connection: string | undefined;

  /** The answer's own delay, however many others are under way. */
  function delay({ method, path }: Received) {
    if (!connection) return;
    const turn = received.filter(other => other.method === method && other.path === path).length;
    const ms = createDice(`${connection} ${method} ${path} ${turn}`).between(300, 1800);
    return new Promise(resolve => setTimeout(resolve, ms));
  }

  const intercept: MiddlewareHandler = async (context, next) => {
    const { req } = context;
    const sent: Received = {
      method: req.method,
      path: shortPath(req.path),
      query: byName([...new URL(req.url).searchParams]),
      headers: req.header(),
      body: await bodyIn(context),
    };
    received.push(sent);
    const delayed = delay(sent);
    const line = `${req.method} ${req.path}`;
    if (matchedRoutes(context).every(({ method }) => method === 'ALL')) faults.push(`${line} is unknown`);

    const holding = [...holds].filter(({ matches }) => matches(sent));
    const ordered = orders.find(({ matches, left }) => left > 0 && matches(sent));
    if (ordered) ordered.left -= 1;
    const order = ordered?.order;

    if (!order || ('lost' in order && order.lost === 'answer')) await next();
    if (context.error && !(context.error instanceof HTTPException)) faults.push(`${line}: ${context.error}`);
    await Promise.all([delayed, ...holding.map(({ wait }) => wait())]);
    if (order) {
      // Without this the new answer would take over the headers of the platform's own.
      context.res = undefined;
      context.res = answerOf(order);
    }
  };

  const controls = {
    /** Every request to the interfaces, in order. */
    received,
    /** Requests that the platform has no route for, or that broke it. */
    faults,
    requests: (request: string) => received.filter(named(request)),

    /** Of several orders for a request, the latest holds. */
    order(request: string, order: Order) {
      orders.unshift({ matches: named(request), order, left: order.times ?? Number.POSITIVE_INFINITY });
    },
    answerNormally() {
      orders = [];
    },

    /**
     * From now on every answer comes 0.3 to 1.8 seconds late, as over a poor connection, and some overtake others.
     * They do so in the same way whenever the connection has the same name.
     */
    slowDown(name: string) {
      connection = name;
    },

    /** From now on such requests are carried out, but their answers wait until they are released. */
    hold(request: string) {
      const [arrival, release] = [signal(), signal()];
      const hold = {
        matches: named(request),
        wait() {
          arrival.give();
          return release.given;
        },
      };
      holds.add(hold);
      return {
        /** The first such request has arrived. */
        arrived: arrival.given,
        /** Waits for that, and lets the answers go. */
        async release() {
          await arrival.given;
          holds.delete(hold);
          release.give();
        },
      };
    },
  };

  return { intercept, controls };
}
