import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { KivoSlider } from '@/components/lists/KivoSlider';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { NoData } from '@/components/lists/NoData';
import { AppText } from '@/components/text/AppText';
import { UserRoles } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { PlusInCircleSolid } from '@/icons/general';
import { type AnnouncementRecord, carouselOf, useStoredAnnouncements } from '../data/announcements';
import { EventPicture } from './EventPicture';

const height = rS(222);

/** The recent announcements on a home screen: those given, else those that it reads itself. */
export function AnnouncementsSection({ data }: { data?: AnnouncementRecord[] | null }) {
  const stored = useStoredAnnouncements();
  const role = useRole();

  const cards = carouselOf(data ?? stored.data);
  if (cards.length > 0) {
    return (
      <KivoSlider
        isPaginatedCarousel
        hasPaddingHorizontal
        data={cards}
        listItemComponent={({ item }) => <CarouselCard key={item.id} item={item} />}
      />
    );
  }
  return (
    <Loader isLoading={!data && stored.isLoading} style={styles.waiting}>
      {role === UserRoles.Admin ? (
        <CreateTile />
      ) : (
        <View style={{ height }}>
          <NoData style={styles.nothing} />
        </View>
      )}
      {!data && stored.isLoadingError && <LoadFailedLine hasPadding onRetry={stored.refetch} />}
    </Loader>
  );
}

function CarouselCard({ item }: { item: AnnouncementRecord }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <ShadowView style={styles.card}>
      <EventPicture
        url={hasFailed ? null : item.images?.[0]?.url}
        height={(height * 2) / 3}
        onError={() => setHasFailed(true)}
      />
      <View style={styles.foot}>
        <View style={styles.texts}>
          <AppText variation="mediumButton_black" numberOfLines={1}>
            {item.title}
          </AppText>
          <AppText variation="smallText" numberOfLines={1}>
            {item.location}
          </AppText>
        </View>
        <MainButton
          variation="textFill"
          title={t('viewDetails')}
          onPress={() => navigation.navigate('EventDetails', { id: item.id })}
          styleButton={styles.button}
        />
      </View>
    </ShadowView>
  );
}

function CreateTile() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <Pressable role="button" onPress={() => navigation.navigate('NewAnnouncement')} style={styles.tile}>
      <PlusInCircleSolid width={48} height={48} />
      <AppText variation="h5">{t('dashboard.main.createAnnouncement')}</AppText>
      <AppText variation="smallText" style={styles.centred}>
        {t('dashboard.main.title')}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', height, marginTop: rV(12), marginBottom: rV(20) },
  foot: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: rS(8), paddingHorizontal: rS(12) },
  texts: { flex: 1, gap: 4 },
  button: { paddingHorizontal: rS(12) },
  // As high as a card, so that little moves when the cards come.
  waiting: { minHeight: height, marginTop: rV(12), marginBottom: rV(20) },
  nothing: { height: '100%', marginTop: 0 },
  tile: {
    height,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rV(10),
    marginHorizontal: gutter,
    marginVertical: rV(12),
    paddingHorizontal: rS(32),
    borderRadius: rS(12),
    backgroundColor: KivoColors.kivo_grey_100,
  },
  centred: { textAlign: 'center' },
});
