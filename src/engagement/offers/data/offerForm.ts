/*
 * Holds the values, rules and requests for creating and editing offers. A form's values become an
 * ordered list of named parts, which `formDataOf` turns into multipart data just before sending; a
 * successful save then dispatches a new reading of the offers. `objectionToOffer` covers the rules
 * that span several fields, which the schemas don't check. `useCreateOffer` doesn't call it, so a
 * form has to ask it before sending.
 */
import type { TFunction } from 'i18next';
import { z } from 'zod';
import { ApiLinks } from '@/core/apiLinks';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { formatDate } from '@/core/dates';
import { tellAsError } from '@/core/errors';
import { mngmtHttp } from '@/core/http';
import { usePagedList } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { isUserAnOwnerOrTenant } from '@/core/permissions';
import { requiredText } from '@/core/rules';
import { useAppDispatch } from '@/core/store/store';
import { imagePart } from '@/data/fileRequests';
import type { PickedImage } from '@/device/photos';
import { i18n } from '@/localization/i18n';
import type { PropertyListItem } from '@/properties/data/propertiesList';
import {
  createOffer,
  getOffers,
  getOffersByCatg,
  OFFERS_LIST,
  type OfferId,
  type OfferRecord,
  offerKey,
} from './offers';

export type PropertyKind = 'COMMUNITY' | 'BUILDING';

/** One that was picked, or the address of the one that the offer has. */
type OfferPicture = PickedImage | { url: string };

/**
 * Being truthy is the whole check: null fails with the message, while a picked photo and a stored
 * `{ url }` both pass.
 */
const picture = (message: string) => z.custom<OfferPicture | null>(Boolean, message);

const contentOf = (t: TFunction, providerMissing: string) => ({
  provider_logo: picture(t('offers.providerLogoRequired')),
  provider_name: requiredText(providerMissing),
  offer_title: requiredText(t('offers.titleRequired')),
  offer_description: requiredText(t('offers.descriptionRequired')),
  image: picture(t('offers.offerDetailsRequired')),
});

/**
 * `z.custom` without a check accepts any value, so an offer that has no category can still be
 * edited, whereas creating one demands a truthy id.
 */
export const EditOfferSchema = (t: TFunction) =>
  z.object({ category_id: z.custom<OfferId>(), ...contentOf(t, t('UserDetailsForm.requiredField')) });

export const CreateOfferSchema = (t: TFunction) =>
  z.object({
    category_id: z.custom<OfferId>(Boolean, t('offers.category_id')),
    ...contentOf(t, t('offers.providerNameError')),
    startDateToShow: z.string(),
    endDateToShow: z.string(),
    /** "all", or one of the roles. */
    role: requiredText(t('sendNotificationToRole')),
    /** These two count for owners and tenants only. */
    kind: z.custom<PropertyKind>(),
    selected: z.custom<PropertyListItem[]>(),
  });

export type OfferContent = z.infer<ReturnType<typeof EditOfferSchema>>;
export type NewOffer = z.infer<ReturnType<typeof CreateOfferSchema>>;

/**
 * Without an offer this gives the blank content that `emptyOffer` builds on; its empty category
 * fails `CreateOfferSchema`. Stored pictures are wrapped as `{ url }`, the mark by which
 * `formDataOf` later leaves them out.
 */
export const offerContentOf = (offer: Partial<OfferRecord> = {}): OfferContent => ({
  category_id: offer.category?.id ?? '',
  provider_logo: offer.provider_logo ? { url: offer.provider_logo } : null,
  provider_name: offer.provider_name ?? '',
  offer_title: offer.title ?? '',
  offer_description: offer.description ?? '',
  image: offer.image ? { url: offer.image } : null,
});

export function emptyOffer(): NewOffer {
  // Start and end share this moment, so `objectionToOffer` refuses the period until the end is
  // moved to a later minute.
  const now = new Date().toISOString();
  return {
    ...offerContentOf(),
    startDateToShow: now,
    endDateToShow: now,
    role: '',
    kind: 'COMMUNITY',
    selected: [],
  };
}

/**
 * The seconds are a literal 00, so 09:05:40 is written as 09:05:00. Running from year to minute in
 * fixed widths, two results can be compared as texts.
 */
const written = (moment: string) => formatDate(moment, 'YYYY-MM-DD HH:mm:00', 'en');

