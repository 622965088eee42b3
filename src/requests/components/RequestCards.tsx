/*
 * Holds the cards from which the page of a request is put together. Tables of facts go through
 * RequestFacts, which takes rows of one or two label and value pairs, fills gaps with the
 * translated "na" and lays them out in a Card. The remaining sections deal with remarks, photos,
 * people and the confirmation code, and several render nothing when their data is missing. The
 * components hold no state of their own: what they show follows from the props and the language.
 */
import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { AttachmentCard } from '@/components/media/AttachmentCard';
import { RequestMemberCard } from '@/components/people/RequestMemberCard';
import { AppText } from '@/components/text/AppText';
import { Titled } from '@/components/text/headings';
import { RowText } from '@/components/text/RowText';
import { SectionText, type SectionValue } from '@/components/text/SectionText';
import type { Status } from '@/components/text/StatusBadge';
import { formatDate } from '@/core/dates';
import { leftToRight } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import type { FileRecord } from '@/data/fileRequests';
import { appointmentText } from '../data/appointments';
import { SERVICE_CATEGORIES } from '../data/categories';
import { categoryIdOf, isServiceProviderRequest, type ServiceRequestRecord } from '../data/requests';

type OfRequest = { request: ServiceRequestRecord };

/**
 * The value may be a plain text or a status object. RequestFacts tells the two apart by typeof, so
 * any other kind of object would be taken for a status.
 */
type Fact = [label: string, value: SectionValue | Status | undefined];

/** A card of labelled values in the given rows. A status may stand second in its row. */
export function RequestFacts({ title, rows }: { title?: string; rows: ([Fact, Fact?] | false)[] }) {
  const { t } = useTranslation();
  // An object, null, undefined or an empty string ends up as "na". A status is therefore not
  // printed as text here; it reaches RowText through the status prop, and just from the second
  // place. A status without a name gets no badge and reads "na".
  const textOf = (value: Fact[1]) => (typeof value !== 'object' && value) || t('na');
  // Callers write `condition && [...]` for an optional row, so false entries are dropped before
  // the rows are taken apart. The key joins both labels, which means two rows of one card must not
  // carry the same pair.
  return (
    <Titled title={title}>
      <Card>
        {rows
          .filter(row => row !== false)
          .map(([[label, value], second]) => (
            <RowText
              key={`${label} ${second?.[0]}`}
              leftTitle={label}
              leftSubtitle={textOf(value)}
              rightTitle={second?.[0]}
              rightSubtitle={second && textOf(second[1])}
              noLeftSubtitleLimit
              noRightSubtitleLimit
              status={typeof second?.[1] === 'object' && second[1]?.name ? second[1] : undefined}
              styleContainer={styles.facts}
            />
          ))}
      </Card>
    </Titled>
  );
}

/**
 * Shared with the status card for staff, so a change of padding or gap here shows in both.
 */
export const Card = ({ children }: PropsWithChildren) => (
  <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
    {children}
  </ShadowView>
);

const { NEIGHBOURHOOD, MANAGER_REQUEST } = SERVICE_CATEGORIES;

/**
 * For a service provider's request the ticket is the first two letters of the company's name in
 * capitals followed by rf_id: "north" and 42 give "NO42". Missing parts become empty strings
 * instead of the word "undefined", and if both are missing the empty result is shown as "na".
 * Other requests use their own id.
 */
const ticketOf = (request: ServiceRequestRecord) =>
  isServiceProviderRequest(request)
    ? `${request.company?.name?.slice(0, 2).toUpperCase() ?? ''}${request.rf_id ?? ''}`
    : request.id;

/** Staff find the type of the request on their status card. */
export function RequestDetailsInformationCard({ request, isStaff }: OfRequest & { isStaff: boolean }) {
  const { t } = useTranslation();
  const { unit, date_time } = request;
  const category = categoryIdOf(request);
  const unitName: Fact = [t('requestDetails.unitName'), unit?.name];
  const schedule: Fact = [t('requests.requestScheduleTime'), appointmentText(date_time)];
  // Requests of these two categories open with the name of the unit, where the others show the
  // scheduled time.
  const isUnscheduled = category === NEIGHBOURHOOD.id || category === MANAGER_REQUEST.id;

  return (
    <RequestFacts
      rows={[
        [isUnscheduled ? unitName : schedule, [t('requests.status'), request.status]],
        [
          [t('requests.ticketID'), ticketOf(request)],
          [t('requests.creationDate'), formatDate(request.created_at, 'DD MMM YYYY, hh:mm\u00A0a')],
        ],
        !isStaff && [
          [t('requestSubcategory'), request.sub_category?.name],
          [t('requests.requestType'), request.type?.name],
        ],
        [
          [t('newPropertyForm.communityName'), unit?.community_name],
          [t('requestDetails.buildingNumber'), unit?.building_name],
        ],
        category !== NEIGHBOURHOOD.id && [unitName],
      ]}
    />
  );
}

