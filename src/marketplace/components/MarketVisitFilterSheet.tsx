import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainRadioButton } from '@/components/filters/MainRadioButton';
import { SheetHeading } from '@/components/sheets/SheetHeading';
import { closeSheet, SheetModal } from '@/components/sheets/SheetModal';
import { gutter, HP } from '@/core/theme/scale';
import { VisitStatus } from '../data/visits';
import { ClearOrApply } from './ClearOrApply';

const options = [
  [VisitStatus.SCHEDULED, 'scheduled'],
  [VisitStatus.COMPLETED, 'completed'],
  [VisitStatus.CANCELLED, 'canceled'],
  [VisitStatus.REJECTED, 'rejected'],
] as const;

type MarketVisitFilterSheetProps = {
  id: string;
  selectedFilter?: number;
  onFilterSelect: (status?: number) => void;
};

export function MarketVisitFilterSheet({ id, selectedFilter, onFilterSelect }: MarketVisitFilterSheetProps) {
  const { t } = useTranslation('market');
  const [pending, setPending] = useState(selectedFilter);
  useEffect(() => setPending(selectedFilter), [selectedFilter]);
  const close = () => void closeSheet(id);

  const apply = (status?: number) => {
    setPending(status);
    onFilterSelect(status);
    close();
  };

  return (
    <SheetModal id={id} gestureEnabled={false}>
      <View style={styles.sheet}>
        <SheetHeading title={t('filter')} onClose={close} style={styles.heading} />
        <View role="radiogroup" style={styles.options}>
          {options.map(([status, label]) => (
            <MainRadioButton
              key={status}
              label={t(label)}
              value={status}
              checked={status === pending}
              onSelect={setPending}
              styleContainer={styles.option}
              styleRadioCircle={styles.circle}
            />
          ))}
        </View>
        <ClearOrApply onClear={() => apply()} onApply={() => apply(pending)} />
      </View>
    </SheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { minHeight: HP(50) },
  heading: { padding: gutter },
  options: { flexGrow: 1, paddingBottom: 12 },
  option: { paddingHorizontal: gutter },
  circle: { marginEnd: 3 },
});
