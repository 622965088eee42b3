/*
 * Tests of the sheet that asks for a reason, once as a cancellation with a list and once as a
 * rejection with a text box. A helper renders the sheet, collects what it submits and can rerender
 * it as sending.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { OTHER_REASON_ID } from '@/data/cancelReasons';
import { i18n, languageReady } from '@/localization/i18n';
import { CancelRequestModel } from './CancelRequestModel';

beforeAll(() => languageReady);

const { t } = i18n;
const reasons = [
  { id: 1, name: 'Not at home' },
  { id: OTHER_REASON_ID, name: 'Other' },
];

/**
 * Here setVisible does nothing, so the sheet stays on view after its cross is pressed and its
 * emptied form can be looked at.
 */
function show(props?: Partial<ComponentProps<typeof CancelRequestModel>>) {
  const sent: string[] = [];
  const onSubmit = (reason: string) => sent.push(reason);
  const sheet = { visible: true, setVisible: () => {}, reasons, onSubmit, isLoading: false };
  const { rerender } = render(<CancelRequestModel {...sheet} {...props} />);
  return { sent, startSending: () => rerender(<CancelRequestModel {...sheet} {...props} isLoading />) };
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const submit = () => press(t('common.submit'));
const box = () => screen.getByPlaceholderText(t('booking.typeYourReason'));
/**
 * The name may be on screen more than once, so the last match is pressed.
 */
const pick = (name: string) => {
  press(new RegExp(t('requests.cancelRequestPlaceholder')));
  fireEvent.press(screen.getAllByText(name).at(-1) as never);
};

test('a cancellation hands over the listed text or the typed one, and never nothing', () => {
  const { sent } = show();
  // The first three submits have no choice, no text and blanks only; none of them may reach the
  // list.
  submit();
  pick('Other');
  submit();
  fireEvent.changeText(box(), '   ');
  submit();
  expect(screen.getByText(t('cancellationReasonRequired'))).toBeTruthy();
  fireEvent.changeText(box(), 'Fixed it myself');
  submit();
  pick('Not at home');
  submit();
  expect(sent).toEqual(['Fixed it myself', 'Not at home']);

  // Choosing a listed reason has dropped the typed text, so the box comes back empty.
  pick('Other');
  expect(box().props.value).toBe('');
});

test('a rejection is always typed, is sent once, and is forgotten when the sheet is closed', () => {
  const { sent, startSending } = show({ type: 'reject' });
  expect(screen.queryByText(t('requests.cancelRequestPlaceholder'))).toBeNull();
  fireEvent.changeText(box(), 'The hall is closed');
  submit();
  startSending();
  submit();
  expect(sent).toEqual(['The hall is closed']);

  press(t('dashboard.ownerFlow.close'));
  expect(screen.getByText(t('rejectReasonRequired'))).toBeTruthy();
});
