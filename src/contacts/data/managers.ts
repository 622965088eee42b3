import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { tellMessage } from '@/core/errors';
import { getData, mngmtHttp } from '@/core/http';
import { type AppAbility, UserRoles } from '@/core/permissions';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { done } from './people';

export type ManagerRoleRecord = FromServer<{
  role: string;
  name_en: string;
  name_ar: string;
  types: { id: number; name: string }[];
}>;

export const useManagerRoles = () =>
  useQuery({
    queryKey: ['ManagerRoles'],
    queryFn: () => getData<ManagerRoleRecord[]>(mngmtHttp, '/rf/admins/manager-roles'),
    gcTime: GC_TIME_30_SECONDS,
  });

/** Asks whether a manager with these details could be saved. It saves nothing. */
export const useValidateManager = () =>
  useChange({
    send: ({ body }: { body: object }) => mngmtHttp.post('/rf/admins/check-validate', body).then(done),
    tell: tellMessage,
  });

/** Nobody edits or deactivates the administrator of the account from here. */
export const mayManage = (ability: AppAbility, role?: string | null) =>
  role !== UserRoles.AccountAdmin && ability.can('UPDATE', role === UserRoles.Admin ? 'admins' : 'managers');
