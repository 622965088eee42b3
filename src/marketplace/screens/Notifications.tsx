import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/buttons/FilterButton';
import { MainButton } from '@/components/buttons/MainButton';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { NoDataContent } from '@/components/lists/NoDataContent';
import { KivoColors } from '@/core/theme/palette';
import { gutter } from '@/core/theme/scale';

/** A page without a source of notices: the header's bell opens the notification centre instead. */
export default function Notifications() {
  const { t } = useTranslation();
  return (
    <SafeView>
      <MainHeader title={t('notifications.title')} />
      <View style={styles.tools}>
        <MainButton
          variation="textNoFill"
          title={t('notifications.markAllAsRead')}
          styleButton={styles.flush}
          styleTitle={styles.link}
        />
        <FilterButton variation="full" title="all" icon="filterTriangle" />
      </View>
      <NoDataContent type="visit" />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: gutter },
  flush: { paddingHorizontal: 0 },
  link: { color: KivoColors.kivo_primary_main },
});
