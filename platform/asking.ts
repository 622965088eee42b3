/*
 * Signs a person in once and returns a function that hands requests straight to the platform's
 * fetch, without a network.
 */
import type { Platform } from './app';
import { management } from './common/answers';
import { issueToken } from './common/rights';

/** For tests: asks the platform as one of its people: 'GET /rf/units'. */
export function as({ fetch, company }: Platform, person: number) {
  const { token } = issueToken(company.people.require(person));
  return async (request: string, body?: object) => {
    const [method, path = ''] = request.split(' ');
    // '/rf/units' goes under the management prefix, a path from '/tenancy' under '/api'. Without a
    // body, stringify gives undefined and none is sent.
    const answer = await fetch(
      new Request(`http://localhost${path.startsWith('/tenancy') ? '/api' : management}${path}`, {
        method,
        headers: { Authorization: `Bearer ${token}`, 'X-App-Locale': 'en' },
        body: JSON.stringify(body),
      }),
    );
    return { status: answer.status, ...(await answer.json()) };
  };
}
