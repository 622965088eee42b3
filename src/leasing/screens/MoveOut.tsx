import { zodResolver } from '@hookform/resolvers/zod';
import { usePreventRemove } from '@react-navigation/native';
import type { ParseKeys } from 'i18next';
import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { FormPage, StepHeading } from '@/components/forms/FormPage';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { useSave } from '@/components/forms/useSave';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { ReviewMoveOuts } from '../components/ReviewMoveOuts';
import { EndDate, ReviewRecords } from '../components/ReviewRecords';
import { SecurityDeposit } from '../components/SecurityDeposit';
import { useLeaseDetails } from '../data/leaseDetails';
import {
  deductionSchema,
  deductionsTotal,
  endingTexts,
  type MoveOutForm,
  type MoveOutValues,
  refundOf,
  transformDeductions,
  useMoveOutUser,
} from '../data/moveOut';

type Step = 1 | 2 | 3;

const headerSections: Record<Step, { title: ParseKeys; subtitle?: ParseKeys }> = {
  1: { title: 'reviewRecords', subtitle: 'pleaseReviewTheTenantRecordsToClosePendingItems' },
  2: { title: 'security&Deduction', subtitle: 'pleaseReviewTheAmountToBeReturnedAndAddAnyDeductions' },
  3: { title: 'reviewLease' },
};

/** Ends a lease in three steps: what is still open, what is kept of the deposit, and a last look. */
export default function MoveOut({ route, navigation }: ScreenProps<'MoveOut'>) {
  const { t } = useTranslation();
  const { isTerminate, comeFrom, unitDetailsFromParams } = route.params;
  // What is paid during the first step is no longer owed in the last.
  const { data: leaseData = route.params.leaseData } = useLeaseDetails(route.params.leaseData);
  const deposit = leaseData.security_deposit_amount;
  const texts = endingTexts(isTerminate);

  const [step, setStep] = useState<Step>(1);
  const [deducted, setDeducted] = useState(0);
  const form: MoveOutForm = useForm({
    resolver: zodResolver(deductionSchema),
    defaultValues: { end_at: '' },
  });
  const moveOut = useMoveOutUser(leaseData.id, isTerminate);

  const isEnded = useRef(false);
  // Every way back, Android's own and a swipe included, leads one step back and loses nothing that was typed.
  usePreventRemove(step > 1, ({ data: { action } }) => {
    const isBack = action.type === 'GO_BACK' || action.type === 'POP';
    if (isBack && !isEnded.current) setStep(step === 3 ? 2 : 1);
    else navigation.dispatch(action);
  });

  const leaveRecords = () => (form.getValues('end_at') ? setStep(2) : AlertHelper.showError(t(texts.noDate)));
  const leaveDeposit = ({ deductions }: MoveOutValues) => {
    const total = deductionsTotal(deductions);
    if (refundOf(deposit, total) < 0) return AlertHelper.showError(t('TotalDeductionsErr'));
    setDeducted(total);
    setStep(3);
  };
  const { save } = useSave({
    form,
    onSave: ({ end_at, deductions, hasAdded }) =>
      moveOut.mutate({
        body: {
          rf_lease_id: leaseData.id,
          end_at,
          deductions: transformDeductions(hasAdded ? deductions : undefined),
        },
        onSuccess: () => {
          isEnded.current = true;
          navigation.goBack();
        },
      }),
  });

  const { title, subtitle } = headerSections[step];
  return (
    <SafeView>
      <Header name={t(texts.title)} navigation={navigation} />
      <StepHeading
        title={t(title)}
        text={subtitle && t(subtitle)}
        step={step}
        steps={3}
        style={styles.head}
      />
      {step === 1 && (
        <>
          <ReviewRecords leaseData={leaseData} selectedUnit={unitDetailsFromParams} comeFrom={comeFrom} />
          <MainBottomButton title={t('common.next')} onPress={leaveRecords}>
            <EndDate
              control={form.control}
              prompt={t(texts.selectDate)}
              earliest={isTerminate ? leaseData.created_at : leaseData.end_date}
            />
          </MainBottomButton>
        </>
      )}
      {step === 2 && (
        <FormPage
          form={form}
          onSave={leaveDeposit}
          // The fields say it themselves.
          onInvalid={() => {}}
          saveTitle={t('common.next')}
          secondButton={
            <MainButton
              variation="textNoFill"
              title={t('common.back')}
              onPress={navigation.goBack}
              styleButton={styles.back}
              styleTitle={styles.backTitle}
            />
          }
        >
          <SecurityDeposit form={form} securityDepositValue={deposit} />
        </FormPage>
      )}
      {step === 3 && (
        <ReviewMoveOuts
          leaseData={leaseData}
          isTerminate={isTerminate}
          securityDepositValue={deposit}
          totalDeductionAmount={deducted}
          isSending={moveOut.isPending}
          onMoveOutConfirm={save}
        />
      )}
    </SafeView>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: gutter, paddingBottom: rV(8) },
  back: { flex: 1 },
  backTitle: { color: KivoColors.kivo_primary_main },
});
