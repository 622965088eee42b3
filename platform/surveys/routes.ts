/*
 * Serves surveys: listing and reading them, creating one, answering it and exporting the replies.
 * A new survey is checked in two steps, its shape by the zod schemas and its sense by the handler,
 * before it is stored and its audience invited. Whoever may update forms can read all surveys, but
 * answering is open only to the audience. Answers are stored in the order of the questions, and
 * the export relies on that for its columns.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { isOther } from '@/engagement/surveys/data/answers';
import type { SurveyFormRecord } from '@/engagement/surveys/data/forms';
import { nameOf, type Person } from '../accounts/records';
import { bodyOf, management, ok, recordIn, recordSent, refuse, refuseField } from '../common/answers';
import { written } from '../common/days';
import { flagAsked, searched } from '../common/lists';
import { allowed, may, signedIn } from '../common/rights';
import { say } from '../common/words';
import type { Company } from '../company';
import { addFile } from '../files/records';
import { spreadsheet } from '../files/sheets';
import { fileView } from '../files/views';
import {
  addSurvey,
  audienceOf,
  endInvitation,
  hasBegun,
  invite,
  isAnsweredBy,
  isClosed,
  type Question,
  type Survey,
} from './records';

export const surveyRoutes = new Hono();
const routes = surveyRoutes.basePath(`${management}/forms`);

const title = z.string();
/**
 * Fixed width and leading zeros let such times be compared as plain text: '2025-03-09 08:00' sorts
 * before '2025-03-10 07:00'. The end_date check below and hasBegun depend on it.
 */
const minute = z.string().regex(/^\d{4}-\d\d-\d\d \d\d:\d\d$/);
/**
 * Either ['all'], which becomes the plain word 'all', or at least one id. An empty list is
 * refused; for no choice the field is left out.
 */
const places = z
  .union([z.tuple([z.literal('all')]).transform(() => 'all' as const), z.array(z.int()).min(1)])
  .optional();

/**
 * The type decides what options holds: a hint as text for 1, the list of choices for 2 and 3, and
 * null for 4. Empty titles and choices pass here and are refused in the handler, with messages of
 * their own.
 */
const surveyBody = z.strictObject({
  title: title.regex(/\S/),
  description: z.string().regex(/\S/),
  questions: z
    .array(
      z.union([
        z.strictObject({ type: z.literal(1), title, options: z.string() }),
        z.strictObject({ type: z.literal([2, 3]), title, options: z.array(z.string()) }),
        z.strictObject({ type: z.literal(4), title, options: z.null() }),
      ]),
    )
    .min(1),
  start_date: minute,
  end_date: minute,
  send_to: z.tuple([z.enum(['all', 'manager', 'owner', 'tenant'])]),
  communities: places,
  buildings: places,
});

const answersBody = z.strictObject({
  answers: z.array(
    z.strictObject({
      question_id: z.string(),
      answer: z.union([z.string().min(1), z.array(z.string()).min(1)]),
    }),
  ),
});

const surveyView = (context: Context, survey: Survey): SurveyFormRecord => ({
  id: survey.id,
  title: say(context, survey.title),
  description: say(context, survey.description),
  start_date: survey.start_date,
});

/**
 * A hint travels in the options field, as it does when a survey is created. A question with
 * neither hint nor options gets null.
 */
const questionView = (context: Context, { id, type, title, hint, options }: Question) => ({
  id,
  type,
  title: say(context, title),
  options: hint === undefined ? (options?.map(option => say(context, option)) ?? null) : say(context, hint),
});

/** Those who keep the surveys see all of them, all others what was sent to them. */
function isSeenBy(company: Company, person: Person) {
  const seesAll = may(person, 'UPDATE', 'forms');
  return (survey: Survey) => seesAll || audienceOf(company, survey)(person);
}

/**
 * Type 1 takes any text, type 2 one of the options, type 3 a list of them, and type 4 an ISO date
 * such as '2025-03-09'. A list is refused for all types but 3, and a single text is refused for 3.
 */
function isAnswerTo({ type, options = [] }: Question, answer: string | string[]) {
  // An option may be a pair of texts, one for each language. Flattened, [['نعم', 'Yes'], ['لا',
  // 'No']] becomes four strings, so an answer matches in either language.
  const offered = options.flat();
  if (Array.isArray(answer)) {
    // An entry that isOther recognises need not equal an option; it is enough that one of the
    // options is of that kind as well.
    return (
      type === 3 &&
      answer.every(entry => offered.includes(entry) || (isOther(entry) && offered.some(isOther)))
    );
  }
  return (
    type === 1 ||
    (type === 2 && offered.includes(answer)) ||
    (type === 4 && z.iso.date().safeParse(answer).success)
  );
}

routes.get('/', context => {
  const person = signedIn(context);
  const { company } = context.var;
  // Meant for the person, begun and not yet answered. Whether it has closed is left to the second
  // filter below.
  const waits = (survey: Survey) =>
    hasBegun(survey) && !isAnsweredBy(survey, person) && audienceOf(company, survey)(person);
  // With type=history the closed surveys are listed, otherwise those that are not closed. The
  // filter makes a new array, so the reverse below leaves the table's own order alone.
  const listed = company.surveys
    .filter(flagAsked(context, 'not_answered') ? waits : isSeenBy(company, person))
    .filter(survey => isClosed(survey) === (context.req.query('type') === 'history'));
  const found = searched(context, listed.reverse(), ({ title, description }) => [title, description]);
  return ok(
    context,
    found.map(survey => surveyView(context, survey)),
  );
});

