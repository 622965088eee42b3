/*
 * Shows one facility with its photo, description and facts, and offers what the viewer's role
 * allows. A single query feeds both the header, which can open the edit form, and the body. Below
 * the details an Admin gets the delete button, while other roles, staff included, get the booking
 * button if the facility is private. Deleting is asked and carried out in DeleteButton, which then
 * tells the screen to go back.
 */
import type { TFunction } from 'i18next';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { RemoveAnyTypeModal } from '@/components/alerts/RemoveAnyTypeModal';
import { BottomBar } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loaded } from '@/components/lists/Loaded';
import { AppImage } from '@/components/media/AppImage';
import { AppText } from '@/components/text/AppText';
import { Titled } from '@/components/text/headings';
import { RowDataCard, type RowDataItem } from '@/components/text/RowDataCard';
import type { ScreenProps } from '@/core/navigation';
import { isUserAnOwnerOrTenant, UserRoles } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { FacilityDefaultIcon } from '@/icons/emptyStates';
import { BookingBottomButtons } from '../components/BookingBottomButtons';
import { bookFacilityTitle } from '../components/ProfileDialog';
import {
  ageLimitText,
  bookingTypeText,
  type FacilityRecord,
  photoOf,
  useDeleteFacility,
  useFacilityDetails,
  workingDaysText,
  workingHoursText,
} from '../data/facilities';
import { formatMinutesToReadableTime } from '../data/times';

/**
 * The keys are in lower case because the value is lowered before the lookup; a new one must be
 * too.
 */
const genderKeys = { both: 'all', male: 'common.male', female: 'common.female' } as const;

/**
 * Builds the rows in the order in which they are listed. The two limits, duration and capacity,
 * appear for private facilities only, between the type and the working days.
 */
function factsOf(t: TFunction, facility: FacilityRecord): RowDataItem[] {
  // A missing value becomes NaN and null becomes 0; both fail the test for more than 0 and read
  // 'na'. A value of '90' becomes 90 and is written out as a time.
  const duration = Number(facility.reservation_duration);
  // A capacity of 0 or one that is not a number falls back to the text for no capacity, since both
  // are falsy.
  const limits = [
    {
      title: t('maxBookingDuration'),
      subtitle: duration > 0 ? formatMinutesToReadableTime(duration) : t('na'),
    },
    {
      title: t('newProfile.facilities.maxCapacity'),
      subtitle: Number(facility.capacity) || t('newProfile.facilities.noCapacity'),
    },
  ];
  // The cast only satisfies the compiler. 'Male' becomes 'male' and finds 'common.male', while a
  // missing or unlisted gender finds nothing and reads 'na'.
  const gender = facility.gender?.toLowerCase() as keyof typeof genderKeys;
  return [
    { title: t('newPropertyForm.communityName'), subtitle: facility.community?.name || t('na') },
    { title: t('newProfile.facilities.facilityType'), subtitle: bookingTypeText(t, facility) },
    ...(facility.booking_type === 'private' ? limits : []),
    { title: t('workingDays'), subtitle: workingDaysText(t, facility) },
    { title: t('workingTime'), subtitle: workingHoursText(t, facility) },
    { title: t('ageLimit'), subtitle: ageLimitText(t, facility) },
    { title: t('dashboard.ownerOnboarding.gender'), subtitle: t(genderKeys[gender] ?? 'na') },
  ];
}

