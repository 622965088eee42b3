import { useQuery } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import type { TFunction } from 'i18next';
import { z } from 'zod';
import { closeSheet, SHEET_TYPES } from '@/components/sheets/SheetModal';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { getErrorFromMultiPlaces } from '@/core/errors';
import { getData, mngmtHttp } from '@/core/http';
import type { FromServer } from '@/core/records';
import { i18n } from '@/localization/i18n';

export type HandoverAgreementRecord = FromServer<{
  property_details: { id: number; name: string; community_name: string };
  buyer_details: { name: string; national_id: string | number };
  message_top: string;
  message_bottom: string;
}>;

export const nationalIdOf = (agreement?: HandoverAgreementRecord) =>
  String(agreement?.buyer_details?.national_id ?? '');

const path = '/rf/users/agreements';

const fetchHandoverAgreements = () => getData<HandoverAgreementRecord[]>(mngmtHttp, path);

/** Those that wait for a signature. The list stays as it came while they are signed one by one. */
export const useHandoverAgreements = () =>
  useQuery({
    queryKey: ['OwnerHandoverAgreements'],
    queryFn: fetchHandoverAgreements,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });

export const useSignHandoverAgreements = () =>
  useChange({
    send: (body: { unit_id?: number; national_id: string }) => mngmtHttp.post(path, body),
    // The change lasts until the sheet is gone, so that its button can't be pressed on the way down.
    onSuccess: () => closeSheet(SHEET_TYPES.HANDOVER),
    tell: failure =>
      AlertHelper.showError(
        (isAxiosError(failure) && getErrorFromMultiPlaces(failure.response?.data)) ||
          i18n.t('dashboard.ownerHandover.errors.agreeDefaultError'),
      ),
  });

export const longestId = 15;

export const HandoverSchema = (t: TFunction) =>
  z.object({
    id_number: z
      .string()
      .min(1, t('dashboard.ownerHandover.errors.pleaseAddYourNationalId'))
      .regex(/^[a-zA-Z0-9]+$/, t('dashboard.ownerHandover.errors.specialCharactersAreNotAllowed'))
      .max(longestId, t('dashboard.ownerHandover.errors.idNumberIsTooLong')),
  });
