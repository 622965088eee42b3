import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getDataOrNull, http } from '@/core/http';
import { dropFromCache, putInCache } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import type { FromServer } from '@/core/records';
import { i18n } from '@/localization/i18n';

/** A member of the user's family. The record may hold more, which goes back as it came. */
export type FamilyMemberRecord = FromServer<{
  id: number;
  first_name: string;
  last_name: string;
  /** The place in `familyRelationsList`, from 1. */
  relation_key: number | string;
  relation: string | number;
  phone_number: string;
  phone_country_code: string;
  national_id: string;
  /** A country's name. */
  nationality: string;
  georgian_birthdate: string;
  email: string;
  gender: string;
}>;

const path = '/tenancy/api/family_members';
const queryKey = ['FamilyList'];

export const useFamily = () =>
  useQuery({
    queryKey,
    // The screen itself says when this fails.
    queryFn: async () =>
      (await getDataOrNull<FamilyMemberRecord[]>(http, path, {}, { isSilent: true })) ?? [],
  });

const ofFamily = () => ({ refreshes: [queryKey], success: i18n.t('common.success') });

// What is sent names the relation in `relation`; the platform keeps it as `relation_key`.

export const useAddFamilyMember = () =>
  useChange({
    ...ofFamily(),
    send: ({ body }: { body: Omit<FamilyMemberRecord, 'id'> }) => http.post(path, body),
    tell: orMaybeSaved(),
  });

export const useEditFamilyMember = () =>
  useChange({
    ...ofFamily(),
    send: ({ body }: { body: FamilyMemberRecord }) => http.post(`${pathTo(path, body.id)}?_method=PUT`, body),
    onSuccess: (_answer, { body }) => putInCache([queryKey], { ...body, relation_key: body.relation }),
    coversScreen: true,
  });

export const useDeleteFamilyMember = () =>
  useChange({
    ...ofFamily(),
    send: ({ id }: { id: number }) => http.delete(pathTo(path, id)),
    onSuccess: (_answer, { id }) => dropFromCache([queryKey], id),
  });
