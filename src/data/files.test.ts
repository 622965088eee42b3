import { mngmtHttp } from '@/core/http';
import { FILE_TYPE, FILE_TYPE_NO_POWERPOINT_TEXT_SVG, isOfType } from '@/device/documents';
import { convertHeicToJPEG } from '@/device/heic';
import { languageReady } from '@/localization/i18n';
import { isPdf, uploadImage, uploadPhoto } from './fileRequests';
import { uploadOf } from './heldFiles';
import { objectionToFile } from './picking';

jest.mock('@/device/filePart', () => ({
  filePart: async ({ uri, name, type }: { uri: string; name: string; type: string }) =>
    new File([uri], name, { type }),
}));

type Reading = { resize(): Reading; renderAsync(): Promise<unknown> };
const mockReading = jest.fn();
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: (source: unknown) => {
      mockReading(source);
      const picture = { width: 4000, height: 3000, saveAsync: async () => ({ uri: 'file:///small.jpg' }) };
      const context: Reading = { resize: () => context, renderAsync: async () => picture };
      return context;
    },
  },
}));

beforeAll(() => languageReady);
beforeEach(() => mockReading.mockReset());

const MB = 1024 * 1024;
const photo = { path: 'file:///a.jpg', filename: 'a.jpg', mime: 'image/jpeg', size: 3 * MB };
const held = (count: number) => Array(count).fill(photo);

test.each([
  ['a photo of exactly the limit', [photo], { maxSize: 3 }, undefined],
  ['one byte more', [photo, { ...photo, size: 3 * MB + 1 }], { maxSize: 3 }, 'الحجم الأقصى لكل ملف هو 3'],
  ['no limit of size', [{ ...photo, size: 900 * MB }], {}, undefined],
  ['as many as fit', held(2), { maxFiles: 10, documentValue: held(8) }, undefined],
  ['one too many', held(4), { maxFiles: 10, documentValue: held(8) }, ': 10'],
  ['any number', held(50), { maxFiles: 0 }, undefined],
  ['an empty file', [{ ...photo, size: 0 }], {}, 'الملف a.jpg فارغ'],
  ['a text among photos', [photo, { ...photo, filename: 'b.txt', mime: 'text/plain' }], {}, 'b.txt'],
  ['a photo of unknown type', [{ ...photo, mime: '' }], {}, undefined],
])('%s', (_case, picked, limits, objection) => {
  const told = objectionToFile(picked, [FILE_TYPE.images], limits);
  if (objection) expect(told).toContain(objection);
  else expect(told).toBeUndefined();
});

test('a document is told by its content type, or by its family', () => {
  const accepted = ['image/png', 'application/pdf', 'text/plain'].map(type => [
    isOfType(type, FILE_TYPE_NO_POWERPOINT_TEXT_SVG),
    isOfType(type, [FILE_TYPE.images]),
  ]);
  expect(accepted).toEqual([
    [true, true],
    [true, false],
    [false, false],
  ]);
});

test.each([
  [
    { ...photo, mime: 'image/heic' },
    { path: 'file:///small.jpg', mime: 'image/jpg', filename: 'a.jpgimage.jpg' },
  ],
  [
    { ...photo, sourceURL: 'file:///DCIM/1.HEIC', filename: null },
    { mime: 'image/jpg', filename: 'image.jpg' },
  ],
  [photo, photo],
])('photo %# becomes readable for everyone', async (picked, converted) => {
  expect(await convertHeicToJPEG(picked)).toMatchObject(converted);
});

test('a photo that cannot be converted goes on as it is', async () => {
  mockReading.mockImplementation(() => {
    throw new Error('unreadable');
  });
  const picked = { ...photo, mime: 'image/heif' };
  expect(await convertHeicToJPEG(picked)).toBe(picked);
  expect(uploadOf({ ...picked, filename: undefined })).toMatchObject({
    file: { type: 'image/jpeg', name: expect.stringMatching(/^Image_\d+\.jpg$/) },
    notes: 'ImageUpload',
  });
});

const nothing = () => {};

test.each([
  [
    '/rf/files',
    () =>
      uploadPhoto({
        file: { uri: 'u', name: 'n.pdf', type: 'application/pdf' },
        name: 'n',
        notes: 'FileUpload',
      }),
    'image=n.pdf name=n notes=FileUpload',
  ],
  [
    '/rf/files',
    () =>
      uploadPhoto({
        file: { uri: 'u', name: 'n', type: 't' },
        name: 'n',
        fileTag: 'unit_documents',
        model_type: 'property',
      }),
    'image=n name=n notes=Notes testing... tag=unit_documents model_type=property',
  ],
  [
    '/images',
    () => uploadImage([photo, {}], 'request', '42', 'unit', nothing),
    'image=a.jpg image=image.jpg model_type=request model_id=42 tag=property_images',
  ],
  [
    '/images/multiple',
    () => uploadImage([photo], 'announcement', 7, 'ads', nothing, undefined, 'banner'),
    'image[]=a.jpg model_type=announcement model_id=7 tag=banner',
  ],
])('%s gets the parts of form %#', async (path, send, parts) => {
  const post = jest.spyOn(mngmtHttp, 'post').mockResolvedValue({ data: {} });
  await send();
  const [url, body] = post.mock.lastCall as [string, FormData];
  const sent = [...body.entries()].map(
    ([name, part]) => `${name}=${typeof part === 'string' ? part : part.name}`,
  );
  expect([url, sent.join(' ')]).toEqual([path, parts]);
});

test('a failed attachment ends the loading, with or without someone to tell', async () => {
  jest.spyOn(mngmtHttp, 'post').mockRejectedValue(new Error('no connection'));
  const onSuccess = jest.fn();
  const setLoading = jest.fn();
  await uploadImage([photo], 'facilities', 1, 'facilities', onSuccess, undefined, undefined, setLoading);
  expect(setLoading.mock.calls).toEqual([[true], [false]]);
  expect(onSuccess).not.toHaveBeenCalled();
});

test.each([
  [{ mime: 'application/pdf', url: '/stored/1' }, true],
  [{ mime: null, url: '/stored/lease.pdf' }, true],
  [{ url: '/stored/pdf/plan.png' }, false],
])('%p is a PDF: %p', (file, expected) => expect(isPdf(file)).toBe(expected));
