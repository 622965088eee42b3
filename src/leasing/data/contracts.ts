import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { tellAsError } from '@/core/errors';
import { getData, mngmtHttp } from '@/core/http';
import type { FromServer } from '@/core/records';
import type { FileRecord } from '@/data/fileRequests';
import { i18n } from '@/localization/i18n';
import type { Named } from '@/properties/data/propertiesList';
import { tenancyKeys } from './leaseDetails';

/** A lease as the platform's older path gives it. */
export type ContractRecord = FromServer<{
  id: number;
  /** It is still running, and can be renewed. */
  renewal_status: boolean | number;
  unit: Named;
  community: { name: string };
  building: { name: string };
  start_date: string;
  end_date: string;
  remain_days: number | string;
  lease: { id: number; documents: FileRecord[] };
  tenant: { image: string; name: string; full_phone_number: string };
}>;

const CONTRACT = 'leaseData';

export const useContractData = (leaseID: number) =>
  useQuery({
    queryKey: [CONTRACT, leaseID],
    queryFn: () => getData<ContractRecord>(mngmtHttp, pathTo('/leases', leaseID)),
    gcTime: 0,
  });

export const useUnassignTenant = () =>
  useChange({
    send: ({ unitId, moved_out_at }: { unitId: number; moved_out_at: string }) =>
      mngmtHttp.post(pathTo('/properties', unitId, 'unassign-tenant'), { moved_out_at }),
    refreshes: [[CONTRACT], ...tenancyKeys],
    success: i18n.t('common.success'),
    tell: tellAsError,
  });
