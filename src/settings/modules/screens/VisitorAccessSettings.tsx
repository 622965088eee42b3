import { zodResolver } from '@hookform/resolvers/zod';
import { useController, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { ModuleControl } from '@/components/buttons/ModuleControl';
import { NumberPicker } from '@/components/buttons/NumberPicker';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { RadioField } from '@/components/forms/RadioField';
import { useSave } from '@/components/forms/useSave';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AlertHelper } from '@/core/alerts';
import { Modules } from '@/core/modules';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { useAddOrViewVisitorAccessSettings, useVisitorAccessSettingsDetail } from '@/visitors/data/settings';
import { CapacityCard, RuleCard } from '../../components/choices';
import { detailsContent } from '../../components/details';
import { useModuleFlag } from '../../data/moduleFlag';
import { visitorRulesBody, visitorRulesOf, visitorRulesSchema } from '../data/visitorRules';

/** Whether residents can register visitors, and by which rules. */
export default function VisitorAccessSettings({ navigation }: ScreenProps<'VisitorAccessSettings'>) {
  const { t } = useTranslation();
  const stored = useVisitorAccessSettingsDetail();
  return (
    <SafeView>
      <Header name={t('settings.visitorAccessSettings')} navigation={navigation} />
      <Loader isLoading={stored.isLoading}>
        <Rules stored={stored} onDone={navigation.goBack} />
      </Loader>
    </SafeView>
  );
}

type RulesProps = { stored: ReturnType<typeof useVisitorAccessSettingsDetail>; onDone: () => void };

function Rules({ stored, onDone }: RulesProps) {
  const { t } = useTranslation();
  const [isOn, onToggle] = useModuleFlag(Modules.VISITOR);
  const update = useAddOrViewVisitorAccessSettings();
  const form = useForm({
    values: visitorRulesOf(stored.data),
    resetOptions: { keepDirtyValues: true },
    resolver: zodResolver(visitorRulesSchema(t)),
  });
  const { control } = form;
  const { field: limit } = useController({ control, name: 'capacity_type' });
  const { field: number } = useController({ control, name: 'custom_capacity' });
  const { save, isSaving, isReady } = useSave({
    form,
    change: update,
    stored,
    onSave: rules =>
      update.mutate({
        body: visitorRulesBody(rules),
        onSuccess: answer => {
          AlertHelper.showMessage('success', answer?.message);
          onDone();
        },
      }),
  });

  return (
    <>
      <ScrollableView contentContainerStyle={detailsContent}>
        <ModuleControl
          module={Modules.VISITOR}
          text={{ title: t('enableDisableVisitorAccess'), subtitle: t('enableDisableVisitorAccess') }}
          onToggle={onToggle}
          styleContainer={styles.module}
        />
        {isOn && (
          <>
            {stored.isError && <LoadFailedLine onRetry={stored.refetch} />}
            <CapacityCard
              title={t('dailyVisitorLimit')}
              subtitle={t('dailyVisitorLimitSubtitle')}
              chosen={limit.value}
              onChoose={limit.onChange}
            >
              <NumberPicker
                fieldName={number.name}
                value={number.value}
                setValue={(_name, value) => number.onChange(value)}
                primaryColor={KivoColors.kivo_text_primary}
                styleContainer={styles.stepper}
              />
            </CapacityCard>
            <RuleCard title={t('visitorIDNumber')} subtitle={t('visitorIDProveSub')}>
              <RadioField
                control={control}
                name="visitor_id_number_state"
                options={[
                  { value: 'required', title: t('required') },
                  { value: 'optional', title: t('optional') },
                ]}
              />
            </RuleCard>
            <RuleCard title={t('requestApproval')} subtitle={t('requestApprovalText')}>
              <RadioField
                control={control}
                name="request_approval"
                options={[
                  { value: 'yes', title: t('common.yes') },
                  { value: 'no', title: t('common.no') },
                ]}
              />
            </RuleCard>
          </>
        )}
      </ScrollableView>
      {isOn && (
        <MainBottomButton
          title={t('common.save')}
          onPress={save}
          disabled={!isReady}
          mainButtonLoading={isSaving}
        >
          <MainButton
            variation="textNoFill"
            title={t('common.cancel')}
            styleButton={evenly}
            onPress={onDone}
          />
        </MainBottomButton>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  module: { marginHorizontal: 0 },
  stepper: { width: '100%' },
});
