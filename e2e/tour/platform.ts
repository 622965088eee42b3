import BrandConfig from '@/core/config/tenant';
import type { SessionUser } from '@/core/store/userState';
import { known } from '../../platform/known';
import { fault } from './faults';
import { withNulls } from './nulls';
import { network, outside, platformAddress } from './phone/network';

export type Person = keyof typeof known.people;

export const phoneOf = (person: Person) => platform.company.people.require(known.people[person]).phone_number;

export const code = '1234';

/** Without these nobody would be let in, or find a tab. */
const wholePaths = /\/(send-verification|login|rf\/modules)$/;
const wholeInUser = [
  'role',
  'permissions',
  'privacy_policy_accepted',
  'visitor_access_enabled',
  'handover_enabled',
] as const;

function nulledAnswer(path: string, text: string) {
  if (wholePaths.test(path)) return text;
  const { code, message, ...body } = JSON.parse(text);
  const nulled = withNulls(body) as typeof body;
  if (path.endsWith('/me')) for (const name of wholeInUser) nulled.data[name] = body.data[name];
  return JSON.stringify({ code, message, ...nulled });
}

/** The platform of this visit, with what it has been sent. */
export let platform = outside.createPlatform();

export type Change = (typeof platform.received)[number];

/** What a visit's steps have changed, or tried to. */
export const changes = {
  areWatched: false,
  sent: [] as Change[],
  isRefused: (_index: number) => false,
};

/** Sent by POST, and yet it only asks, or signs in or out. */
const changesNothing = /\/(send-verification|login|logout|(check-)?validate)$/;

let isChanged = false;

/** Puts a platform that no earlier visit has changed at the phone's other end. */
export function connect({ nulls, mayBeRefused }: { nulls: boolean; mayBeRefused?: boolean }) {
  if (isChanged) platform = outside.createPlatform();
  isChanged = false;
  platform.received.length = 0;
  platform.answerNormally();
  Object.assign(changes, { areWatched: false, sent: [], isRefused: () => false });

  network.answer = async request => {
    const { method, url } = request;
    const path = url.replace(platformAddress, '').replace(/\?.*/, '');
    isChanged ||= method !== 'GET' && !wholePaths.test(path);

    const isChange = changes.areWatched && method !== 'GET' && !changesNothing.test(path);
    const isRefused = isChange && changes.isRefused(changes.sent.length);
    if (isRefused) platform.order('*', { status: 400, times: 1 });
    const response = await platform.fetch(request);
    if (isChange) changes.sent.push(...platform.received.slice(-1));
    const { status } = response;
    const headers = Object.fromEntries([...(response.headers as unknown as [string, string][])]);
    const text = await response.text();

    const [problem] = platform.faults.splice(0);
    if (!url.startsWith(platformAddress)) fault(`${method} ${url} goes past the platform.`);
    else if (problem) fault(`The platform: ${problem}.`);
    // Or a row with a wrong id would pass on its screen's failure view.
    else if (status >= 400 && !nulls && !mayBeRefused) fault(`${method} ${path} is refused: ${text}`);

    const hasRecords = response.ok && path.startsWith('/api/') && headers['content-type']?.includes('json');
    return { status, headers, text: nulls && hasRecords ? nulledAnswer(path, text) : text };
  };
}

/** Asks the platform past the application. Without a body it reads. */
export async function call<Data>(url: string, token?: string, body?: object) {
  const { text } = await network.answer(
    new outside.Request(url, {
      method: body ? 'POST' : 'GET',
      headers: {
        'Content-Type': 'application/json',
        'X-App-Locale': 'ar',
        ...(token && { Authorization: `Bearer ${token}` }),
      },
      body: JSON.stringify(body),
    }),
  );
  return (JSON.parse(text) as { data: Data }).data;
}

/** What the phone would have stored after this person's sign-in. */
export async function sessionOf(person: Person) {
  const tenancy = `${BrandConfig.baseURL}/tenancy`;
  const number = { phone_number: phoneOf(person), phone_country_code: { id: 'SA' } };
  const { vid } = await call<{ vid: string }>(`${tenancy}/send-verification`, undefined, number);
  const signIn = { ...number, vid, code, device_id: 'tour' };
  const { token } = await call<{ token: string }>(`${tenancy}/login`, undefined, signIn);
  const data = await call<SessionUser>(`${tenancy}/api/me`, token);
  return { access_token: token, data, subdomain: BrandConfig.apiTenent };
}
