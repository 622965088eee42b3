import { useState } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DateField } from '@/components/forms/DateField';
import { type DateRange, lastDays } from '../data/dateRange';
import { Choice, SideBySide, TitleWithSubText } from './fields';

const ranges = [
  { id: 'last30', title: 'last30Days', days: 30 },
  { id: 'last60', title: 'last60Days', days: 60 },
  { id: 'last90', title: 'last90Days', days: 90 },
  { id: 'custom', title: 'custom', days: undefined },
] as const;

/** One of the usual ranges, or two days of the user's own, which begin as the range before. */
export function DateRangeSection({ form }: { form: UseFormReturn<DateRange> }) {
  const { t } = useTranslation();
  const [choice, setChoice] = useState<(typeof ranges)[number]['id']>('last30');
  const field = { control: form.control, placeholder: t('selectDate') };
  return (
    <>
      <TitleWithSubText title={t('datesRange')} subTitle={t('chooseCustomRange')} />
      <View>
        {ranges.map(({ id, title, days }) => (
          <Choice
            key={id}
            title={t(title)}
            checked={id === choice}
            onPress={() => {
              setChoice(id);
              if (days) form.reset(lastDays(days));
            }}
          />
        ))}
      </View>
      {choice === 'custom' && (
        <SideBySide
          first={<DateField {...field} name="date_from" title={t('from')} />}
          second={<DateField {...field} name="date_to" title={t('until')} />}
        />
      )}
    </>
  );
}