/** What speaks against an offer whose every field is filled. */
export function objectionToOffer({ startDateToShow, endDateToShow, role, kind, selected }: NewOffer) {
  // Compares what will be sent, not the exact moments: 09:05:40 and 09:05:50 are both written as
  // 09:05:00 and refused as equal.
  if (written(startDateToShow) >= written(endDateToShow)) return i18n.t('tenant.errorStarEndCompare');
  // Otherwise an offer for owners or tenants could go out with a `model_type` but no ids. `kind`
  // chooses the message that asks for communities or buildings.
  if (isUserAnOwnerOrTenant(role) && selected.length === 0) return i18n.t(`offers.pleaseSelect.${kind}`);
}

/** The parts of a form in their order. */
export type OfferMultipartBody = [name: string, value: OfferId | OfferPicture | null][];

const textsOf = (offer: OfferContent): OfferMultipartBody => [
  ['title', offer.offer_title],
  ['description', offer.offer_description],
  ['provider_name', offer.provider_name],
  ['category_id', offer.category_id],
];

/**
 * Buildings 7 and 3 give `model_type` "building", `model_ids[0]` 7 and `model_ids[1]` 3. The index
 * is part of the name, so it has to count up from 0 without gaps.
 */
const placesOf = ({ kind, selected }: NewOffer): OfferMultipartBody => [
  ['model_type', kind.toLowerCase()],
  ...selected.map(({ id }, index): OfferMultipartBody[number] => [`model_ids[${index}]`, id]),
];

/**
 * "all" becomes a null role, which `formDataOf` drops, so the request then names no role. Places
 * left in the form from an earlier choice go out only if the final role is owner or tenant.
 */
export const newOfferBody = (offer: NewOffer): OfferMultipartBody => [
  ...textsOf(offer),
  ['provider_logo', offer.provider_logo],
  ['image', offer.image],
  ['date_from', written(offer.startDateToShow)],
  ['date_to', written(offer.endDateToShow)],
  ['role', offer.role === 'all' ? null : offer.role],
  ...(isUserAnOwnerOrTenant(offer.role) ? placesOf(offer) : []),
];

/** Leaves out what is null, and the pictures that the platform has already. */
async function formDataOf(parts: OfferMultipartBody) {
  // Pictures are awaited one after the other, which keeps the parts in the order of the list.
  const form = new FormData();
  for (const [name, value] of parts) {
    // `typeof null` is "object", so null passes by this branch and fails the next. A picked photo
    // has a `path` and is uploaded, while `{ url }` has none and is skipped: editing just the
    // title sends the four texts and no picture.
    if (typeof value !== 'object') form.append(name, String(value));
    else if (value && 'path' in value) form.append(name, await imagePart(value));
  }
  return form;
}

export function useCreateOffer() {
  const dispatch = useAppDispatch();
  return useChange({
    send: async ({ offer }: { offer: NewOffer }) =>
      dispatch(createOffer(await formDataOf(newOfferBody(offer)))),
    refreshes: [[OFFERS_LIST]],
    // `void` drops the promise, so the success of saving doesn't wait for this reading.
    onSuccess: () => void dispatch(getOffers()),
    tell: orMaybeSaved(tellAsError),
  });
}

export function useEditOffer(id: OfferId, selectedCategory: unknown) {
  const dispatch = useAppDispatch();
  // Without a category, or with one that has no id, this is undefined, and a successful edit
  // dispatches `getOffers` instead of `getOffersByCatg`.
  const category = (selectedCategory as { id?: OfferId | null } | null | undefined)?.id;
  return useChange({
    send: async ({ offer }: { offer: OfferContent }) => {
      const body = await formDataOf([
        ...textsOf(offer),
        ['image', offer.image],
        ['provider_logo', offer.provider_logo],
      ]);
      // Travels as a POST while the `_method` parameter names PUT, a common way to send a
      // multipart form as an update.
      return mngmtHttp.post(pathTo('/offers', id), body, { params: { _method: 'PUT' } });
    },
    refreshes: [[OFFERS_LIST], offerKey(id)],
    onSuccess: () => void dispatch(category ? getOffersByCatg(category) : getOffers()),
    success: i18n.t('alerts.success'),
    tell: tellAsError,
  });
}

/** The communities or buildings that an offer can be meant for. */
export const useOfferPropertiesData = (kind: PropertyKind, search: string) =>
  usePagedList<PropertyListItem>({
    queryKey: ['properties_offers', kind, search],
    path: kind === 'COMMUNITY' ? ApiLinks.communities : ApiLinks.buildings,
    params: { search: search || undefined, sort_dir: 'latest' },
    keepsRows: true,
  });
