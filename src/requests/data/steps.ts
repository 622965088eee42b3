import type { ServiceCategoryRecord } from './categories';

type Category = ServiceCategoryRecord | null;

/** Before the work and after it. */
export const needsPhotos = (category: Category) =>
  category?.serviceSettings?.permissions?.not_require_professional_upload_request_photo !== true;

const needsCode = (category: Category) =>
  category?.serviceSettings?.permissions?.not_require_professional_enter_request_code !== true;

export type WorkStep = 'beforePhotos' | 'quotation' | 'afterPhotos' | 'amount' | 'code';

/** What the one who does the work goes through, from its start to its completion. */
export function getRequestSteps(category: Category): WorkStep[] {
  const steps: WorkStep[] = needsPhotos(category)
    ? ['beforePhotos', 'quotation', 'afterPhotos', 'amount']
    : ['quotation', 'amount'];
  return needsCode(category) ? [...steps, 'code'] : steps;
}
