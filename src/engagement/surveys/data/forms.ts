import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { orMaybeSaved } from '@/core/lostSaves';
import type { FromServer } from '@/core/records';
import { downloadFile } from '@/device/downloadFile';
import { i18n } from '@/localization/i18n';
import type { AnswersBody } from './answers';
import type { SurveyQuestion } from './questions';
import type { SurveyFormBody } from './schedule';

export type SurveyFormRecord = FromServer<{
  id: number;
  title: string;
  description: string;
  start_date: string;
  /** Of a single form only. */
  questions: SurveyQuestion[];
}>;

export type FormsListType = 'on_going' | 'history';

const forms = 'forms';

/** With `notAnswered`, the forms that still wait for the signed-in user. */
export const useGetFormsListData = (type?: FormsListType, query?: string, notAnswered = false) =>
  useQuery({
    queryKey: [forms, type, query, notAnswered],
    queryFn: ({ signal }) =>
      getData<SurveyFormRecord[]>(mngmtHttp, forms, { type, query, not_answered: notAnswered }, { signal }),
    placeholderData: keepPreviousData,
    gcTime: 0,
  });

export const useGetFormByIdData = (id: number | string) =>
  useQuery({
    queryKey: [forms, id],
    queryFn: () => getData<SurveyFormRecord>(mngmtHttp, pathTo(forms, id)),
    gcTime: 0,
  });

export const useAddSurveyForm = () =>
  useChange({
    send: ({ body }: { body: SurveyFormBody }) => mngmtHttp.post(forms, body),
    refreshes: [[forms]],
    success: i18n.t('formCreated'),
    tell: orMaybeSaved(),
  });

export const useOwnerSubmitSurveyForm = () =>
  useChange({
    send: ({ formId, body }: { formId: number; body: AnswersBody }) =>
      mngmtHttp.post(pathTo(forms, formId, 'submit'), body),
    refreshes: [[forms]],
    success: i18n.t('formSentSuccessfully'),
  });

/** Saves a form's answers as a spreadsheet, whose address is the whole of the platform's answer. */
export const useExportForm = (id: number) =>
  useChange({
    send: () => mngmtHttp.get<string>(pathTo(forms, id, 'export')),
    onSuccess: ({ data }) => downloadFile(data, 'xlsx'),
  });
