import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { RenderList } from '@/components/lists/RenderList';
import { TotalLine } from '@/components/lists/TotalLine';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';
import { type NeighbourhoodRecord, selectNeighbourhoods } from '../data/catalogue';

/** The neighbourhoods that the store holds. Each leads to the search for its units. */
export default function Neighbourhoods({ navigation }: ScreenProps<'NeighbourhoodsScreen'>) {
  const { t } = useTranslation('market');
  const neighbourhoods = useAppSelector(selectNeighbourhoods);
  const search = (id: number) =>
    navigation.navigate('SearchPropertyScreen', { filter: { neighbourhoods: [id] } });
  return (
    <SafeView>
      <MainHeader title={t('neighborhoods')} />
      <TotalLine text={`${t('totalNeighbourhoods')}: ${neighbourhoods?.length ?? 0}`} />
      <RenderList
        data={neighbourhoods}
        keyExtractor={({ name }, index) => `${name}${index}`}
        customContentContainerStyle={styles.list}
        renderItem={({ item }) => <NeighborhoodImage {...item} onPress={() => search(item.id)} />}
      />
    </SafeView>
  );
}

const NeighborhoodImage = ({ name, images, onPress }: NeighbourhoodRecord & { onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={styles.card}>
    <Picture
      source={images?.[0]?.url || IMAGES.communityPic}
      contentFit="cover"
      style={StyleSheet.absoluteFill}
    />
    <AppText variation="mediumButton_black" style={styles.name}>
      {name}
    </AppText>
  </Pressable>
);

const styles = StyleSheet.create({
  list: { flexGrow: 1, gap: 10 },
  card: { height: rV(190), justifyContent: 'flex-end', borderRadius: 16, overflow: 'hidden' },
  name: { padding: 16, color: KivoColors.white, backgroundColor: 'rgba(0, 0, 0, 0.36)' },
});
