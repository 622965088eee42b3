import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { logFailure } from '@/core/log';
import type { PickedImage } from './photos';

type Reduction = {
  path: string;
  maxWidth: number;
  maxHeight: number;
  /** In per cent. */
  quality?: number;
};

/** A JPEG copy of a picture that is no larger than the limits. */
export async function reduceImageSize({ path, maxWidth, maxHeight, quality = 80 }: Reduction) {
  const original = await ImageManipulator.manipulate(path).renderAsync();
  const scale = Math.min(1, maxWidth / original.width, maxHeight / original.height);
  const size = { width: Math.round(original.width * scale), height: Math.round(original.height * scale) };
  const reduced = await ImageManipulator.manipulate(original).resize(size).renderAsync();
  const { uri } = await reduced.saveAsync({ format: SaveFormat.JPEG, compress: quality / 100 });
  return { path: uri };
}

const heicFile = /\.hei[cf]$/i;

const isHeic = ({ mime, path, sourceURL }: PickedImage) =>
  /^image\/hei[cf]$/i.test(mime) || heicFile.test(sourceURL ?? path);

/** Photos in the iPhones' own format become JPEG, which everyone can open. What can't be read stays. */
export async function convertHeicToJPEG<Photo extends PickedImage>(photo: Photo): Promise<Photo> {
  if (!isHeic(photo)) return photo;
  try {
    const { path } = await reduceImageSize({ path: photo.path, maxWidth: 1000, maxHeight: 1000 });
    const renamed = (name?: string | null) => `${name ?? ''}image.jpg`;
    return {
      ...photo,
      path,
      mime: 'image/jpg',
      name: renamed(photo.name),
      filename: renamed(photo.filename),
    };
  } catch (error) {
    logFailure(error);
    return photo;
  }
}
