/*
 * Draws a bar for each of `leaseBuckets`, with a count beneath and a button that leads to the list
 * of leases. The drop-down decides which bucket is highlighted and counted. That choice is local
 * state and isn't passed to the query, so changing it works on the answer already there.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { MainButton } from '@/components/buttons/MainButton';
import { KivoColors } from '@/core/theme/palette';
import { counted } from '@/localization/counted';
import { countsTotal, leaseBuckets, numberOf, useLeasesPerformance } from '../../data/performance';
import { Bars } from './charts';
import { ChartCard, Legend, Tab, unknown } from './parts';

const { kivo_primary_main, kivo_primary_20 } = KivoColors;

/** Leases by the days that they have left. */
export function Leases() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const query = useLeasesPerformance();
  const { data } = query;
  // The first entry is "All".
  const [entry, setEntry] = useState(0);
  // Entry 0 looks up index -1, which is undefined and stands for all buckets, while entry 1 finds
  // `leaseBuckets[0]`. The entries below therefore have to start with "All" and keep the order of
  // the buckets.
  const chosen = leaseBuckets[entry - 1];
  // Stays undefined without data, so the legend shows `--` instead of a false zero.
  const count = data && (chosen ? numberOf(data[chosen.key]) : countsTotal(data));

  // Choosing a bucket doesn't remove the others. Their bars keep their heights and only turn pale,
  // so the chosen one can still be compared with them.
  return (
    <Tab query={query}>
      <ChartCard
        title={t('expiredLeases')}
        subTitle={t('totalLease')}
        entries={[t('all'), ...leaseBuckets.map(({ title }) => t(title))]}
        state={[entry, setEntry]}
      >
        <Bars
          bars={leaseBuckets.map(({ key, label }) => ({
            label,
            value: numberOf(data?.[key]),
            frontColor: !chosen || chosen.key === key ? kivo_primary_main : kivo_primary_20,
          }))}
        />
        <Legend color={kivo_primary_main} text={`${count ?? unknown} ${t('totalLeases', counted(count))}`} />
      </ChartCard>
      <MainButton
        variation="textSolid"
        title={t('viewAll')}
        onPress={() => navigation.navigate('ExpiringLease')}
      />
    </Tab>
  );
}
