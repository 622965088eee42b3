import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { useAppSelector } from '@/core/store/store';
import type { FacilityRecord } from '../data/facilities';
import { ProfileDialog, toProfile } from './ProfileDialog';

type BookingBottomButtonsProps = { buttonTitle: string; facilityData: FacilityRecord };

/** Leads to the booking, for users whose age and gender are known. */
export function BookingBottomButtons({ buttonTitle, facilityData }: BookingBottomButtonsProps) {
  const navigation = useNavigation();
  const { georgian_birthdate, gender } = useAppSelector(state => state.user.data) ?? {};
  const [isAsking, setIsAsking] = useState(false);
  const book = () =>
    georgian_birthdate && gender ? navigation.navigate('BookFacility', { facilityData }) : setIsAsking(true);
  return (
    <>
      <MainBottomButton title={buttonTitle} onPress={book} />
      <ProfileDialog
        visible={isAsking}
        type={georgian_birthdate ? 'gender' : gender ? 'age' : 'both'}
        onGoPress={() => navigation.dispatch(StackActions.replace(...toProfile))}
        onClose={() => setIsAsking(false)}
      />
    </>
  );
}
