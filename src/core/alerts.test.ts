/*
 * Runs AlertHelper.show against a table of failures and checks the text that reaches a fake
 * banner, covering fixed statuses, field errors, messages and general texts.
 */
import { languageReady } from '@/localization/i18n';
import { AlertHelper } from './alerts';

const general = 'حدث خطأ، يرجى المحاولة مرة أخرى';
/**
 * The first field holds an array, so only its first text, "taken", is expected.
 */
const fields = { email: ['taken', 'too long'], name: 'missing' };

// The 400 row carries field errors too, which proves that the status wins over them.
test.each([
  ['a bad request', { response: { status: 400, data: { errors: fields } } }, 'Error 400'],
  ['a broken server', { response: { status: 500 } }, 'Error 500'],
  ['field errors', { response: { status: 422, data: { errors: fields, message: 'invalid' } } }, 'taken'],
  ['one text', { response: { status: 422, data: { errors: { name: 'missing' } } } }, 'missing'],
  ['a message', { response: { status: 409, data: { errors: {}, message: 'in use' } } }, 'in use'],
  ['an empty answer', { response: { status: 404, data: { message: '' } } }, general],
  ['no answer', { isAxiosError: true, message: 'Network Error' }, 'يرجى التحقق من اتصالك بالإنترنت'],
  ['a fault of our own', { message: 'The answer holds no record.' }, general],
  ['nothing', undefined, general],
])('%s is told as %#', async (_, failure, message) => {
  // The expected texts are translations, so the language must be loaded before show looks them up.
  await languageReady;
  const alertWithType = jest.fn();
  AlertHelper.setDropDown({ alertWithType });
  AlertHelper.show('error', 'title', failure);
  expect(alertWithType).toHaveBeenCalledWith('error', 'title', message);
});
