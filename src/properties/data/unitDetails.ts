import { useQuery } from '@tanstack/react-query';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { putInCache } from '@/core/lists';
import { STALE_TIME_1_MINUTE } from '@/core/query';
import type { FromServer } from '@/core/records';
import type { FileRecord } from '@/data/fileRequests';
import type { MapPosition } from '@/data/position';
import { i18n } from '@/localization/i18n';
import { type Named, PropertiesQueryKeys, type UnitStatusRecord } from './propertiesList';

const { PROPERTIES_LIST, UNIT_DETAILS } = PropertiesQueryKeys;

/** A document of a community, building or unit. */
export type PropertyDocument = FileRecord & FromServer<{ date: string; notes: string }>;

export type UnitAmenity = Named & FromServer<{ icon: string }>;

export type UnitSpecification = Named &
  FromServer<{
    /** A drawing's address. */
    icon: string;
    /** What is shown. */
    disaplay_value: string;
    /** What the form edits. */
    value: string | number;
  }>;

/** A part of the unit: an area in square metres, or a number of rooms. */
export type UnitPart = FromServer<{
  id?: number;
  name_en: string;
  name_ar: string;
  value: string | number;
  price: string | number;
}>;

/** What a unit costs for rent or for sale. The price is without tax, and for "sqm" that of a square metre. */
export type MarketEntry = FromServer<{
  id?: number;
  price: string | number;
  tax_rate: string | number;
  deposit: string | number;
  total_amount: string | number;
  amount_type: string;
}>;

export type UnitPerson = FromServer<{
  id?: number;
  name: string;
  first_name: string;
  last_name: string;
  image: string;
  national_phone_number: string;
  phone_number: string;
  national_id: string;
  birthdate: string;
  /** A country's name, or its record. */
  nationality: string | { Name: string };
  gender: string;
  email: string;
}>;

/** A tenant with an Arabic name of its own is a company. */
export type UnitTenant = UnitPerson &
  FromServer<{
    name_en: string;
    name_ar: string;
    companyLogo: { url: string };
    commercial_registration_no: string;
    tax_identifier_no: string;
    address: string;
    contact_source: string;
    website: string;
  }>;

export type UnitLease = FromServer<{
  id: number;
  status: Named;
  actual_end_at: string;
  pdf_url: string | unknown[];
  /** Of a company. */
  legal_representative: {
    first_name: string;
    last_name: string;
    image: string;
    active: string | number;
    phone_number: string;
    email: string;
    national_id: string;
    authorization_number: string;
    date_of_birth: string;
    georgian_birthdate: string;
    nationality: { Name: string };
    documents: { name: string; url: string; date: string }[];
  };
  lease_unit_type: { name: string };
  contract_number: string;
  deal_owner: { name: string };
  /** A day, a blank and a time. */
  created_at: string;
  handover_date: string;
  start_date: string;
  end_date: string;
  free_period: string | number;
  payment_schedule: { name: string };
  lease_escalations: unknown[];
  fit_out_status: { name_en: string; name_ar: string };
}>;

export type UnitDetailsRecord = FromServer<{
  id: number;
  name: string;
  type: Named;
  category: Named;
  status: UnitStatusRecord;
  photos: FileRecord[];
  features: UnitAmenity[];
  rf_community: Named & { city: Named; district: Named };
  rf_building: Named;
  year_build: string | number;
  map: MapPosition;
  floor_plans: FileRecord[];
  documents: PropertyDocument[];
  specifications: UnitSpecification[];
  areas: UnitPart[];
  rooms: UnitPart[];
  owner: UnitPerson;
  tenant: UnitTenant;
  /** Without a lease the platform sends an empty list. */
  lease: UnitLease | unknown[];
  city: unknown;
  district: unknown;
  net_area: string | number;
  is_market_place: string | number;
  marketplace: { rent: MarketEntry; sale: MarketEntry };
}>;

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
    onSuccess: () => putInCache([[UNIT_DETAILS, unitID]], { is_market_place: 0 }),
    success: i18n.t('unitHasBeenRemovedFromMarketPlace'),
  });

export const useRemoveOwnerFromProperty = (unitID: number) =>
  useChange({
    send: () => mngmtHttp.post(pathTo('properties', unitID, 'unassign-owner')),
    refreshes: [[UNIT_DETAILS], [PROPERTIES_LIST]],
    onSuccess: () => putInCache([[UNIT_DETAILS, unitID]], { owner: null }),
    success: i18n.t('common.success'),
  });
