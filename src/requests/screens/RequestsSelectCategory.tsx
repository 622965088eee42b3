import { RequestCategories } from '../components/RequestTypes';
import { useRequestsMainCategoriesData } from '../data/categories';

/** All categories, whoever asks. */
export default function RequestsSelectCategory() {
  return <RequestCategories list={useRequestsMainCategoriesData()} imageOf={({ image }) => image} />;
}