/**
 * Each visitor gets a card, numbered from 1, so index 0 reads "#1". Filtering the names before
 * joining avoids a stray space when one is missing, and with neither the empty string turns into
 * "na". The phone number is wrapped so that its digits keep their order in right-to-left text.
 * Without a visitor list nothing is rendered.
 */
export function VisitorsDetails({ request }: OfRequest) {
  const { t } = useTranslation();
  return request.visitor?.map(({ first_name, last_name, national_id, phone_number }, index) => (
    <RequestFacts
      // biome-ignore lint/suspicious/noArrayIndexKey: visitors are known by their place in the list
      key={index}
      title={`${t('requestDetails.visitorDetails')} #${index + 1}`}
      rows={[
        [
          [t('requestDetails.visitorName'), [first_name, last_name].filter(Boolean).join(' ')],
          [t('requestDetails.visitorID'), national_id],
        ],
        [[t('requestDetails.visitorPhoneNumber'), phone_number && leftToRight(phone_number)]],
      ]}
    />
  ));
}

/**
 * The card does not hide itself when data is missing: each of the three values then reads "na".
 * Whether a request has a car to show is for the caller to decide.
 */
export function CarCleaningCard({ request: { data } }: OfRequest) {
  const { t } = useTranslation();
  return (
    <RequestFacts
      title={t('requestDetails.carDetails')}
      rows={[
        [
          [t('requestDetails.carColor'), data?.car_color],
          [t('requestDetails.carModel'), data?.car_model],
        ],
        [[t('requestDetails.carPlate'), data?.car_plate]],
      ]}
    />
  );
}

/** What somebody has written about the request, under its title. */
export const Remark = ({ title, text }: { title: string; text?: string | null }) => (
  <Titled title={title}>{!!text && <AppText variation="mediumText">{text}</AppText>}</Titled>
);

/**
 * Trimming serves the test alone, so a description of mere spaces leaves no empty section, while a
 * real one is shown with its spacing as written.
 */
export function Description({ request: { description } }: OfRequest) {
  const { t } = useTranslation();
  return description?.trim() ? <Remark title={t('requestDetails.description')} text={description} /> : null;
}

export const Photos = ({ files, title }: { files?: FileRecord[] | null; title?: string }) =>
  files?.length ? <AttachmentCard images={files} title={title} containerStyle={styles.flush} /> : null;

export function ConfirmationCodeCard({ confirmationCode }: { confirmationCode?: number | null }) {
  const { t } = useTranslation();
  // Zero counts as no code, just like null and undefined.
  if (!confirmationCode) return null;
  return (
    <View style={styles.code}>
      <SectionText
        reverseTextStyle
        title={t('requests.confirmationCode')}
        subtitle={t('requests.confirmationCodeText')}
        variation="smallText"
        noSubtitleLimit
      />
      <View style={styles.pill}>
        <AppText variation="h5" style={styles.digits}>
          {confirmationCode}
        </AppText>
      </View>
    </View>
  );
}

export function CanceledBySection({ request: { status } }: OfRequest) {
  const { t } = useTranslation();
  // The name decides about the whole section: without one the reason is left out too. The status
  // id is not looked at, so a caller has to mount this for cancelled requests only.
  if (!status?.by?.name?.trim()) return null;
  return (
    <>
      <Member
        label={t('requestDetails.canceledBy')}
        title={status.by.name}
        image={status.by.image}
        hasCall={false}
      />
      <Remark title={t('cancellationReason')} text={status.reason} />
    </>
  );
}

/**
 * The container style comes after the spread, so it replaces one passed by a caller. Taking the
 * props from RequestMemberCard keeps the two in step when that card changes.
 */
export const Member = (person: Parameters<typeof RequestMemberCard>[0]) => (
  <RequestMemberCard {...person} containerStyle={styles.flush} />
);

const styles = StyleSheet.create({
  card: { gap: 12 },
  facts: { gap: rS(8) },
  flush: { marginTop: 0 },
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(12),
    padding: rS(16),
    borderRadius: rS(12),
    backgroundColor: KivoColors.kivo_primary_10,
  },
  pill: {
    paddingHorizontal: rS(16),
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: rS(24),
    borderColor: KivoColors.kivo_primary_main,
    backgroundColor: KivoColors.white,
  },
  digits: { color: KivoColors.kivo_primary_main, letterSpacing: 2 },
});