/** One facility: residents book it from here, the staff change or delete it. */
export default function FacilityDetails({ route, navigation }: ScreenProps<'FacilityDetails'>) {
  const { t } = useTranslation();
  const role = useRole();
  const isResident = isUserAnOwnerOrTenant(role);
  const details = useFacilityDetails(route.params.id);
  // Read outside Loaded because the header needs it as well; it is undefined until the facility
  // has loaded.
  const facilityData = details.data;

  // The edit handler exists only for non-residents and only once the data is there, so it can pass
  // on the whole record. It takes complexID from the facility's community, not from the route.
  return (
    <SafeView>
      <Header
        name={t('dashboard.ownerFlow.facilityDetails')}
        navigation={navigation}
        stored={details}
        onEdit={
          !isResident &&
          facilityData &&
          (() =>
            navigation.navigate('AddNewFacility', { complexID: facilityData.community?.id, facilityData }))
        }
      />
      <Loaded query={details}>
        {facility => (
          <>
            <Details facility={facility} isResident={isResident} />
            {role === UserRoles.Admin ? (
              <DeleteButton id={facility.id} onDeleted={navigation.goBack} />
            ) : (
              facility.booking_type === 'private' && (
                <BookingBottomButtons buttonTitle={bookFacilityTitle(t)} facilityData={facility} />
              )
            )}
          </>
        )}
      </Loaded>
    </SafeView>
  );
}

/**
 * The note on entering with a digital ID is for residents of a shared facility, the kind for which
 * this screen has no booking button.
 */
function Details({ facility, isResident }: { facility: FacilityRecord; isResident: boolean }) {
  const { t } = useTranslation();
  return (
    <ScrollableView customBottomPadding={24}>
      <View style={styles.banner}>
        <AppImage source={photoOf(facility)?.url} fallback={<FacilityDefaultIcon />} />
      </View>
      <View style={styles.content}>
        <View style={styles.block}>
          <AppText variation="smallText">{t('facilityName')}</AppText>
          <AppText role="heading" variation="h5">
            {facility.name || t('na')}
          </AppText>
        </View>
        {isResident && facility.booking_type === 'shared' && (
          <View style={styles.note}>
            <AppText variation="mediumText">{t('enterByDigitalID')}</AppText>
          </View>
        )}
        <Titled title={t('common.details')}>
          <AppText variation="mediumText">{facility.description || t('na')}</AppText>
        </Titled>
        <Titled title={t('additionalDetails')}>
          <RowDataCard paddingHeight={0} data={factsOf(t, facility)} />
        </Titled>
      </View>
    </ScrollableView>
  );
}

/**
 * The button only opens the question; the request is sent from the modal. If it fails, isAsking
 * stays true, so the modal remains open for another try or for closing.
 */
function DeleteButton({ id, onDeleted }: { id: number; onDeleted: () => void }) {
  const { t } = useTranslation();
  const [isAsking, setIsAsking] = useState(false);
  const remove = useDeleteFacility();
  const title = t('newProfile.facilities.deleteFacility');
  // Closes the modal before going back, so that it is not left open over a screen that is leaving.
  const onSuccess = () => {
    setIsAsking(false);
    onDeleted();
  };
  // The pending state of the request goes to the modal, which is where the user waits for the
  // result.
  return (
    <>
      <BottomBar hasShadow>
        <MainButton variation="textBordered_red" title={title} onPress={() => setIsAsking(true)} />
      </BottomBar>
      <RemoveAnyTypeModal
        visible={isAsking}
        header={title}
        subHeader={t('newProfile.facilities.areYouSureToDeleteFacility')}
        deleteButtonLabel={title}
        loading={remove.isPending}
        onRemovePress={() => remove.mutate({ id, onSuccess })}
        onRequestClose={() => setIsAsking(false)}
      />
    </>
  );
}

/**
 * The hidden overflow clips the photo to the rounded lower corners of the banner; without it the
 * image would cover them with square ones.
 */
const styles = StyleSheet.create({
  banner: {
    height: rS(180),
    borderBottomStartRadius: rS(20),
    borderBottomEndRadius: rS(20),
    backgroundColor: KivoColors.kivo_secondary_10,
    overflow: 'hidden',
  },
  content: { gap: rV(18), paddingHorizontal: gutter, paddingTop: rV(16) },
  block: { gap: rV(6) },
  note: { padding: rS(12), borderRadius: rS(8), backgroundColor: KivoColors.kivo_primary_10 },
});
