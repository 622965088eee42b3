import { useState } from 'react';
import { useController } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { MyDues } from '@/accounting/components/MyDues';
import { MainButton } from '@/components/buttons/MainButton';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { KivoDatePicker } from '@/components/pickers/KivoDatePicker';
import { Space } from '@/components/text/Space';
import { dayOfPicked, formatDate } from '@/core/dates';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { DropdownChevronIcon } from '@/icons/controls';
import type { UnitDetailsModel } from '@/properties/data/unitDetails';
import { ActiveRequests } from '@/requests/components/ActiveRequests';
import { useRequestsListData } from '@/requests/data/requests';
import type { LeaseRecord } from '../data/leaseDetails';
import type { MoveOutForm } from '../data/moveOut';

type ReviewRecordsProps = { leaseData: LeaseRecord; selectedUnit?: UnitDetailsModel; comeFrom?: string };

/** What is still open on a lease: its dues and its requests. */
export function ReviewRecords({ leaseData, selectedUnit, comeFrom }: ReviewRecordsProps) {
  const leaseID = leaseData.id;
  const requests = useRequestsListData({ isActiveRequest: 1, rf_lease_id: leaseID });
  return (
    <ScrollableView customBottomPadding={32}>
      <Space height={rV(12)} />
      <MyDues
        leaseID={leaseID}
        userID={leaseData.tenant?.id ?? selectedUnit?.tenant?.id}
        comeFrom={comeFrom}
      />
      <Space height={rV(12)} />
      <Loader isLoading={requests.isLoading} style={styles.waiting}>
        <ActiveRequests
          requests={requests.data}
          leaseID={leaseID}
          unitID={selectedUnit?.id}
          comeFrom={comeFrom}
        />
        {requests.isError && <LoadFailedLine hasPadding onRetry={requests.refetch} />}
      </Loader>
    </ScrollableView>
  );
}

type EndDateProps = Pick<MoveOutForm, 'control'> & { prompt: string; earliest?: string | null };

/** The day on which the lease ends: today at the latest. */
export function EndDate({ control, prompt, earliest }: EndDateProps) {
  const { t } = useTranslation();
  const { field } = useController({ control, name: 'end_at' });
  const [isOpen, setIsOpen] = useState(false);
  const today = new Date();
  return (
    <>
      <MainButton
        variation="textNoFill"
        title={formatDate(field.value, 'DD-MM-YYYY') || prompt}
        otherButtonIcon={<DropdownChevronIcon />}
        onPress={() => setIsOpen(true)}
        styleButton={styles.date}
        styleTitle={styles.dateTitle}
      />
      <KivoDatePicker
        show={isOpen}
        setShow={setIsOpen}
        customHeaderTitle={t('bookAppointment')}
        defaultSelectedDate={field.value || today}
        initialDate={earliest?.slice(0, 10) || today}
        maxDate={today}
        onConfirm={day => field.onChange(dayOfPicked(day))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  waiting: { minHeight: rV(150) },
  date: { flexBasis: '50%', paddingHorizontal: 0 },
  dateTitle: { color: KivoColors.kivo_primary_main },
});
