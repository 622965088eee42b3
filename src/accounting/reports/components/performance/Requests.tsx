/*
 * Shows how service requests divide over their statuses, as a donut with the total in its middle
 * and a legend with the figures. The chosen period is local state and is handed to the query, so
 * another choice asks for other data. Slices and total are both worked out from that answer on
 * each render.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { countsTotal, numberOf, requestSlices, useRequestsPerformance } from '../../data/performance';
import { Donut } from './charts';
import { ChartCard, Legend, Tab, unknown } from './parts';

/**
 * The order is part of the request: the position plus one is what the query receives, from 1 for
 * daily to 4 for yearly. The names also complete the translation keys of the entries.
 */
const periods = ['daily', 'weekly', 'monthly', 'yearly'] as const;

/** The service requests of a period, by their status. */
export function Requests() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // Starts at position 2, so the first query is made with 3.
  const [period, setPeriod] = useState(periods.indexOf('monthly'));
  const query = useRequestsPerformance(period + 1);
  const { data } = query;
  // The slices exist even without data, so that the legend keeps its names and colours. Their
  // values mean nothing then, and the legend checks `data` before it shows them.
  const slices = requestSlices.map(slice => ({ ...slice, value: numberOf(data?.[slice.name]) }));

  const centre = (
    <>
      <AppText variation="h4">{data ? countsTotal(data) : unknown}</AppText>
      <AppText variation="smallText">{t('total')}</AppText>
    </>
  );

  // The button goes back instead of opening a screen by name, so where it leads depends on the
  // screen that came before.
  return (
    <Tab query={query}>
      <ChartCard
        title={t('status')}
        subTitle={t('totalPercentage')}
        entries={periods.map(name => t(`performanceMeasure.${name}`))}
        state={[period, setPeriod]}
      >
        <View style={styles.figures}>
          <Donut slices={slices} centre={centre} />
          <View style={styles.legend}>
            {slices.map(({ name, color, value }) => (
              <Legend key={name} color={color} text={t(name)} count={data ? value : unknown} />
            ))}
          </View>
        </View>
      </ChartCard>
      <MainButton variation="textSolid" title={t('requests.viewRequest')} onPress={navigation.goBack} />
    </Tab>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  legend: { flex: 1, gap: 8 },
});
