import { act, renderHook } from '@testing-library/react-native';
import { useSecondsLeft } from './useSecondsLeft';

afterEach(() => jest.useRealTimers());

test('the seconds run on while somebody types, and begin again with a new code', () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(useSecondsLeft);
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  for (let letter = 0; letter < 10; letter++) {
    pass(600);
    rerender(undefined);
  }
  expect(result.current.left).toBe(53);
  pass(60_000);
  expect(result.current.left).toBe(0);
  act(result.current.restart);
  pass(2000);
  expect(result.current.left).toBe(57);
});