routes.get('/:id', context => {
  const { company } = context.var;
  const survey = recordIn(context, company.surveys, isSeenBy(company, signedIn(context)));
  const questions = survey.questions.map(question => questionView(context, question));
  return ok(context, { ...surveyView(context, survey), questions });
});

routes.post('/', async context => {
  const author = allowed(context, 'CREATE', 'forms');
  const { company } = context.var;
  const {
    questions,
    send_to: [send_to],
    communities,
    buildings,
    ...fields
  } = await bodyOf(context, surveyBody);
  if (questions.some(({ title }) => !title)) {
    refuseField('questions', ['أدخل عنوانًا لكل سؤال', 'Every question needs a title']);
  }
  // Only types 2 and 3 have a list here; the hint of type 1 and the null of type 4 are passed
  // over.
  if (
    questions.some(({ options }) => Array.isArray(options) && (options.length === 0 || options.includes('')))
  ) {
    refuseField('questions', ['أكمل خيارات أسئلة الاختيار', 'Complete the options of the choice questions']);
  }
  // Equal times are refused too, so a survey has some time in which it is open.
  if (fields.end_date <= fields.start_date) {
    refuseField('end_date', ['يجب أن ينتهي النموذج بعد بدايته', 'The form ends before it starts']);
  }
  // A survey for one group needs to say where that group is; 'all' counts as a choice of places.
  // One for everybody needs none.
  if (send_to !== 'all' && !communities && !buildings) {
    refuseField('communities', [
      'اختر مجمعًا أو عمارة على الأقل',
      'Choose at least one community or building',
    ]);
  }
  // Each id is looked up before the survey is added. Nothing is looked up for 'all' or for a field
  // that was left out.
  for (const id of Array.isArray(communities) ? communities : [])
    recordSent('communities', company.communities, id);
  for (const id of Array.isArray(buildings) ? buildings : []) recordSent('buildings', company.buildings, id);

  // Text in options is kept as the question's hint, a list stays as options, and null becomes
  // undefined. Places that were not sent become empty lists. The questions get their ids in
  // addSurvey.
  const survey = addSurvey(company, {
    ...fields,
    send_to,
    places: { communities: communities ?? [], buildings: buildings ?? [] },
    questions: questions.map(({ options, ...question }) => ({
      ...question,
      ...(typeof options === 'string' ? { hint: options } : { options: options ?? undefined }),
    })),
  });
  // Inactive people and the author are taken out here, and invite then narrows the rest to the
  // audience.
  invite(
    company,
    survey,
    company.people.filter(person => person.isActive && person !== author),
  );
  return ok(context, { id: survey.id });
});

routes.post('/:id/submit', async context => {
  const person = signedIn(context);
  const { company } = context.var;
  // Stricter than reading: someone who may update forms but is outside the audience can open the
  // survey, yet does not find it here.
  const survey = recordIn(context, company.surveys, survey => audienceOf(company, survey)(person));
  const sent = (await bodyOf(context, answersBody)).answers;
  if (isClosed(survey)) refuse(422, ['انتهت فترة الإجابة عن هذا النموذج', 'This form is closed']);
  if (!hasBegun(survey)) refuse(422, ['لم تبدأ فترة الإجابة عن هذا النموذج', 'This form is not open yet']);
  if (isAnsweredBy(survey, person))
    refuse(422, ['سبق أن أجبت عن هذا النموذج', 'You have already answered this form']);

  // Goes by the survey's questions and not by what was sent, so the stored answers follow the
  // questions' order. Answers to unknown questions are ignored, and of two for the same question
  // the first counts. Ids are sent as text: the first question of survey 3 is '3001'.
  const answers = survey.questions.map(question => {
    const answer = sent.find(({ question_id }) => question_id === String(question.id))?.answer;
    // A single text is wrapped in a list and a list stays as it is, so each stored answer is a
    // list.
    if (answer && isAnswerTo(question, answer)) return [answer].flat();
    return refuseField('answers', ['أجب عن جميع الأسئلة', 'Answer every question']);
  });
  survey.replies.push({ person: person.id, at: Date.now(), answers });
  // Runs after the reply is stored, and marks the person's invitation to this survey as read.
  endInvitation(company, survey, person);
  return ok(context);
});

routes.get('/:id/export', context => {
  allowed(context, 'UPDATE', 'forms');
  const { company } = context.var;
  const { id, questions, replies } = recordIn(context, company.surveys);
  // One row for each reply: name, time, then a cell for each question. The name stays empty when
  // the person is no longer in the table, but his answers are still exported.
  const rows = replies.map(({ person, at, answers }) => {
    const respondent = company.people.get(person);
    // Several choices share one cell, parted by the comma of the reader's language.
    const cells = answers.map(entries =>
      entries.map(entry => say(context, entry)).join(say(context, ['، ', ', '])),
    );
    return [respondent && nameOf(respondent), written(at), ...cells];
  });
  // The two fixed headings and the questions' titles must keep the order of the cells above.
  const sheet = spreadsheet(
    context,
    `form-${id}`,
    [['الاسم', 'Name'], ['وقت الإجابة', 'Answered at'], ...questions.map(({ title }) => title)],
    rows,
  );
  // Each export adds a new file to the company, and the answer is its address as plain text, not
  // the usual ok body.
  return context.text(fileView(context, addFile(company, sheet).id)?.url ?? '');
});
