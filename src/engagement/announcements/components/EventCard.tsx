/*
 * Draws one announcement as a pressable card: the picture on top, then title, place, dates and
 * times. It keeps no state of its own. A picture that fails to load is reported to the parent,
 * which answers through `hasImageFailed`, so the failure stays known even when a list unmounts the
 * card.
 */
import calendar from '@assets/images/announcement-card/calendar.webp';
import clock from '@assets/images/announcement-card/clock.webp';
import location from '@assets/images/announcement-card/location.webp';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { AppText } from '@/components/text/AppText';
import { rS, rV } from '@/core/theme/scale';
import { type AnnouncementRecord, datesOf, timesOf } from '../data/announcements';
import { EventFact, EventFacts } from './EventFact';
import { EventPicture } from './EventPicture';

type EventCardProps = {
  event: AnnouncementRecord;
  /**
   * True shows the placeholder and keeps the card from asking for the same url again.
   */
  hasImageFailed: boolean;
  onImageError: () => void;
  onPress: () => void;
};

/** An announcement in the list of all. */
export function EventCard({ event, hasImageFailed, onImageError, onPress }: EventCardProps) {
  const { t } = useTranslation();
  // With `maps` the district stands for the place, and `location` counts only for a record without
  // it. Further down the name is cut to 25 characters, and an empty or absent one gives way to the
  // "na" text.
  const place = event.maps ? event.maps.districtName : event.location;
  // The last picture is the newest, as `images` follows the order of upload. No pictures at all
  // give an undefined url and thus the placeholder.
  return (
    <Pressable role="button" onPress={onPress}>
      <ShadowView>
        <EventPicture
          url={hasImageFailed ? null : event.images?.at(-1)?.url}
          height={rS(130)}
          onError={onImageError}
        />
        <View style={styles.body}>
          <AppText variation="mediumButton_black">{event.title}</AppText>
          <EventFacts>
            <EventFact
              picture={location}
              label={t('myUnits.location')}
              value={place?.slice(0, 25) || t('na')}
            />
          </EventFacts>
          <EventFacts>
            <EventFact picture={calendar} label={t('editForm.date')} value={datesOf(event, 'D MMM')} />
            <EventFact picture={clock} label={t('visitorReq.time')} value={timesOf(event)} />
          </EventFacts>
        </View>
      </ShadowView>
    </Pressable>
  );
}

const styles = StyleSheet.create({ body: { gap: rV(12), padding: rS(12) } });
