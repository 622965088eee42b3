/*
 * Draws one survey question for the person who answers it. Question picks a widget by the
 * question's type and hands it the options and the current answer; the widget reports a whole new
 * answer, which goes up together with the question's id. The answers themselves live with the
 * parent: a string for text, a single option or a date, an array for several options, and null for
 * blank text.
 */
import { type ComponentType, memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AppRadioButton } from '@/components/inputs/AppRadioButton';
import { CheckboxRow } from '@/components/inputs/CheckboxRow';
import { DateButton } from '@/components/pickers/DateButton';
import { MomentPicker } from '@/components/pickers/MomentPicker';
import { AppText } from '@/components/text/AppText';
import { formatDate } from '@/core/dates';
import { DAY_FORMAT, momentOf } from '@/data/times';
import { type Answer, isOther, isTicked, toggled, withOwnAnswer } from '../data/answers';
import { optionsOf, QuestionTypes, type SurveyQuestion } from '../data/questions';
import { MainTextInput } from './MainTextInput';
import { Block } from './SurveyPage';

type AnswerProps = { title?: string; options: string[]; answer?: Answer; onChange: (answer: Answer) => void };

/**
 * The field gets no value and so keeps its own text, while the parent gets a cleaned copy. Leading
 * blanks are dropped: "  ok" is reported as "ok", and "  " as null, which counts as unanswered.
 */
function InputAnswer({ title, onChange }: AnswerProps) {
  return (
    <MainTextInput isLarge aria-label={title} onChangeText={text => onChange(text.trimStart() || null)} />
  );
}

/**
 * The option's text is key, value and label in one, so the options must be free of duplicates.
 */
const ShortAnswer = ({ title, options, answer, onChange }: AnswerProps) => (
  <View role="radiogroup" aria-label={title}>
    {options.map(option => (
      <AppRadioButton
        key={option}
        value={option}
        text={option}
        state={answer}
        setState={onChange}
        style={styles.radio}
      />
    ))}
  </View>
);

/**
 * The extra field appears while an "other" entry is ticked. It keeps its own text, and each change
 * rebuilds the ticked list through withOwnAnswer. Unticking "other" removes the field and its
 * entry, so ticking it again starts with an empty field.
 */
function MultipleChoiceAnswer({ title, options, answer, onChange }: AnswerProps) {
  const { t } = useTranslation();
  // An answer that is missing or not an array counts as nothing ticked.
  const ticked = Array.isArray(answer) ? answer : [];
  return (
    <View role="group" aria-label={title}>
      {options.map(option => (
        <CheckboxRow
          key={option}
          title={option === 'other' ? t('Survey.other') : option}
          titleStyle={styles.capitalised}
          isChecked={isTicked(ticked, option)}
          onPress={() => onChange(toggled(ticked, option))}
        />
      ))}
      {ticked.some(isOther) && (
        <MainTextInput
          multiline={false}
          placeholder={t('Survey.otherLike')}
          onChangeText={text => onChange(withOwnAnswer(ticked, text))}
        />
      )}
    </View>
  );
}

/**
 * The picker is mounted only while open, so each opening starts from the day now answered, or from
 * today if there is none.
 */
function DateAnswer({ title, answer, onChange }: AnswerProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const day = typeof answer === 'string' ? answer : undefined;
  return (
    <>
      <DateButton date={day} label={title} title={t('Survey.selectDate')} onPress={() => setIsOpen(true)} />
      {isOpen && (
        <MomentPicker
          mode="date"
          start={momentOf(day ?? formatDate(new Date(), DAY_FORMAT), '').toDate()}
          onConfirm={date => onChange(formatDate(date, DAY_FORMAT))}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
}

/**
 * Kept outside the component so that each type maps to the same component on every render; a new
 * one would remount the widget and lose its typed text.
 */
const widgets: Partial<Record<number, ComponentType<AnswerProps>>> = {
  [QuestionTypes.TEXT]: InputAnswer,
  [QuestionTypes.ONE_OPTION]: ShortAnswer,
  [QuestionTypes.MANY_OPTIONS]: MultipleChoiceAnswer,
  [QuestionTypes.DATE]: DateAnswer,
};

type QuestionProps = {
  question: SurveyQuestion;
  answer?: Answer;
  /**
   * This must be the same function from render to render, or memo cannot spare the other questions
   * a redraw.
   */
  setAnswer: (questionID: number, answer: Answer) => void;
};

/** A question with what answers it. An answer draws its own question alone. */
export const Question = memo(function Question({ question, answer, setAnswer }: QuestionProps) {
  // The type is turned into a number before the lookup, so "1" and 1 find the same widget. A type
  // without a widget draws nothing.
  const Widget = widgets[Number(question.type)];
  if (!Widget) return null;
  return (
    <Block>
      <AppText role="heading" variation="mediumButton_black">
        {question.title}
      </AppText>
      <Widget
        title={question.title ?? undefined}
        // Options that read the same are one answer.
        options={[...new Set(optionsOf(question))]}
        answer={answer}
        onChange={given => setAnswer(question.id, given)}
      />
    </Block>
  );
});

const styles = StyleSheet.create({
  radio: { minHeight: 44, margin: 0 },
  capitalised: { textTransform: 'capitalize' },
});
