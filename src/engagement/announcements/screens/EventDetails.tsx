/*
 * Reads one announcement by the id in the route and shows it in full, with a map, a way to the
 * other events and, for those with the rights, editing and deleting. A record that the server
 * doesn't find gets a notice instead; loading and other failures are left to `Loaded`. `Details`
 * is mounted only with a record in hand, so it checks for missing fields but not for a missing
 * event. It gets the query as well, since an edit has to refresh it.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loaded } from '@/components/lists/Loaded';
import { LocationMap } from '@/components/map/LocationMap';
import { BannerSlider } from '@/components/media/BannerSlider';
import { AppText } from '@/components/text/AppText';
import { Titled } from '@/components/text/headings';
import { isNotFound } from '@/core/errors';
import { leftToRight } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { useAbility } from '@/core/permissions';
import { isLatest } from '@/core/query';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';
import { AnnouncementInfo } from '../components/AnnouncementInfo';
import { EditAndDeleteAnnouncement } from '../components/EditAndDeleteAnnouncement';
import { useShowEvents } from '../components/useShowEvents';
import { type AnnouncementRecord, useEventDetailsData } from '../data/announcements';

/**
 * Counted from the mounting of `Details`, not from the opening of the screen, so the time spent
 * loading comes on top.
 */
const MAP_DELAY_MS = 1000;

export default function EventDetails({ route, navigation }: ScreenProps<'EventDetails'>) {
  const { t } = useTranslation();
  const query = useEventDetailsData(route.params.id);
  // The check for a missing record comes before `Loaded`, because a query keeps its old data when
  // a later reading fails. So the notice also replaces details that are already on the screen once
  // the record turns out to be gone.
  return (
    <SafeView>
      <Header name={t('announcements.eventDetails.title1')} navigation={navigation} />
      {isNotFound(query.error) ? (
        <DeletedNotice />
      ) : (
        <Loaded query={query}>{event => <Details event={event} query={query} />}</Loaded>
      )}
    </SafeView>
  );
}

/**
 * The query goes along with the record because editing needs to know whether the data is the
 * latest and how to read it again.
 */
type DetailsProps = { event: AnnouncementRecord; query: ReturnType<typeof useEventDetailsData> };

function Details({ event, query }: DetailsProps) {
  const { t } = useTranslation();
  const ability = useAbility();
  // Filtering first avoids a stray blank: both parts give "2025-05-01 18:30:00", a day alone gives
  // "2025-05-01", and neither gives an empty text.
  const start = [event.start_date, event.start_time].filter(Boolean).join(' ');

  // A map is heavy: it waits until the screen has slid in.
  const [isMapReady, setIsMapReady] = useState(false);
  // The empty dependency list starts the timer once per mounting, so a record that is read again
  // doesn't take the map away.
  useEffect(() => {
    const timer = setTimeout(() => setIsMapReady(true), MAP_DELAY_MS);
    // Leaving before the delay is over cancels the timer, so no state is set for a screen that is
    // gone.
    return () => clearTimeout(timer);
  }, []);

  // Both rights are required, as the two buttons come as one component. `isLatest` guards editing
  // besides: the form copies the record into its fields and sends them all back, so starting from
  // an outdated record could overwrite newer values. Deleting needs only the id and is not held
  // back by it.
  return (
    <ScrollableView customBottomPadding={32}>
      <BannerSlider bannerData={event.images ?? []} />
      <View style={styles.body}>
        <AppText role="heading" variation="h5">
          {event.title}
        </AppText>
        <AnnouncementInfo announcementData={event} />
        <Titled title={t('announcements.eventDetails.about')} gap={rV(8)}>
          <AppText variation="mediumText" style={styles.description}>
            {event.description}
          </AppText>
          <AppText variation="smallText">
            {`${t('announcements.eventDetails.created')} ${leftToRight(start)}`}
          </AppText>
        </Titled>
        {isMapReady && <LocationMap position={event.maps} shouldRerender />}
        <OtherEvents />
        {ability.can('UPDATE', 'announcements') && ability.can('DELETE', 'announcements') && (
          <EditAndDeleteAnnouncement
            announcementData={event}
            mayEdit={isLatest(query)}
            eventQuery={query.refetch}
          />
        )}
      </View>
    </ScrollableView>
  );
}

/**
 * Needs nothing of the current event. Its button takes the same way to the list as a finished
 * deletion does.
 */
function OtherEvents() {
  const { t } = useTranslation();
  const showEvents = useShowEvents();
  // The ground picture comes first and is positioned absolutely, so it takes no room in the row
  // and the later elements are drawn over it.
  return (
    <View style={styles.promotion}>
      <Image source={IMAGES.colorization} style={styles.ground} />
      <Image source={IMAGES.loudCall} style={styles.megaphone} />
      <View style={styles.invitation}>
        <AppText variation="label">{t('announcements.eventDetails.doNotMiss')}</AppText>
        <AppText variation="smallText">{t('announcements.eventDetails.alot')}</AppText>
        <MainButton
          variation="textSolid"
          title={t('announcements.eventDetails.other')}
          onPress={showEvents}
          styleButton={styles.small}
        />
      </View>
    </View>
  );
}

/**
 * The "alert" role marks the notice as important for screen readers, as it appears in place of the
 * expected content.
 */
function DeletedNotice() {
  const { t } = useTranslation();
  return (
    <View role="alert" style={styles.notice}>
      <Image source={IMAGES.redInfo} style={styles.sign} />
      <AppText variation="mediumText" style={styles.deleted}>
        {t('anncDeleted')}
      </AppText>
    </View>
  );
}

/**
 * In `ground` the automatic width and height replace the image's own size, so that the four edges
 * of the absolute fill decide. The automatic vertical margins of `notice` centre it in the height
 * that is left below the header.
 */
const styles = StyleSheet.create({
  body: { gap: rV(20), paddingHorizontal: gutter, paddingTop: rV(20) },
  description: { lineHeight: rS(22) },
  promotion: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(16),
    padding: rS(16),
    borderRadius: rS(12),
    overflow: 'hidden',
  },
  ground: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
  megaphone: { width: rS(72), height: rS(72), resizeMode: 'contain' },
  invitation: { flex: 1, gap: 6 },
  small: { alignSelf: 'flex-start', height: 36, paddingHorizontal: rS(12), marginTop: 4 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(12),
    marginHorizontal: gutter,
    marginVertical: 'auto',
    padding: rS(16),
    borderRadius: rS(12),
    backgroundColor: KivoColors.kivo_system_error_8,
  },
  sign: { width: 24, height: 24 },
  deleted: { flex: 1, color: KivoColors.kivo_system_error_dark },
});
