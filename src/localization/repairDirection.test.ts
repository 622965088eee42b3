import { restart } from '@/device/restart';
import { languageReady } from './i18n';
import { repairDirection } from './repairDirection';

const mockDirection = { isRTL: false };
jest.mock('@/device/direction', () => ({
  forceRTL() {},
  get isRTL() {
    return mockDirection?.isRTL;
  },
}));
jest.mock('@/device/restart');

jest.useFakeTimers();

test('a restart that leaves Arabic in the wrong direction is not repeated, until one has helped', async () => {
  await languageReady;
  const restarts = [];
  for (const isRTL of [false, false, true, false]) {
    mockDirection.isRTL = isRTL;
    void repairDirection();
    await jest.advanceTimersByTimeAsync(0);
    restarts.push(jest.mocked(restart).mock.calls.length);
  }
  expect(restarts).toEqual([1, 1, 1, 2]);
});
