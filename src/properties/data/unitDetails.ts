import { useQuery } from '@tanstack/react-query';
import type { MapPosition } from '@/components/map/position';
import type { FileRecord } from '@/components/media/fileRequests';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { STALE_TIME_1_MINUTE } from '@/core/query';
import { i18n } from '@/localization/i18n';
import { type Named, PropertiesQueryKeys, type UnitStatusRecord } from './propertiesList';

const { PROPERTIES_LIST, UNIT_DETAILS } = PropertiesQueryKeys;

/** A document of a community, building or unit. */
export type PropertyDocument = FileRecord & { date?: string | null; notes?: string | null };

export type UnitAmenity = Named & { icon?: string | null };

export type UnitSpecification = Named & {
  /** A drawing's address. */
  icon?: string | null;
  /** What is shown. */
  disaplay_value?: string | null;
  /** What the form edits. */
  value?: string | number | null;
};

/** A part of the unit: an area in square metres, or a number of rooms. */
export type UnitPart = {
  id?: number;
  name_en?: string | null;
  name_ar?: string | null;
  value?: string | number | null;
  price?: string | number | null;
};

/** What a unit costs for rent or for sale. The price is without tax, and for "sqm" that of a square metre. */
export type MarketEntry = {
  id?: number;
  price?: string | number | null;
  tax_rate?: string | number | null;
  deposit?: string | number | null;
  total_amount?: string | number | null;
  amount_type?: string | null;
};

export type UnitPerson = {
  id?: number;
  name?: string | null;
  first_name?: string | null;
  last_name?: string | null;
  image?: string | null;
  national_phone_number?: string | null;
  phone_number?: string | null;
  national_id?: string | null;
  birthdate?: string | null;
  /** A country's name, or its record. */
  nationality?: string | { Name?: string | null } | null;
  gender?: string | null;
  email?: string | null;
};

/** A tenant with an Arabic name of its own is a company. */
export type UnitTenant = UnitPerson & {
  name_en?: string | null;
  name_ar?: string | null;
  companyLogo?: { url?: string | null } | null;
  commercial_registration_no?: string | null;
  tax_identifier_no?: string | null;
  address?: string | null;
  contact_source?: string | null;
  website?: string | null;
};

export type UnitLease = {
  id: number;
  status?: Named | null;
  actual_end_at?: string | null;
  pdf_url?: string | unknown[] | null;
  legal_representative?: unknown;
  lease_unit_type?: { name?: string | null } | null;
  contract_number?: string | null;
  deal_owner?: { name?: string | null } | null;
  /** A day, a blank and a time. */
  created_at?: string | null;
  handover_date?: string | null;
  start_date?: string | null;
  end_date?: string | null;
  free_period?: string | number | null;
  payment_schedule?: { name?: string | null } | null;
  lease_escalations?: unknown[] | null;
  fit_out_status?: { name_en?: string | null; name_ar?: string | null } | null;
};

export type UnitDetailsRecord = {
  id: number;
  name?: string | null;
  type?: Named | null;
  category?: Named | null;
  status?: UnitStatusRecord | null;
  photos?: FileRecord[] | null;
  features?: UnitAmenity[] | null;
  rf_community?: (Named & { city?: Named | null; district?: Named | null }) | null;
  rf_building?: Named | null;
  year_build?: string | number | null;
  map?: MapPosition | null;
  floor_plans?: FileRecord[] | null;
  documents?: PropertyDocument[] | null;
  specifications?: UnitSpecification[] | null;
  areas?: UnitPart[] | null;
  rooms?: UnitPart[] | null;
  owner?: UnitPerson | null;
  tenant?: UnitTenant | null;
  /** Without a lease the platform sends an empty list. */
  lease?: UnitLease | unknown[] | null;
  city?: unknown;
  district?: unknown;
  net_area?: string | number | null;
  is_market_place?: string | number | null;
  marketplace?: { rent?: MarketEntry | null; sale?: MarketEntry | null } | null;
};

export type UnitDetailsModel = ReturnType<typeof TransformUnitDetailsResponse>;

/** The unit as the screens that show and edit it receive it. */
export const TransformUnitDetailsResponse = (unit: UnitDetailsRecord) => ({
  id: unit.id,
  unitType: unit.type,
  type_id: unit.type?.id,
  unitTypeName: unit.type?.name,
  images: unit.photos,
  name: unit.name,
  statusName: unit.status?.name,
  status: unit.status,
  features: unit.features,
  cityName: unit.rf_community?.city?.name,
  districtName: unit.rf_community?.district?.name,
  communityName: unit.rf_community?.name,
  categoryName: unit.category?.name,
  category_id: unit.category?.id,
  rf_community_id: unit.rf_community?.id,
  rf_building_id: unit.rf_building?.id,
  buildingName: unit.rf_building?.name,
  yearBuild: unit.year_build,
  map: unit.map,
  floorPlans: unit.floor_plans,
  documents: unit.documents,
  specifications: unit.specifications,
  rooms: unit.rooms,
  areas: unit.areas,
  owner: unit.owner,
  tenant: unit.tenant,
  lease: unit.lease,
  city: unit.city,
  district: unit.district,
  net_area: unit.net_area,
  is_market_place: unit.is_market_place,
  marketplaceData: {
    rentalPrice: unit.marketplace?.rent?.price,
    rentalDeposit: unit.marketplace?.rent?.deposit,
    rentalTaxRate: unit.marketplace?.rent?.tax_rate,
    salesPrice: unit.marketplace?.sale?.price,
    salesDeposit: unit.marketplace?.sale?.deposit,
    salesTaxRate: unit.marketplace?.sale?.tax_rate,
    ...unit.marketplace,
  },
});

export const specificationItemResponse = ({ icon, id, disaplay_value, name }: UnitSpecification) => ({
  icon,
  key: id,
  title: disaplay_value,
  label: name,
});

/** A listed unit can't be edited. */
export const isListed = ({ is_market_place }: Pick<UnitDetailsModel, 'is_market_place'>) =>
  String(is_market_place) === '1';

/** Keeps the unit on screen in the store, where older screens look for it. */
export const saveCurrentUnitData = (payload: UnitDetailsModel) => ({
  type: 'SAVE_CURRENT_UNIT_DATA',
  payload,
});

export const useGetUnitDetailsByID = (unitID: number) =>
  useQuery({
    queryKey: [UNIT_DETAILS, unitID],
    queryFn: () => getData<UnitDetailsRecord>(mngmtHttp, pathTo('/rf/units', unitID)),
    select: TransformUnitDetailsResponse,
    staleTime: STALE_TIME_1_MINUTE,
  });

export const useRemoveFromMarketplace = (unitID: number) =>
  useChange({
    send: () => mngmtHttp.post(pathTo('/rf/units/market-place', unitID), {}),
    refreshes: [[UNIT_DETAILS, unitID]],
    success: i18n.t('unitHasBeenRemovedFromMarketPlace'),
  });

export const useRemoveOwnerFromProperty = (unitID: number) =>
  useChange({
    send: () => mngmtHttp.post(pathTo('properties', unitID, 'unassign-owner')),
    refreshes: [[UNIT_DETAILS], [PROPERTIES_LIST]],
    success: i18n.t('common.success'),
  });
