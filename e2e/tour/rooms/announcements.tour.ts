/*
 * Walks through the event calendar, an event's details, the form that edits an announcement, and
 * the choice of users. Most rows share one announcement, known by its id: it is put in the phone's
 * calendar, deleted, or read in full for editing. The checks look at the calendar dialog, the
 * routes in front and the uploads the platform received.
 */
import { Platform } from 'react-native';
import type { AnnouncementRecord } from '@/engagement/announcements/data/announcements';
import { known } from '../../../platform/known';
import { press, read, routesInFront } from '../hands';
import { calendarDialog } from '../phone/libraries';
import { platform } from '../platform';
import { walk } from '../walk';

const id = known.announcements.forEveryone;

walk([
  { route: 'EventCalendar', in: ['dashboardTab', 'EventCalendarStack'], who: 'admin' },
  {
    route: 'EventDetails',
    in: 'requestsTab',
    who: 'professional',
    params: { id },
    async steps() {
      await press('announcements.eventDetails.addToCalendar');
      const { start_date, end_date } = platform.company.announcements.require(id);
      // An all-day event has other bounds on each system. For 5 to 6 March, iOS gets local
      // midnight on the 5th up to the last millisecond of the 6th. Elsewhere a bare date is parsed
      // as UTC, and the end gains one day of 86,400,000 ms, giving midnight UTC on the 7th.
      const [start, end] =
        Platform.OS === 'ios'
          ? [new Date(`${start_date}T00:00:00`), new Date(`${end_date}T23:59:59.999`)]
          : [new Date(start_date), new Date(Date.parse(end_date) + 86_400_000)];
      expect(calendarDialog).toHaveBeenCalledWith({
        title: 'أمسيات الجيران وسوق الأسر المنتجة',
        location: 'ساحة المجمع',
        allDay: true,
        startDate: start.toISOString(),
        endDate: end.toISOString(),
      });

      // From the event the calendar opens on top, and one step back must reach the requests list,
      // where this tab begins, not the event again.
      await press('announcements.eventDetails.other');
      expect(routesInFront()).toContain('EventCalendar');
      await press('common.back');
      expect(routesInFront()).toContain('RequestsList');
    },
  },
  {
    route: 'EventDetails',
    in: 'dashboardTab',
    who: 'admin',
    title: 'deleting it',
    params: { id },
    async steps() {
      await press('announcements.eventDetails.deleteEvent', 'common.yes');
      expect(routesInFront()).toContain('EventCalendar');
    },
  },
  {
    route: 'NewAnnouncement',
    who: 'admin',
    params: async () => ({ eventData: await read<AnnouncementRecord>(`/rf/announcements/${id}`) }),
    async steps() {
      // The old photo is deleted before a new one is chosen, and saving must send a single upload.
      await press('common.delete', 'newAnnouncement.uploadEventPhoto', 'common.save');
      expect(platform.requests('POST /images/multiple')).toHaveLength(1);
    },
  },
  {
    route: 'SelectUsers',
    who: 'marketingManager',
    params: {
      title: 'الفنيين',
      url: 'professionals',
      users: [{ id: known.people.professional }],
      // Nobody is picked in this row, so the callback has nothing to do.
      onSelect() {},
    },
  },
]);
