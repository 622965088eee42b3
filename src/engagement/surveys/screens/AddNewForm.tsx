import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AddMoreButton } from '@/components/buttons/AddMoreButton';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { AppText } from '@/components/text/AppText';
import { parseArabic } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { MainTextInput } from '../components/MainTextInput';
import { QuestionDialog } from '../components/QuestionDialog';
import { QuestionEditor } from '../components/QuestionEditor';
import { Block, SurveyPage } from '../components/SurveyPage';
import { type BuiltQuestion, withPendingOption } from '../data/questions';

/** The first step to a new survey: its name and its questions. */
export default function AddNewForm({ navigation }: ScreenProps<'AddNewForm'>) {
  const { t } = useTranslation();
  const [name, setName] = useState('');
  const [description, setDescription] = useState('');
  const [questions, setQuestions] = useState<BuiltQuestion[]>([]);
  const [isAdding, setIsAdding] = useState(false);

  const replace = useCallback(
    (index: number, question: BuiltQuestion) =>
      setQuestions(all => all.map((old, place) => (place === index ? question : old))),
    [],
  );
  const onNextHandler = () =>
    navigation.navigate('SurveySecondForm', {
      formNameDescription: { name, description },
      allBody: questions.map(withPendingOption),
    });
  const isComplete = questions.length > 0 && name.trim() && description.trim();

  return (
    <SafeView>
      <MainHeader title={t('addNewForm')} />
      <SurveyPage
        foot={<MainBottomButton title={t('common.next')} disabled={!isComplete} onPress={onNextHandler} />}
      >
        <Block isFirst>
          <AppText variation="label">{t('formName')}</AppText>
          <MainTextInput
            aria-label={t('formName')}
            placeholder={t('enterFormName')}
            value={name}
            onChangeText={text => setName(parseArabic(text))}
          />
          <AppText variation="label">{t('formDescription')}</AppText>
          <MainTextInput
            isLarge
            aria-label={t('formDescription')}
            placeholder={t('description')}
            value={description}
            onChangeText={setDescription}
          />
        </Block>
        {questions.map((question, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: questions are neither moved nor removed
          <QuestionEditor key={index} index={index} question={question} onChange={replace} />
        ))}
        <Block>
          <AddMoreButton title={t('addQuestion')} onPress={() => setIsAdding(true)} />
        </Block>
      </SurveyPage>
      <QuestionDialog
        visible={isAdding}
        onClose={() => setIsAdding(false)}
        onAdd={question => setQuestions([...questions, question])}
      />
    </SafeView>
  );
}
