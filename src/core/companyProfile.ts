import { useQuery } from '@tanstack/react-query';
import { useChange } from './change';
import { getDataOrNull, mngmtHttp } from './http';
import { putInCache } from './lists';
import type { FromServer } from './records';

export type CompanyProfileRecord = FromServer<{
  unified_number: string;
  /** The national number, without the calling code. */
  whatsapp_business_number: string;
  whatsapp_country_code: string;
  enable: '1' | '0' | 1 | 0;
}>;

const queryKey = ['CompanyNumberData'];

/** The flag is loosely written by the server. */
export const isWhatsAppEnabled = (profile?: CompanyProfileRecord | null) => Number(profile?.enable) === 1;

export function useConditionalCompanyNumberData(isSignedIn: boolean) {
  return useQuery({
    queryKey,
    queryFn: () => getDataOrNull<CompanyProfileRecord>(mngmtHttp, 'rf/company_profile'),
    enabled: isSignedIn,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
  });
}

export const useCompanyNumberData = () => useConditionalCompanyNumberData(true);

export type CompanyProfileBody = {
  unified_number?: string | null;
  /** Comes back as `whatsapp_business_number`. */
  whatsapp_number?: string | null;
  whatsapp_country_code?: string | null;
  enable: '1' | '0';
};

export const useChangeCompanyNumberData = () =>
  useChange({
    send: async ({ body }: { body: CompanyProfileBody }) =>
      (await mngmtHttp.post('rf/company_profile/updateOrCreate', body)).data,
    refreshes: [queryKey],
    onSuccess: (_answer, { body: { whatsapp_number, ...rest } }) =>
      putInCache([queryKey], { ...rest, whatsapp_business_number: whatsapp_number }),
  });
