import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { AxiosError } from 'axios';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { tellAsError } from '@/core/errors';
import { getData, mngmtHttp } from '@/core/http';
import { dropFromCache } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import type { FromServer } from '@/core/records';
import { i18n } from '@/localization/i18n';
import { type EntryValues, entryBody } from './entryForm';

/** An outside company that residents and staff may call. */
export type DirectoryEntryRecord = FromServer<{
  id: number;
  /** An address. */
  logo: string;
  entity_name: string;
  representative_name: string;
  phone_number: string;
  email: string;
}>;

/** Some entries hold the word "null" where nobody was named. */
export const representativeOf = ({ representative_name }: DirectoryEntryRecord) =>
  representative_name === 'null' ? '' : (representative_name ?? '');

const path = '/directories';
const listKey = ['directories'];
const entryKey = (id: number) => [`DIRECTORY-${id}`];

/** The rows of the last search stay until the new ones are there. */
export const useDirectoryListData = (search?: string) =>
  useQuery({
    queryKey: [...listKey, search],
    queryFn: () => getData<DirectoryEntryRecord[]>(mngmtHttp, path, { search }),
    placeholderData: keepPreviousData,
  });

export const useDirectoryEntryData = (id: number) =>
  useQuery({
    queryKey: entryKey(id),
    queryFn: () => getData<DirectoryEntryRecord>(mngmtHttp, pathTo(path, id)),
  });

export const useAddDirectoryEntry = () =>
  useChange({
    coversScreen: true,
    send: async (values: EntryValues) => mngmtHttp.post(path, await entryBody(values, 'add')),
    refreshes: [listKey],
    success: i18n.t('contactCreatedSuccesfullyMsg'),
    tell: orMaybeSaved(tellAsError),
  });

type UpdateAnswer = { success?: boolean; message?: string } | null;

export const useUpdateDirectoryEntry = (id: number) =>
  useChange({
    send: async (values: EntryValues) => {
      const body = await entryBody(values, 'update');
      const response = await mngmtHttp.post<UpdateAnswer>(pathTo(path, id), body, {
        params: { _method: 'PUT' },
      });
      // The status alone doesn't say that the entry was saved.
      if (response.data?.success && response.data.message) return;
      throw new AxiosError(
        'The entry was not saved.',
        undefined,
        response.config,
        response.request,
        response,
      );
    },
    refreshes: [listKey, entryKey(id)],
    success: i18n.t('common.success'),
  });

export const useDeleteDirectoryEntry = (id: number) =>
  useChange({
    coversScreen: true,
    send: () => mngmtHttp.delete(pathTo(path, id)),
    refreshes: [listKey],
    contested: [entryKey(id)],
    onSuccess: () => dropFromCache([listKey], id),
    success: i18n.t('common.success'),
  });
