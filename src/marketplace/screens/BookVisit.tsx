import dayjs from 'dayjs';
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PopUp } from '@/components/alerts/PopUp';
import { BottomBar } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { DateInput } from '@/components/pickers/DateInput';
import { ErrorText } from '@/components/text/ErrorText';
import { formatDate } from '@/core/dates';
import { Days } from '@/core/days';
import { catchHandler } from '@/core/marketHttp';
import { joinNames } from '@/core/named';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { gutter, rV } from '@/core/theme/scale';
import { BookingPropertyInformationCard } from '../components/BookingPropertyInformationCard';
import { TimeSelector } from '../components/TimeSelector';
import {
  addNewBooking,
  editBooking,
  getAvailableDaysAction,
  getBookingByIDAction,
  hoursOf,
} from '../data/bookings';
import { useStoreRead } from '../data/useStoreRead';
import { getDisabledDays } from '../data/visitSettings';

/** The platform refuses a booking without a message, and never reads it. */
const message = 'Wait till backend remove that unused field ^_^';

/** The older way to book a visit to the unit that was opened last, or to move one. */
export default function BookVisit({ route, navigation }: ScreenProps<'Book Visit'>) {
  const { t } = useTranslation('market');
  const dispatch = useAppDispatch();
  const { edit, bookingId = 0, bookingDetails } = route.params ?? {};
  const unit: { id?: number; name?: string | null } = useAppSelector(state => state.propertySlice.details);
  const availability = useAppSelector(state => state.myBookingsSlice.availableDaysAndTimes);
  const bookedDay = edit && bookingDetails?.booking_date?.split(' ')[0];
  const [date, setDate] = useState(bookedDay ? dayjs(bookedDay).toDate() : undefined);
  const [time, setTime] = useState('');
  const [unavailable, setUnavailable] = useState('');
  const [state, setState] = useState<'open' | 'sending' | 'booked' | 'left'>('open');

  const hours = useStoreRead(useMemo(getAvailableDaysAction, []));

  const pick = (picked: Date) => {
    const closed = getDisabledDays(availability.days);
    const open = Days.filter((_, index) => !closed.includes(index)).map(({ title }) => title);
    setDate(picked);
    setUnavailable(
      closed.includes(picked.getDay()) ? `${t('noAvailabilityTime')}: \n${joinNames(open, ',')}` : '',
    );
  };

  const leave = () => {
    setState('left');
    navigation.goBack();
  };

  const confirm = () => {
    const body = { day: formatDate(date, 'DD-MM-YYYY'), time: `${time}:00`, message, property_id: unit.id };
    if (edit) {
      const cb = () => void dispatch(getBookingByIDAction({ id: bookingId }));
      void dispatch(editBooking({ body, bookingId, cb, cbErr: catchHandler }));
      return leave();
    }
    setState('sending');
    const cbErr = (failure: unknown) => {
      catchHandler(failure, { cbErr: () => setState('open') });
      hours.refetch();
    };
    void dispatch(addNewBooking({ body, cb: () => setState('booked'), cbErr }));
  };

  return (
    <SafeView>
      <MainHeader title={t(edit ? 'editBooking' : 'bookVisit')} />
      <ScrollView contentContainerStyle={styles.content}>
        <BookingPropertyInformationCard title={unit.name} />
        <Loader isLoading={hours.isLoading}>
          {hours.isError ? (
            <LoadFailedLine onRetry={hours.refetch} />
          ) : (
            <>
              <View>
                <DateInput
                  title={t('bookingDate')}
                  placeholder={t('selectBookingDate').trim()}
                  date={date?.toDateString()}
                  setDateObj={picked => pick(new Date(picked))}
                />
                <ErrorText hasMarginTop error={{ message: unavailable }} />
              </View>
              <TimeSelector
                title={t('bookingTime')}
                availableHours={date ? hoursOf(availability) : []}
                time={time}
                setTime={setTime}
              />
            </>
          )}
        </Loader>
      </ScrollView>
      <BottomBar>
        <MainButton
          variation="textSolid"
          title={t(edit ? 'update' : 'confirm')}
          disabled={!date || !time || !!unavailable || state === 'left'}
          loading={state === 'sending'}
          onPress={confirm}
        />
      </BottomBar>
      <PopUp
        isCentered
        variation="successful"
        visible={state === 'booked'}
        title={t('visitingBookingSuccess')}
        subtitle={t('visitingBookingSuccessText')}
        onRequestClose={leave}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  content: { gap: rV(24), paddingHorizontal: gutter, paddingVertical: rV(16) },
});
