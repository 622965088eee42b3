import { AlertHelper } from '@/core/alerts';
import { sizeInMB } from '@/core/format';
import { logFailure } from '@/core/log';
import { IS_RTL } from '@/core/theme/scale';
import { chooseDocuments, FILE_TYPE, isOfType, type PickedDocument } from '@/device/documents';
import { convertHeicToJPEG } from '@/device/heic';
import {
  choosePhotos,
  type PhotoOptions,
  type PickedImage,
  takePhoto,
  wasCancelled,
  wasRefused,
} from '@/device/photos';
import { i18n } from '@/localization/i18n';

/** A photo or a document. */
type Picked = Partial<
  Pick<PickedImage, 'path' | 'mime' | 'filename' | 'name' | 'size'> & Pick<PickedDocument, 'type'>
>;

type Limits = {
  /** Files held and picked together; 0 is no limit. */
  maxFiles?: number;
  /** Megabytes a file. */
  maxSize?: number;
  /** What is held already. */
  documentValue?: readonly unknown[] | null;
};

export const nameOf = ({ name, filename, path }: Picked) => name || filename || path?.split('/').at(-1) || '';

export function exceedsMaxSize(files: Picked | Picked[] | Picked[][] | undefined, maxSize?: number) {
  if (!maxSize || !files) return false;
  return [files].flat(2).some(({ size = 0 }) => sizeInMB(size) > maxSize);
}

/** What speaks against taking the files, in words; nothing when they may be taken. */
export function objectionToFile(
  files: Picked[],
  types: string[],
  { maxFiles = 0, maxSize, documentValue }: Limits,
): string | undefined {
  // A browser's dialogue lets any file through, and knows no content type for some pictures.
  const ofWrongKind = files.find(({ mime, type }) => (mime || type) && !isOfType(mime || type || '', types));
  if (ofWrongKind) return i18n.t('documentPicker.wrongKind', { name: nameOf(ofWrongKind) });
  const empty = files.find(({ size }) => size === 0);
  if (empty) return i18n.t('documentPicker.empty', { name: nameOf(empty) });
  if (exceedsMaxSize(files, maxSize)) {
    const { t } = i18n;
    return `${t('documentPicker.maxSize')} ${maxSize} ${t('mb')}. ${t('documentPicker.uploadSmaller')}`;
  }
  const count = (documentValue?.length ?? 0) + files.length;
  if (maxFiles && count > maxFiles) return `${i18n.t('reachedMaxNumberOfFiles')}: ${maxFiles}`;
}

function mayTake(files: Picked[], types: string[], limits: Limits) {
  const objection = objectionToFile(files, types, limits);
  if (objection) AlertHelper.showError(objection);
  return files.length > 0 && !objection;
}

function tellFailure(error: unknown) {
  logFailure(error);
  const reason = i18n.t(wasRefused(error) ? 'documentPicker.refused' : 'common.tryAgainError');
  AlertHelper.showError(i18n.t('common.error'), reason);
}

type Callbacks<Result> = {
  successCallback?: (result: Result) => void;
  /** Also called when the user changed his mind. */
  failCallback?: (error: unknown) => void;
  finallyCallback?: () => void;
};

/** Picks photos, tells what is wrong with them, and makes them readable for everyone. */
async function pickPhotos(
  pick: () => Promise<PickedImage[]>,
  limits: Limits,
  { successCallback, failCallback, finallyCallback }: Callbacks<PickedImage[]>,
) {
  try {
    const photos = await pick();
    if (mayTake(photos, [FILE_TYPE.images], limits)) {
      const readable: PickedImage[] = [];
      // One after another: several at once are too much for the memory of small phones.
      for (const photo of photos) readable.push(await convertHeicToJPEG(photo));
      successCallback?.(readable);
    }
  } catch (error) {
    if (!wasCancelled(error)) tellFailure(error);
    failCallback?.(error);
  } finally {
    finallyCallback?.();
  }
}

