import { getDocumentAsync } from 'expo-document-picker';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { PhotoOptions, PickedImage } from './photos';

const cancelled = 'E_PICKER_CANCELLED';

/** The middle of the picture, as a phone's cropping frame first shows it. */
async function cropped(image: PickedImage, { width = 200, height = 200, compressImageQuality = 0.8 }) {
  const whole = await ImageManipulator.manipulate(image.path).renderAsync();
  const scale = Math.min(whole.width / width, whole.height / height);
  const part = { width: Math.floor(width * scale), height: Math.floor(height * scale) };
  const frame = {
    originX: (whole.width - part.width) / 2,
    originY: (whole.height - part.height) / 2,
    ...part,
  };
  const picture = await ImageManipulator.manipulate(image.path)
    .crop(frame)
    .resize({ width, height })
    .renderAsync();
  const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: compressImageQuality });
  return { ...image, path: uri, mime: 'image/jpeg' };
}

/** A browser's file dialogue stands for the library, and on a phone offers its camera too. */
export async function choosePhotos(options: PhotoOptions): Promise<PickedImage[]> {
  const { assets } = await getDocumentAsync({ type: 'image/*', multiple: options.multiple });
  if (!assets) throw Object.assign(new Error('User cancelled image selection'), { code: cancelled });
  const images = assets.map(({ uri, name, mimeType = '', size = 0 }) => ({
    path: uri,
    filename: name,
    mime: mimeType,
    size,
  }));
  return options.cropping ? Promise.all(images.map(image => cropped(image, options))) : images;
}

export async function takePhoto(options: PhotoOptions) {
  const [photo] = await choosePhotos({ ...options, multiple: false });
  return photo;
}

export const wasCancelled = (error: unknown) => (error as { code?: unknown } | null)?.code === cancelled;
export const wasRefused = () => false;
