import { display, type Fiber, type View } from './renderer';

/** The views that pass the test, and of those the ones within. */
function viewsIn(from: View[], passes = (_view: View) => true, found: View[] = []) {
  for (const view of from.filter(passes)) {
    found.push(view);
    viewsIn(view.children, passes, found);
  }
  return found;
}

export const allViews = () => viewsIn(display.roots);

export const isWindow = ({ type }: View) => type.endsWith('ModalHostView');

const isBehind = ({ type, props }: View) =>
  props.display === 'none' ||
  props.activityState === 0 ||
  (type === 'RNSScreen' && props['aria-hidden'] === true);

/** Without the screens and tabs that lie behind the one in front. */
export const shownViews = (from = display.roots) => viewsIn(from, view => !isBehind(view));

const textIn = ({ type, props, children }: View): string =>
  type === 'RCTRawText' ? String(props.text) : children.map(textIn).join('');

export const isField = ({ type }: View) => type.includes('TextInput');

/** What a view says, to the eye or to a screen reader. */
export function wordsOf(view: View) {
  const { accessibilityLabel, placeholder, text } = view.props;
  const words = [
    /^RCT(Virtual)?Text$/.test(view.type) && textIn(view),
    accessibilityLabel,
    placeholder,
    isField(view) && text,
  ];
  return words.flatMap(word => (word ? [String(word).trim()] : []));
}

export const isSpinner = ({ type, props }: View) =>
  props.refreshing === true || (/ActivityIndicator|ProgressBar/.test(type) && props.animating !== false);

/** The components around a view, from the inside. */
export function fibersAround(view: View) {
  const fibers: Fiber[] = [];
  for (let fiber = view.fiber.return; fiber; fiber = fiber.return) fibers.push(fiber);
  return fibers;
}

export const namesAround = (view: View) =>
  fibersAround(view).map(({ type }) => (typeof type === 'function' ? type.name : ''));

const general =
  /^(|_?\w*View|Modal|Wrapper|Animated.*|.*Provider|ActivityIndicator|Spinner|StaticContainer)$/;

/** Where to look for a view in the code. */
export const placeOf = (view: View) =>
  namesAround(view)
    .filter(name => !general.test(name))
    .slice(0, 4)
    .join(' in ');
