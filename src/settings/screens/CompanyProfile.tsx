import { Controller, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Switch } from '@/components/buttons/Switch';
import { FormHeading, FormPage } from '@/components/forms/FormPage';
import { PhoneField } from '@/components/forms/PhoneField';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { MainInputController } from '@/components/inputs/MainInput';
import { Loader } from '@/components/lists/Loader';
import { AlertHelper } from '@/core/alerts';
import {
  type CompanyProfileBody,
  type CompanyProfileRecord,
  isWhatsAppEnabled,
  useChangeCompanyNumberData,
  useCompanyNumberData,
} from '@/core/companyProfile';
import { tellAsError } from '@/core/errors';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { rS, rV } from '@/core/theme/scale';

const bodyOf = (record?: CompanyProfileRecord | null): CompanyProfileBody => ({
  unified_number: record?.unified_number,
  whatsapp_number: record?.whatsapp_business_number,
  whatsapp_country_code: record?.whatsapp_country_code,
  enable: isWhatsAppEnabled(record) ? '1' : '0',
});

/** The two numbers by which residents reach the company. */
export default function CompanyProfile({ navigation }: ScreenProps<'CompanyProfile'>) {
  const { t } = useTranslation();
  const stored = useCompanyNumberData();
  // It is kept for good, and another administrator may have changed it since.
  useRefetchOnFocus(stored.refetch);
  const form = useForm({ values: bodyOf(stored.data), resetOptions: { keepDirtyValues: true } });
  const { control } = form;
  const change = useChangeCompanyNumberData();

  const save = (body: CompanyProfileBody) =>
    change.mutate({
      body,
      onSuccess: () => {
        AlertHelper.showMessage('success', t('common.success'));
        Keyboard.dismiss();
      },
      onError: tellAsError,
    });

  return (
    <SafeView>
      <Header name={t('Company Profile')} navigation={navigation} />
      {stored.isLoading ? (
        <Loader isLoading />
      ) : (
        <FormPage form={form} change={change} stored={stored} onSave={save}>
          <CardWithShadow style={styles.card}>
            <FormHeading title={t('Unified Number')} text={t('unifiedNumberText')} />
            <MainInputController
              control={control}
              name="unified_number"
              title={t('Unified Number')}
              textInputOptions={{ keyboardType: 'numeric', placeholder: t('enterUnified') }}
            />
          </CardWithShadow>
          <CardWithShadow style={styles.card}>
            <View style={styles.row}>
              <View style={styles.heading}>
                <FormHeading title={t('whatsappBusinessNumber')} text={t('whatsappBusinessNumberText')} />
              </View>
              <Controller
                control={control}
                name="enable"
                render={({ field }) => (
                  <Switch
                    aria-label={t('whatsappBusinessNumber')}
                    isEnabled={field.value === '1'}
                    toggleSwitch={isOn => field.onChange(isOn ? '1' : '0')}
                  />
                )}
              />
            </View>
            <PhoneField
              control={control}
              name="whatsapp_number"
              countryName="whatsapp_country_code"
              title={t('addWhatsappNumber')}
              takesAnyLength
            />
          </CardWithShadow>
        </FormPage>
      )}
    </SafeView>
  );
}

const styles = StyleSheet.create({
  card: { gap: rV(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(16) },
  heading: { flex: 1 },
});
