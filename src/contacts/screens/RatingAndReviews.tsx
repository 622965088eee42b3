import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { Loader } from '@/components/lists/Loader';
import { PersonRow, Portrait } from '@/components/people/PersonRow';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { RatingsSection } from '../components/RatingsSection';
import { Stars } from '../components/Stars';
import { getRatingTime, getTagsTitles, type ReviewRecord, useReviewsList } from '../data/reviews';

/** What residents have said of a professional's work. */
export default function RatingAndReviews({ route, navigation }: ScreenProps<'RatingAndReviews'>) {
  const { t } = useTranslation();
  const { data, isLoading, isError, refetch } = useReviewsList(route.params.id);
  const { rateCounts, rates } = data?.message ?? {};

  return (
    <SafeView>
      <Header name={t('ViewProfessional.ratingAndReviews')} navigation={navigation} />
      <Loader isLoading={isLoading}>
        <View style={styles.head}>
          <AppText role="heading" variation="h5">
            {t('ViewProfessional.ratings')}
          </AppText>
          <RatingsSection ratings={rateCounts} />
          <AppText role="heading" variation="h5">
            {t('ViewProfessional.reviews')}
          </AppText>
        </View>
        <EndlessList
          list={{ data: rates, isError, refetch }}
          onRefresh={null}
          customContentContainerStyle={styles.rows}
          renderItem={({ item }) => <ReviewListItem item={item} />}
        />
      </Loader>
    </SafeView>
  );
}

function ReviewListItem({ item }: { item: ReviewRecord }) {
  const { t } = useTranslation();
  return (
    <View style={styles.review}>
      <PersonRow picture={<Portrait size={50} />} title={item.created_by}>
        <View style={styles.stars}>
          <Stars rate={item.rate} size={13} />
          <AppText variation="smallText">{getRatingTime(item.created_at)}</AppText>
        </View>
      </PersonRow>
      {!!item.tags?.length && (
        <View style={styles.wishes}>
          <AppText variation="smallText">{t('whatCouldBeBetter')}</AppText>
          <AppText variation="label">{getTagsTitles(item.tags)}</AppText>
          {!!item.comment && <AppText variation="mediumText">{item.comment}</AppText>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: rV(12), paddingHorizontal: gutter },
  rows: { gap: rV(25), paddingBottom: rV(25) },
  review: { gap: 12, paddingBottom: rV(25), borderBottomWidth: 1, borderColor: KivoColors.kivo_grey_200 },
  stars: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wishes: { gap: 4 },
});
