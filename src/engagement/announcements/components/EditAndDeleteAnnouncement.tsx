/*
 * Offers the two actions on an opened announcement. Editing hands the record to the form screen
 * together with a callback that reads it again. Deleting first asks in a modal, and only a
 * confirmed press there sends the request. After a successful deletion the modal closes and the
 * user is brought to the list of events.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { RemoveAnyTypeModal } from '@/components/alerts/RemoveAnyTypeModal';
import { MainButton } from '@/components/buttons/MainButton';
import { rV } from '@/core/theme/scale';
import { type AnnouncementRecord, useDeleteAnnouncement } from '../data/announcements';
import { useShowEvents } from './useShowEvents';

type EditAndDeleteProps = {
  announcementData: AnnouncementRecord;
  /**
   * Locks the edit button alone; deleting stays possible while this is false.
   */
  mayEdit: boolean;
  /**
   * Travels as a route param to the form, which calls it after each try to save, failed ones
   * included.
   */
  eventQuery: () => unknown;
};

export function EditAndDeleteAnnouncement({ announcementData, mayEdit, eventQuery }: EditAndDeleteProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const showEvents = useShowEvents();
  const [isAsking, setIsAsking] = useState(false);
  const deletion = useDeleteAnnouncement(announcementData.id);
  // Runs only when the deletion has succeeded. A failure leaves the modal open, so the user can
  // press again or close it.
  const leave = () => {
    setIsAsking(false);
    showEvents();
  };

  return (
    <View style={{ gap: rV(12) }}>
      <MainButton
        variation="textSolid"
        title={t('announcements.eventDetails.editEvent')}
        disabled={!mayEdit}
        onPress={() => navigation.navigate('NewAnnouncement', { eventData: announcementData, eventQuery })}
      />
      <MainButton
        variation="textBordered_red"
        title={t('announcements.eventDetails.deleteEvent')}
        onPress={() => setIsAsking(true)}
      />
      <RemoveAnyTypeModal
        visible={isAsking}
        header={t('announcements.eventDetails.deleteEvent')}
        subHeader={t('announcements.eventDetails.deleteEventWarning')}
        onRequestClose={() => setIsAsking(false)}
        onRemovePress={() => deletion.mutate({ onSuccess: leave })}
      />
    </View>
  );
}
