import { AlertHelper } from '@/core/alerts';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { mapErrors, refusesField } from '@/core/errors';
import { mngmtHttp } from '@/core/http';
import { i18n } from '@/localization/i18n';
import { contactKeys } from './kinds';
import { done, type ProfessionalRecord } from './people';

/** Work that a professional does: that of a sub-category, or of a category that has none. */
export type CategoryAssignment = { category_id: number; subcategory_id?: number };

/** By the category's id. */
export type CategorySelection = Record<number, CategoryAssignment[]>;

/** Stored items keep whatever else they hold, and those of a category that is no longer offered stay. */
export function categorySelectionOf(stored: ProfessionalRecord['subCategory']) {
  const selection: CategorySelection = {};
  for (const { category_id, subcategory_id, ...more } of stored ?? []) {
    if (!category_id) continue;
    const item = { ...more, category_id, ...(subcategory_id && { subcategory_id }) };
    selection[category_id] = [...(selection[category_id] ?? []), item];
  }
  return selection;
}

/** Keys that are whole numbers come in rising order. */
export const assignmentsOf = (selection: CategorySelection) => Object.values(selection).flat();

export const useAttachCategories = () =>
  useChange({
    send: ({ id, categories }: { id: number; categories: CategoryAssignment[] }) =>
      mngmtHttp.post(pathTo('/rf/professionals/attach/category', id), { categories }).then(done),
    refreshes: [[contactKeys.professionals.details]],
    success: i18n.t('categoryAssigned'),
    tell: failure =>
      refusesField(failure, 'categories')
        ? AlertHelper.showError(i18n.t('CreateProfessional.AssignCategoriesForm.subtitle'))
        : mapErrors(failure),
  });
