/*
 * Shows the announcements in two tabs and leads to their details or, for those who may create one,
 * to the form. The chosen tab decides which list the data hook reads. The screen also holds the
 * ids of pictures that failed to load and tells each card about its own, so a failure stays known
 * while the user scrolls or changes tabs.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Plus } from '@/components/buttons/Plus';
import { AppButtonGroup } from '@/components/buttons/SegmentedControls';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { useGlobalLoader } from '@/components/lists/useGlobalLoader';
import type { ScreenProps } from '@/core/navigation';
import { Can, isUserAnOwnerOrTenant } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { gutter } from '@/core/theme/scale';
import { EventCard } from '../components/EventCard';
import { useAnnouncementsListData } from '../data/announcements';

/** All announcements: those to come, and those that are over. */
export default function EventCalendar({ navigation }: ScreenProps<'EventCalendar'>) {
  const { t } = useTranslation();
  // Decides the title only; whether the add button appears depends on the permission below.
  const isResident = isUserAnOwnerOrTenant(useRole());
  const [tab, setTab] = useState(0);
  // Ids are added and not taken out, so a failed picture is not tried again while the screen stays
  // mounted.
  const [failedImages, setFailedImages] = useState<number[]>([]);
  const events = useAnnouncementsListData(tab);

  // `isLoading` is true only while a list has no data yet. A first reading therefore shows the
  // loader instead of the list, and a later one leaves the list in place.
  useGlobalLoader(events.isLoading);

  const add = () => {
    // What is added is still to come.
    setTab(0);
    navigation.navigate('NewAnnouncement');
  };

  // The key on the list builds a new one for each tab, so the scroll position of one tab is not
  // carried into the other. Failed ids are appended through an updater function, so several
  // failures in quick succession don't overwrite each other.
  return (
    <SafeView>
      <Header
        name={t(isResident ? 'eventCalendar.header' : 'dashboard.main.latestAnnouncement')}
        navigation={navigation}
      />
      <AppButtonGroup
        buttons={[t('eventCalendar.upcoming'), t('eventCalendar.completed')]}
        state={[tab, setTab]}
        style={{ width: '100%', paddingHorizontal: gutter }}
      />
      {!events.isLoading && (
        <EndlessList
          key={tab}
          list={events}
          empty={<NoData />}
          renderItem={({ item }) => (
            <EventCard
              event={item}
              hasImageFailed={failedImages.includes(item.id)}
              onImageError={() => setFailedImages(ids => [...ids, item.id])}
              onPress={() => navigation.navigate('EventDetails', { id: item.id })}
            />
          )}
        />
      )}
      <Can I="CREATE" a="announcements">
        <Plus onPress={add} />
      </Can>
    </SafeView>
  );
}
