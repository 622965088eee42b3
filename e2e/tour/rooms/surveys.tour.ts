/*
 * Visits the surveys from the settings and from the tenant's side, and builds a question with
 * checkboxes by hand. That long row follows the option fields closely, because a save can come
 * while a field is still being edited.
 */
import { Alert } from 'react-native';
import { i18n } from '@/localization/i18n';
import { known } from '../../../platform/known';
import { fill, press, see, shows } from '../hands';
import { walk } from '../walk';

const id = known.surveys.forTenants;

walk([
  { route: 'FormSettingsList', in: 'Settings', who: 'admin' },
  { route: 'FormSettings', in: 'Settings', who: 'marketingManager', press: ['history'] },
  {
    route: 'FormPreviewScreen',
    in: 'Settings',
    who: 'admin',
    params: { formId: id },
    press: ['BulkUpload.Download'],
  },
  {
    route: 'AddNewForm',
    in: 'Settings',
    who: 'admin',
    async steps() {
      // Replaces the native alert with an empty one, so that its calls can be read and nothing
      // waits for an answer.
      const alert = jest.spyOn(Alert, 'alert').mockImplementation();
      await press('addQuestion', 'selectQuestionType', 'checkbox');
      await fill('untitledQuestion', 'أي المرافق؟');

      // On a phone, Save is pressed while the option's field still has the focus.
      await fill('addOptionOrAddOther', 'المسبح');
      await press('common.save');
      // With a single option the save is refused, with exactly one alert. Only the titles are
      // compared.
      expect(alert.mock.calls.map(([text]) => text)).toEqual([i18n.t('putSomeValues')]);
      await fill('addOptionOrAddOther', 'النادي');
      await press('common.save');
      // The second option lets the save through, and the category is asked for next.
      see('questionCategory');

      await press('common.save');
      expect(shows('questionCategory')).toBe(false);
      // Both options must have survived the saves, including the one typed before the refused
      // save. Their delete buttons prove it, as the label joins the word and the option's text.
      for (const option of ['المسبح', 'النادي']) see(`${i18n.t('common.delete')} ${option}`);
    },
  },
  {
    route: 'SurveySecondForm',
    in: 'Settings',
    who: 'admin',
    params: {
      formNameDescription: { name: 'استبيان', description: 'وصف' },
      allBody: [{ type: 4, title: 'متى؟', options: null }],
    },
    press: ['selectCommunities'],
  },
  {
    route: 'SurveyFormDetails',
    who: 'tenant',
    params: { formID: id },
    press: ['Survey.other', 'Survey.selectDate'],
  },
]);
