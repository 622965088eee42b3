import type { FromServer } from '@/core/records';

export const QuestionTypes = { TEXT: 1, ONE_OPTION: 2, MANY_OPTIONS: 3, DATE: 4 } as const;

export type QuestionType = (typeof QuestionTypes)[keyof typeof QuestionTypes];

/** The options of a free text are its hint; a date has none. */
export type NewQuestion = { type: QuestionType; title: string; options: string | string[] | null };

export type SurveyQuestion = FromServer<NewQuestion & { id: number }>;

export const hasOptions = (type?: QuestionType) =>
  type === QuestionTypes.ONE_OPTION || type === QuestionTypes.MANY_OPTIONS;

export const optionsOf = ({ options }: Pick<SurveyQuestion, 'options'>) =>
  Array.isArray(options) ? options.filter(option => option != null) : [];

export const hintOf = ({ options }: Pick<SurveyQuestion, 'options'>) =>
  typeof options === 'string' ? options : '';

/** A question while it is being put together. */
export type Draft = { type?: QuestionType; title: string; hint: string; choices: string[]; typed: string };

export const emptyDraft: Draft = { title: '', hint: '', choices: [], typed: '' };

export const withTypedOption = (draft: Draft): Draft =>
  draft.typed ? { ...draft, choices: [...draft.choices, draft.typed], typed: '' } : draft;

export function refusalOf({ type, title, hint, choices }: Draft) {
  if (!title) return 'putQuestionTitle';
  if (hasOptions(type) && choices.length === 0) return 'putSomeValues';
  if (type === QuestionTypes.TEXT && !hint) return 'putSomeShortAnswer';
}

/** Nothing while a new option is still being typed. */
export function questionOf({ type, title, hint, choices, typed }: Draft): NewQuestion | undefined {
  if (!type || (hasOptions(type) && typed && !choices.includes(typed))) return undefined;
  return { type, title, options: hasOptions(type) ? choices : type === QuestionTypes.TEXT ? hint : null };
}

/** A question of the builder's list, with the option that is being typed under it. */
export type BuiltQuestion = NewQuestion & { pending?: string };

export const withPendingOption = ({ pending, ...question }: BuiltQuestion): NewQuestion =>
  pending?.trim() ? { ...question, options: [...optionsOf(question), pending] } : question;

/** What the builder hands on to be scheduled. */
export type BuiltForm = {
  formNameDescription: { name: string; description: string };
  allBody: NewQuestion[];
};
