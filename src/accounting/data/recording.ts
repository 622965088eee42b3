import type { QueryKey } from '@tanstack/react-query';
import { useState } from 'react';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { tellAsError } from '@/core/errors';
import { type ApiEnvelope, mngmtHttp } from '@/core/http';
import { FilesFailed, failFiles, orMaybeSaved } from '@/core/lostSaves';
import { queryClient } from '@/core/query';
import { attachImages } from '@/data/fileRequests';
import type { PickedFile } from '@/data/heldFiles';
import { i18n } from '@/localization/i18n';
import { moneyKeys } from './keys';

type Stored = { id?: number };

export async function postRecord(path: string, body: object): Promise<Stored> {
  const { data } = await mngmtHttp.post<ApiEnvelope<Stored> | null>(path, body);
  return { id: data?.data?.id };
}

/** Attaches files to a stored transaction or payment, all in one request. */
export const uploadFile = (files: PickedFile[], modelType: string, modelId?: number, tag = `${modelId}`) =>
  modelId
    ? attachImages(files, modelType, modelId, 'unit', tag)
    : Promise.reject(new Error('The stored record has no id.'));

export const tellLostFiles = (failure: unknown) =>
  AlertHelper.show('error', i18n.t('recordTransaction.filesFailed'), failure);

type Recording<Body> = {
  path: string;
  attach: (files: PickedFile[], id?: number) => Promise<unknown>;
  /** Puts into the cache what is known before it is read again. */
  onStored?: (body: Body) => void;
  success?: string;
  coversScreen?: boolean;
  /** Nor is it shown any longer, when nobody knows whether the record stands. */
  contested?: QueryKey[];
};

/** Stores a record, then its files. Once the record stands, saving again sends files only: money is booked once. */
export function useRecording<Body extends object>({ path, attach, onStored, ...options }: Recording<Body>) {
  const [stored, setStored] = useState<Stored>();
  const forget = () => {
    for (const queryKey of options.contested ?? []) void queryClient.resetQueries({ queryKey });
  };
  const change = useChange({
    ...options,
    send: async ({ body, files }: { body: Body; files: PickedFile[] }) => {
      const record = stored ?? (await postRecord(path, body));
      setStored(record);
      if (!stored) onStored?.(body);
      if (files.length === 0) return;
      // The sums have changed, whatever becomes of the files.
      if (!stored) for (const queryKey of moneyKeys) void queryClient.invalidateQueries({ queryKey });
      await attach(files, record.id).catch(failFiles(i18n.t('recordTransaction.filesFailed')));
    },
    refreshes: moneyKeys,
    tell: orMaybeSaved(tellAsError, forget),
  });
  return { ...change, isStored: stored !== undefined, lacksFiles: change.error instanceof FilesFailed };
}
