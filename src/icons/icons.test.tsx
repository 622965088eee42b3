/*
 * Checks the rules that icons share by rendering them and reading the properties that reach the
 * SVG elements, not pixels. A table covers size, view box and colour, and separate tests cover
 * gradient ids, turning, pressing and the tab icon that depends on the user's role. The two
 * helpers read from `screen`, which stands for the latest render, so they have to be called after
 * a render and before its unmount.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import Svg, { G, LinearGradient, Path } from 'react-native-svg';
import { Provider } from 'react-redux';
import { UserRoles } from '@/core/permissions';
import { store } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { VoraWelcomeLoginIcon } from './brandShapes';
import { CarParkingIcon } from './CarParkingIcon';
import {
  ArrowRight,
  CloseIcon,
  DownloadReceiptIcon,
  PenIcon,
  SearchIcon,
  StatusChartIcon,
  TickInCircle,
} from './general';
import { ArrowLeft } from './marketplace';
import { DirectoryIcon, DollarInSquareIcon } from './menu';
import { DashboardIcon } from './tabs';

/**
 * Throws unless the tree holds exactly one `Svg`, so it suits tests that render a single icon.
 */
const root = () => screen.UNSAFE_getByType(Svg).props;
/**
 * Paths come in tree order, so for an icon of several layers this is the one painted first.
 */
const firstShape = () => screen.UNSAFE_getAllByType(Path)[0]?.props;

// Each row gives the rule, an icon and the expected text of size, view box and first fill. The
// icons are called as plain functions while the table is built, outside any render, so an icon
// that uses hooks cannot stand here. A width of 36 alone gives `36 x 18, 0 0 18 18`: the height
// and the view box keep their own values.
test.each<[rule: string, icon: ReactElement, drawn: string]>([
  ['its own frame and colour', PenIcon(), '18 x 18, 0 0 18 18, #525451'],
  ['what the caller gives', PenIcon({ width: 36, fill: 'red' }), '36 x 18, 0 0 18 18, red'],
  [
    'undefined and null are nothing',
    PenIcon({ width: undefined, fill: null }),
    '18 x 18, 0 0 18 18, #525451',
  ],
  ['an empty colour is nothing to some', ArrowRight({ fill: '' }), '30 x 30, 0 0 36 36, #09121F'],
  ['a colour that stays', SearchIcon({ fill: 'red', color: 'red' }), '21 x 21, 0 0 21 21, #969798'],
  ['one colour property', ArrowLeft({ fill: 'red', color: 'blue' }), '8 x 14, 0 0 8 14, blue'],
  ['the brand', DollarInSquareIcon(), `33 x 34, 0 0 33 34, ${KivoColors.kivo_primary_main}`],
  ['artwork that never scales', TickInCircle({ width: 20, height: 20 }), '20 x 20, undefined, #1EC27B'],
  ['a size from the caller only', StatusChartIcon({ width: 24, height: 24 }), '24 x 24, undefined, #969798'],
  ['no property', DirectoryIcon({ width: 50, fill: 'red' }), '20 x 18, 0 0 20 18, #4F5154'],
  ['the colour only', DownloadReceiptIcon({ width: 50, fill: 'red' }), '25 x 24, 0 0 25 24, red'],
])('an icon draws by its rule: %s', (_, icon, drawn) => {
  render(icon);
  const { width, height, viewBox } = root();
  // A missing view box prints as `undefined`, which is what the rows for rigid artwork expect.
  expect(`${width} x ${height}, ${viewBox}, ${firstShape()?.fill}`).toBe(drawn);
});

test('two cars on one screen keep their own gradients', () => {
  render(
    <>
      <CarParkingIcon fill="red" />
      <CarParkingIcon fill="blue" />
    </>,
  );
  const ids = screen.UNSAFE_getAllByType(LinearGradient).map(gradient => gradient.props.id);
  // Two gradients in each of the two cars make four different ids; a shared id would make the set
  // smaller.
  expect(new Set(ids).size).toBe(4);

  // Takes the id out of fills such as `url(#a)`, giving `a`; paths with a plain colour or no fill
  // add nothing.
  const used = screen
    .UNSAFE_getAllByType(Path)
    .flatMap(path => /url\(#(.*)\)/.exec(path.props.fill)?.[1] ?? []);
  // Equal sorted lists mean that each gradient is used by exactly one path and that no path points
  // to a missing one.
  expect(used.sort()).toEqual(ids.sort());
});

// The turn must sit on an inner group and not on the root. Half a turn about 7, 7.5 moves the
// corner 0, 0 to 14, 15.
test('a turned icon stays in its frame', () => {
  render(<VoraWelcomeLoginIcon transform="rotate(180 7 7.5)" />);
  expect(root().transform).toBeUndefined();
  expect(screen.UNSAFE_getAllByType(G).map(group => group.props.transform)).toContain('rotate(180 7 7.5)');
});

test('an icon with a press handler is a button', () => {
  const close = jest.fn();
  render(<CloseIcon width={20} height={20} onPress={close} accessibilityLabel="Close" />);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(close).toHaveBeenCalledTimes(1);
});

test('residents see a home, everyone else an overview', () => {
  // Puts a user with the given role, or none, into the app's shared store and returns the outline
  // of the icon's first path. The store outlives each render, so every call dispatches its own
  // state first.
  const glyphFor = (role?: string) => {
    store.dispatch({ type: 'SET_DATA', payload: role ? { id: 1, role } : undefined });
    const { unmount } = render(<DashboardIcon />, {
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    });
    // Read before `unmount`, since the tree is gone afterwards.
    const outline = firstShape()?.d;
    unmount();
    return outline;
  };
  const home = glyphFor(UserRoles.Owner);
  const overview = glyphFor(UserRoles.Manager);
  expect(home).not.toBe(overview);
  expect(glyphFor(UserRoles.Tenant)).toBe(home);
  // No user at all and an unknown role string both fall back to the overview.
  expect([glyphFor(), glyphFor('owners')]).toEqual([overview, overview]);
});
