import { download } from './download';
import { deleteKeptDocuments } from './keptDocuments';

const mockFiles = new Set<string>();
jest.mock('react-native-blob-util', () => ({
  config: ({ path }: { path: string }) => ({
    async fetch() {
      mockFiles.add(path);
      return { respInfo: { status: 200 } };
    },
  }),
  fs: {
    dirs: { CacheDir: '/cache', DocumentDir: '/documents' },
    ls: async (folder: string) => [...mockFiles].map(path => path.replace(`${folder}/`, '')),
    unlink: async (path: string) => mockFiles.delete(path),
  },
  ios: { presentPreview() {} },
}));

test('fetched documents and reports are deleted, and nothing else in the cache', async () => {
  // As the reader of documents names them.
  const fetched = `${jest.requireActual('crypto-js/sha1')('https://files.example/lease')}.pdf`;
  for (const name of [fetched, `${fetched}.tmp`, 'image_manager_disk_cache', 'report.pdf'])
    mockFiles.add(`/cache/${name}`);
  await download('https://files.example/statement', 'Report-1767225600000.xlsx');
  await deleteKeptDocuments();
  expect([...mockFiles]).toEqual(['/cache/image_manager_disk_cache', '/cache/report.pdf']);
});
