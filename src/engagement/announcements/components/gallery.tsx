/*
 * Samples of the announcements section, as it is and without data.
 */
import { AnnouncementsSection } from './AnnouncementsSection';

export default {
  AnnouncementsSection: <AnnouncementsSection />,
  'AnnouncementsSection, empty': <AnnouncementsSection data={[]} />,
};
