import { defineRoutes } from '@/core/navigation';
import type { MapPosition } from '@/data/position';
import type { AnnouncementRecord } from './data/announcements';
import type { Recipient, RoleUrl } from './data/audience';

type AnnouncementRoutes = {
  /** A push message names the id as a text. */
  EventDetails: { id: number | string };
  /** Edits the announcement in `eventData`, or adds one. The map picker adds `position`. */
  NewAnnouncement:
    | { eventData?: AnnouncementRecord; eventQuery?: () => unknown; position?: MapPosition }
    | undefined;
  SelectUsers: {
    title: string;
    url: RoleUrl;
    users: Recipient[];
    onSelect: (choice: { users: Recipient[] }) => void;
  };
};

type EventCalendarRoutes = { EventCalendar: undefined };

export const announcementRoutes = defineRoutes<AnnouncementRoutes>({
  EventDetails: () => import('./screens/EventDetails'),
  NewAnnouncement: () => import('./screens/NewAnnouncement'),
  SelectUsers: () => import('./screens/SelectUsers'),
});

/** Inside "EventCalendarStack". */
export const eventCalendarRoutes = defineRoutes<EventCalendarRoutes>({
  EventCalendar: () => import('./screens/EventCalendar'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AnnouncementRoutes, EventCalendarRoutes {}
  }
}
