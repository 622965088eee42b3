/*
 * Opens the suggestions as those who read them and as a tenant who writes one. The same route name
 * lies in two stacks, so `in` decides which screen is met.
 */
import { known } from '../../../platform/known';
import { fill, press, see } from '../hands';
import { walk } from '../walk';

walk([
  { route: 'Suggestions', in: 'SuggestionsStack', who: 'admin' },
  {
    route: 'SuggestionDetails',
    in: 'SuggestionsStack',
    who: 'marketingManager',
    params: { suggestion: { id: known.suggestions.withPhoto } },
  },
  { route: 'AddSuggestion', in: 'SuggestionsStack', who: 'admin', press: ['formRequest.submit'] },
  {
    route: 'Suggestions',
    in: 'Settings',
    who: 'tenant',
    press: ['newProfile.suggestion.ChooseFile', 'attachImage.takePhoto'],
    // The photo is already attached by the row's presses; both texts are filled before submitting,
    // and the success message closes the visit.
    async steps() {
      await fill('newProfile.suggestion.title', 'مقاعد');
      await fill('newProfile.suggestion.descriptions', 'في الحديقة');
      await press('formRequest.submit');
      see('common.success');
    },
  },
]);
