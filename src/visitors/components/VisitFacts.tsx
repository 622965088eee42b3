import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { IconWithLabelAndTitleText } from '@/components/text/IconWithLabelAndTitleText';
import { formatWallClock } from '@/core/dates';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { CalendarIcon } from '@/icons/controls';
import { CalenderIconWithTick, ClockIcon, StatusChartIcon } from '@/icons/general';
import { getVisitorStatusColors } from '../data/statuses';
import { hasArrived, type VisitorRequestRecord } from '../data/visitorRequests';

const small = { width: 18, height: 18, fill: KivoColors.kivo_grey_600 };

type VisitFactsProps = {
  request: VisitorRequestRecord;
  /** Also the status, and when the visitor came and left. */
  isWhole?: boolean;
};

/** When a visit takes place, two facts a row. */
export function VisitFacts({ request, isWhole = false }: VisitFactsProps) {
  const { t } = useTranslation();
  const timeOf = (time?: string | null) => formatWallClock(time, 'h:mm A') || t('na');
  const passings = [
    ['requestDetails.checkedInTime', request.checkin_time],
    ['requestDetails.checkedOutTime', request.checkout_time],
  ] as const;

  return (
    <View style={styles.grid}>
      <IconWithLabelAndTitleText
        icon={<CalendarIcon {...small} />}
        label={t('reqTimeDate.date')}
        title={formatWallClock(request.visit_date, 'D MMM, YYYY') || t('na')}
      />
      <IconWithLabelAndTitleText
        icon={<ClockIcon {...small} />}
        label={t('reqTimeDate.time')}
        title={timeOf(request.visit_time)}
      />
      {isWhole && (
        <IconWithLabelAndTitleText
          icon={<StatusChartIcon {...small} />}
          label={t('status')}
          title={t('na')}
          statusTitle={request.status ?? undefined}
          statusColor={getVisitorStatusColors(request.status_value).dotColor}
          containerStyle={styles.wide}
        />
      )}
      {isWhole &&
        hasArrived(request) &&
        passings.map(([label, time]) => (
          <IconWithLabelAndTitleText
            key={label}
            icon={<CalenderIconWithTick {...small} />}
            label={t(label)}
            title={time ? timeOf(time) : null}
          />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Every fact keeps a space below itself, which the last row doesn't need.
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 14, marginBottom: -rV(12) },
  wide: { width: '100%' },
});
