// React Native's own renderer and components, drawing into a tree of plain objects.

export type Fiber = {
  /**
   * The fiber above, null at the root; following it leads out through components and views.
   */
  return: Fiber | null;
  /**
   * A string for a native view; for a component, the function or object that it was made from.
   */
  type: unknown;
  memoizedProps: Record<string, unknown> | null;
};

/** A view as the native side is told to make it. */
export type View = {
  /**
   * Survives cloning, so it identifies a view from one drawing to the next, while the object
   * itself may be replaced.
   */
  tag: number;
  type: string;
  props: Record<string, unknown>;
  children: View[];
  fiber: Fiber;
};

export const windowSize = { width: 390, height: 844, scale: 3, fontScale: 1 };

export const display = {
  roots: [] as View[],
  /** How many views have been made so far. */
  made: 0,
  // Called after each completed drawing, when `roots` already holds the new tree.
  onDrawn: () => {},
};

const isWindow = ({ type }: View) => /ModalHostView|FullWindowOverlay/.test(type);

/**
 * Looks for a list at any depth but doesn't enter windows: a list in a dialog isn't dragged
 * through the view that the dialog was declared in.
 */
const holdsList = ({ children }: View): boolean =>
  children.some(view => view.type === 'RCTScrollView' || (!isWindow(view) && holdsList(view)));

/**
 * Unset until React's renderer hands over its handler through registerEventHandler; `send` can't
 * be used before that.
 */
let dispatch: (fiber: Fiber, event: string, details: object) => void;

/** Tells the application what has happened to a view. */
export const send = (view: View, event: string, details: object = {}) =>
  dispatch(view.fiber, event, { target: view.tag, ...details });

for (const standIn of [
  'Components/ActivityIndicator/ActivityIndicator',
  'Components/RefreshControl/RefreshControl',
  'Components/ScrollView/ScrollView',
  'Components/TextInput/TextInput',
  'Components/View/View',
  'Components/View/ViewNativeComponent',
  'Image/Image',
  'Modal/Modal',
  'NativeComponent/NativeComponentRegistry',
  'ReactNative/RendererProxy',
  'Text/Text',
]) {
  jest.unmock(`react-native/Libraries/${standIn}`);
}

const nothing = () => {};

/** Takes every call, and answers those that it knows. */
const lenient = (known: Record<string | symbol, unknown>) =>
  new Proxy(known, { get: (_, name) => known[name] ?? nothing });

const frame = [0, 0, windowSize.width, 100];
/**
 * The callback comes last in each of these calls, whatever stands before it. It receives 0, 0,
 * 390, 100, 0, 0: every view reports the same frame, at the top left of the window.
 */
const measure = (...values: unknown[]) => (values.at(-1) as (...frame: number[]) => void)(...frame, 0, 0);
const measures = { measure, measureInWindow: measure, measureLayout: measure };

/**
 * Makes a new object and leaves the old one as it was, because React may still be showing the old
 * tree while it prepares the next. Properties that aren't passed keep their value, and tag and
 * fiber carry over.
 */
const changed = (view: View, props: object, children = view.children): View => ({
  ...view,
  props: { ...view.props, ...props },
  children,
});

Object.assign(globalThis, {
  RN$Bridgeless: true,
  RN$registerCallableModule: nothing,
  IS_REACT_ACT_ENVIRONMENT: false,
  IS_REACT_NATIVE_TEST_ENVIRONMENT: false,
  requestIdleCallback: (run: () => void) => setTimeout(run),
  nativeFabricUIManager: {
    ...measures,
    createNode(tag: number, type: string, _root: number, props: View['props'] | null, fiber: Fiber): View {
      display.made += 1;
      return { tag, type, props: props ?? {}, children: [], fiber };
    },
    cloneNodeWithNewProps: changed,
    // Starts with an empty list of its own, which React then fills through appendChild. Sharing
    // the old list would add the children to the tree on display as well.
    cloneNodeWithNewChildren: (view: View) => changed(view, {}, []),
    cloneNodeWithNewChildrenAndProps: (view: View, props: object) => changed(view, props, []),
    appendChild: (parent: View, child: View) => parent.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (set: View[], child: View) => set.push(child),
    // The root's number is ignored and the whole tree replaced, so there is room for one surface
    // at a time. The roots are set before `onDrawn`, which may read them.
    completeRoot(_root: number, roots: View[]) {
      display.roots = roots;
      display.onDrawn();
    },
    registerEventHandler(handler: typeof dispatch) {
      dispatch = handler;
    },
    configureNextLayoutAnimation: nothing,
    dispatchCommand: nothing,
    sendAccessibilityEvent: nothing,
    /** Phones drag no list within the view that has taken the touch, unless they draw none for it. */
    setIsJSResponder(view: View, hasTouch: boolean) {
      // Passes over the end of a touch, views drawn as 'contents', windows, and views without a
      // list. What remains, such as a pressable view around a ScrollView, is reported through
      // console.error.
      if (!hasTouch || view.props.display === 'contents' || isWindow(view) || !holdsList(view)) return;
      console.error(`A touch that ${view.type} has taken can't drag the list in it.`);
    },
    setNativeProps: nothing,
  },
});

/**
 * Loaded with `require` because imports run before the rest of a module, and this has to come
 * after the globals above.
 */
export const nativeModules = require('react-native/Libraries/BatchedBridge/NativeModules').default;

Object.assign(nativeModules, {
  NativeAnimatedTurboModule: nativeModules.NativeAnimatedModule,
  NativeDOMCxx: lenient({
    ...measures,
    linkRootNode: () => ({}),
    getBoundingClientRect: () => frame,
    // Climbs past the components to the nearest fiber whose type is a string, that is, a native
    // view. It returns that fiber, or null at the top.
    getParentNode({ fiber }: View) {
      let parent = fiber.return;
      while (parent && typeof parent.type !== 'string') parent = parent.return;
      return parent;
    },
  }),
});

require('react-native/Libraries/Utilities/Dimensions').default.set({
  window: windowSize,
  screen: windowSize,
});

// Views that describe themselves only natively take every property.
const everyProperty = new Proxy(
  {},
  {
    // Any property counts as known and as changed when its value isn't identical, so a new object
    // with equal contents is sent again. `children` and `ref` belong to React and are left out.
    get: (_, name) =>
      name === 'children' || name === 'ref' ? undefined : { diff: (a: unknown, b: unknown) => a !== b },
  },
);
/**
 * Fetched before the mock below is set up, so that the mock can fall back on the real registry.
 */
const registry = require('react-native/Libraries/Renderer/shims/ReactNativeViewConfigRegistry');
jest.doMock('react-native/Libraries/Renderer/shims/ReactNativeViewConfigRegistry', () => ({
  ...registry,
  get(name: string) {
    try {
      // The real registry throws for a name that nobody registered, such as 'Map' in libraries.ts;
      // the catch then describes it as a view that takes every property.
      return registry.get(name);
    } catch {
      return { uiViewClassName: name, validAttributes: everyProperty };
    }
  },
}));

jest.doMock('react-native/Libraries/Core/ExceptionsManager', () => ({
  __esModule: true,
  SyntheticError: Error,
  default: { handleException: (error: Error) => console.error(error) },
}));

// React would note where each element was made, which takes a fifth of the tour's time.
Object.defineProperty(
  require('react').__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE,
  'recentlyCreatedOwnerStacks',
  { get: () => Number.POSITIVE_INFINITY, set: nothing },
);

/** Takes the application off the display. */
export const stopSurface = (rootTag: number): void =>
  require('react-native/Libraries/Renderer/shims/ReactFabric').default.stopSurface(rootTag);
