import { useQuery } from '@tanstack/react-query';
import { getData, mngmtHttp } from '@/core/http';
import type { FromServer } from '@/core/records';

export type HandoverAgreementRecord = FromServer<{
  property_details: { id: number; name: string; community_name: string };
  buyer_details: { name: string; national_id: string | number };
  message_top: string;
  message_bottom: string;
}>;

export const nationalIdOf = (agreement?: HandoverAgreementRecord) =>
  String(agreement?.buyer_details?.national_id ?? '');

export const agreementsPath = '/rf/users/agreements';

const fetchHandoverAgreements = () => getData<HandoverAgreementRecord[]>(mngmtHttp, agreementsPath);

/** Those that wait for a signature. The list stays as it came while they are signed one by one. */
export const useHandoverAgreements = () =>
  useQuery({
    queryKey: ['OwnerHandoverAgreements'],
    queryFn: fetchHandoverAgreements,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });
