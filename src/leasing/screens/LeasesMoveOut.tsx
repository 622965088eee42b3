import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { DateField } from '@/components/forms/DateField';
import { FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { AppText } from '@/components/text/AppText';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { rV } from '@/core/theme/scale';
import { useUnassignTenant } from '../data/contracts';

/** Releases a unit from its tenant, with nothing but the day on which he has left. */
export default function LeasesMoveOut({ route, navigation }: ScreenProps<'LeasesMoveOut'>) {
  const { t } = useTranslation();
  const { unitId } = route.params;
  const form = useForm({ defaultValues: { moved_out_at: '' } });
  const unassign = useUnassignTenant();

  // A contact's lease is opened above the tabs, with no list of expiring leases under it.
  const showExpiring = () =>
    navigation.getState().routes.some(({ name }) => name === 'ExpiringLease')
      ? navigation.popTo('ExpiringLease')
      : navigation.popTo('Tabs', {
          screen: 'dashboardTab',
          params: { screen: 'ExpiringLease', initial: false, pop: true },
        });

  const complete = ({ moved_out_at }: { moved_out_at: string }) => {
    if (!moved_out_at) AlertHelper.showError('', t('tenant.errorMoveOut'));
    else if (unitId) unassign.mutate({ unitId, moved_out_at, onSuccess: showExpiring });
  };

  return (
    <SafeView>
      <Header navigation={navigation} />
      <FormPage form={form} change={unassign} onSave={complete} saveTitle={t('common.complete')}>
        <View style={styles.head}>
          <AppText role="heading" variation="h4">
            {t('editForm.moveOut')}
          </AppText>
          <AppText variation="mediumText">{`${t('assignToProperty.from')} ${unitId ?? t('na')}`}</AppText>
        </View>
        <DateField
          control={form.control}
          name="moved_out_at"
          placeholder={t('editForm.date')}
          maximumDate={new Date()}
        />
      </FormPage>
    </SafeView>
  );
}

const styles = StyleSheet.create({ head: { alignItems: 'center', gap: rV(4), marginBottom: rV(8) } });
