import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, StyleSheet } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { getRequestStatusColors } from '@/data/requestStatus';
import { AppText } from './AppText';
import { ErrorMessageText } from './ErrorMessageText';
import { ErrorText } from './ErrorText';
import { RowDataCard } from './RowDataCard';
import { RowText } from './RowText';
import { SectionText } from './SectionText';

test('a variation is the look of a text, and the style laid over it wins', () => {
  render(
    <AppText variation="h4" Tcolor="red" style={{ fontSize: 9 }}>
      Units
    </AppText>,
  );
  expect(screen.getByText('Units')).toHaveStyle({ color: KivoColors.kivo_text_primary, fontSize: 9 });
});

test.each([
  [{ fontSize: 20, lineHeight: 16 }, 26],
  [{ fontSize: 20, lineHeight: 40 }, 40],
  [{ fontSize: 20 }, 26],
])('the lines of a text in %j are %i high, also around a word in another look', (style, lineHeight) => {
  render(
    <AppText style={style}>
      Read <AppText fontSize={10}>more</AppText>
    </AppText>,
  );
  expect(screen.getByText('Read more')).toHaveStyle({ lineHeight });
  expect(StyleSheet.flatten(screen.getByText('more').props.style).lineHeight).toBeUndefined();
});

test('errors without a text take no space', () => {
  render(
    <>
      <ErrorMessageText message="" />
      <ErrorText error={{}} />
      <ErrorText />
    </>,
  );
  expect(screen.toJSON()).toBeNull();
});

const status = { id: 5, name: 'Start' };

test.each([
  ['a value', <SectionText key={0} title="Unit" subtitle={0} />, ['Unit', '0']],
  ['single spaces', <SectionText key={0} title=" " subtitle=" " />, []],
  ['a missing value', <SectionText key={0} title="Unit" subtitle={null} />, ['Unit']],
  [
    'a status in place of the value',
    <SectionText key={0} title="Unit" subtitle="A" status={status} />,
    ['Unit', 'Start'],
  ],
  ['no status in a link', <SectionText key={0} title="Unit" subtitle="A" status={status} link />, ['Unit']],
  ['the middle cell', <RowText key={0} leftTitle="A" middleTitle="B" rightTitle="C" />, ['A', 'B', 'C']],
  [
    'no middle cell beside a status',
    <RowText key={0} leftTitle="A" middleTitle="B" rightTitle="C" status={status} />,
    ['A', 'C', 'Start'],
  ],
  [
    'an odd item in a card',
    <RowDataCard key={0} data={['A', 'B', 'C'].map(title => ({ title, subtitle: 1 }))} />,
    ['A', '1', 'B', '1', 'C', '1'],
  ],
])('sections show %s', (_, section, texts) => {
  render(section);
  expect(screen.queryAllByText(/./).map(text => String(text.props.children))).toEqual(texts);
});

test('a link opens with what the phone has for it, and only what is safe to open', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(
    <>
      <SectionText subtitle="tel:+966500000004" link />
      <SectionText subtitle="javascript:alert(1)" link />
    </>,
  );
  for (const link of screen.getAllByRole('link')) fireEvent.press(link);
  expect(openURL.mock.calls).toEqual([['tel:+966500000004']]);
});

test('a status has the same colours by number and by text, and an unknown one those of a running request', () => {
  expect(getRequestStatusColors('3')).toBe(getRequestStatusColors(3));
  expect(getRequestStatusColors(3).dotColor).toBe(KivoColors.kivo_system_success_main);
  for (const id of [18, 0, undefined]) expect(getRequestStatusColors(id)).toBe(getRequestStatusColors(5));
});
