/*
 * Edits one question of a survey being built, with fields that depend on its type. It keeps no
 * state: each keystroke sends a complete new question and its index to the parent, which passes
 * the result back in. A new option waits in the question's pending text until its field is left.
 */
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DateButton } from '@/components/pickers/DateButton';
import {
  type BuiltQuestion,
  hasOptions,
  hintOf,
  optionsOf,
  QuestionTypes,
  withPendingOption,
} from '../data/questions';
import { CheckBoxInputComponent } from './CheckBoxInputComponent';
import { MainTextInput } from './MainTextInput';
import { Block } from './SurveyPage';

type QuestionEditorProps = {
  question: BuiltQuestion;
  index: number;
  /**
   * The index is an argument so that the parent can give one stable function to all editors; a new
   * function on each render would defeat memo.
   */
  onChange: (index: number, question: BuiltQuestion) => void;
};

/** A question of the builder's list, changed in place. Typing draws it alone. */
export const QuestionEditor = memo(function QuestionEditor({
  question,
  index,
  onChange,
}: QuestionEditorProps) {
  const { t } = useTranslation();
  const { type } = question;
  // For choice questions the options field is a list. A text question stores its hint, a plain
  // string, in that same field, which is why the hint input writes to options.
  const options = optionsOf(question);
  const isRadio = type === QuestionTypes.ONE_OPTION;
  // Builds on the question of this render, so a second call before the next render would overwrite
  // the first. Fields that change together belong in one call, as when leaving the new-option
  // field replaces the whole question.
  const change = (changes: Partial<BuiltQuestion>) => onChange(index, { ...question, ...changes });

  return (
    <Block>
      <MainTextInput
        placeholder={t('untitledQuestion')}
        value={question.title}
        onChangeText={title => change({ title })}
      />
      {type === QuestionTypes.TEXT && (
        <MainTextInput
          isLarge
          aria-label={t('shortAnswerText')}
          placeholder={t('untitledQuestion')}
          value={hintOf(question)}
          onChangeText={hint => change({ options: hint })}
        />
      )}
      {type === QuestionTypes.DATE && <DateButton title={t('leaseDetails.SelectDate')} />}
      {hasOptions(type) && (
        <View>
          {options.map((option, place) => (
            <CheckBoxInputComponent
              // biome-ignore lint/suspicious/noArrayIndexKey: an option's text changes as it is typed
              key={place}
              isRadio={isRadio}
              value={option}
              onChangeText={text =>
                change({ options: options.map((old, at) => (at === place ? text : old)) })
              }
              onDeletePress={() => change({ options: options.filter((_, at) => at !== place) })}
            />
          ))}
          <CheckBoxInputComponent
            isRadio={isRadio}
            placeholder={t('addNewOption')}
            value={question.pending ?? ''}
            onChangeText={pending => change({ pending })}
            onBlur={() => onChange(index, withPendingOption(question))}
          />
        </View>
      )}
    </Block>
  );
});
