import dayjs, { type Dayjs } from 'dayjs';
import { useRef } from 'react';
import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { tellAsError } from '@/core/errors';
import { type ApiEnvelope, dataOf, mngmtHttp } from '@/core/http';
import { orMaybeSaved } from '@/core/lostSaves';
import { uploadImage } from '@/data/fileRequests';
import type { MapPosition } from '@/data/position';
import { updatePropertyLocation } from '@/data/unitRequests';
import { i18n } from '@/localization/i18n';
import { toManager } from './newRequest';
import { RequestsQueryKeys } from './requests';

type Target = { model_id?: number | string; model_type?: string; is_urgent?: boolean | number };

/** What an earlier form has collected for a request of the older interface. */
export type OlderRequest = {
  type?: number | string;
  subtype?: number | string;
  data: Target & { description?: string; maps?: MapPosition; [further: string]: unknown };
  media?: Parameters<typeof uploadImage>[0];
  visitData?: Target & { visitor?: object[] };
  sub_category?: { id?: number; category_id?: number };
  comeFrom?: string;
  /** Becomes the unit's. */
  position?: MapPosition;
};

export function kindOf({ comeFrom, data, visitData, sub_category }: OlderRequest) {
  if (comeFrom === 'manager' && !data.is_urgent) return 'manager';
  if (visitData) return 'visit';
  return sub_category && comeFrom === 'neighbourhood' ? 'complaint' : 'home';
}

/** A complaint has no time, and what is urgent is for now. */
export function needsTime(request: OlderRequest) {
  const kind = kindOf(request);
  return kind === 'manager' || (kind !== 'complaint' && !(request.visitData ?? request.data).is_urgent);
}

const modelTypeOf = ({ model_type }: Target) => (model_type === 'COMMUNITY' ? 'community' : 'property');

export function olderBody(request: OlderRequest, chosen: Dayjs) {
  const { data, visitData = {}, sub_category, subtype } = request;
  const { model_id, description, maps } = data;
  const date = (needsTime(request) ? chosen : dayjs()).format('YYYY-MM-DD HH:00');
  const type = Number(request.type);
  return {
    manager: { ...toManager, date, model_id, model_type: modelTypeOf(data), description, maps },
    visit: {
      ...data,
      type,
      date,
      is_urgent: 0,
      visitors: visitData.visitor,
      model_id: Number(visitData.model_id),
      terms_and_conditions: true,
      model_type: modelTypeOf(visitData),
    },
    complaint: {
      unit_id: model_id,
      category_id: sub_category?.category_id ?? '',
      subcategory_id: sub_category?.id ?? '',
      description,
      maps,
    },
    home: {
      ...data,
      ...(subtype && { subtype: Number(subtype) }),
      type,
      date,
      model_type: modelTypeOf(data),
    },
  }[kindOf(request)];
}

/** The request stands without its photos, so their loss is only told. */
async function create(request: OlderRequest, chosen: Dayjs) {
  const kind = kindOf(request);
  const isComplaint = kind === 'complaint';
  const answer = await mngmtHttp.post<ApiEnvelope<{ id: number }> & { success?: boolean }>(
    isComplaint ? '/new/complaints' : '/requests',
    olderBody(request, chosen),
  );
  if (isComplaint && !answer.data?.success) throw new Error('The complaint was not taken.');
  const { id } = dataOf(answer);

  if (request.media?.length && kind !== 'visit') {
    const tellLoss = () => AlertHelper.showError(i18n.t('reqTimeDate.photosLost'));
    const form = kind === 'manager' ? 'unit' : 'multiple';
    await uploadImage(request.media, isComplaint ? 'complaint' : 'request', id, form, () => {}, tellLoss);
  }
  return id;
}

/** Creates the request and stores the unit's position. Where only that has failed, only that is sent again. */
export function useOlderRequest(request: OlderRequest) {
  const created = useRef<number>(undefined);
  const { position, data } = request;
  const isPlacing = ['home', 'visit'].includes(kindOf(request)) && modelTypeOf(data) === 'property';

  const change = useChange({
    async send({ chosen }: { chosen: Dayjs }) {
      created.current ??= await create(request, chosen);
      if (isPlacing && position && data.model_id) await updatePropertyLocation(data.model_id, position);
      return created.current;
    },
    refreshes: [[RequestsQueryKeys.LIST]],
    // The position tells its own failure.
    tell: failure => created.current === undefined && orMaybeSaved(tellAsError)(failure),
  });
  return { ...change, isCreated: created.current !== undefined };
}