type GalleryOptions = Limits & Callbacks<PickedImage[]> & PhotoOptions & { pickMultiImages?: boolean };

/** The phone's photo library. */
export function openGalleryGlobalFunction({
  pickMultiImages = false,
  maxFiles = 5,
  maxSize,
  documentValue,
  successCallback,
  failCallback,
  finallyCallback,
  ...options
}: GalleryOptions) {
  return pickPhotos(
    () => choosePhotos({ multiple: pickMultiImages, maxFiles, ...options }),
    { maxFiles, maxSize, documentValue },
    { successCallback, failCallback, finallyCallback },
  );
}

type CameraOptions = Limits &
  Callbacks<PickedImage> &
  PhotoOptions & {
    setShowModal?: (isShown: boolean) => void;
    setDocumentValue?: (picked: PickedImage | PickedImage[]) => void;
    /** `setDocumentValue` wants a list. */
    isRequests?: boolean;
  };

/** The phone's camera, for one photo. */
export function openCameraGlobalFunction({
  maxFiles = 5,
  maxSize,
  documentValue,
  successCallback,
  failCallback,
  finallyCallback,
  setShowModal,
  setDocumentValue,
  isRequests = false,
  ...options
}: CameraOptions) {
  return pickPhotos(
    async () => [await takePhoto(options)],
    { maxFiles, maxSize, documentValue },
    {
      successCallback: ([photo]) => {
        if (!photo) return;
        successCallback?.(photo);
        setDocumentValue?.(isRequests ? [photo] : photo);
      },
      failCallback,
      finallyCallback: () => {
        setShowModal?.(false);
        finallyCallback?.();
      },
    },
  );
}

/** Documents of the wanted types; nothing when none was chosen or they can't be taken. */
export async function pickDocuments(types: string[], isMultiple: boolean, limits: Limits) {
  try {
    const documents = await chooseDocuments(types, isMultiple);
    return mayTake(documents, types, limits) ? documents : [];
  } catch (error) {
    tellFailure(error);
    return [];
  }
}

type Handlers<Result> = { onSuccess?: (result: Result) => void; onError?: (error: unknown) => void };

const compressed = { compressImageQuality: 0.8 };
const cancelledText = IS_RTL ? 'تم إلغاء إختيار الصورة' : 'User cancelled image selection';

/** Other failures have been told by the function that met them. */
export function tellCancelled(error: unknown) {
  if (wasCancelled(error)) AlertHelper.showError(cancelledText);
}

async function handOver<Result>(pick: () => Promise<Result>, { onSuccess, onError }: Handlers<Result>) {
  try {
    onSuccess?.(await pick());
  } catch (error) {
    onError?.(error);
    if (wasCancelled(error)) AlertHelper.showError(cancelledText);
    else tellFailure(error);
  }
}

/** One photo without limits. */
export const openCamera = (handlers: Handlers<PickedImage>) =>
  handOver(() => takePhoto(compressed), handlers);

/** One photo of the library, or a list of several, without limits. */
export const openGallery = ({
  multiple = false,
  maxFiles = 1,
  ...handlers
}: Handlers<PickedImage | PickedImage[]> & { multiple?: boolean; maxFiles?: number }) =>
  handOver(async () => {
    const photos = await choosePhotos({ ...compressed, multiple, maxFiles });
    const [photo = photos] = photos;
    return multiple ? photos : photo;
  }, handlers);

const { PDF, XLSX, XLS, images } = FILE_TYPE;

/** One document without limits. Says nothing when the user changes his mind. */
export async function pickAFile({
  fileTypes = [PDF, XLSX, XLS, images],
  onSuccess,
  onError,
}: Handlers<PickedDocument> & { fileTypes?: string[] }) {
  try {
    const [document] = await chooseDocuments(fileTypes);
    if (document && mayTake([document], fileTypes, {})) onSuccess?.(document);
  } catch (error) {
    onError?.(error);
    tellFailure(error);
  }
}
