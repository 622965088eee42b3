import { useQuery } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { mapErrors, serverMessageOf } from '@/core/errors';
import { sizeInMB } from '@/core/format';
import { type ApiEnvelope, getData, http } from '@/core/http';
import { axiosAPI } from '@/core/marketHttp';
import { STALE_TIME_1_MINUTE } from '@/core/query';
import type { FromServer } from '@/core/records';
import { filePart } from '@/device/filePart';
import { i18n } from '@/localization/i18n';
import { PropertiesQueryKeys } from '@/properties/data/propertiesList';
import { isRefusedInBody } from './account';

/** The account in which the company receives deposits. */
export type MarketplaceBankDetailsRecord = FromServer<{
  beneficiary_name: string;
  bank_name: string;
  account_number: string;
  iban: string;
}>;

const fetchDepositInformation = () =>
  getData<MarketplaceBankDetailsRecord>(http, '/api/marketplace/settings');

export const useDepositInformation = () =>
  useQuery({
    queryKey: ['DepositInformation'],
    queryFn: fetchDepositInformation,
    staleTime: STALE_TIME_1_MINUTE,
  });

/** The receipt of a transfer, still on the phone. */
export type ReceiptAttachment = { id: number; url: string; name: string; mime: string; size: number };

export const MOST_RECEIPTS = 3;

const acceptedTypes = /^(image\/(jpeg|png|webp|svg\+xml|heif|heic)|application\/pdf)$/;

export const areTooLarge = (receipts: ReceiptAttachment[]) =>
  sizeInMB(receipts.reduce((sum, { size }) => sum + size, 0)) > 5;

/** The key of what speaks against one more receipt. The one that makes them too large is still taken. */
export function objectionToReceipt(held: ReceiptAttachment[], mime: string) {
  if (areTooLarge(held)) return 'maxSizeMsg';
  if (!acceptedTypes.test(mime)) return 'notValidFileType';
  if (held.length >= MOST_RECEIPTS) return 'maxFilesMsg';
}

async function confirmBooking({ unitID, receipts }: { unitID: number; receipts: ReceiptAttachment[] }) {
  const body = new FormData();
  body.append('property_id', String(unitID));
  for (const [index, { url, name, mime }] of receipts.entries()) {
    body.append('images[]', await filePart({ uri: url, name: name || `image_${index}.jpg`, type: mime }));
  }
  const { status, statusText, data } = await axiosAPI.post<ApiEnvelope<unknown> | null>(
    '/bookings/properties',
    body,
  );
  if (status !== 200 || isRefusedInBody(data)) throw new Error(statusText);
  return data;
}

export const useConfirmMarketBooking = () =>
  useChange({
    send: confirmBooking,
    refreshes: [[PropertiesQueryKeys.PROPERTIES_LIST]],
    onSuccess: answer =>
      AlertHelper.showMessage('success', answer?.message || i18n.t('bookingSuccess', { ns: 'market' })),
    tell: failure =>
      // Without an answer nobody knows whether it has failed.
      isAxiosError(failure) && !failure.response
        ? mapErrors(failure)
        : AlertHelper.showError(serverMessageOf(failure) || i18n.t('bookingFailure', { ns: 'market' })),
  });
