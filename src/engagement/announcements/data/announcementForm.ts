/*
 * Carries an announcement from the stored record to the form and back to the server. The record
 * becomes form values, these are checked for what a single field can't tell, and then they become
 * the request body. `useSaveAnnouncement` sends that body first and the banner afterwards, because
 * a picture is attached to the id of a record. Its refs remember what has been stored, so a try
 * after a failed upload doesn't add the announcement again.
 */
import { useQueryClient } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { useRef } from 'react';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { formatDate } from '@/core/dates';
import { isNotFound, tellAsError } from '@/core/errors';
import { dataOf, mngmtHttp } from '@/core/http';
import { failFiles, orMaybeSaved } from '@/core/lostSaves';
import { attachImages } from '@/data/fileRequests';
import { isMapPosition, type MapPosition } from '@/data/position';
import { DAY_FORMAT } from '@/data/times';
import type { PickedImage } from '@/device/photos';
import { i18n } from '@/localization/i18n';
import {
  AnnouncementQueryKeys,
  type AnnouncementRecord,
  announcementsPath,
  type NotifyUserType,
} from './announcements';
import { audienceOf, type Recipient } from './audience';

/** The record's own picture, or one that was picked and has a path. */
type Banner = { url?: string | null } & Partial<Pick<PickedImage, 'path' | 'mime' | 'filename'>>;

export type AnnouncementValues = {
  title: string;
  details: string;
  map: MapPosition | null;
  /**
   * Null when there is no picture or it was removed; saving then deletes the stored ones.
   */
  banner: Banner | null;
  /**
   * Day and time in one text, which `announcementBody` splits again for the request.
   */
  startDateToShow: string;
  endDateToShow: string;
  isForEveryone: boolean;
  role: NotifyUserType | null;
  /**
   * Addresses all users of `role`, so an empty `users` is no objection then.
   */
  isForWholeRole: boolean;
  users: Recipient[];
};

/**
 * Both halves are needed: "2025-05-01" and "18:30:00" give "2025-05-01T18:30:00", while a missing
 * one leaves the field empty.
 */
const joined = (day?: string | null, time?: string | null) => (day && time ? `${day}T${time}` : '');

/**
 * Without a record each field starts empty, null or false. The role is null for an announcement to
 * everybody, since `audienceOf` knows no code "1". A leading "all" turns into the flag and not
 * into a user with that id.
 */
export function announcementDefaultValues(event?: AnnouncementRecord): AnnouncementValues {
  const notified = event?.notified_users ?? [];
  const isForWholeRole = notified[0] === 'all';
  return {
    title: event?.title ?? '',
    details: event?.description ?? '',
    map: isMapPosition(event?.maps) ? event.maps : null,
    banner: event?.images?.at(-1) ?? null,
    startDateToShow: joined(event?.start_date, event?.start_time),
    endDateToShow: joined(event?.end_date, event?.end_time),
    isForEveryone: String(event?.notify) === '1',
    role: audienceOf(event?.notify)?.code ?? null,
    isForWholeRole,
    users: isForWholeRole ? [] : notified.map(id => ({ id })),
  };
}

/** The place in words: of the position that was just picked, else as it is stored. */
export const locationOf = (event?: AnnouncementRecord, position?: MapPosition) =>
  position?.formattedAddress || event?.location || event?.maps?.formattedAddress || '';

/** What speaks against saving, though every field is filled. */
export function objectionToAnnouncement({
  isForEveryone,
  role,
  isForWholeRole,
  users,
  ...values
}: AnnouncementValues) {
  // The first objection wins and is returned as a translation key; undefined means that the values
  // may be saved.
  if (!isForEveryone && !role) return 'newAnnouncement.errors.notifyOptions';
  if (!isForEveryone && !isForWholeRole && users.length === 0) return 'newAnnouncement.errors.notifyUsers';
  if (dayjs(values.startDateToShow).isAfter(values.endDateToShow)) return 'tenant.errorStarEndCompare';
}

