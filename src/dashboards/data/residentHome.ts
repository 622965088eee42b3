/*
 * Reads the announcements for a resident's home under a key of its own. Unlike the units, a
 * failure stays a query error here.
 */
import { useQuery } from '@tanstack/react-query';
import { getData, mngmtHttp } from '@/core/http';
import {
  AnnouncementQueryKeys,
  type AnnouncementRecord,
  announcementsPath,
} from '@/engagement/announcements/data/announcements';

export const useHomeAnnouncementsData = () =>
  useQuery({
    queryKey: [AnnouncementQueryKeys.HOME],
    queryFn: () => getData<AnnouncementRecord[]>(mngmtHttp, announcementsPath),
  });
