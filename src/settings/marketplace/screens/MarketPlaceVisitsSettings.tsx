import { FormProvider, useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { FormHeading, FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { Loader } from '@/components/lists/Loader';
import type { ScreenProps } from '@/core/navigation';
import {
  useMarketPlaceVisitsSettings,
  useUpdateMarketplaceVisitsSettings,
} from '@/marketplace/data/visitSettings';
import { WorkingDays, WorkingHours } from '../../components/workingTimes';
import { isEndTimeAfterStartTime } from '../../data/workingTimes';
import { visitsBody, visitsValues } from '../data/visitsForm';

/** The days and hours in which the marketplace offers visits. */
export default function MarketPlaceVisitsSettings({ navigation }: ScreenProps<'MarketPlaceVisitsSettings'>) {
  const { t } = useTranslation();
  const stored = useMarketPlaceVisitsSettings();
  const update = useUpdateMarketplaceVisitsSettings();
  const form = useForm({
    values: visitsValues(stored.data, update.variables?.body),
    resetOptions: { keepDirtyValues: true },
  });
  const [days, hours, times] = useWatch({ control: form.control, name: ['working_days', 'hours', 'times'] });
  const hasDays = days.length > 0;
  const hasHours = hours === 'ALL_DAY' || (times.start && times.end && !isEndTimeAfterStartTime(times));

  return (
    <SafeView>
      <Header name={t('visitSettingsTitle')} navigation={navigation} />
      <Loader isLoading={stored.isLoading}>
        <FormProvider {...form}>
          <FormPage
            form={form}
            change={update}
            saveTitle={t('common.saveChanges')}
            stored={stored}
            disabled={!hasDays || !hasHours}
            onSave={values => update.mutate({ body: visitsBody(values) })}
          >
            <FormHeading title={t('visitSettingsTitle')} text={t('visitSettingsSub')} />
            <WorkingHours />
            <WorkingDays error={hasDays ? undefined : t('newProfile.facilities.pleaseSelectWorkingDays')} />
          </FormPage>
        </FormProvider>
      </Loader>
    </SafeView>
  );
}