/**
 * Builds the request, where the audience takes several fields. Everybody is type "1" without ids.
 * For a role, `notify_type` is "0" if all of it is meant and "1" if users were picked. Ids picked
 * before a switch to the whole role still go along: role "3" with 12 and 15 then gives "3", "0",
 * "all" and [12, 15]. `maps` is undefined unless a position was just picked.
 */
export const announcementBody = (
  { isForEveryone, isForWholeRole, users, startDateToShow, endDateToShow, ...values }: AnnouncementValues,
  event?: AnnouncementRecord,
  position?: MapPosition,
) => ({
  title: values.title,
  details: values.details,
  location: locationOf(event, position),
  start_date: formatDate(startDateToShow, DAY_FORMAT),
  end_date: formatDate(endDateToShow, DAY_FORMAT),
  start_time: formatDate(startDateToShow, 'HH:mm'),
  end_time: formatDate(endDateToShow, 'HH:mm'),
  startDateToShow,
  endDateToShow,
  maps: position,
  // The platform spells it so.
  notifed_users: isForWholeRole ? 'all' : null,
  is_visible: '1',
  organized_by: '',
  notify_users: isForEveryone || users.length === 0 ? null : users.map(({ id }) => id),
  notify_user_type: isForEveryone ? '1' : values.role,
  notify_type: isForEveryone || isForWholeRole ? '0' : '1',
  notify_custom_type: '',
  description: values.details,
});

export type AnnouncementSaveBody = ReturnType<typeof announcementBody>;

/** One that is gone already, as after a try that failed halfway, counts as deleted. */
const deleteImages = (images: AnnouncementRecord['images']) =>
  Promise.all(
    (images ?? []).map(({ id }) =>
      mngmtHttp
        .delete(pathTo('/images', id))
        .catch(failure => isNotFound(failure) || Promise.reject(failure)),
    ),
  );

/** Saves the announcement, then its banner. Another try sends only what is not stored yet. */
export function useSaveAnnouncement(event?: AnnouncementRecord, eventQuery?: () => unknown) {
  const cache = useQueryClient();
  // What the server has confirmed so far. An existing record brings its id but no body, so its
  // first save is sent even if nothing was changed.
  const stored = useRef<{ id?: number; body?: string }>({ id: event?.id });
  // The picture that was uploaded last, compared by identity: another object counts as a new
  // picture.
  const storedBanner = useRef<Banner>(null);

  // Posts without an id and puts with one, but sends nothing when the body equals the one stored
  // last. The ref is written only after the answer, so a failed request is repeated by the next
  // try.
  async function saveRecord(body: AnnouncementSaveBody) {
    const text = JSON.stringify(body);
    let { id } = stored.current;
    if (!id) id = dataOf<{ id: number }>(await mngmtHttp.post(announcementsPath, body)).id;
    else if (text !== stored.current.body) await mngmtHttp.put(pathTo(announcementsPath, id), body);
    stored.current = { id, body: text };
    return id;
  }

  // The order matters: the upload needs the id of the record, and the earlier pictures are deleted
  // last, so that they are not removed before the new one is sent.
  return useChange({
    async send({ body, banner }: { body: AnnouncementSaveBody; banner: Banner | null }) {
      try {
        const id = await saveRecord(body);
        if (banner?.path && banner !== storedBanner.current) {
          await attachImages([banner], 'announcement', id, 'ads').catch(
            failFiles(i18n.t('documentPicker.savedWithoutPhoto')),
          );
          // Noted before the deletion below, so that a try after a failed deletion doesn't attach
          // the same picture twice.
          storedBanner.current = banner;
        }
        // The homes show the first picture, so a new one takes the place of all earlier ones.
        if (!banner || banner.path) await deleteImages(event?.images);
      } finally {
        // Also after a failure: the record may be stored though its banner or its answer was lost.
        for (const name of [AnnouncementQueryKeys.HOME, AnnouncementQueryKeys.CALENDAR]) {
          void cache.invalidateQueries({ queryKey: [name] });
        }
        // Lets the opener read its details again, as their query key is not among those marked as
        // outdated above.
        eventQuery?.();
      }
    },
    success: i18n.t('alerts.success'),
    tell: event ? tellAsError : orMaybeSaved(tellAsError),
  });
}
