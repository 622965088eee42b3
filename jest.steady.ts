// What makes a run of the unit tests end and read the same on a quiet machine and on a busy one.

let mockUnmount = async () => {};
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 20_000 });
  mockUnmount = library.cleanupAsync;
  return library;
});
// The library itself unmounts a moment later, in which a list's timer may still draw.
afterEach(() => mockUnmount());

// Timers that outlive their tests, like the query cache's five minutes, would keep the worker from ending.
const { setTimeout: start, clearTimeout: stop } = globalThis;
const timers: ReturnType<typeof start>[] = [];
globalThis.setTimeout = new Proxy(start, {
  apply(target, self, values) {
    const timer = Reflect.apply(target, self, values);
    timers.push(timer);
    return timer;
  },
});
afterAll(() => timers.forEach(stop));

// The application logs the failures that tests bring about. Warnings and errors are still printed.
beforeEach(() => {
  jest
    .spyOn(console, 'log')
    .mockClear()
    .mockImplementation(() => {});
});
