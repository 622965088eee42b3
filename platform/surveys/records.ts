import type { QuestionType } from '@/engagement/surveys/data/questions';
import { headOf, isResident, type Person, type Role, staffRoles } from '../accounts/records';
import { type Moment, written } from '../common/days';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { notify } from '../notifications/records';
import { holdersOf, isInScope, type Scope } from '../properties/records';

export type Question = {
  id: number;
  type: QuestionType;
  title: Text;
  hint?: Text;
  options?: readonly Text[];
};

/** One answer for each question, in their order. */
type Reply = { person: number; at: Moment; answers: (readonly Text[])[] };

export type Survey = {
  id: number;
  title: Text;
  description: Text;
  questions: Question[];
  /** "YYYY-MM-DD HH:mm", on the wall. */
  start_date: string;
  end_date: string;
  send_to: keyof typeof rolesOf | 'all';
  /** Whose people get it. One for all has none. */
  places?: Scope;
  replies: Reply[];
};

const rolesOf = { manager: staffRoles, owner: ['Owners'], tenant: ['Tenants'] } satisfies Record<
  string,
  readonly Role[]
>;

export const surveyRecords = () => ({ surveys: new Table<Survey>() });

/** Questions have the ids that follow a thousand times their survey's. */
export function addSurvey(
  { surveys }: Company,
  {
    questions,
    ...fields
  }: Omit<Survey, 'id' | 'questions' | 'replies'> & { questions: Omit<Question, 'id'>[] },
) {
  const survey = surveys.add({ ...fields, questions: [], replies: [] });
  survey.questions = questions.map((question, index) => ({ ...question, id: survey.id * 1000 + index + 1 }));
  return survey;
}

export const hasBegun = ({ start_date }: Survey) => start_date <= written(Date.now());
export const isClosed = ({ end_date }: Survey) => end_date < written(Date.now());
export const isAnsweredBy = ({ replies }: Survey, { id }: Person) =>
  replies.some(({ person }) => person === id);

const isAmong = (scope: Scope | undefined, community: number, building: number | null) =>
  isInScope(scope, 'communities', community) ||
  (building !== null && isInScope(scope, 'buildings', building));

/** Says of each person whether the survey is meant for them. */
export function audienceOf(company: Company, { send_to, places }: Survey) {
  let residents: Set<unknown> | undefined;
  return (person: Person) => {
    if (send_to === 'all') return true;
    if (!rolesOf[send_to].some(role => role === person.role)) return false;
    if (places?.communities === 'all') return true;
    if (isResident(person)) {
      residents ??= holdersOf(company, unit => isAmong(places, unit.community, unit.building));
      return residents.has(headOf(person));
    }
    // Staff who are assigned to nothing in particular work everywhere.
    return (
      !person.scope ||
      company.buildings
        .all()
        .some(({ community, id }) => isAmong(places, community, id) && isAmong(person.scope, community, id))
    );
  };
}

/** Tells those of the people that it is meant for. */
export function invite(company: Company, survey: Survey, people: Person[], at?: number) {
  notify(
    company,
    people.filter(audienceOf(company, survey)),
    {
      notify_type: 'FORM',
      title: ['نموذج جديد', 'New form'],
      text: survey.title,
      about: [company.surveys, survey.id],
      // Until then its notification offers to answer it.
      data: { date: survey.end_date },
    },
    at,
  );
}

/** Whoever has answered is not asked to any more. */
export function endInvitation({ notifications, surveys }: Company, { id }: Survey, { id: person }: Person) {
  const invitations = notifications.filter(
    ({ person: invited, about: [table, survey] }) => invited === person && table === surveys && survey === id,
  );
  for (const invitation of invitations) Object.assign(invitation, { read: true, data: undefined });
}
