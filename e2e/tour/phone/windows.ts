/*
 * Follows the application's modal windows from one drawing to the next, plays their coming and
 * going with timers, and reports those that collide on iOS. Each call to playWindows compares the
 * windows in the current tree with a map kept between calls: first it marks those that have gone,
 * then it adds the new ones. A window stays in the map while it leaves, which is how one that
 * opens too early is noticed.
 */
import { Platform } from 'react-native';
import { display, send, type View } from './renderer';
import { allViews, isWindow, placeOf } from './views';

type Window = { view: View; parent?: number; place: string; isLeaving: boolean };

const windows = new Map<number, Window>();

/** How long a window takes to come or to go. */
const timeOf = ({ props }: View) => (props.animationType === 'none' ? 50 : 400);

const wantedIn = (views: View[], parent?: number): Pick<Window, 'view' | 'parent'>[] =>
  views.flatMap(view => {
    if (!isWindow(view)) return wantedIn(view.children, parent);
    // A hidden window takes everything within it along. Windows inside a visible one get its tag
    // as their parent.
    return view.props.visible === false ? [] : [{ view, parent }, ...wantedIn(view.children, view.tag)];
  });

function tell(tag: number, event: string) {
  // Looked up when the timer fires, as the view may have been redrawn or removed since.
  const view = allViews().find(view => view.tag === tag);
  if (view) send(view, event);
}

/** An iPhone shows one window above the screens: another can only come from within it, or once it has gone. */
export function playWindows(onFault: (fault: string) => void) {
  const wanted = wantedIn(display.roots);

  for (const [tag, window] of windows) {
    if (window.isLeaving || wanted.some(({ view }) => view.tag === tag)) continue;
    window.isLeaving = true;
    setTimeout(() => {
      // The same tag may have opened again meanwhile, with a new record that this older timer must
      // not delete.
      if (windows.get(tag) === window) windows.delete(tag);
      if (Platform.OS === 'ios') tell(tag, 'topDismiss');
    }, timeOf(window.view));
  }

  for (const { view, parent } of wanted) {
    if (windows.get(view.tag)?.isLeaving === false) continue;
    // Only windows with the same parent collide; one opened from within another has that one's tag
    // and passes.
    const other = [...windows.values()].find(window => window.parent === parent);
    if (other && Platform.OS === 'ios') {
      const state = other.isLeaving ? 'still leaving' : 'open';
      onFault(`Two windows at once: ${placeOf(view)} opens while ${other.place} is ${state}.`);
    }
    windows.set(view.tag, { view, parent, place: placeOf(view), isLeaving: false });
    setTimeout(tell, timeOf(view), view.tag, 'topShow');
  }
}
