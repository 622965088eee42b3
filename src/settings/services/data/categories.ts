import { useQuery } from '@tanstack/react-query';
import { pathTo } from '@/core/client';
import { useFlip } from '@/core/flip';
import { getData, mngmtHttp } from '@/core/http';
import { putInCache } from '@/core/lists';
import { GC_TIME_30_SECONDS } from '@/core/query';
import { isSet } from '@/data/contacts';
import { SERVICE_CATEGORIES, type ServiceCategoryRecord } from '@/requests/data/categories';

const queryKey = ['ServiceCategoriesList'];

/** Visits and requests to the manager are the same in every company. */
const fixed: number[] = [SERVICE_CATEGORIES.VISITOR.id, SERVICE_CATEGORIES.MANAGER_REQUEST.id];

const getCategories = () => getData<ServiceCategoryRecord[]>(mngmtHttp, 'rf/requests/categories');

/** The categories that the company arranges itself. */
export const useServiceCategoriesData = () =>
  useQuery({
    queryKey,
    queryFn: getCategories,
    select: categories => categories.filter(({ id }) => !fixed.includes(Number(id))),
    gcTime: GC_TIME_30_SECONDS,
  });

export const useToggleCategory = () =>
  useFlip({
    isOn: async ({ categoryID }: { categoryID: number }) =>
      isSet((await getCategories()).find(({ id }) => id === categoryID)?.status),
    send: ({ categoryID }) => mngmtHttp.post(pathTo('rf/requests/categories/change-status', categoryID)),
    refreshes: [queryKey],
    onSuccess: (_answer, { categoryID: id, to }) => putInCache([queryKey], { id, status: Number(to) }),
  });
