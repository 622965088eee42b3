/*
 * Books a facility by the whole hour or changes such a booking, with one form for both. For an
 * edit, Rebooking first loads the booking and then hands it to HourForm; a new booking starts from
 * the facility in the route. HourForm keeps hour, date and day in one choice and shows the hours
 * only once there is a date. Confirming needs a birth date, saves the choice and returns to the
 * bookings.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SelectedButton } from '@/components/buttons/SelectedButton';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { Loaded } from '@/components/lists/Loaded';
import { DateButton } from '@/components/pickers/DateButton';
import { MomentPicker } from '@/components/pickers/MomentPicker';
import { AppText } from '@/components/text/AppText';
import { Titled } from '@/components/text/headings';
import { AlertHelper } from '@/core/alerts';
import { formatDate } from '@/core/dates';
import { Days } from '@/core/days';
import { dayNumToDayString } from '@/core/format';
import { joinNames } from '@/core/named';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store/store';
import { rF, rS, rV } from '@/core/theme/scale';
import { pageContent } from '@/core/theme/sharedStyles';
import { DAY_FORMAT } from '@/data/times';
import { NameTitleShadowCard } from '../components/NameTitleShadowCard';
import { ProfileDialog, toProfile } from '../components/ProfileDialog';
import {
  type HourChoice,
  hoursOffered,
  type LegacyBookingRecord,
  type LegacyFacility,
  legacyBookingBody,
  useLegacyBooking,
  useSaveLegacyBooking,
} from '../data/legacyBookings';

/** Books a facility by the whole hour, or moves such a booking. */
export default function NewAndEditBook({ route: { params } }: ScreenProps<'NewAndEditBook'>) {
  const { t } = useTranslation();
  // For an edit only the id is taken from the route; the booking itself is loaded again, so the
  // form does not start from the copy that was passed along.
  return (
    <SafeView>
      <MainHeader title={t(`dashboard.ownerFlow.${params.isEdit ? 'edit' : 'book'}`)} />
      {params.isEdit ? <Rebooking id={params.bookingData.id} /> : <HourForm facility={params.facilityData} />}
    </SafeView>
  );
}

/**
 * A component of its own, so that the query hook runs only for edits without being called
 * conditionally. HourForm has to be mounted with the booking already there, since it copies it
 * into its state once. Here facility_id holds the facility record, not a number.
 */
const Rebooking = ({ id }: { id: number }) => (
  <Loaded query={useLegacyBooking(id)}>
    {booking => <HourForm facility={booking.facility_id} booking={booking} />}
  </Loaded>
);

/**
 * Whether booking is present tells the form if it changes a booking or makes a new one.
 */
type HourFormProps = { facility?: LegacyFacility | null; booking?: LegacyBookingRecord };

function HourForm({ facility, booking }: HourFormProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<ScreenProps<'NewAndEditBook'>['navigation']>();
  const save = useSaveLegacyBooking();
  const user = useAppSelector(state => state.user.data);
  // Starts from the booking, or empty for a new one. A start time of '14:00' gives the hour '14',
  // and the first ten characters of the date drop any time that follows. Later changes to the
  // booking do not reach this state.
  const [choice, setChoice] = useState<HourChoice>({
    hour: booking?.start_time?.slice(0, 2) ?? '',
    date: booking?.booking_date?.slice(0, 10) ?? '',
    day: booking?.day ?? '',
  });
  const [dialog, setDialog] = useState<'date' | 'profile'>();
  // Depends on the facility alone, not on the chosen day, so the hours stay the same when the date
  // changes.
  const hours = hoursOffered(facility ?? {});
  const closeDialog = () => setDialog(undefined);

  // Accepts a date only if the facility is open on that weekday. Otherwise the choice stays as it
  // was and an error names the open days, or says that there are none if the facility has no list.
  const pick = (date: Date) => {
    const day = dayNumToDayString(date.getDay()) ?? '';
    // These titles serve only the error message. A name that Days does not know is shown as it
    // came.
    const days = facility?.days?.map(
      name => Days.find(one => one.day === name?.toLowerCase())?.title ?? name,
    );
    // This comparison is exact, unlike the one above, so the names in facility.days must be
    // spelled as dayNumToDayString returns them. Day and date are replaced together, and an hour
    // already chosen is kept.
    if (facility?.days?.includes(day))
      setChoice({ ...choice, day, date: formatDate(date, DAY_FORMAT, 'en') });
    else
      AlertHelper.showError(
        days ? `${t('bookingDayNoAvailable')} ${joinNames(days, ',')}` : t('bookingNoDay'),
      );
  };

  const confirm = () => {
    // The button can still be pressed while the screen slides away.
    if (save.isSuccess) return;
    // Stops when there is no user as well as when the birth date is missing, which is why user.id
    // can be read below.
    if (!user?.georgian_birthdate) return setDialog('profile');
    // The id is undefined for a new booking and set for an existing one; the body is built the
    // same way for both.
    save.mutate({
      id: booking?.id,
      body: legacyBookingBody(choice, facility?.id, user.id),
      // Goes back to the bookings screen already in the stack and removes this form and whatever
      // lies between them.
      onSuccess: () => navigation.popTo('Bookings'),
    });
  };

  // A new booking gets its hour only after a date, so testing the hour is enough to enable the
  // button; an edit starts with both. The date picker is mounted only while open, so its earliest
  // date is computed afresh each time.
  return (
    <>
      <ScrollableView contentContainerStyle={pageContent}>
        <NameTitleShadowCard
          title={facility?.name}
          subTitle={booking ? facility?.category?.name : '-'}
          imageSource={{ uri: (booking ?? facility)?.image?.url }}
        />
        <Titled title={t('dashboard.ownerFlow.bookingDate')} gap={rV(8)}>
          <DateButton date={choice.date} title={t('selectDate')} onPress={() => setDialog('date')} />
        </Titled>
        {!!choice.date && (
          <Titled title={t('dashboard.ownerFlow.bookingTime')} gap={rV(8)}>
            {hours.length === 0 && <AppText variation="mediumText">{t('bookingNoAvailableTime')}</AppText>}
            <View style={styles.hours}>
              {hours.map(hour => (
                <View key={hour} style={styles.cell}>
                  <SelectedButton
                    title={`${hour}:00`}
                    selectedProp={hour === choice.hour}
                    onPress={() => setChoice({ ...choice, hour })}
                    style={styles.hour}
                    styleTitle={styles.hourTitle}
                  />
                </View>
              ))}
            </View>
          </Titled>
        )}
      </ScrollableView>
      <MainBottomButton
        title={t('dashboard.ownerFlow.confirm')}
        disabled={!choice.hour}
        mainButtonLoading={save.isPending}
        onPress={confirm}
      />

      {dialog === 'date' && (
        <MomentPicker
          mode="date"
          start={new Date()}
          minimumDate={new Date()}
          onConfirm={pick}
          onClose={closeDialog}
        />
      )}
      <ProfileDialog
        visible={dialog === 'profile'}
        type="age"
        onGoPress={() => navigation.navigate(...toProfile)}
        onClose={closeDialog}
      />
    </>
  );
}

/**
 * Cells of 25% put four hours in a row. The negative margin equals the padding of a cell, so the
 * outer cells line up with the content around them.
 */
const styles = StyleSheet.create({
  hours: { flexDirection: 'row', flexWrap: 'wrap', margin: -rS(4) },
  cell: { width: '25%', padding: rS(4) },
  hour: { minHeight: 40 },
  hourTitle: { fontSize: rF(14) },
});
