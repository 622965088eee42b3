/*
 * Shows units as a paged carousel of cards, each with a picture, the unit's name, three lines of
 * facts and a button that opens its details. The list item is passed whole to the card, which puts
 * a translated placeholder wherever a name is missing. With no units the carousel isn't drawn at
 * all, so whoever uses it has to say that the list is empty.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { Image, type ImageRequireSource, StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { KivoSlider } from '@/components/lists/KivoSlider';
import { AppImage } from '@/components/media/AppImage';
import { DefaultNoImage } from '@/components/media/DefaultNoImage';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { SharedStyles } from '@/core/theme/sharedStyles';
import { IMAGES } from '@/icons/images';
import type { UnitListItem } from '@/properties/data/propertiesList';

/** A resident's units, one a page. */
export const Slider = ({ data }: { data: UnitListItem[] }) =>
  data.length > 0 && (
    <KivoSlider
      isPaginatedCarousel
      hasPaddingHorizontal
      data={data}
      listItemComponent={({ item }) => <UnitCard key={item.id} item={item} />}
    />
  );

/**
 * The picture is the last of the unit's photos, and DefaultNoImage takes its place when the list
 * is missing or empty. The button hands over only the unit's id, as unitID.
 */
function UnitCard({ item }: { item: UnitListItem }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // The related records may be missing, null or without a name, and all of these end in the 'na'
  // text. An empty name does too, because || is used and not ??. A unit with a category named
  // "Villa" and no type thus reads "Villa - " followed by that text.
  const nameOf = (record?: { name?: string | null } | null) => record?.name || t('na');
  return (
    <CardWithShadow style={styles.card}>
      <View style={styles.picture}>
        {item.photos?.length ? <AppImage source={item.photos.at(-1)?.url} /> : <DefaultNoImage />}
      </View>
      <View style={styles.details}>
        <AppText variation="web_button" numberOfLines={1}>
          {item.name}
        </AppText>
        <Fact icon={IMAGES.unit2} text={`${nameOf(item.category)} - ${nameOf(item.type)}`} />
        <Fact icon={IMAGES.unit1} text={nameOf(item.rf_building)} />
        <Fact icon={IMAGES.unit3} text={nameOf(item.rf_community)} />
        <MainButton
          variation="textBordered"
          title={t('reviewContract.viewDetails')}
          onPress={() => navigation.navigate('PropertiesUnitDetails', { unitID: item.id })}
          styleButton={styles.button}
        />
      </View>
    </CardWithShadow>
  );
}

/**
 * The text takes the width that the fixed icon leaves, so a long name is cut off at one line and
 * doesn't push past the edge of the card.
 */
const Fact = ({ icon, text }: { icon: ImageRequireSource; text: string }) => (
  <View style={styles.fact}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <AppText variation="smallText" numberOfLines={1} style={styles.factText}>
      {text}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...SharedStyles.shadowAndroid,
    flexGrow: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: rS(12),
    minHeight: rS(176),
    marginTop: 12,
    marginBottom: rV(20),
    padding: rS(12),
    borderRadius: rS(12),
  },
  picture: { width: rS(124), borderRadius: rS(8), overflow: 'hidden' },
  details: { flex: 1, justifyContent: 'space-between', gap: 4 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: rS(8) },
  icon: { width: rS(16), height: rS(16), tintColor: KivoColors.kivo_primary_main },
  factText: { flex: 1 },
  button: { height: rS(38), marginTop: 4 },
});
