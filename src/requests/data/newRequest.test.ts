import dayjs from 'dayjs';
import type { TFunction } from 'i18next';
import { emptyRequest, NewRequestSchema, requestBody } from './newRequest';
import { type OlderRequest, olderBody } from './olderRequests';

const keyOf = ((key: string) => key) as TFunction;

test.each([
  [1, '1', ['newRequest.errorCategory']],
  [1, '3', ['newRequest.errorCategory']],
  [1, '2', ['reportIssue.errorType']],
  [1, '6', []],
  [2, '5', ['newRequest.errorCategory', 'newRequest.errorLocation']],
  [2, '7', ['reportIssue.errorType', 'newRequest.errorLocation']],
  [2, null, ['reportIssue.errorType', 'newRequest.errorLocation']],
  [4, '1', ['reportIssue.errorType', 'newRequest.errorLocation']],
  [4, '9', ['newRequest.errorLocation']],
])('category %d with the code %s misses %j', (category, type, messages) => {
  const kind = { mainRequestType: category, mainCategoryID: category, subCategoryID: 1, type };
  const { error } = NewRequestSchema(keyOf, kind).safeParse({
    ...emptyRequest,
    model_id: 1,
    description: 'x',
  });
  expect(error?.issues.map(({ message }) => message) ?? []).toEqual(messages);
});

test('of a type that is held whole, the id is sent', () => {
  const sent = { kind: { mainCategoryID: 2, subCategoryID: 9 }, provider: {} };
  expect(requestBody({ ...emptyRequest, subtype_category: { id: 91 } }, sent).rf_type_id).toBe(91);
});

describe('the older interface', () => {
  const data = { model_id: '7', description: 'x' };
  const [chosen, now] = ['2031-05-01 09:00', '2031-04-30 14:00'];
  const visitor = [{ first_name: 'Sara' }];
  const agreed = { is_urgent: 0, terms_and_conditions: true };

  beforeEach(() => jest.useFakeTimers({ now: new Date(2031, 3, 30, 14, 30) }));
  afterEach(() => jest.useRealTimers());

  test.each<[string, Partial<OlderRequest>, object]>([
    [
      'what is urgent is for now',
      { data: { ...data, is_urgent: 1, model_type: 'COMMUNITY' } },
      { ...data, type: 2, is_urgent: 1, date: now, model_type: 'community' },
    ],
    [
      'a visit names its own unit',
      { visitData: { visitor, model_id: '8' } },
      { ...data, ...agreed, type: 2, date: chosen, visitors: visitor, model_id: 8, model_type: 'property' },
    ],
    [
      'a complaint has no time',
      { comeFrom: 'neighbourhood', sub_category: { id: 10 } },
      { unit_id: '7', category_id: '', subcategory_id: 10, description: 'x' },
    ],
    [
      'a manager request has its own type',
      { comeFrom: 'manager' },
      { ...data, ...agreed, type: 9, date: chosen, model_type: 'property' },
    ],
  ])('%s', (_name, request, body) => {
    expect(olderBody({ type: '2', data, ...request }, dayjs(chosen))).toEqual(body);
  });
});
