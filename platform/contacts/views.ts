import type { Context } from 'hono';
import type { FamilyMemberRecord } from '@/contacts/data/family';
import type { ContactRow } from '@/contacts/data/lists';
import type { Person } from '../accounts/records';
import { personView } from '../accounts/views';
import { say, type Text } from '../common/words';

export const contactRow = (context: Context, person: Person): ContactRow => ({
  ...personView(context, person),
  is_family_member: person.family !== undefined,
  relation: person.family?.relation,
  accepted_invite: person.last_login_at ? 1 : 0,
});

const relations: Text[] = [
  ['أم', 'mother'],
  ['أب', 'father'],
  ['زوجة', 'wife'],
  ['ابن', 'son'],
  ['ابنة', 'daughter'],
];

export const familyView = (context: Context, member: Person): FamilyMemberRecord => ({
  ...personView(context, member),
  relation: say(context, relations[(member.family?.relation ?? 0) - 1] ?? ''),
});
