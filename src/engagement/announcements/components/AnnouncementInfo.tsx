import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AlertHelper } from '@/core/alerts';
import { logFailure } from '@/core/log';
import { rV } from '@/core/theme/scale';
import { addToCalendar } from '@/device/calendar';
import { MailIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import { type AnnouncementRecord, datesOf, timesOf } from '../data/announcements';
import { sentToText } from '../data/audience';
import { EventFact, EventFacts } from './EventFact';

function addEventToCalendar({ title, location, start_date, end_date }: AnnouncementRecord) {
  if (!start_date) return;
  const days = { firstDay: start_date, lastDay: end_date ?? start_date };
  addToCalendar({ title: title ?? '', location: location ?? '', ...days }).catch(error => {
    logFailure(error);
    AlertHelper.showError();
  });
}

/** When, where and for whom an announcement is, and the way into the phone's calendar. */
export function AnnouncementInfo({ announcementData: event }: { announcementData: AnnouncementRecord }) {
  const { t } = useTranslation();
  const place = event.maps?.districtName?.slice(0, 30) || event.location || t('na');
  return (
    <View style={styles.info}>
      <EventFacts>
        <EventFact
          picture={IMAGES.eventCalendar}
          label={t('announcements.eventDetails.dates')}
          value={datesOf(event, 'MMMM D')}
        />
        <EventFact
          picture={IMAGES.eventTime}
          label={t('announcements.eventDetails.time')}
          value={timesOf(event)}
        />
      </EventFacts>
      <EventFacts>
        <EventFact picture={IMAGES.map} label={t('properties.location')} value={place} />
        <EventFact
          icon={<MailIcon />}
          label={t('announcements.eventDetails.invite')}
          value={sentToText(event)}
        />
      </EventFacts>
      <MainButton
        variation="textBordered"
        title={t('announcements.eventDetails.addToCalendar')}
        onPress={() => addEventToCalendar(event)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ info: { gap: rV(16) } });
