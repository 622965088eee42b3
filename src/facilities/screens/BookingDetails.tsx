/*
 * Loads one booking by the id in the route and shows its facility, time, unit and outcome,
 * followed by the actions that fit the role. Details builds the scrolling part from smaller cards
 * and adds the people involved for staff only. A press on cancel in the actions goes to the reason
 * sheet, which the screen renders beside the loaded content.
 */
import { useTranslation } from 'react-i18next';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { ShadowView } from '@/components/frame/ShadowView';
import { Loaded } from '@/components/lists/Loaded';
import { OwnerContactsCard } from '@/components/people/OwnerContactsCard';
import { Titled } from '@/components/text/headings';
import { RowDataCard } from '@/components/text/RowDataCard';
import { SectionText } from '@/components/text/SectionText';
import { capitalizeFirstLetter } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { isUserAnAdminOrManager } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { pageContent } from '@/core/theme/sharedStyles';
import { BookingActions, useReasonSheet } from '../components/BookingActions';
import { NameTitleShadowCard } from '../components/NameTitleShadowCard';
import { BOOKING_ACTIONS_STATUSES } from '../data/bookingActions';
import {
  type BookingUser,
  bookingDayText,
  type FacilityBookingRecord,
  useBookingDetails,
} from '../data/bookings';
import { photoOf } from '../data/facilities';
import { timeSpanText } from '../data/times';

/**
 * Only the ids of these statuses are used here, to pick titles and to tell whether a decision has
 * been made.
 */
const { WAITING, APPROVE, REJECT, CANCEL } = BOOKING_ACTIONS_STATUSES;

/**
 * Translation keys by status id. WAITING has no entry because nobody has decided yet; an id that
 * is not listed gives undefined, which Details turns into 'na'.
 */
const deciderTitles = {
  [APPROVE.id]: 'approvedBy',
  [REJECT.id]: 'rejectedBy',
  [CANCEL.id]: 'requestDetails.canceledBy',
} as const;

/** One booking, and what can be done with it now. */
export default function BookingDetails({ route, navigation }: ScreenProps<'BookingDetails'>) {
  const { t } = useTranslation();
  const { id, isHistory } = route.params;
  const role = useRole();
  const details = useBookingDetails({ id });
  // The function and the sheet belong together: the sheet has to be rendered by the component that
  // hands out askForReason.
  const { askForReason, sheet } = useReasonSheet();

  // The sheet sits outside Loaded, so it does not depend on the render function for the booking.
  // The role goes to the actions whole, but to Details only as a yes or no.
  return (
    <SafeView>
      <Header name={t('dashboard.ownerFlow.bookingDetails')} navigation={navigation} />
      <Loaded query={details}>
        {booking => (
          <>
            <Details booking={booking} isStaff={isUserAnAdminOrManager(role)} />
            <BookingActions
              booking={booking}
              role={role}
              isHistory={isHistory}
              isDetails
              onCancelPress={askForReason}
            />
          </>
        )}
      </Loaded>
      {sheet}
    </SafeView>
  );
}

function Details({ booking, isStaff }: { booking: FacilityBookingRecord; isStaff: boolean }) {
  const { t } = useTranslation();
  // The outer status is the record of the decision and holds the inner status, the reason and the
  // user who decided. That user is renamed to keep it apart from booking.user, the resident.
  const { status, reason, user: decider } = booking.status ?? {};
  // A missing status gives NaN, which equals no id. It therefore also differs from WAITING, and
  // staff then see the last card titled 'na'.
  const statusId = Number(status?.id);
  // The reason is shown to residents and staff alike whenever there is one. Its title speaks of a
  // cancellation for CANCEL and of a rejection for every other status.
  return (
    <ScrollableView contentContainerStyle={pageContent}>
      <NameTitleShadowCard
        isFacility
        title={t('bookingFacility')}
        subTitle={booking.facility?.name || t('na')}
        imageSource={{ uri: photoOf(booking.facility)?.url }}
        status={status}
      />
      <BookingDetailsCard item={booking} />
      {isStaff && <UserCard title={t('residentDetails')} user={booking.user} />}
      {!!reason && (
        <ShadowView hasPaddingHorizontal hasPaddingVertical>
          <SectionText
            reverseTextStyle
            noSubtitleLimit
            title={t(statusId === CANCEL.id ? 'cancellationReason' : 'booking.RejectionReason')}
            subtitle={reason}
          />
        </ShadowView>
      )}
      {isStaff && statusId !== WAITING.id && (
        <UserCard title={t(deciderTitles[statusId] ?? 'na')} user={decider} />
      )}
    </ScrollableView>
  );
}

function BookingDetailsCard({ item }: { item: FacilityBookingRecord }) {
  const { t } = useTranslation();
  // A booking without a unit still gets all its rows: the three names are then undefined and read
  // 'na', as empty names do.
  const { name, building_name, community_name } = item.unit ?? {};
  return (
    <Titled title={t('bookingDetails')}>
      <RowDataCard
        paddingHeight={0}
        data={[
          { title: t('bookingNumber'), subtitle: String(item.id) },
          { title: t('booking.BookDate'), subtitle: bookingDayText(item) },
          { title: t('bookingTime'), subtitle: timeSpanText(item) },
          { title: t('dashboard.ownerFlow.nameOfCommunity'), subtitle: community_name || t('na') },
          { title: t('dashboard.ownerFlow.nameOfBuilding'), subtitle: building_name || t('na') },
          { title: t('nameOfUnit'), subtitle: name || t('na') },
        ]}
      />
    </Titled>
  );
}

/**
 * The user may be missing, for instance when no decider is recorded. The card is still drawn, with
 * 'na' as its title and no phone number.
 */
function UserCard({ title, user }: { title: string; user?: BookingUser | null }) {
  const { t } = useTranslation();
  return (
    <Titled title={title}>
      <ShadowView hasPaddingHorizontal hasPaddingVertical>
        <OwnerContactsCard
          isVisitor
          hasCallText
          name={user?.name}
          title={capitalizeFirstLetter(user?.name) || t('na')}
          phoneNumber={user?.phone_number}
        />
      </ShadowView>
    </Titled>
  );
}
