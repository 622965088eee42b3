/*
 * Tests the upload field and the attachment viewer against a stubbed document picker and HTTP
 * client. An upload stays pending until the test settles it by file name, so each test decides the
 * order in which answers arrive. What the field reports is read from the last calls of setData and
 * setLoading, and the alerts are gathered in an array. Buttons are found by their Arabic labels,
 * so the language has to be loaded first.
 */
import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import { getDocumentAsync } from 'expo-document-picker';
import { AlertHelper } from '@/core/alerts';
import { mngmtHttp } from '@/core/http';
import { languageReady } from '@/localization/i18n';
import { AttachmentCard } from './AttachmentCard';
import { UploadPictureDialogue } from './UploadPictureDialogue';

jest.mock('expo-document-picker');
jest.mock('@/device/filePart', () => ({
  filePart: async ({ name }: { name: string }) => new File(['x'], name),
}));

const alerts: string[] = [];
const setData = jest.fn();
const setLoading = jest.fn();
/**
 * Only the latest report counts, since the field reports after every change.
 */
const reported = () => setData.mock.lastCall?.[0];
const isLoading = () => setLoading.mock.lastCall?.[0];

/** The uploads under way, by the name of their file. */
const waiting = new Map<string, { succeed: (id: number) => void; fail: (status?: number) => void }>();

beforeAll(async () => {
  await languageReady;
  AlertHelper.setDropDown({ alertWithType: (_type, title) => alerts.push(title) });
});

// The alerts array is emptied in place, because the handler registered once in beforeAll goes on
// pushing to it.
beforeEach(() => {
  alerts.length = 0;
  waiting.clear();
  jest.spyOn(mngmtHttp, 'post').mockImplementation(
    (_path, body) =>
      new Promise((resolve, reject) => {
        const { name } = (body as FormData).get('image') as File;
        waiting.set(name, {
          // The nesting follows the answer's shape: the outer data is the response body, the inner
          // one the stored file.
          succeed: id => resolve({ data: { data: { id, name, url: `/stored/${name}` } } }),
          // With a status the error carries a response, as when the server refuses; without one it
          // has none, as when the connection fails.
          fail: status =>
            reject(
              new AxiosError('', '', undefined, null, status ? ({ status } as AxiosResponse) : undefined),
            ),
        });
      }),
  );
});

/**
 * Goes through the picker as a user does. The last press is awaited inside act so that the uploads
 * have been posted, and can be looked up in waiting, when this returns.
 */
async function pick(...names: string[]) {
  const assets = names.map(name => ({
    name,
    uri: `blob:${name}`,
    mimeType: 'image/png',
    size: 1,
    lastModified: 0,
  }));
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets });
  fireEvent.press(screen.getByRole('button', { name: 'رفع صورة' }));
  await act(async () => fireEvent.press(screen.getByText('اختيار من المكتبة')));
}

/**
 * A query rather than a get, since the button is missing while the field is full and the tests
 * expect null then.
 */
const box = () => screen.queryByRole('button', { name: 'رفع صورة' });

test('a batch of which parts fail keeps the rest, says which, and gives the places free', async () => {
  render(<UploadPictureDialogue maxFiles={3} setData={setData} setLoading={setLoading} />);
  await pick('a.png', 'b.png', 'c.png');
  // Files on their way take up places too: 3 < 3 is false, so the picker is gone before anything
  // is stored.
  expect([box(), isLoading(), reported()]).toEqual([null, true, []]);

  await act(async () => waiting.get('c.png')?.succeed(3));
  await act(async () => waiting.get('b.png')?.fail(413));
  // c.png has its id already, but a.png of the same batch is still running, so no id is reported
  // yet.
  expect([isLoading(), reported()]).toEqual([true, []]);

  await act(async () => waiting.get('a.png')?.fail());
  expect([isLoading(), reported()]).toEqual([false, [3]]);
  // A refusal with 413 has a message of its own, while the failure without a response only has to
  // name its file.
  expect(alerts).toEqual([expect.stringMatching(/^b.png لقد تجاوز/), expect.stringContaining('a.png')]);
  expect(box()).toBeTruthy();
});

test('a second batch and a removal while the first is on its way', async () => {
  const stored = [{ id: 1, url: '/stored/1.png', name: 'old.png' }];
  render(<UploadPictureDialogue oldData={stored} setData={setData} setLoading={setLoading} />);
  expect(reported()).toEqual([1]);
  await pick('a.png');
  await pick('b.png', 'gone.png');

  // Cancelled before its answer comes. The failure that follows must raise no alert, hence the
  // empty list at the end.
  fireEvent.press(screen.getByRole('button', { name: 'إلغاء gone.png' }));
  const remove = jest.spyOn(mngmtHttp, 'delete').mockResolvedValue({ data: {} });
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'حذف old.png' })));
  expect(remove).toHaveBeenCalledWith('/rf/files/1');

  await act(async () => waiting.get('gone.png')?.fail());
  await act(async () => waiting.get('b.png')?.succeed(12));
  // The second batch is done and reported while the first still runs, so loading stays true.
  expect([isLoading(), reported()]).toEqual([true, [12]]);
  await act(async () => waiting.get('a.png')?.succeed(11));
  // The ids follow the order of picking, not of arrival: 11 was picked first and stored last.
  expect([isLoading(), reported(), alerts]).toEqual([false, [11, 12], []]);
});

test('whoever saves waits for a removal, too', async () => {
  let answer = (_body: object) => {};
  // A promise runs its executor at once, so answer already settles this deletion before the field
  // is rendered.
  jest.spyOn(mngmtHttp, 'delete').mockReturnValue(new Promise(resolve => (answer = resolve)));
  const stored = [{ id: 1, url: '/stored/1.png', name: 'old.png' }];
  render(<UploadPictureDialogue oldData={stored} setData={setData} setLoading={setLoading} />);
  fireEvent.press(screen.getByRole('button', { name: 'حذف old.png' }));
  // The file keeps its place in the report until the server has answered.
  expect([isLoading(), reported()]).toEqual([true, [1]]);
  await act(async () => answer({ data: {} }));
  expect([isLoading(), reported()]).toEqual([false, []]);
});

test('leaving the form ends its uploads without a word', async () => {
  render(<UploadPictureDialogue setData={setData} setLoading={setLoading} />);
  await pick('a.png');
  screen.unmount();
  // Unmounting runs the effect's cleanup, which reports false, so the form isn't left waiting.
  expect(isLoading()).toBe(false);
  expect(jest.mocked(mngmtHttp.post).mock.lastCall?.[2]?.signal?.aborted).toBe(true);
  await act(async () => waiting.get('a.png')?.fail());
  expect(alerts).toEqual([]);
});

test('the viewer opens at the pressed picture; documents stay out of it', () => {
  const files = ['lease.pdf', 'a.png', 'b.png'].map((name, id) => ({ id, name, url: `/stored/${name}` }));
  render(<AttachmentCard images={files} />);
  expect(screen.getByRole('button', { name: 'lease.pdf' })).toBeDisabled();
  fireEvent.press(screen.getByRole('button', { name: 'b.png' }));
  // The PDF isn't counted: of three files two are pictures, and b.png is the second of them.
  expect(screen.getByRole('button', { name: '2 / 2' }).props['aria-current']).toBe(true);
});
