/*
 * Builds a new survey question in a full-screen dialog and hands it to the parent once it is
 * complete. All fields write into one draft, and the chosen type decides which of them are shown;
 * until a type is chosen there is only the type picker and no save button. Options are typed into
 * a spare row under the list and join it when that row loses focus. Saving checks the draft,
 * passes the question on, then clears the draft and closes.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, View } from 'react-native';
import { Modal } from '@/components/alerts/Modal';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { Accordian } from '@/components/pickers/Accordian';
import { DateButton } from '@/components/pickers/DateButton';
import { AppText } from '@/components/text/AppText';
import { systemAlert } from '@/device/systemAlert';
import {
  type Draft,
  emptyDraft,
  hasOptions,
  type NewQuestion,
  QuestionTypes,
  questionOf,
  refusalOf,
  withTypedOption,
} from '../data/questions';
import { CheckBoxInputComponent } from './CheckBoxInputComponent';
import { MainTextInput } from './MainTextInput';
import { Block, SurveyPage } from './SurveyPage';

/**
 * Each pair holds a translation key and the type it selects. Note that "multipleChoice" allows one
 * option, and "checkbox" is the kind that allows several.
 */
const kinds = [
  ['shortAnswer', QuestionTypes.TEXT],
  ['multipleChoice', QuestionTypes.ONE_OPTION],
  ['checkbox', QuestionTypes.MANY_OPTIONS],
  ['date', QuestionTypes.DATE],
] as const;

type QuestionDialogProps = { visible: boolean; onClose: () => void; onAdd: (question: NewQuestion) => void };

/** Puts one question together. Closed by the system's back control, it keeps what it holds. */
export function QuestionDialog({ visible, onClose, onAdd }: QuestionDialogProps) {
  const { t } = useTranslation();
  const [draft, setDraft] = useState(emptyDraft);
  // The empty row under the one that is typed in takes that one's place, and must keep the focus then.
  const [turn, setTurn] = useState(0);
  // Here choices are the options already taken, and typed is the text still in the spare row.
  const { type, choices, typed } = draft;
  const isRadio = type === QuestionTypes.ONE_OPTION;

  // Merges into the latest draft rather than the one of this render, so two changes in quick
  // succession both survive.
  const change = (changes: Partial<Draft>) => setDraft(current => ({ ...current, ...changes }));
  // With turn 0 and "Yes" typed, rows 0 and 1 are drawn. If the user moves on to row 1, the blur
  // of row 0 raises turn to 1; the field with key 1 stays mounted and keeps its focus. With
  // nothing typed, turn stays as it is.
  const takeTypedOption = () => {
    setDraft(withTypedOption);
    if (typed) setTurn(turn + 1);
  };
  // Used by the header's back button and after saving; the system's back control calls onClose
  // alone.
  const clearAndClose = () => {
    setDraft(emptyDraft);
    onClose();
  };
  // The checks read the draft of this render, which still contains any text left in the spare row.
  // A refusal is shown as an alert and no question is built. Without a question the dialog stays
  // open and takes the typed option into the draft; with one, onAdd runs before the draft is
  // cleared.
  const save = () => {
    Keyboard.dismiss();
    const refusal = refusalOf(draft);
    if (refusal) systemAlert(t(refusal));
    const question = !refusal && questionOf(draft);
    if (!question) return takeTypedOption();
    onAdd(question);
    clearAndClose();
  };

  return (
    <Modal visible={visible} animationType="slide" onRequestClose={onClose}>
      <SafeView>
        <MainHeader title={t('addQuestion')} onBackPress={clearAndClose} />
        <SurveyPage foot={type && <MainBottomButton title={t('common.save')} onPress={save} />}>
          <Block isFirst>
            <AppText variation="label">{t('questionCategory')}</AppText>
            <Accordian
              // It must forget its choice, even if the dialog comes back before it has slid away.
              key={String(visible)}
              title={t('selectQuestionType')}
              data={kinds.map(([name, val]) => ({ name: t(name), val }))}
              cb={({ val }) => change({ type: val })}
            />
            {type && (
              <MainTextInput
                placeholder={t('untitledQuestion')}
                value={draft.title}
                onChangeText={title => change({ title })}
              />
            )}
            {type === QuestionTypes.TEXT && (
              <MainTextInput
                isLarge
                placeholder={t('shortAnswerText')}
                value={draft.hint}
                onChangeText={hint => change({ hint })}
              />
            )}
            {type === QuestionTypes.DATE && <DateButton disabled title={t('leaseDetails.SelectDate')} />}
            {hasOptions(type) && (
              <View>
                {choices.map((choice, place) => (
                  <CheckBoxInputComponent
                    // biome-ignore lint/suspicious/noArrayIndexKey: two options may read the same
                    key={place}
                    isRadio={isRadio}
                    readOnly
                    value={choice}
                    onDeletePress={() => change({ choices: choices.filter((_, at) => at !== place) })}
                  />
                ))}
                {(typed ? [turn, turn + 1] : [turn]).map(row => (
                  <CheckBoxInputComponent
                    key={row}
                    isRadio={isRadio}
                    placeholder={t('addOptionOrAddOther')}
                    value={row === turn ? typed : ''}
                    onChangeText={text => change({ typed: text })}
                    onBlur={takeTypedOption}
                  />
                ))}
              </View>
            )}
          </Block>
        </SurveyPage>
      </SafeView>
    </Modal>
  );
}
