/*
 * Checks that closing a PDF while it loads doesn't spoil the next opening of the same address. The
 * blob library is replaced by a set of file names and by downloads that stay pending until the
 * test runs their entries in mockArrivals.
 */
import { act, render } from '@testing-library/react-native';
import { Pdf } from './Pdf';

/**
 * Jest lifts the mock above these lines, and its factory may use outer variables only if their
 * names begin with "mock".
 */
const mockFiles = new Set<string>();
const mockArrivals: (() => void)[] = [];
jest.mock('react-native-blob-util', () => ({
  __esModule: true,
  default: {
    fs: {
      dirs: { CacheDir: 'cache' },
      unlink: async (path: string) => mockFiles.delete(path),
      cp: async (from: string, to: string) => {
        if (!mockFiles.has(from)) throw new Error(`No such file: ${from}`);
        mockFiles.add(to);
      },
    },
    config: ({ path }: { path: string }) => ({
      fetch() {
        mockFiles.add(path);
        let cancel = () => {};
        const task = new Promise((resolve, reject) => {
          mockArrivals.push(() => resolve({}));
          // A promise settles once, so an arrival after the cancel changes nothing.
          cancel = () => reject(new Error('canceled'));
        });
        return Object.assign(task, { cancel, progress: () => task });
      },
    }),
  },
}));

test('a document that was closed while it was loading opens again', async () => {
  const onError = jest.fn();
  const open = async (told?: () => void) => {
    const reader = render(<Pdf uri="https://vora.example/lease.pdf" onError={told} />);
    await act(async () => {});
    return reader;
  };
  (await open()).unmount();
  await open(onError);
  for (const arrive of mockArrivals) await act(async () => arrive());
  expect(onError).not.toHaveBeenCalled();
  expect([...mockFiles]).toEqual([expect.stringMatching(/\.pdf$/)]);
});
