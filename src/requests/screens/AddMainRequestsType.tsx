import BrandConfig from '@/core/config/tenant';
import { isUserAnOwnerOrTenant } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { RequestCategories } from '../components/RequestTypes';
import { SERVICE_CATEGORIES, useRequestsMainCategoriesData } from '../data/categories';

const { VISITOR, MANAGER_REQUEST } = SERVICE_CATEGORIES;

/** Where a new request begins. Visitors have a form of their own, and only residents write to the manager. */
export default function AddMainRequestsType() {
  const isResident = isUserAnOwnerOrTenant(useRole());
  const categories = useRequestsMainCategoriesData();
  const withheld: number[] =
    isResident && BrandConfig.managerRequests ? [VISITOR.id] : [VISITOR.id, MANAGER_REQUEST.id];
  const data = categories.data?.filter(({ id }) => !withheld.includes(Number(id)));
  return <RequestCategories list={{ ...categories, data }} />;
}
