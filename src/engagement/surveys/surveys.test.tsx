import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import type { ScreenProps } from '@/core/navigation';
import { store } from '@/core/store/store';
import { i18n, languageReady } from '@/localization/i18n';
import { QuestionDialog } from './components/QuestionDialog';
import { answersBody, toggled, withOwnAnswer } from './data/answers';
import * as forms from './data/forms';
import type { SurveyQuestion } from './data/questions';
import { type ScheduleValues, scheduleDefaultValues, scheduleSchema, surveyFormBody } from './data/schedule';
import AddNewForm from './screens/AddNewForm';
import SurveyFormDetails from './screens/SurveyFormDetails';

const mockDrawn = jest.fn();
jest.mock('./components/SurveyPage', () => ({
  ...jest.requireActual('./components/SurveyPage'),
  Block({ children }: { children: unknown }) {
    mockDrawn();
    return children;
  },
}));
jest.mock('./data/forms', () => ({ useGetFormByIdData: jest.fn(), useOwnerSubmitSurveyForm: jest.fn() }));

beforeAll(() => languageReady);

const show = (page: ReactElement) =>
  render(
    <Provider store={store}>
      <NavigationContainer>{page}</NavigationContainer>
    </Provider>,
  );

describe('typing in a survey of 50 questions', () => {
  const questions = Array.from({ length: 50 }, (_, id) => ({
    id,
    type: 1 as const,
    title: `Q${id}`,
    options: '?',
  }));
  const blocksDrawnBy = (input: Parameters<typeof fireEvent.changeText>[0]) => {
    mockDrawn.mockClear();
    fireEvent.changeText(input, 'a');
    return mockDrawn.mock.calls.length;
  };

  test('draws one question in the builder, beside its head and its button', () => {
    show(<AddNewForm {...({} as ScreenProps<'AddNewForm'>)} />);
    for (const question of questions) fireEvent(screen.UNSAFE_getByType(QuestionDialog), 'add', question);
    expect(blocksDrawnBy(screen.getByDisplayValue('Q25'))).toBe(3);
  });

  test('draws one question for who answers, beside the head', () => {
    jest.mocked(forms.useGetFormByIdData).mockReturnValue({ data: { id: 1, questions } } as never);
    jest.mocked(forms.useOwnerSubmitSurveyForm).mockReturnValue({} as never);
    show(
      <SurveyFormDetails {...({ route: { params: { formID: 1 } } } as ScreenProps<'SurveyFormDetails'>)} />,
    );
    expect(blocksDrawnBy(screen.getByLabelText('Q25'))).toBe(2);
  });
});

test('the bin of an option leaves another that reads the same', () => {
  const { t } = i18n;
  show(<QuestionDialog visible onClose={() => {}} onAdd={() => {}} />);
  const press = (name: string) => fireEvent.press(screen.getAllByRole('button', { name })[0] as never);
  press(t('selectQuestionType'));
  fireEvent.press(screen.getByText(t('multipleChoice')));
  for (const option of ['Yes', 'Yes']) {
    const row = screen.getByPlaceholderText(t('addOptionOrAddOther'));
    fireEvent.changeText(row, option);
    fireEvent(row, 'blur');
  }
  press(`${t('common.delete')} Yes`);
  expect(screen.getAllByDisplayValue('Yes')).toHaveLength(1);
});

test('answers go in the order of their ids', () => {
  const questions: SurveyQuestion[] = [{ id: 12 }, { id: 3 }, { id: 7 }];
  const { answers } = answersBody(questions, { 12: 'c', 3: 'a', 7: 'b' });
  expect(answers.map(({ question_id, answer }) => question_id + answer)).toEqual(['3a', '7b', '12c']);
});

test('an own answer keeps its blanks, is "other" when it has nothing else, and goes with its tick', () => {
  const ticked = withOwnAnswer(['other', 'Pool'], ' sauna');
  expect(ticked).toEqual(['Pool', 'other :  sauna']);
  expect(withOwnAnswer(ticked, '  ')).toEqual(['Pool', 'other']);
  expect(toggled(ticked, 'other')).toEqual(['Pool']);
});

test.each([
  ['2025-03-06T08:00', true],
  ['2025-03-05T14:31', true],
  ['2025-03-05T14:30:50', false],
  ['2025-03-04T23:00', false],
])('a survey from 14:30 on 5 March may end at %s: %s', (endDateToShow, isValid) => {
  const values = { ...scheduleDefaultValues(), startDateToShow: '2025-03-05T14:30', endDateToShow };
  expect(scheduleSchema(i18n.t).safeParse(values).success).toBe(isValid);
});

test.each<[Partial<ScheduleValues>, object]>([
  [{ role: 'all', places: { allIsSelected: true, ids: [4] } }, {}],
  [{ places: { allIsSelected: true, ids: [4] } }, { communities: ['all'] }],
  [{ placeType: 'BUILDING', places: { allIsSelected: false, ids: [4, 2] } }, { buildings: [4, 2] }],
])('the places that are sent for %j', (changes, places) => {
  const built = { formNameDescription: { name: '', description: '' }, allBody: [] };
  const { title, description, questions, start_date, end_date, send_to, ...sent } = surveyFormBody(built, {
    ...scheduleDefaultValues(),
    ...changes,
  });
  expect(sent).toEqual(places);
});
