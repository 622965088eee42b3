import { AxiosError, type AxiosResponse } from 'axios';
import { AlertHelper } from '@/core/alerts';
import { isTold } from '@/core/errors';
import { i18n, languageReady } from '@/localization/i18n';
import { failFiles, orMaybeSaved } from './lostSaves';

const alerts: string[] = [];
beforeAll(() => languageReady);
beforeEach(() => {
  alerts.length = 0;
  AlertHelper.setDropDown({ alertWithType: (_type, title) => alerts.push(title) });
});

const answered = (status: number) =>
  new AxiosError('', '', undefined, undefined, { status, data: { message: 'No' } } as AxiosResponse);

test.each([
  ['a refusal', answered(422), 'No'],
  ['maintenance', answered(503), 'No'],
  ['a lost answer', new AxiosError('Network Error'), 'common.maybeSaved'],
  ['a failure halfway', answered(500), 'common.maybeSaved'],
])('only a save that may stand sends the user to the list: %s', (_, failure, said) => {
  orMaybeSaved()(failure);
  expect(alerts).toEqual([i18n.t(said as 'common.maybeSaved')]);
});

test('files that fail after their record are told once, in the words of the form', async () => {
  const failure = await Promise.reject(answered(500))
    .catch(failFiles('Only the files are missing'))
    .catch(one => one);
  expect([alerts, isTold(failure)]).toEqual([['Only the files are missing'], true]);
});
