import { useFieldArray } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { PlusIcon } from '@/icons/general';
import type { LeaseRecord } from '../data/leaseDetails';
import { MOST_DEDUCTIONS, type MoveOutForm } from '../data/moveOut';

type SecurityDepositProps = {
  form: MoveOutForm;
  securityDepositValue: LeaseRecord['security_deposit_amount'];
};

/** The deposit, and what is kept of it. */
export function SecurityDeposit({ form: { control, setValue }, securityDepositValue }: SecurityDepositProps) {
  const { t } = useTranslation();
  const { fields, append, remove } = useFieldArray({ control, name: 'deductions' });
  const add = () => {
    setValue('hasAdded', true);
    append({ amount: '', description: '' });
  };

  return (
    <>
      <ShadowView hasPaddingVertical style={styles.deposit}>
        <AppText variation="smallText">{t('unitDetails.securityDeposit')}</AppText>
        <AppText variation="h4">{`${t('sar')} ${securityDepositValue || 0}`}</AppText>
      </ShadowView>
      {fields.length === 0 && (
        <ShadowView hasPaddingHorizontal style={[styles.row, styles.none]}>
          <AppText variation="web_button">{t('deductions')}</AppText>
          <AddButton title={t('common.add')} onPress={add} />
        </ShadowView>
      )}
      {fields.map(({ id }, index) => (
        <ShadowView key={id} hasPaddingHorizontal style={styles.entry}>
          <View style={styles.row}>
            <AppText role="heading" variation="web_button">{`${t('deduction')} ${index + 1}`}</AppText>
            <MainButton
              variation="textNoFill"
              title={t('common.remove')}
              onPress={() => remove(index)}
              styleButton={styles.link}
            />
          </View>
          <IconTextInputController
            control={control}
            name={`deductions.${index}.amount`}
            title={t('common.amount')}
            placeholder={t('leaseDetails.EnterAmount')}
            textInputProps={{ keyboardType: 'numeric' }}
          />
          <IconTextInputController
            control={control}
            name={`deductions.${index}.description`}
            title={t('description')}
            placeholder={t('enterDescription')}
            isMultiline
          />
        </ShadowView>
      ))}
      {fields.length > 0 && fields.length < MOST_DEDUCTIONS && (
        <AddButton title={t('startRequest.addMore')} onPress={add} />
      )}
    </>
  );
}

const AddButton = (button: { title: string; onPress: () => void }) => (
  <MainButton
    {...button}
    variation="textNoFill"
    buttonIcon={<PlusIcon width={14} height={14} fill={KivoColors.kivo_primary_main} />}
    styleButton={styles.link}
    styleTitle={styles.add}
  />
);

const styles = StyleSheet.create({
  deposit: { alignItems: 'center', gap: rV(4) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  none: { paddingVertical: rV(8) },
  entry: { gap: rV(12), paddingTop: rV(8), paddingBottom: rV(16) },
  link: { alignSelf: 'flex-start', paddingHorizontal: 0, backgroundColor: undefined },
  add: { color: KivoColors.kivo_primary_main },
});
