import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { tellNoAnswer } from '@/core/errors';
import { type ApiEnvelope, http } from '@/core/http';
import { useScreenCover } from './screenCover';

/** A member of the user's family. The record may hold more, which goes back as it came. */
export type FamilyMemberRecord = {
  id: number;
  first_name?: string | null;
  last_name?: string | null;
  /** The place in `familyRelationsList`, from 1. */
  relation_key?: number | string | null;
  relation?: string | number | null;
  phone_number?: string | null;
  phone_country_code?: string | null;
  national_id?: string | null;
  /** A country's name. */
  nationality?: string | null;
  georgian_birthdate?: string | null;
  email?: string | null;
  gender?: string | null;
};

export const familyRelationsList = [
  { id: 1, name: 'Mother', localization: 'newProfile.myFamily.relationships.mother' },
  { id: 2, name: 'Father', localization: 'newProfile.myFamily.relationships.father' },
  { id: 3, name: 'Wife', localization: 'newProfile.myFamily.relationships.wife' },
  { id: 4, name: 'Son', localization: 'newProfile.myFamily.relationships.son' },
  { id: 5, name: 'Daughter', localization: 'newProfile.myFamily.relationships.daughter' },
] as const;

export const relationOf = ({ relation_key }: Pick<FamilyMemberRecord, 'relation_key'>) =>
  familyRelationsList.find(({ id }) => id === Number(relation_key));

const path = '/tenancy/api/family_members';
const queryKey = ['FamilyList'];

export const useFamily = () =>
  useQuery({
    queryKey,
    // The screen itself says when this fails.
    queryFn: async () =>
      (await http.get<ApiEnvelope<FamilyMemberRecord[] | null>>(path, { isSilent: true })).data.data ?? [],
  });

function useFamilyChange<Variables>(mutationFn: (variables: Variables) => Promise<unknown>, further = {}) {
  const cache = useQueryClient();
  return useMutation({
    ...further,
    mutationFn,
    onSuccess: () => cache.invalidateQueries({ queryKey }),
    onError: tellNoAnswer,
  });
}

// What is sent names the relation in `relation`; the platform keeps it as `relation_key`.

export const useAddFamilyMember = () =>
  useFamilyChange((body: Omit<FamilyMemberRecord, 'id'>) => http.post(path, body));

export const useEditFamilyMember = () =>
  useFamilyChange(
    (body: FamilyMemberRecord) => http.post(`${path}/${body.id}?_method=PUT`, body),
    useScreenCover(),
  );

export const useDeleteFamilyMember = () => useFamilyChange((id: number) => http.delete(`${path}/${id}`));
