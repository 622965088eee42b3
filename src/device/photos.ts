import { type Image, type Options, openCamera, openPicker } from 'react-native-image-crop-picker';
import { inSystemWindow } from './windows';

/** A photo that was taken or chosen, in a file of its own. */
export type PickedImage = Pick<Image, 'path' | 'mime' | 'size'> & {
  filename?: string | null;
  name?: string | null;
  /** Where an iPhone's library keeps the original. */
  sourceURL?: string | null;
  modificationDate?: string | null;
};

export type PhotoOptions = Partial<Extract<Options, { mediaType: 'photo' }>>;

// iPhones leave the scheme of a local file out, and not every reader adds it.
const withScheme = (image: PickedImage): PickedImage =>
  image.path.startsWith('/') ? { ...image, path: `file://${image.path}` } : image;

export const takePhoto = async (options: PhotoOptions) =>
  withScheme(await inSystemWindow(() => openCamera({ ...options, mediaType: 'photo', multiple: false })));

export async function choosePhotos(options: PhotoOptions): Promise<PickedImage[]> {
  const picked: PickedImage | PickedImage[] = await inSystemWindow(() =>
    openPicker({ ...options, mediaType: 'photo' }),
  );
  return [picked].flat().map(withScheme);
}

const codeOf = (error: unknown) => String((error as { code?: unknown } | null)?.code);

export const wasCancelled = (error: unknown) => codeOf(error) === 'E_PICKER_CANCELLED';
export const wasRefused = (error: unknown) => /^E_NO_\w+_PERMISSION$/.test(codeOf(error));
