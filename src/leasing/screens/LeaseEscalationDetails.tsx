/*
 * Lists the rent escalations handed over by the route, one card for each, with the amounts before
 * and after the increase. Nothing is fetched or calculated here: the amounts come ready in each
 * record, and only the year in a card's head is worked out, from its place in the list.
 */
import { useTranslation } from 'react-i18next';
import { priceOf } from '@/accounting/data/amounts';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { NoData } from '@/components/lists/NoData';
import { RenderList } from '@/components/lists/RenderList';
import { RowDataCard } from '@/components/text/RowDataCard';
import type { ScreenProps } from '@/core/navigation';
import { IS_RTL } from '@/core/theme/scale';
import { CardHead } from '../components/CardHead';
import type { LeaseEscalation } from '../data/leaseDetails';

/** How the rent rises from year to year. */
export default function LeaseEscalationDetails({ route, navigation }: ScreenProps<'LeaseEscalationDetails'>) {
  const { t } = useTranslation();
  return (
    <SafeView>
      <Header name={t('leasing.leaseEscalations')} navigation={navigation} />
      <RenderList
        data={route.params.data}
        ListEmptyComponent={<NoData />}
        renderItem={({ item, index }) => (
          <RowDataCard
            paddingHeight={0}
            preRowsComponent={<YearComponent escalation={item} index={index} />}
            data={[
              { title: t('leasing.escalationType'), subtitle: item.type || t('na') },
              { title: t('leasing.amountBeforeIncrease'), subtitle: priceOf(item.amount_before_increase) },
              { title: t('leasing.increaseAmount'), subtitle: priceOf(item.increase_amount) },
              { title: t('leasing.amountAfterIncrease'), subtitle: priceOf(item.amount_after_increase) },
            ]}
          />
        )}
      />
    </SafeView>
  );
}

/** The first rise comes with the second year. */
function YearComponent({ escalation, index }: { escalation: LeaseEscalation; index: number }) {
  const { t } = useTranslation();
  // Turns '2025-01-31' into '2025/01/31'. A missing or empty date becomes the not-available text
  // on its own, so a period with one known end still shows that end.
  const days = [escalation.start_date, escalation.end_date].map(day => day?.replaceAll('-', '/') || t('na'));
  // Without a letter in it, the line would begin at the left in Arabic too.
  const period = `${IS_RTL ? '\u200F' : ''}${days.join(' - ')}`;
  // The year is counted from the position, not read from the dates: index 0 gives year 2 and index
  // 2 gives year 4. The list must therefore arrive in order of time, and filtering or sorting it
  // beforehand would change the numbers.
  return <CardHead title={`${t('leasing.year')} ${index + 2}`} caption={period} />;
}
