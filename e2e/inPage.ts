// What journeys run inside the page. Each function travels there alone, so it uses nothing around it.

/** A selector for the window that the user can touch: the topmost dialog that isn't leaving, or else the screen. */
export const frontSelector = () => ({
  queryAll: () =>
    [...document.querySelectorAll('#root, [aria-modal]')]
      .filter(window => getComputedStyle(window).pointerEvents !== 'none')
      .slice(-1),
});

/** Dialogs come and go at once. An animation of no time at all may end unheard. */
export function skipAnimations() {
  const styles = new CSSStyleSheet();
  styles.replaceSync('* { animation-duration: 1ms !important }');
  document.adoptedStyleSheets = [styles];
}

/** A journey's hand is faster than a person's: by the clock of its touches, a second passes between two of them. */
export function slowHand() {
  let time = 0;
  window.addEventListener('pointerdown', () => (time += window.pauseOfHand ?? 1000), true);
  Object.defineProperty(PointerEvent.prototype, 'timeStamp', { get: () => time });
}

/** Safari gives the focus to no element for its scrolling alone, and scrolls to the one within that takes it. */
export function focusAsSafari() {
  const { focus } = HTMLElement.prototype;
  HTMLElement.prototype.focus = function (options) {
    if (this.tabIndex >= 0 || this.hasAttribute('tabindex')) focus.call(this, options);
  };
}

declare global {
  interface Window {
    /** In place of that second. */
    pauseOfHand?: number;
  }
}

/**
 * Notes every banner and puts it away at once, so that none is missed, waits behind another or covers a button.
 * The notes begin anew whenever the user acts.
 */
export function noteBanners() {
  const note = (banners: string[]) => sessionStorage.setItem('banners', JSON.stringify(banners));
  for (const type of ['mousedown', 'keydown', 'input']) {
    const forget = (event: Event) => {
      const isSecondPress = (event as MouseEvent).detail > 1;
      if (event.isTrusted && !isSecondPress) note([]);
    };
    window.addEventListener(type, forget, true);
  }

  const seen = new WeakSet();
  new MutationObserver(() => {
    for (const banner of document.querySelectorAll<HTMLElement>('[role=alert][aria-live=assertive]')) {
      if (seen.has(banner)) continue;
      seen.add(banner);
      const lines = [...banner.children].map(line => line.textContent);
      note([...JSON.parse(sessionStorage.getItem('banners') ?? '[]'), lines.join('\n')]);
      banner.click();
    }
  }).observe(document, { childList: true, subtree: true });
}

/** The noted banners. With a text, the first one that has it leaves the notes. */
export function takeBanners(text?: string) {
  const banners: string[] = JSON.parse(sessionStorage.getItem('banners') ?? '[]');
  const taken = banners.findIndex(banner => text && banner.includes(text));
  sessionStorage.setItem('banners', JSON.stringify(banners.filter((_, index) => index !== taken)));
  return banners;
}

type State = { routeNames?: string[]; routes: { state?: State }[] };
type Container = {
  getRootState?(): State | undefined;
  getCurrentRoute(): object | undefined;
  navigate(name: string, params?: object): void;
};
type Fiber = { memoizedProps?: { ref?: { current?: Container } }; child?: Fiber; sibling?: Fiber };

/**
 * The routes of the navigators that are there, and the one in front. If the one asked for is among them,
 * it is opened. The application keeps its navigation container to itself, so that is looked for in React's tree.
 */
export function navigate(to?: { name: string; params?: object }) {
  const root = Object.entries(document.getElementById('root') ?? {}).find(([key]) =>
    key.startsWith('__reactContainer'),
  );
  const left: Fiber[] = root ? [root[1].stateNode.current] : [];
  for (let fiber = left.pop(); fiber; fiber = left.pop()) {
    const container = fiber.memoizedProps?.ref?.current;
    if (container?.getRootState) {
      const states = [container.getRootState()];
      for (const state of states) states.push(...(state?.routes.map(route => route.state) ?? []));
      const names = states.flatMap(state => state?.routeNames ?? []);
      if (to && names.includes(to.name)) container.navigate(to.name, to.params);
      return { names, inFront: container.getCurrentRoute() };
    }
    for (const next of [fiber.sibling, fiber.child]) if (next) left.push(next);
  }
  return { names: [] };
}
