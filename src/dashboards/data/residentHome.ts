import { useQuery } from '@tanstack/react-query';
import { getData, mngmtHttp } from '@/core/http';
import {
  AnnouncementQueryKeys,
  type AnnouncementRecord,
  announcementsPath,
} from '@/engagement/announcements/data/announcements';
import type { UnitListItem } from '@/properties/data/propertiesList';
import { orNothing } from './orNothing';

const fetchUnits = () => orNothing(getData<UnitListItem[]>(mngmtHttp, 'rf/units'));

/** The first page of what the user owns or rents. */
export const useHomeUnitsData = () => useQuery({ queryKey: ['UnitsList', 1], queryFn: fetchUnits });

export const useHomeAnnouncementsData = () =>
  useQuery({
    queryKey: [AnnouncementQueryKeys.HOME],
    queryFn: () => getData<AnnouncementRecord[]>(mngmtHttp, announcementsPath),
  });
