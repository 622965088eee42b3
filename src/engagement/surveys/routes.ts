import { defineRoutes } from '@/core/navigation';
import type { BuiltForm } from './data/questions';

/** A push message names the id as a text. */
type SurveyRoutes = { SurveyFormDetails: { formID?: number | string | null } };

type SettingsSurveyRoutes = {
  FormSettingsList: undefined;
  FormSettings: undefined;
  FormPreviewScreen: { formId: number };
  AddNewForm: undefined;
  SurveySecondForm: BuiltForm;
};

export const surveyRoutes = defineRoutes<SurveyRoutes>({
  SurveyFormDetails: () => import('./screens/SurveyFormDetails'),
});

const FormSettingsList = () => import('./screens/FormSettingsList');

/** Inside "Settings". */
export const settingsSurveyRoutes = defineRoutes<SettingsSurveyRoutes>({
  FormSettingsList,
  FormSettings: FormSettingsList,
  FormPreviewScreen: () => import('./screens/FormPreviewScreen'),
  AddNewForm: () => import('./screens/AddNewForm'),
  SurveySecondForm: () => import('./screens/SurveySecondForm'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList extends SurveyRoutes, SettingsSurveyRoutes {}
  }
}
