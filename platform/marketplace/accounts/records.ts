import type { Context } from 'hono';
import { refuse } from '../../common/answers';
import type { Day } from '../../common/days';
import { tokenOf, userOf } from '../../common/rights';
import { Table } from '../../common/table';
import type { Text } from '../../common/words';

/** Somebody with an account of the marketplace. The company's own people are no members by themselves. */
export type Member = {
  id: number;
  first_name: Text;
  last_name: Text;
  /** As `phoneIn` gives it. No two members have the same. */
  phone_number: string;
  dial_code: string;
  email: string;
  interested: string;
  gender?: string;
  birth_date?: Day;
  national_id?: string;
};

// Notifications go to members and to people by id, so the two keep far apart.
export const marketAccountRecords = () => ({ members: new Table<Member>(900_001) });

/** Names the number too: after a reset of the company another member may get the same id. */
export const tokenFor = ({ id, phone_number }: Member) =>
  `member-${id}-${phone_number}-${crypto.randomUUID()}`;

/** Who asks, for the paths that are open to strangers too. */
export function memberOf(context: Context) {
  const [, id, number] = /^member-(\d+)-(\d+)-/.exec(tokenOf(context)) ?? [];
  const member = context.var.company.members.get(id);
  return member?.phone_number === number ? member : undefined;
}

/** A management token is refused without a 401, which would end that sign-in. */
export function signedInMember(context: Context) {
  const member = memberOf(context);
  if (member) return member;
  if (!userOf(context)) refuse(401, 'Unauthenticated.');
  return refuse(403, ['سجّل الدخول إلى السوق العقاري أولًا', 'Sign in to the marketplace first']);
}
