/*
 * Shows the performance figures in three tabs under one header. The button group holds the index
 * of the chosen tab, and only that tab's component is mounted. Changing tabs therefore unmounts
 * the old one along with its local state, and coming back starts it afresh. The tabs get no props,
 * so nothing passes between them through this screen.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet } from 'react-native';
import { AppButtonGroup } from '@/components/buttons/SegmentedControls';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import type { ScreenProps } from '@/core/navigation';
import { IMAGES } from '@/icons/images';
import { Financial } from '../components/performance/Financial';
import { Leases } from '../components/performance/Leases';
import { pageInset } from '../components/performance/parts';
import { Requests } from '../components/performance/Requests';

/**
 * These are positions in the `buttons` array below. Reordering the buttons means reordering these
 * too, or a label would open another tab's figures.
 */
const [FINANCIAL, REQUESTS, LEASES] = [0, 1, 2];

/** The company's figures: money, service requests and leases. */
export default function MeasurePerformance({ navigation }: ScreenProps<'MeasurePerformance'>) {
  const { t } = useTranslation();
  const [tab, setTab] = useState(FINANCIAL);
  return (
    <SafeView>
      <Header
        name={t('performanceMeasure.title')}
        navigation={navigation}
        rightIcon={<Image source={IMAGES.cloudPerformance} style={styles.picture} />}
      />
      <ScrollableView contentContainerStyle={styles.content}>
        <AppButtonGroup
          buttons={[
            t('performanceMeasure.financial'),
            t('performanceMeasure.requests'),
            t('performanceMeasure.leases'),
          ]}
          state={[tab, setTab]}
          style={styles.tabs}
          containerStyle={styles.tabBox}
        />
        {tab === FINANCIAL && <Financial />}
        {tab === REQUESTS && <Requests />}
        {tab === LEASES && <Leases />}
      </ScrollableView>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  picture: { width: 26, height: 26, resizeMode: 'contain' },
  content: { gap: 16, paddingHorizontal: pageInset, paddingBottom: 32 },
  tabs: { width: '100%' },
  tabBox: { height: 46 },
});
