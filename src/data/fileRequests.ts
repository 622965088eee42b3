import type { QueryKey } from '@tanstack/react-query';
import { pathTo } from '@/core/client';
import { type ApiEnvelope, dataOf, mngmtHttp } from '@/core/http';
import { changeCached } from '@/core/lists';
import type { FromServer } from '@/core/records';
import type { PickedDocument } from '@/device/documents';
import { filePart, type LocalFile } from '@/device/filePart';
import type { PickedImage } from '@/device/photos';

/** A file that the platform has stored. */
export type FileRecord = FromServer<{ id: number; url: string; name: string; mime: string }>;

type Answered = {
  postUpload?: (body: ApiEnvelope<FileRecord>) => void;
  postUploadErr?: (error: unknown) => void;
};

type PhotoUpload = Answered & {
  file: LocalFile;
  name?: string;
  notes?: string;
  fileTag?: string;
  model_type?: string;
  /** Told how much has been sent, from 0 to 1. */
  onProgress?: (share: number) => void;
  signal?: AbortSignal;
};

/** Stores one file before its form is sent. Gives nothing when that failed. */
export async function uploadPhoto({
  file,
  name = `image_${Date.now()}`,
  notes = 'Notes testing...',
  fileTag,
  model_type,
  postUpload,
  postUploadErr,
  onProgress,
  signal,
}: PhotoUpload) {
  try {
    const body = new FormData();
    body.append('image', await filePart(file));
    body.append('name', name);
    body.append('notes', notes);
    if (fileTag) body.append('tag', fileTag);
    if (model_type) body.append('model_type', model_type);
    const answer = await mngmtHttp.post<ApiEnvelope<FileRecord>>('/rf/files', body, {
      signal,
      onUploadProgress: ({ progress }) => onProgress?.(progress ?? 0),
    });
    const stored = dataOf(answer);
    if (!stored.id) throw new Error('The stored file has no id.');
    postUpload?.(answer.data);
    return stored;
  } catch (error) {
    postUploadErr?.(error);
    return undefined;
  }
}

/** Deletes a stored file. */
export async function removePhoto({ id, postUpload, postUploadErr }: Answered & { id: number }) {
  try {
    const { data } = await mngmtHttp.delete<ApiEnvelope<FileRecord>>(pathTo('/rf/files', id));
    postUpload?.(data);
  } catch (error) {
    postUploadErr?.(error);
  }
}

type Documented = FromServer<{ id: number; documents: FileRecord[] }>;

/** Takes what was deleted out of the cached records and rows: until they are read again, it would be offered or sent. */
export function forgetDocuments(keys: QueryKey[], ids: number[]) {
  const without = ({ documents, ...record }: Documented): Documented => ({
    ...record,
    documents: documents?.filter(({ id }) => !ids.includes(id)),
  });
  changeCached<Documented>(
    keys,
    rows => rows.map(without),
    record => record && without(record),
  );
}

type Attached = Partial<PickedImage & Omit<PickedDocument, 'name'>>;

const partOf = ({ filename, name, modificationDate, mime, type, path, uri }: Attached): LocalFile => ({
  name: filename || name || modificationDate || 'image.jpg',
  type: mime || type || 'image/jpeg',
  uri: path || uri || '',
});

/** A picked picture as a part of a form. */
export const imagePart = ({ path, filename, mime }: Attached) => filePart(partOf({ path, filename, mime }));

/** Attaches pictures to a record that the platform already has. */
export async function uploadImage(
  images: Attached[],
  modelType: string,
  modelId: number | string,
  kind: string,
  onSuccess: () => void,
  onError?: (error: unknown) => void,
  tag = 'property_images',
  setLoading?: (isLoading: boolean) => void,
) {
  const isUnit = kind === 'unit';
  setLoading?.(true);
  try {
    const body = new FormData();
    for (const image of images) body.append(isUnit ? 'image' : 'image[]', await filePart(partOf(image)));
    body.append('model_type', modelType);
    body.append('model_id', String(Number.parseInt(String(modelId), 10)));
    body.append('tag', tag);
    await mngmtHttp.post(isUnit ? '/images' : '/images/multiple', body);
  } catch (error) {
    setLoading?.(false);
    onError?.(error);
    return;
  }
  setLoading?.(false);
  onSuccess();
}

/** `uploadImage` for those who wait for it. */
export const attachImages = (
  images: Attached[],
  modelType: string,
  modelId: number,
  kind: string,
  tag?: string,
) => new Promise<void>((done, fail) => uploadImage(images, modelType, modelId, kind, done, fail, tag));

export const isPdf = ({ mime, url }: Partial<FileRecord>) =>
  /pdf/i.test(mime ?? '') || /pdf$/i.test(url ?? '');
