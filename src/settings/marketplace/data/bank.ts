import { useQuery } from '@tanstack/react-query';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { tellMessage } from '@/core/errors';
import { type ApiEnvelope, getDataOrNull, mngmtHttp } from '@/core/http';
import { putInCache } from '@/core/lists';
import { i18n } from '@/localization/i18n';
import type { MarketplaceBankDetailsRecord } from '@/marketplace/data/payment';
import type { BankValues } from './bankForm';

const path = '/marketplace/admin/settings/banks';
const queryKey = ['MarketplaceSettings'];

export const useBankDetails = () =>
  useQuery({ queryKey, queryFn: () => getDataOrNull<MarketplaceBankDetailsRecord>(mngmtHttp, path) });

export const useSaveBankDetails = () =>
  useChange({
    send: ({ values }: { values: BankValues }) =>
      mngmtHttp.post<ApiEnvelope<unknown> | null>(`${path}/store`, {
        ...values,
        iban: values.iban.replaceAll(' ', ''),
      }),
    // The former account must be neither paid into nor saved again.
    refreshes: [queryKey, ['DepositInformation']],
    onSuccess: ({ data }, { values }) => {
      putInCache([queryKey], values);
      AlertHelper.showMessage('success', data?.message || i18n.t('common.changesSavedSuccessfully'));
    },
    tell: tellMessage,
  });
