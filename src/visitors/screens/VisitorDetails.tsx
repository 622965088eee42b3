/*
 * Loads one visitor request and lays it out as cards: the visitor, who handled the visit, the
 * unit, photo, car, companions and pass. The screen component owns the query and the cancellation
 * state, while Content only renders the loaded record and leaves out optional sections that have
 * no data. Card, Person and Actor are the shared building blocks. The record is fetched again on
 * focus, so changes made elsewhere show up on return.
 */
import { type PropsWithChildren, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { ShadowView } from '@/components/frame/ShadowView';
import { Loaded } from '@/components/lists/Loaded';
import { AttachmentCard } from '@/components/media/AttachmentCard';
import { OwnerContactsCard } from '@/components/people/OwnerContactsCard';
import { AppText } from '@/components/text/AppText';
import { Titled } from '@/components/text/headings';
import { RowText } from '@/components/text/RowText';
import { isNotFound } from '@/core/errors';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store/store';
import { gutter, rV } from '@/core/theme/scale';
import { fullNameOf } from '@/data/contacts';
import { CancelVisitSheet } from '../components/CancelVisitSheet';
import { CheckInPass } from '../components/CheckInPass';
import { ParkingListItem } from '../components/ParkingListItem';
import { VisitFacts } from '../components/VisitFacts';
import { VisitorActions } from '../components/VisitorActions';
import {
  hasArrived,
  hasValidPass,
  isCancelled,
  useVisitorRequestDetails,
  type VisitorRequestRecord,
} from '../data/visitorRequests';

/** One visitor request with its pass, and what the user's role may do with it. */
export default function VisitorDetails({ route, navigation }: ScreenProps<'VisitorDetails'>) {
  const { t } = useTranslation();
  const details = useVisitorRequestDetails(route.params);
  useRefetchOnFocus(details.refetch);
  // A user record that hasn't loaded gives false, so the actions stay hidden until the flag is
  // known to be set.
  const hasActions = useAppSelector(state => Boolean(state.user.data?.visitor_access_enabled));
  // The request being cancelled, or undefined when there is none. VisitorActions sets it and the
  // sheet's onClose clears it; the sheet sits outside Loaded, so it isn't tied to how the query
  // renders.
  const [toCancel, setToCancel] = useState<VisitorRequestRecord>();

  // A not-found error is passed to SafeView as isMissing, separately from the query state that
  // Loaded handles.
  return (
    <SafeView isMissing={isNotFound(details.error)}>
      <Header name={t('requestDetails.visitorDetails')} navigation={navigation} />
      <Loaded query={details}>
        {request => (
          <>
            <Content request={request} />
            {hasActions && (
              <VisitorActions
                isDetailsScreen
                item={request}
                onCancelRequest={setToCancel}
                style={styles.inset}
              />
            )}
          </>
        )}
      </Loaded>
      <CancelVisitSheet request={toCancel} onClose={() => setToCancel(undefined)} />
    </SafeView>
  );
}

/**
 * Decides which sections a request gets. The check-in and check-out people both depend on
 * hasArrived, and Actor drops out when its person is absent, so a visitor still on site shows only
 * the first. The cancellation reason needs cancelled_by as well as the cancelled state, and an
 * empty reason falls back to the "na" text. The pass needs both a QR code and hasValidPass.
 */
function Content({ request }: { request: VisitorRequestRecord }) {
  const { t } = useTranslation();
  const { unit_details: unit, car_details: car, visitor_id_photo: photo } = request;
  const na = t('na');

  // The double negations turn lengths and strings into booleans: a bare length of 0 would be
  // rendered as a number, which React Native rejects outside a text component. The plate uses join
  // because it turns null or undefined into an empty string, so numbers 1234 without letters never
  // reads "1234 null".
  return (
    <ScrollableView contentContainerStyle={styles.content}>
      <Card>
        <Person name={fullNameOf(request)} detail={request.id_number} phone={request.phone_number} />
        <VisitFacts request={request} isWhole />
      </Card>
      {hasArrived(request) && <Actor title={t('requestDetails.checkedInBy')} person={request.checkedin_by} />}
      {isCancelled(request) && request.cancelled_by && (
        <>
          <Actor title={t('requestDetails.canceledBy')} person={request.cancelled_by} />
          <Card title={t('cancellationReason')}>
            <AppText variation="mediumText">{request.cancel_reason || na}</AppText>
          </Card>
        </>
      )}
      {hasArrived(request) && (
        <Actor title={t('requestDetails.checkedOutBy')} person={request.checkedout_by} />
      )}
      <Card title={t('unitDetails.unitDetails')}>
        <RowText
          leftTitle={t('newPropertyForm.communityName')}
          leftSubtitle={unit?.community_name || na}
          rightTitle={t('requestDetails.buildingNumber')}
          rightSubtitle={unit?.building_name || na}
          noLeftSubtitleLimit
          noRightSubtitleLimit
        />
        <RowText leftTitle={t('requestDetails.unitName')} leftSubtitle={unit?.unit_name || na} hasMarginTop />
      </Card>
      {!!photo?.url && (
        <Card>
          <AttachmentCard images={[photo]} containerStyle={styles.photo} />
        </Card>
      )}
      {!!car?.type && (
        <ParkingListItem
          title={t('requestDetails.carDetails')}
          name={car.type}
          vehicleNo={[car.numbers, car.letters].join(' ')}
          colorCode={car.color_code}
        />
      )}
      {!!request.other_visitors?.length && (
        <Titled title={t('otherVisitor')} gap={gap}>
          {request.other_visitors.map(other => (
            <Card key={other.id}>
              <Person name={fullNameOf(other)} detail={other.id_number} phone={other.phone_number} />
            </Card>
          ))}
        </Titled>
      )}
      {!!request.qr_code && hasValidPass(request) && (
        <CheckInPass address={request.qr_code} text={request.qr_code_client} />
      )}
    </ScrollableView>
  );
}

const gap = rV(12);

/**
 * The inner View makes the children a single item for Titled, so its gap isn't applied between
 * them. Title is optional, as the visitor and photo cards have none.
 */
const Card = ({ title, children }: PropsWithChildren<{ title?: string }>) => (
  <ShadowView hasPaddingHorizontal hasPaddingVertical>
    <Titled title={title} gap={gap}>
      <View>{children}</View>
    </Titled>
  </ShadowView>
);

/**
 * Used for visitors, companions and staff alike, so detail is an ID number in some places and a
 * role in others. A missing or empty name shows the "na" text as title, while name itself is
 * passed on unchanged.
 */
function Person({ name, detail, phone }: Partial<Record<'name' | 'detail' | 'phone', string | null>>) {
  const { t } = useTranslation();
  return (
    <OwnerContactsCard
      isVisitor
      hasCallText
      name={name}
      title={name || t('na')}
      subtitle={{ name: detail }}
      phoneNumber={phone}
    />
  );
}

/**
 * The person type is borrowed from cancelled_by but also serves checkedin_by and checkedout_by. A
 * null or undefined person renders nothing, title included, so callers needn't check first.
 */
const Actor = ({ title, person }: { title: string; person: VisitorRequestRecord['cancelled_by'] }) =>
  person && (
    <Titled title={title} gap={gap}>
      <Card>
        <Person name={person.name} detail={person.role} phone={person.phone_number} />
      </Card>
    </Titled>
  );

const styles = StyleSheet.create({
  content: { gap: rV(20), paddingHorizontal: gutter, paddingTop: rV(12), paddingBottom: rV(32) },
  photo: { marginTop: 0 },
  inset: { paddingHorizontal: gutter },
});
