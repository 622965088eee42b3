import { deleteKeptDocuments } from './keptDocuments';

const mockFiles = new Set<string>();
jest.mock('react-native-blob-util', () => ({
  fs: {
    dirs: { CacheDir: '/cache' },
    ls: async () => [...mockFiles],
    unlink: async (path: string) => mockFiles.delete(path.replace('/cache/', '')),
  },
}));

test('of the cache only fetched documents are deleted', async () => {
  // As the reader of documents names them.
  const fetched = `${jest.requireActual('crypto-js/sha1')('https://files.example/lease')}.pdf`;
  for (const name of [fetched, `${fetched}.tmp`, 'image_manager_disk_cache', 'report.pdf'])
    mockFiles.add(name);
  await deleteKeptDocuments();
  expect([...mockFiles]).toEqual(['image_manager_disk_cache', 'report.pdf']);
});
