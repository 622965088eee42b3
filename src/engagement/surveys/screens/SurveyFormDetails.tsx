import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { Loaded } from '@/components/lists/Loaded';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { Question } from '../components/Question';
import { Block, SurveyPage } from '../components/SurveyPage';
import { type Answer, type Answers, answersBody, areAllAnswered } from '../data/answers';
import { type SurveyFormRecord, useGetFormByIdData, useOwnerSubmitSurveyForm } from '../data/forms';

/** A survey for one of those that it was sent to. */
export default function SurveyFormDetails({ route, navigation }: ScreenProps<'SurveyFormDetails'>) {
  const { t } = useTranslation();
  const query = useGetFormByIdData(route.params.formID ?? '');
  return (
    <SafeView>
      <Header name={t('Survey.title')} navigation={navigation} />
      <Loaded query={query}>
        {form => (
          // Answers belong to the questions that they were given to.
          <Questionnaire
            key={JSON.stringify(form.questions)}
            form={form}
            onSent={() => navigation.goBack()}
          />
        )}
      </Loaded>
    </SafeView>
  );
}

function Questionnaire({ form, onSent }: { form: SurveyFormRecord; onSent: () => void }) {
  const { t } = useTranslation();
  const questions = form.questions ?? [];
  const [answers, setAnswers] = useState<Answers>({});
  const setAnswer = useCallback(
    (id: number, answer: Answer) => setAnswers(given => ({ ...given, [id]: answer })),
    [],
  );
  const submit = useOwnerSubmitSurveyForm();

  return (
    <SurveyPage
      foot={
        <MainBottomButton
          title={t('common.submit')}
          disabled={!areAllAnswered(questions, answers) || submit.isSuccess}
          mainButtonLoading={submit.isPending}
          onPress={() =>
            submit.mutate({ formId: form.id, body: answersBody(questions, answers), onSuccess: onSent })
          }
        />
      }
    >
      <Block isFirst>
        <AppText role="heading" variation="h5">
          {form.title}
        </AppText>
        <AppText variation="smallText">{t('ComplaintDetails.description')}</AppText>
        <AppText variation="mediumText">{form.description}</AppText>
      </Block>
      {questions.map(question => (
        <Question key={question.id} question={question} answer={answers[question.id]} setAnswer={setAnswer} />
      ))}
    </SurveyPage>
  );
}
