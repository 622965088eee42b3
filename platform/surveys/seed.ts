/*
 * Fills a company with sample surveys, each with its replies and invitations. The stories are
 * fixed, with dates as offsets from today, so some surveys are over and others still open whenever
 * the seeding runs. `seedSurveys` turns each story into a record through `addSurvey`, then writes
 * replies onto that record, then invites. The people in `known` must be in the company beforehand,
 * as they are looked up at the start.
 */
import { fromToday, momentOn } from '../common/days';
import { createDice } from '../common/dice';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { known } from '../known';
import { addSurvey, invite, type Question, type Survey } from './records';

type Story = Pick<Survey, 'title' | 'description' | 'send_to'> & {
  /** From today. */
  days: [first: number, last: number];
  /**
   * Without ids, since these are templates; replies are built from the questions of the record
   * that `addSurvey` returns.
   */
  questions: Omit<Question, 'id'>[];
  /**
   * One reply is made for each entry, so a person listed twice would answer twice.
   */
  answeredBy: number[];
};

const { owner, landlord, neighbour, representative, manager } = known.people;

const satisfaction: Text[] = [
  ['راضٍ جدًا', 'Very satisfied'],
  ['راضٍ', 'Satisfied'],
  ['غير راضٍ', 'Not satisfied'],
];

const remarks: Text[] = [
  ['نأمل تمديد ساعات العمل في عطلة الأسبوع', 'Longer hours at the weekend would help'],
  ['شكرًا لسرعة الاستجابة', 'Thank you for the quick response'],
  ['إنارة المواقف ضعيفة', 'The car park is poorly lit'],
];

/**
 * It has no `options`, which makes `answerTo` draw its answer from `remarks`. Two surveys share
 * this one object.
 */
const remark: Omit<Question, 'id'> = {
  type: 1,
  title: ['ما الذي يمكننا تحسينه؟', 'What could we do better?'],
  hint: ['اكتب ملاحظاتك باختصار', 'In a few words'],
};

// In the order of `known.surveys`.
const stories: Story[] = [
  {
    title: ['تقييم خدمات الصيانة', 'How was our maintenance?'],
    description: [
      'رأيك في أعمال الصيانة خلال الربع الماضي.',
      'Your view of the work done in the last quarter.',
    ],
    days: [-50, -20],
    send_to: 'all',
    questions: [
      {
        type: 2,
        title: ['ما مدى رضاك عن سرعة التنفيذ؟', 'Was the work done quickly?'],
        options: satisfaction,
      },
      remark,
    ],
    answeredBy: [owner, landlord, neighbour, representative, manager],
  },
  {
    title: ['موعد اجتماع الملاك', "A date for the owners' meeting"],
    description: ['ساعدنا في اختيار موعد يناسب أكثر الملاك.', 'Help us find the day that suits most owners.'],
    days: [-6, 8],
    send_to: 'owner',
    questions: [{ type: 4, title: ['أي يوم يناسبك؟', 'Which day suits you?'] }],
    answeredBy: [landlord],
  },
  {
    title: ['رضا السكان عن المرافق', 'Residents on the facilities'],
    description: [
      'أربعة أسئلة تساعدنا في ترتيب أولويات التطوير للعام القادم.',
      "Four questions that help us set next year's priorities.",
    ],
    days: [-3, 11],
    send_to: 'tenant',
    questions: [
      {
        type: 2,
        title: ['ما مدى رضاك عن نظافة المرافق؟', 'Are the facilities clean enough?'],
        options: satisfaction,
      },
      {
        type: 3,
        title: ['أي المرافق تستخدم؟', 'Which facilities do you use?'],
        options: [['المسبح', 'Pool'], ['النادي الرياضي', 'Gym'], ['ملعب الأطفال', 'Playground'], 'other'],
      },
      { type: 4, title: ['متى يناسبك أن نزورك؟', 'When may we visit you?'] },
      remark,
    ],
    answeredBy: [neighbour, representative],
  },
];

export function seedSurveys(company: Company) {
  const dice = createDice('surveys');
  const readers = Object.values(known.people).map(id => company.people.require(id));
  const answerTo = ({ type, options = remarks }: Question) =>
    type === 4 ? [fromToday(dice.between(10, 20))] : [dice.oneOf(options)];

  // `days` and `answeredBy` are taken out here, so that the rest can be spread into the survey as
  // it is.
  for (const { days, answeredBy, ...story } of stories) {
    const survey = addSurvey(company, {
      ...story,
      start_date: `${fromToday(days[0])} 09:00`,
      end_date: `${fromToday(days[1])} 23:00`,
      places: { communities: 'all', buildings: [] },
    });
    // Replies date from the day after the start: with `days` of [-6, 8] that is five days ago. A
    // start of -2 or earlier keeps them in the past. Answers stand in the order of the survey's
    // questions.
    survey.replies = answeredBy.map(person => ({
      person,
      at: momentOn(fromToday(days[0] + 1), dice.share()),
      answers: survey.questions.map(answerTo),
    }));
    invite(company, survey, readers, momentOn(fromToday(days[0]), 0.15));
  }
}
