import { type AxiosError, isAxiosError } from 'axios';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AlertHelper } from '@/core/alerts';
import { type ErrorBody, getErrorFromMultiPlaces, isNotFound, isRefusal, mapErrors } from '@/core/errors';
import { queryClient } from '@/core/query';
import type { PickedDocument } from '@/device/documents';
import type { PickedImage } from '@/device/photos';
import { i18n } from '@/localization/i18n';
import { type FileRecord, removePhoto, uploadPhoto } from './fileRequests';
import { nameOf } from './picking';

export type PickedFile = PickedImage | PickedDocument;

/** A file that a form holds: stored on the platform, or on its way there. */
export type HeldFile = FileRecord | PickedFile;

export const isStored = (file: HeldFile): file is FileRecord => 'id' in file;

/** What a record keeps of its files. */
export const idsOf = (files: HeldFile[]) => files.filter(isStored).map(({ id }) => id);

const heic = /^image\/hei[cf]$/i;

/** The parts of the upload that tell what the file is. */
export function uploadOf(file: PickedFile) {
  if ('uri' in file) return { file, name: file.name, notes: 'FileUpload' };
  const { path, mime, filename } = file;
  const extension = heic.test(mime) ? 'jpg' : (/\.(\w+)$/.exec(path)?.[1]?.toLowerCase() ?? 'jpg');
  const name = filename || `Image_${Date.now()}.${extension}`;
  const type = !mime || heic.test(mime) ? 'image/jpeg' : mime;
  return { file: { uri: path, name, type }, name, notes: 'ImageUpload' };
}

function reasonOf(error: AxiosError<ErrorBody>) {
  return error.response ? getErrorFromMultiPlaces(error.response.data) : i18n.t('common.noConnection');
}

function tellFailure(name: string, error: unknown) {
  const request = isAxiosError<ErrorBody>(error) ? error : undefined;
  if (request?.response?.status === 413) AlertHelper.showError(`${name} ${i18n.t('exceededAllowedLimit')}`);
  else AlertHelper.showError(i18n.t('documentPicker.failed', { name }), request && reasonOf(request));
}

type Options = {
  fileTag?: string;
  model_type?: string;
  /** A stored file is gone from its record at once, whether the form is saved, still open, or left. */
  onRemove?: (id: number) => void;
};

/** The files of a form field: picked ones are stored at once, each by a request of its own. */
export function useHeldFiles(first: HeldFile[] = [], { onRemove, ...tags }: Options = {}) {
  const [held, setHeld] = useState(first);
  const [progress, setProgress] = useState<ReadonlyMap<HeldFile, number>>(new Map());
  const running = useRef(new Map<HeldFile, AbortController>());
  const [removing, setRemoving] = useState<number[]>([]);

  const sendUnsent = useEffectEvent(() => void send(held.flatMap(file => (isStored(file) ? [] : file))));
  useEffect(() => {
    const uploads = running.current;
    sendUnsent();
    return () => {
      for (const upload of uploads.values()) upload.abort();
    };
  }, []);

  async function store(picked: PickedFile) {
    const upload = new AbortController();
    running.current.set(picked, upload);
    const record = await uploadPhoto({
      ...uploadOf(picked),
      ...tags,
      signal: upload.signal,
      onProgress: share => setProgress(now => new Map(now).set(picked, share)),
      postUploadErr: error => {
        if (!upload.signal.aborted) tellFailure(nameOf(picked), error);
      },
    });
    running.current.delete(picked);
    return [picked, record] as const;
  }

  /** The answers of a batch are shown together; what has failed gives its place free. */
  async function send(picked: PickedFile[]) {
    if (picked.length === 0) return;
    const answers = new Map<HeldFile, FileRecord | undefined>(await Promise.all(picked.map(store)));
    setHeld(now => now.flatMap(file => (answers.has(file) ? (answers.get(file) ?? []) : file)));
  }

  function onDocumentPick(picked: PickedFile[]) {
    setHeld(now => [...now, ...picked]);
    return send(picked);
  }

  function cancel(picked: HeldFile) {
    running.current.get(picked)?.abort();
    setHeld(now => now.filter(file => file !== picked));
  }

  async function onImgRemove(id: number) {
    if (removing.includes(id)) return;
    setRemoving(now => [...now, id]);
    const drop = () => {
      setHeld(now => now.filter(file => !isStored(file) || file.id !== id));
      onRemove?.(id);
    };
    await removePhoto({
      id,
      postUpload: drop,
      postUploadErr: failure => {
        // An earlier try, whose answer was lost, has removed it.
        if (isNotFound(failure)) return drop();
        // Only the form knows whose file it is.
        if (!isRefusal(failure)) void queryClient.invalidateQueries();
        mapErrors(failure);
      },
    });
    setRemoving(now => now.filter(other => other !== id));
  }

  return { held, isRemoving: removing.length > 0, progress, onDocumentPick, onImgRemove, cancel };
}
