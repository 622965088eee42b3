/*
 * Renders a start and an end field bound to `startDateToShow` and `endDateToShow` of the form that
 * owns `control`; it doesn't compare the two.
 */
import type { Control, Path } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DateTimeField } from '@/components/forms/DateField';

type Period = { startDateToShow: string; endDateToShow: string };

type PeriodFieldsProps<Values extends Period> = {
  control: Control<Values>;
  minimumDate?: Date;
  /**
   * Handed to both fields alike, so it doesn't tell which end has changed.
   */
  onChange?: () => void;
};

/** When an announcement, an offer or a survey starts and ends. A form without a schema needs both. */
export function PeriodFields<Values extends Period>(props: PeriodFieldsProps<Values>) {
  // The prefix applies to each `t` below: `errors.startDate` is looked up as
  // `newAnnouncement.errors.startDate`.
  const { t } = useTranslation('translation', { keyPrefix: 'newAnnouncement' });
  return (
    <View>
      {(['startDate', 'endDate'] as const).map(end => (
        <DateTimeField
          {...props}
          key={end}
          name={`${end}ToShow` as Path<Values>}
          rules={{ required: t(`errors.${end}`) }}
          title={t('formRequest.dayAndTime', { day: t(`formRequest.${end}`), time: t('formRequest.time') })}
          placeholder={t('formRequest.selectDateAndTime')}
        />
      ))}
    </View>
  );
}
