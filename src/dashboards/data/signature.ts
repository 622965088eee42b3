/*
 * Sends a resident's signature for a handover agreement and checks the ID number typed for it.
 * Signing posts to the same path that the agreements are read from.
 */
import { isAxiosError } from 'axios';
import type { TFunction } from 'i18next';
import { z } from 'zod';
import { closeSheet, SHEET_TYPES } from '@/components/sheets/SheetModal';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { getErrorFromMultiPlaces } from '@/core/errors';
import { mngmtHttp } from '@/core/http';
import { i18n } from '@/localization/i18n';
import { agreementsPath } from './handover';

export const useSignHandoverAgreements = () =>
  useChange({
    send: (body: { unit_id?: number; national_id: string }) => mngmtHttp.post(agreementsPath, body),
    // The change lasts until the sheet is gone, so that its button can't be pressed on the way down.
    onSuccess: () => closeSheet(SHEET_TYPES.HANDOVER),
    // The server's own message comes first. The general text covers a failure that isn't from
    // axios, one without a response, and a response in which no message is found.
    tell: failure =>
      AlertHelper.showError(
        (isAxiosError(failure) && getErrorFromMultiPlaces(failure.response?.data)) ||
          i18n.t('dashboard.ownerHandover.errors.agreeDefaultError'),
      ),
  });

export const longestId = 15;

/**
 * It takes t so that the messages come in the language of the moment. Only unaccented Latin
 * letters and the digits 0 to 9 pass, so "12-34" and "12 34" are refused, and 15 characters are
 * the most.
 */
export const HandoverSchema = (t: TFunction) =>
  z.object({
    id_number: z
      .string()
      .min(1, t('dashboard.ownerHandover.errors.pleaseAddYourNationalId'))
      .regex(/^[a-zA-Z0-9]+$/, t('dashboard.ownerHandover.errors.specialCharactersAreNotAllowed'))
      .max(longestId, t('dashboard.ownerHandover.errors.idNumberIsTooLong')),
  });
