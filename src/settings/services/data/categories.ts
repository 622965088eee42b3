import { useQuery } from '@tanstack/react-query';
import { pathTo } from '@/core/client';
import { getData, mngmtHttp } from '@/core/http';
import { GC_TIME_30_SECONDS } from '@/core/query';
import { SERVICE_CATEGORIES, type ServiceCategoryRecord } from '@/requests/data/categories';
import { useFlip } from '../../data/flip';

const queryKey = ['ServiceCategoriesList'];

/** Visits and requests to the manager are the same in every company. */
const fixed: number[] = [SERVICE_CATEGORIES.VISITOR.id, SERVICE_CATEGORIES.MANAGER_REQUEST.id];

/** The categories that the company arranges itself. */
export const useServiceCategoriesData = () =>
  useQuery({
    queryKey,
    queryFn: () => getData<ServiceCategoryRecord[]>(mngmtHttp, 'rf/requests/categories'),
    select: categories => categories.filter(({ id }) => !fixed.includes(Number(id))),
    gcTime: GC_TIME_30_SECONDS,
  });

export const useToggleCategory = () =>
  useFlip(
    ({ categoryID }: { categoryID: number }) =>
      mngmtHttp.post(pathTo('rf/requests/categories/change-status', categoryID)),
    [queryKey],
  );
