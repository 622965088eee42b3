import { useQuery } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import { ApiLinks } from '@/core/apiLinks';
import { useChange } from '@/core/change';
import { getData, mngmtHttp } from '@/core/http';
import type { FromServer } from '@/core/records';
import type { FileRecord } from '@/data/fileRequests';
import { ContactsQueryKeys } from './keys';

/** Forms and lists hold the number; the platform speaks the word. */
export enum companyRelation {
  parent = 1,
  child = 2,
  sister = 3,
}

export const companyRelationData = (t: TFunction) =>
  (['parent', 'child', 'sister'] as const).map(key => ({
    id: companyRelation[key],
    key,
    name: t(`contacts.${key}Company`),
  }));

type Described = FromServer<{ name_en: string; name_ar: string; website: string }>;

export type RelatedCompanyRecord = Described &
  FromServer<{ id: number; relation_type: keyof typeof companyRelation; company_logo: FileRecord }>;

/** A related company in the form of its tenant. A stored one keeps all that the platform has said of it. */
export type RelatedCompanyEntry = Described & {
  id?: number;
  relation_type?: companyRelation;
  company_logo_preview: FileRecord[];
};

export const prepareRelatedCompanies = (list?: RelatedCompanyRecord[] | null): RelatedCompanyEntry[] =>
  (list ?? []).map(({ company_logo, relation_type, ...company }) => ({
    ...company,
    company_logo_preview: company_logo ? [company_logo] : [],
    relation_type: relation_type ? companyRelation[relation_type] : undefined,
  }));

export const relatedCompanyBody = ({
  company_logo_preview,
  relation_type,
  ...company
}: RelatedCompanyEntry) => ({
  ...company,
  relation_type: relation_type && companyRelation[relation_type],
  company_logo: company_logo_preview[0]?.id,
});

export const useRelatedCompanies = ({ id }: { id: number }) =>
  useQuery({
    queryKey: [ContactsQueryKeys.TENANT_RELATED_COMPANIES, id],
    queryFn: () =>
      getData<RelatedCompanyRecord[]>(mngmtHttp, ApiLinks.contacts.related_companies, {
        company_id: id,
        is_paginate: 0,
      }),
    select: prepareRelatedCompanies,
  });

/** Stores nothing: an entry is saved with its tenant. */
export const useValidateRelatedCompany = () =>
  useChange({
    send: ({ entry }: { entry: RelatedCompanyEntry }) =>
      mngmtHttp.post(`/${ApiLinks.contacts.related_companies}/validate`, {
        ...relatedCompanyBody(entry),
        company_logo_preview: entry.company_logo_preview,
        company_logo_loading: false,
      }),
  });
