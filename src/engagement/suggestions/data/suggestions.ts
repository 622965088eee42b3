import { useQuery } from '@tanstack/react-query';
import type { AxiosResponse } from 'axios';
import type { TFunction } from 'i18next';
import { z } from 'zod';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { type ApiEnvelope, dataOf, getData, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { logFailure } from '@/core/log';
import type { FromServer } from '@/core/records';
import { requiredText } from '@/core/rules';
import { type AppThunk, useAppDispatch } from '@/core/store/store';
import { filePart } from '@/device/filePart';
import type { PickedImage } from '@/device/photos';
import { i18n } from '@/localization/i18n';

type Named = { name: string };

export type SuggestionRecord = FromServer<{
  id: number;
  title: string;
  description: string;
  date: string;
  initiator: Named & { full_phone_number: string };
  unit: Named & { community: Named; building: Named };
  /** One file, whatever the name says. */
  images: Named & { url: string };
}>;

type Page = ApiEnvelope<SuggestionRecord[]> & { meta?: { last_page?: number } };
type PageLoad = AppThunk<Promise<AxiosResponse<Page>>>;

const getSuggestionsReq = (page: number, search?: string) =>
  mngmtHttp.get<Page>('/suggestions', { params: { page, search: search || undefined } });

/** The store keeps the page that was read last. */
const getSuggestionsNextPage =
  ({ page, search }: { page: number; search?: string }): PageLoad =>
  async dispatch => {
    try {
      const answer = await getSuggestionsReq(page, search);
      dispatch({ type: 'GET_SUGGESTIONS_SUCCESS', payload: dataOf(answer), meta: answer.data.meta });
      return answer;
    } catch (failure) {
      dispatch({ type: 'GET_SUGGESTIONS_FAIL' });
      throw failure;
    }
  };

const getSuggestions =
  ({ search }: { search?: string } = {}): PageLoad =>
  dispatch => {
    dispatch({ type: 'GET_SUGGESTIONS_REQUEST' });
    return dispatch(getSuggestionsNextPage({ page: 1, search }));
  };

export function useSuggestionsListData(search: string) {
  const dispatch = useAppDispatch();
  return usePagedList<SuggestionRecord>({
    queryKey: ['SuggestionsList', search],
    getPage: page =>
      dispatch(page === 1 ? getSuggestions({ search }) : getSuggestionsNextPage({ page, search })),
  });
}

export const useSuggestionDetailsData = (id: number | string) =>
  useQuery({
    queryKey: ['suggestions-query', id],
    queryFn: () => getData<SuggestionRecord>(mngmtHttp, pathTo('/suggestions', id)),
  });

export const SuggestionSchema = (t: TFunction) =>
  z.object({
    title: requiredText(t('reportIssue.errorTitle')),
    descriptions: requiredText(t('complaint.errorDescription')),
    photo: z.custom<PickedImage | null>(),
  });

export type SuggestionValues = z.infer<ReturnType<typeof SuggestionSchema>>;

export function useAddSuggestion() {
  const dispatch = useAppDispatch();
  return useChange({
    coversScreen: true,
    send: async ({ title, descriptions, photo }: SuggestionValues) => {
      const body = new FormData();
      if (photo) {
        const { path, mime } = photo;
        body.append('image', await filePart({ uri: path, name: path.split('/').at(-1) ?? '', type: mime }));
        body.append('model_id', '1');
        body.append('model_type', 'property');
      }
      body.append('title', title);
      body.append('description', descriptions);
      body.append('type', 'suggestion');
      body.append('category_id', '1');
      return mngmtHttp.post('/suggestions', body);
    },
    onSuccess: () => void dispatch(getSuggestions()).catch(logFailure),
    success: i18n.t('common.success'),
  });
}
