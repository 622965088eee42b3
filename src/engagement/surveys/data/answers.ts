/*
 * Pure helpers that check, change and package the answers of a survey, keyed by question id.
 */
import type { SurveyQuestion } from './questions';

export type Answer = string | string[] | null;

export type Answers = Partial<Record<number, Answer>>;

/**
 * A missing answer, null, "" and [] all count as unanswered.
 */
export const areAllAnswered = (questions: SurveyQuestion[], answers: Answers) =>
  questions.every(({ id }) => answers[id]?.length);

/**
 * Sorts ids as numbers, so 2 precedes 10; map has made a new array, so the caller's questions keep
 * their order.
 */
export const answersBody = (questions: SurveyQuestion[], answers: Answers) => ({
  answers: questions
    .map(({ id }) => id)
    .sort((a, b) => a - b)
    .map(id => ({ question_id: String(id), answer: answers[id] })),
});

export type AnswersBody = ReturnType<typeof answersBody>;

/** Such an option lets the user type an answer of their own. */
export const isOther = (option: string) => option.startsWith('other');

export const isTicked = (ticked: string[], option: string) =>
  isOther(option) ? ticked.some(isOther) : ticked.includes(option);

/** Options stand in the order in which they were ticked. */
export const toggled = (ticked: string[], option: string) =>
  isTicked(ticked, option)
    ? ticked.filter(entry => (isOther(option) ? !isOther(entry) : entry !== option))
    : [...ticked, option];

/**
 * Replaces any "other" entry and puts it last: "tea" gives "other : tea", which isOther still
 * recognises, and blank text gives plain "other".
 */
export const withOwnAnswer = (ticked: string[], text: string) => [
  ...ticked.filter(entry => !isOther(entry)),
  text.trim() ? `other : ${text}` : 'other',
];
