/*
 * Lets the user choose a unit, a day, a duration and a free slot of one facility, then sends the
 * booking. The unit opens the rest of the form. Day and duration feed the slot query, and the
 * slots it returns are the ones offered for choice. Only the start of the chosen slot is stored;
 * the slot itself is looked up in the current query data, so the button and the request work from
 * the same result. Confirming needs a birth date on the user's profile, and success closes the
 * screen.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { UpdateAppContent } from '@/components/alerts/UpdateAppContent';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { RequestsTermsBoxWithWebView } from '@/components/inputs/RequestsTermsBoxWithWebView';
import { Loader } from '@/components/lists/Loader';
import { AppDropDown } from '@/components/pickers/AppDropDown';
import { DateInput } from '@/components/pickers/DateInput';
import { dayOfPicked } from '@/core/dates';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { pageContent } from '@/core/theme/sharedStyles';
import { XIconInCircle } from '@/icons/general';
import { NameTitleShadowCard } from '../components/NameTitleShadowCard';
import { ProfileDialog, toProfile } from '../components/ProfileDialog';
import { DurationSlots, FacilityAvailableTimes } from '../components/Slots';
import { photoOf } from '../data/facilities';
import {
  closedDaysOf,
  isBookingLimit,
  useCreateFacilityBooking,
  useGenerateBookingAvailableTime,
  useUserUnitsByCommunity,
} from '../data/newBooking';

/** The start of a slot belongs to the day and the duration that it was offered for. */
type When = { booking_date?: string; duration?: number; start?: string | null };

/** Books a free slot of a facility for one of the user's units. */
export default function BookFacility({ route, navigation }: ScreenProps<'BookFacility'>) {
  const { t } = useTranslation();
  const { facilityData: facility } = route.params;
  // Only the presence of a birth date matters here, so the selector reduces it to a boolean and
  // the date itself stays out of this screen.
  const hasBirthDate = useAppSelector(state => Boolean(state.user.data?.georgian_birthdate));
  const [unit, setUnit] = useState<number>();
  // Day, duration and start share one state so that a new day or duration can drop the start in
  // the same update, with no render in between that pairs an old start with a new day.
  const [{ booking_date, duration, start }, setWhen] = useState<When>({});
  const [hasAgreed, setHasAgreed] = useState(false);
  // One value for both dialogs, so they can never be open together.
  const [dialog, setDialog] = useState<'profile' | 'limit'>();

  const units = useUserUnitsByCommunity({ communityID: facility.community?.id });
  // The unit is not an input of this query, so switching to another unit keeps the day, the
  // duration and the chosen slot.
  const slots = useGenerateBookingAvailableTime({ facility_Id: facility.id, booking_date, duration });
  // Looked up again on each render. While the data is absent, or no longer holds a slot with that
  // start, this is undefined and the confirm button is disabled, so a slot that has gone cannot be
  // sent.
  const slot = start ? slots.data?.find(({ start_time }) => start_time === start) : undefined;
  const create = useCreateFacilityBooking();

  // Merges the new part over the current day and duration but leaves out the start, which clears
  // it. With 60 minutes and a start of 10:00 chosen, change({ duration: 90 }) keeps the day,
  // stores 90 and forgets 10:00. A key passed as undefined overwrites the old value too.
  const change = (next: When) => {
    const when = { booking_date, duration, ...next };
    // Picking the same day or duration again changes nothing; without this test it would throw
    // away a start that is still valid.
    if (when.booking_date !== booking_date || when.duration !== duration) setWhen(when);
  };
  const closeDialog = () => setDialog(undefined);

  const onConfirmPress = () => {
    // The button can still be pressed while the screen slides away.
    if (!unit || !booking_date || !slot || create.isSuccess) return;
    // Comes before the request, so nothing is sent without a birth date. The dialog pushes the
    // profile on top of this screen, which keeps the form as it was filled in.
    if (!hasBirthDate) return setDialog('profile');
    const { start_time, end_time } = slot;
    // The start and end are sent as the query returned them, not worked out from the duration,
    // which is not part of the body.
    create.mutate({
      body: { facility_id: facility.id, start_time, end_time, booking_date, property_id: unit },
      onSuccess: navigation.goBack,
      // Only the booking limit opens a dialog here; after any other failure the form stays as it
      // is and can be confirmed again.
      onError: failure => isBookingLimit(failure) && setDialog('limit'),
    });
  };

  // The slot list reports an index into the array it was given, and this is turned into a start
  // time at once, so the choice survives a reload that reorders the slots. Consent to the terms
  // takes effect through the disabled state of the button. A retry is handed to the slot list only
  // while the query is in error.
  return (
    <SafeView>
      <Header name={t('dashboard.ownerFlow.book')} navigation={navigation} />
      <ScrollableView contentContainerStyle={pageContent}>
        <NameTitleShadowCard
          title={t('bookingFacility')}
          subTitle={facility.name || t('na')}
          imageSource={{ uri: photoOf(facility)?.url }}
        />
        <AppDropDown
          state={[unit, setUnit]}
          data={units}
          hasCustomItem
          placeholder={t('requests.selectUnit')}
          placeholderTextColor={KivoColors.kivo_grey_600}
          noMargin
          width="100%"
        />
        {unit !== undefined && (
          <>
            <DateInput
              title={t('selectDate')}
              placeholder={t('selectDate')}
              date={booking_date}
              setDate={text => change({ booking_date: dayOfPicked(text) })}
              isCustomeDatePicker
              customHeaderTitle={t('bookAppointment')}
              customDatePickerProps={{ hasTime: false, disabledDaysIndexes: closedDaysOf(facility) }}
            />
            <DurationSlots
              maxDuration={Number(facility.reservation_duration)}
              selected={duration}
              setSelected={minutes => change({ duration: minutes })}
            />
            <Loader isLoading={slots.isLoading} style={styles.spinner}>
              <FacilityAvailableTimes
                selectedDuration={duration}
                generatedTimeSlots={slots.data}
                selected={slot}
                onSlotSelect={index =>
                  setWhen({ booking_date, duration, start: slots.data?.[index]?.start_time })
                }
                onRetry={slots.isError ? slots.refetch : undefined}
              />
            </Loader>
          </>
        )}
      </ScrollableView>
      {unit !== undefined && (
        <View style={styles.terms}>
          <RequestsTermsBoxWithWebView
            termsType="facilityBooking"
            checkboxTermsAccepted={hasAgreed}
            onPress={() => setHasAgreed(!hasAgreed)}
          />
        </View>
      )}
      <MainBottomButton
        title={t('dashboard.ownerFlow.confirm')}
        disabled={!unit || !slot || !hasAgreed}
        mainButtonLoading={create.isPending}
        onPress={onConfirmPress}
      />

      <ProfileDialog
        visible={dialog === 'profile'}
        type="age"
        onGoPress={() => navigation.push(...toProfile)}
        onClose={closeDialog}
      />
      <CustomAlert visible={dialog === 'limit'} onClosePress={closeDialog}>
        <UpdateAppContent
          icon={<XIconInCircle />}
          title={t('reachedBookingLimit')}
          subtitle={t('reachedBookingLimitSubtitle')}
          buttonText={t('common.ok')}
          buttonFill={KivoColors.white}
          buttonTextColor={KivoColors.kivo_system_error_main}
          buttonFontWeight="bold"
          onButtonPress={closeDialog}
        />
      </CustomAlert>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  spinner: { minHeight: rV(100) },
  terms: {
    paddingHorizontal: gutter,
    borderTopWidth: 1,
    borderTopColor: KivoColors.kivo_grey_100,
    backgroundColor: KivoColors.white,
  },
});
