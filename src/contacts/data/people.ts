import { useQuery } from '@tanstack/react-query';
import type { AxiosResponse } from 'axios';
import type { TransactionRecord } from '@/accounting/data/transactions';
import { refreshUser } from '@/accounts/data/profile';
import type { PersonValues } from '@/accounts/data/userDetails';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { tellMessage } from '@/core/errors';
import { type ApiEnvelope, dataOf, getData, mngmtHttp } from '@/core/http';
import { useRefetchOnFocus } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { store } from '@/core/store/store';
import type { CountryRecord } from '@/core/store/userState';
import type { Flag } from '@/data/contacts';
import { i18n } from '@/localization/i18n';
import type { ServiceRequestRecord } from '@/requests/data/requests';
import type { PreviousPropertySelection } from './assignment';
import { type ContactPath, contactKeys, keysOf } from './kinds';

export type PersonRecord = FromServer<{
  id: number;
  name: string;
  first_name: string;
  last_name: string;
  image: string;
  active: Flag;
  email: string;
  /** With the country's code. */
  phone_number: string;
  national_phone_number: string;
  phone_country_code: string;
  national_id: string;
  nationality: CountryRecord;
  age: number | string;
  gender: string;
  georgian_birthdate: string;
  created_at: string;
}>;

export type OwnedUnit = FromServer<{
  id: number;
  name: string;
  community_name: string;
  building_name: string;
  type: { name: string };
}>;

export type OwnerRecord = PersonRecord & {
  units?: OwnedUnit[] | null;
  transaction?: TransactionRecord[] | null;
  active_requests?: ServiceRequestRecord[] | null;
};

/** Absent where nothing is assigned. */
type Assigned = { selects?: PreviousPropertySelection | null };

export type ManagerRecord = PersonRecord &
  Assigned &
  FromServer<{ role: string; types: { id: number; name: string }[] }>;

export type ProfessionalRecord = PersonRecord &
  Assigned &
  FromServer<{
    job_title: string;
    last_login_at: string;
    rate: number | string;
    subCategory: { category_id: number; subcategory_id: number }[];
    request_details: Record<`request_${'recieved' | 'decline' | 'accept' | 'complete'}`, number>;
    total_earning: number | string;
  }>;

function useDetails<Person extends PersonRecord>(type: ContactPath, id: number) {
  const query = useQuery({
    queryKey: [contactKeys[type].details, id],
    queryFn: () => getData<Person>(mngmtHttp, pathTo('/rf', type, id)),
    gcTime: GC_TIME_30_SECONDS,
  });
  useRefetchOnFocus(query.refetch);
  return query;
}

export const useOwnerTenantDetails = (id: number, type: 'owners') => useDetails<OwnerRecord>(type, id);

export const useContactAdminDetails = (id: number) => useDetails<ManagerRecord>('admins', id);

export const useProfessionalDetails = ({ profID }: { profID: number }) =>
  useDetails<ProfessionalRecord>('professionals', profID);

const personBody = ({ nationality, ...values }: PersonValues) => ({
  ...values,
  nationality: nationality?.Iso2 ?? undefined,
});

// What the form doesn't show goes back as it came.

export const ownerBody = (values: PersonValues, invite: boolean, user?: OwnerRecord) => ({
  ...personBody(values),
  age: user?.age ?? '',
  role: 'Owners',
  invite,
});

export const professionalBody = (values: PersonValues, user?: PersonRecord) => ({
  ...personBody(values),
  name: user?.name ?? '',
  age: String(user?.age ?? ''),
  invite: false,
  available_for: [],
});

export const managerBody = (values: PersonValues, user?: ManagerRecord) => ({
  ...professionalBody(values, user),
  role: user?.role ?? '',
  unit: '',
});

/** Any other status, "accepted" for one, leaves open whether it was done. */
export function done<Answer extends AxiosResponse>(answer: Answer) {
  if (answer.status === 200 || answer.status === 201) return answer;
  throw new Error(`The platform has answered ${answer.status}.`);
}

type Saved = Pick<ManagerRecord, 'id' | 'role'>;

/** Adds a person, or changes the one with that id. The wizards go on with the id and role of the answer. */
export const useSaveContact = (type: ContactPath) =>
  useChange({
    async send({ id, body }: { id?: number; body: object }) {
      const answer = done(
        await mngmtHttp.request<ApiEnvelope<Saved> | null>(
          id === undefined
            ? { method: 'POST', url: `/rf/${type}`, data: body }
            : { method: 'PUT', url: pathTo('/rf', type, id), data: body },
        ),
      );
      const needsId = id === undefined && type !== 'owners';
      return needsId ? dataOf<Saved>(answer) : (answer.data?.data ?? undefined);
    },
    refreshes: keysOf(type),
    onSuccess(_saved, { id }) {
      AlertHelper.showMessage('success', i18n.t(id === undefined ? 'userCreated' : 'userUpdated'));
      // A manager may be among those that he manages.
      if (type === 'admins' && id === store.getState().user.data?.id) refreshUser();
    },
    tell: tellMessage,
  });
