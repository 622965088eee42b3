/*
 * Guards two properties of the larger drawings: the falcon is not rendered again with its parent,
 * and two avatars never share a pattern id.
 */
import { render } from '@testing-library/react-native';
import Svg, { Path, Pattern } from 'react-native-svg';
import { UserAvatar } from './illustrationsUserAvatar';
import VoraFalconSVG from './illustrationsVoraFalcon';

// The changing `tick` makes the parent render again while the falcon's properties stay equal, so
// `memo` can skip it.
test('the falcon keeps its colour and is drawn once, however often its screen is', () => {
  const screen = (tick: number) => (
    <>
      {tick}
      <VoraFalconSVG width={550} fill="red" />
    </>
  );
  const { UNSAFE_getByType, UNSAFE_getAllByType, rerender } = render(screen(1));
  const marks = () => UNSAFE_getAllByType(Path).map(path => path.props);
  const first = marks();
  rerender(screen(2));

  expect(UNSAFE_getByType(Svg).props).toMatchObject({ width: 550, height: 241, viewBox: '0 0 275 241' });
  expect(first).toHaveLength(992);
  expect(first.every(({ fill }) => fill === '#A87758')).toBe(true);
  // Compares the property objects by identity: a falcon rendered again would make new objects with
  // equal contents, and this would fail.
  expect(marks().every((mark, index) => mark === first[index])).toBe(true);
});

test('one hidden avatar does not blank another', () => {
  const { UNSAFE_getAllByType } = render(
    <>
      <UserAvatar />
      <UserAvatar />
    </>,
  );
  const [first, second] = UNSAFE_getAllByType(Pattern).map(({ props }) => props.id);
  expect(first).not.toBe(second);
});
