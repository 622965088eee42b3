import { defineRoutes } from '@/core/navigation';

type SuggestionRoutes = {
  /** In "SuggestionsStack" the list, in "Settings" the form. */
  Suggestions: undefined;
  /** A row of the list, or the data of a push message. */
  SuggestionDetails: { suggestion: { id?: number | string } };
  AddSuggestion: undefined;
};

const AddSuggestion = () => import('./screens/AddSuggestion');

/** Inside "SuggestionsStack". */
export const suggestionRoutes = defineRoutes<SuggestionRoutes>({
  Suggestions: () => import('./screens/Suggestions'),
  SuggestionDetails: () => import('./screens/SuggestionDetails'),
  AddSuggestion,
});

/** Inside "Settings". */
export const settingsSuggestionRoutes = defineRoutes<Pick<SuggestionRoutes, 'Suggestions'>>({
  Suggestions: AddSuggestion,
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends SuggestionRoutes {}
  }
}
