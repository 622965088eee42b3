import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { useFlip } from '@/core/flip';
import { getData, http } from '@/core/http';
import { putInCache, usePagedList } from '@/core/lists';
import { GC_TIME_30_SECONDS, queryClient } from '@/core/query';
import type { FromServer } from '@/core/records';
import { type Flag, isSet } from '@/data/contacts';

export type ServiceProviderServiceRecord = FromServer<{
  id: number;
  name: string;
  description: string;
  /** Anything but "fixed_price" is free. */
  fee: string;
  price: number;
  is_active: Flag;
}>;

/** Lists give only `id`, `name` and `is_active`. */
export type ServiceProviderCompanyRecord = FromServer<{
  id: number;
  name: string;
  is_active: Flag;
  is_available: number;
  /** Its offers are published to the residents. */
  is_offer_status: Flag;
  logo: string;
  website: string;
  registration_date: string;
  super_admin: { first_name: string; last_name: string; full_phone_number: string };
  services: ServiceProviderServiceRecord[];
}>;

export type ServiceProviderInvitation = {
  name: string;
  phone_number: string;
  dial_code: number | string;
  phone_country_code: string;
  email: string;
};

const path = 'api/serviceprovider';
const list = ['ServiceProviderList'];
const details = ['SERVICE_PROVIDERS_COMPANY_DETAILS'];
const keyOf = (companyId: number) => [...details, { companyId }];

export const useServiceProviderListData = () =>
  usePagedList<ServiceProviderCompanyRecord>({
    queryKey: list,
    client: http,
    path: `${path}/companies`,
    params: { is_paginate: 1 },
    gcTime: GC_TIME_30_SECONDS,
  });

const getCompany = (id: number) =>
  getData<ServiceProviderCompanyRecord>(http, pathTo(`/${path}/companies`, id), {}, { isSilent: true });

export const useServiceProviderDetails = (companyId: number) =>
  useQuery({
    queryKey: keyOf(companyId),
    queryFn: () => getCompany(companyId),
  });

type Named = { company_id: number };

export const useSwitchCompany = () =>
  useFlip({
    isOn: async ({ company_id }: Named) => isSet((await getCompany(company_id)).is_active),
    send: ({ company_id }) => http.post(`/${path}/companies/change-status`, { company_id }),
    refreshes: [details, list],
    onSuccess: (_answer, { company_id: id, to }) => {
      putInCache([details, list], { id, is_active: to });
    },
  });

export const useSwitchEnableOffer = () =>
  useFlip({
    isOn: async ({ company_id }: Named) => isSet((await getCompany(company_id)).is_offer_status),
    send: ({ company_id }) => http.post(`${path}/companies/change-offer-available`, { company_id }),
    refreshes: [details],
    onSuccess: (_answer, { company_id: id, to }) => putInCache([details], { id, is_offer_status: to }),
  });

export const useSwitchService = () =>
  useFlip({
    isOn: async ({ company_id, service_id }: Named & { service_id: number }) =>
      isSet((await getCompany(company_id)).services?.find(({ id }) => id === service_id)?.is_active),
    send: ({ company_id, service_id }) =>
      http.post(`/${path}/services/change-status`, { company_id, service_id }),
    refreshes: [details],
    onSuccess: (_answer, { company_id: id, service_id, to }) => {
      const company = queryClient.getQueryData<ServiceProviderCompanyRecord>(keyOf(id));
      const put = (service: ServiceProviderServiceRecord) =>
        service.id === service_id ? { ...service, is_active: to } : service;
      putInCache([details], { id, services: company?.services?.map(put) });
    },
  });

export const useSendInvite = () =>
  useChange({
    send: ({ body }: { body: ServiceProviderInvitation }) => http.post(`${path}/invite/send`, body),
  });
