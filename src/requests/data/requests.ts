import { useQuery } from '@tanstack/react-query';
import type { Decided } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import type { FileRecord } from '@/data/fileRequests';
import type { MapPosition } from '@/data/position';
import { SERVICE_CATEGORIES, type ServiceCategoryRecord } from './categories';

type Amount = number | string;
type Named = { id: number; name: string };

type QuotationLine = { description: string; amount: Amount };

/** A request as lists and details bring it. What only one of the two has is missing from the other. */
export type ServiceRequestRecord = FromServer<{
  id: number;
  category: { id: number };
  sub_category: Named;
  type: {
    name: string;
    fee_type: 'free' | 'fixed' | 'range';
    price: Amount;
    fee_from: Amount;
    fee_to: Amount;
  };
  /** The appointment, by the clock on the wall. */
  date_time: string;
  unit: {
    name: string;
    // In lists.
    rf_building: { name: string };
    rf_community: { name: string };
    // In details.
    building_name: string;
    community_name: string;
    maps: MapPosition;
  };
  /** 0 or none when the company's own staff serve the request. */
  company_id: number;
  assignee: Named & { phone_number: string; image: string; rate: Amount; role: string };
  confirmation_code: number;

  // In lists.
  subCategory: Named & { icon: { url: string } };
  last_request_status: Named;
  start_date: string;

  // In details.
  status: Named & { by: { name: string; image: string }; reason: string };
  /** The oldest first. */
  request_statuses: { rf_status_id: number | string; name: string; created_at: string }[];
  /** From when its running time is counted. */
  start_time: string;
  created_at: string;
  /** The provider's own number of the request. */
  rf_id: number;
  company: {
    name: string;
    logo: string;
    super_admin: { full_phone_number: string };
    service_provider_cost: Amount;
  };
  visitor: { first_name: string; last_name: string; national_id: string; phone_number: string }[];
  data: { car_model: string; car_color: string; car_plate: string };
  description: string;
  attachments: FileRecord[];
  before_starting: FileRecord[];
  after_completing: FileRecord[];
  /** Of a manager request. */
  files: FileRecord[];
  resident: { name: string; phone_number: string; image: string; role: string };
  unified_number: string;
  is_rated: boolean;
  service_cost: Amount;
  spare_parts: QuotationLine[];
  additional_fees: QuotationLine[];
  total_cost: Amount;
  invoice_url: string;
}> &
  Decided;

export const RequestsQueryKeys = {
  LIST: 'RequestsList',
  DETAILS: 'RequestDetails',
  AVAILABLE_SLOTS: 'AVAILABLE_SLOTS',
} as const;

export const categoryIdOf = (request: ServiceRequestRecord) => Number(request.category?.id);

/** The record that holds the company's rules for the request: null where it has none, and missing until it is known. */
export const categoryOf = (request: ServiceRequestRecord, categories?: ServiceCategoryRecord[]) =>
  categories && (categories.find(({ id }) => Number(id) === categoryIdOf(request)) ?? null);

export const statusIdOf = (request: ServiceRequestRecord) =>
  Number((request.status ?? request.last_request_status)?.id);

export const isManagerRequest = (request: ServiceRequestRecord) =>
  categoryIdOf(request) === SERVICE_CATEGORIES.MANAGER_REQUEST.id;

/** The route that shows one in full. */
export const detailsRouteOf = (request: ServiceRequestRecord) =>
  isManagerRequest(request) ? 'ManagerRequestDetails' : 'RequestDetails';

export const isServiceProviderRequest = (request: ServiceRequestRecord) => Number(request.company_id) > 0;

export const amountDueOf = ({ company, total_cost }: ServiceRequestRecord) =>
  company ? company.service_provider_cost : total_cost;

export type RequestsListOptions = {
  search?: string;
  /** Ids of statuses. */
  filter?: readonly number[];
  rf_category_id?: number | readonly number[];
  /** 1 leaves out what is closed. */
  isActiveRequest?: number;
  userID?: number | null;
  unitID?: number | null;
  rf_lease_id?: number | null;
};

export function useRequestsListData({
  search,
  filter,
  rf_category_id,
  isActiveRequest,
  userID,
  unitID,
  rf_lease_id,
}: RequestsListOptions = {}) {
  const further = { active_requests: isActiveRequest, rf_unit_id: unitID, rf_lease_id };
  return usePagedList<ServiceRequestRecord>({
    queryKey: [RequestsQueryKeys.LIST, search, filter, rf_category_id, userID, further],
    path: 'rf/users/requests/',
    params: {
      is_paginate: 1,
      query: search,
      rf_status_id: filter,
      rf_category_id,
      user_id: userID,
      ...further,
    },
    gcTime: GC_TIME_30_SECONDS,
  });
}

/** A push message names the id as a text. */
export type RequestID = number | string;

export const useRequestDetailsData = (requestID: RequestID) =>
  useQuery({
    queryKey: [RequestsQueryKeys.DETAILS, Number(requestID)],
    queryFn: () => getData<ServiceRequestRecord>(mngmtHttp, pathTo('/rf/users/requests/', requestID)),
    gcTime: GC_TIME_30_SECONDS,
  });
