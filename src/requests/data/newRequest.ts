import type { TFunction } from 'i18next';
import { z } from 'zod';
import type { DropDownOption } from '@/components/pickers/AppDropDown';
import type { UnitFields } from '@/components/pickers/UnitCard';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { tellAsError } from '@/core/errors';
import { type ApiEnvelope, dataOf, getData, mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { GC_TIME_30_SECONDS } from '@/core/query';
import { refusalsIn } from '@/core/rules';
import type { SelectedServiceProvider } from '@/core/store/legacy';
import { type HeldFile, idsOf } from '@/data/heldFiles';
import type { MapPosition } from '@/data/position';
import { i18n } from '@/localization/i18n';
import type { UnitDetailsRecord } from '@/properties/data/unitDetails';
import { slotsKey } from './appointments';
import { CAR_CLEANING, SERVICE_CATEGORIES, TYPES_LIST } from './categories';
import { RequestsQueryKeys } from './requests';

const { HOME_SERVICE, NEIGHBOURHOOD } = SERVICE_CATEGORIES;

/** What was chosen before the form. */
export type RequestKind = {
  /** Both name the category. */
  mainRequestType?: number;
  mainCategoryID: number;
  subCategoryID: number;
  /** The sub-category's code. */
  type?: string | null;
};

export type NewRequestValues = {
  model_id: number | '';
  /** A type's id, or the whole type where that names its category. */
  subtype_category: number | '' | { id: number };
  car_model: string;
  car_color: string;
  car_plate: string;
  map: MapPosition | null;
  description: string;
  photos: HeldFile[];
};

export const emptyRequest: NewRequestValues = {
  model_id: '',
  subtype_category: '',
  car_model: '',
  car_color: '',
  car_plate: '',
  map: null,
  description: '',
  photos: [],
};

const codesWithoutType = [6, 8, 9];

/** What a form without a type says; nothing where it needs none. */
function missingTypeOf({ type, mainRequestType, mainCategoryID }: RequestKind) {
  const code = Number(type ?? Number.NaN);
  const isCalledCategory =
    code === CAR_CLEANING ||
    (code === 1 && mainRequestType === HOME_SERVICE.id) ||
    (code <= 5 && mainCategoryID === NEIGHBOURHOOD.id);
  if (isCalledCategory) return 'newRequest.errorCategory';
  return codesWithoutType.includes(code) ? undefined : 'reportIssue.errorType';
}

/** Work at home is done at the unit. */
export const asksForLocation = (kind: RequestKind) => kind.mainRequestType !== HOME_SERVICE.id;

export const NewRequestSchema = (t: TFunction, kind: RequestKind) =>
  z.custom<NewRequestValues>().superRefine((values, context) => {
    const required = [
      ['model_id', 'newRequest.errorUnit'],
      ['subtype_category', missingTypeOf(kind)],
      ['map', asksForLocation(kind) && 'newRequest.errorLocation'],
      ['description', 'descriptionRequired'],
    ] as const;
    for (const [name, message] of required) {
      const value = values[name];
      if (message && !(typeof value === 'string' ? value.trim() : value))
        refusalsIn(context)(name, t(message));
    }
  });

type Circumstances = { date_time?: string; maps?: MapPosition };

export const requestBody = (
  {
    model_id,
    subtype_category: type,
    description,
    photos,
    car_model,
    car_color,
    car_plate,
  }: NewRequestValues,
  sent: Circumstances & { kind: RequestKind; userID?: number; provider: SelectedServiceProvider },
) => ({
  rf_category_id: sent.kind.mainCategoryID,
  rf_sub_category_id: sent.kind.subCategoryID,
  rf_type_id: typeof type === 'object' ? type.id : type,
  rf_unit_id: model_id,
  user_id: sent.userID,
  company_id: sent.provider.selectedCompanyID ?? 0,
  service_id: sent.provider.selectedServiceID ?? 0,
  description,
  attachments: idsOf(photos),
  maps: sent.maps,
  data: { car_model, car_color, car_plate },
  date_time: sent.date_time,
});

/** What the older interface knows a manager request by. */
export const toManager = { type: 9, is_urgent: 0, terms_and_conditions: true } as const;

export const managerRequestBody = (
  { model_id, description, photos }: NewRequestValues,
  { date_time, maps }: Circumstances,
) => ({ ...toManager, date: date_time, model_id, description, maps, attachments: idsOf(photos) });

const UNITS = 'RequestsUnits';

/** The units for which the user may raise a request of the sub-category. */
export const useRequestsUnitsData = ({ search, subCategoryID }: { search: string; subCategoryID: number }) =>
  usePagedList<DropDownOption & UnitFields>({
    queryKey: [UNITS, search, subCategoryID],
    path: '/rf/users/units',
    params: { is_paginate: 1, query: search, rf_subcategory_id: subCategoryID },
    gcTime: GC_TIME_30_SECONDS,
  });

/** Whether a professional could find the unit. It is asked anew at every press, since the form can add the position. */
export const useUnitLookup = () =>
  useChange({
    async send({ unitID }: { unitID: number | string }) {
      const { map } = await getData<UnitDetailsRecord>(mngmtHttp, pathTo('rf/units', unitID));
      return Boolean(map?.latitude && map.longitude);
    },
  });

export const useAddRequest = () =>
  useChange({
    send: ({ body }: { body: ReturnType<typeof requestBody> }) => mngmtHttp.post('rf/users/requests/', body),
    refreshes: [[RequestsQueryKeys.LIST]],
    contested: [slotsKey, [UNITS], [TYPES_LIST]],
    success: i18n.t('msgRequestCreatedSuccessfully'),
    tell: orMaybeSaved(),
  });

export const useAddManagerRequest = () =>
  useChange({
    send: async ({ body }: { body: ReturnType<typeof managerRequestBody> }) =>
      dataOf(await mngmtHttp.post<ApiEnvelope<{ id: number }>>('/requests', body)),
    refreshes: [[RequestsQueryKeys.LIST]],
    success: i18n.t('common.success'),
    tell: orMaybeSaved(tellAsError),
  });
