import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loaded } from '@/components/lists/Loaded';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV, WP } from '@/core/theme/scale';
import { RemoteIcon } from '../components/Amenities';
import { GoBack } from '../components/GoBack';
import { RESIDENTIAL_CATEGORY, useUnitInputs } from '../data/unitForm';
import type { PropertyRoutes } from '../routes';

const GAP = 10;

/** What the unit of the form offers. */
export default function PropertiesUnitFeaturesAndAmenities({
  route: { params },
}: ScreenProps<'PropertiesUnitFeaturesAndAmenities'>) {
  return params?.form ? <Amenities {...params} /> : <GoBack />;
}

function Amenities({ form }: NonNullable<PropertyRoutes['PropertiesUnitFeaturesAndAmenities']>) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const inputs = useUnitInputs();
  const [selection, setSelection] = useState(form.getValues('features'));
  const isHome = form.getValues('category_id') === RESIDENTIAL_CATEGORY;

  const save = () => {
    form.setValue('features', selection);
    navigation.goBack();
  };

  return (
    <SafeView>
      <Header name={t('unitForm.unitFeaturesAmenities')} navigation={navigation} />
      <Loaded query={inputs}>
        {({ amenities_residential, amenities_commercial }) => (
          <ScrollableView customBottomPadding={20}>
            <AppText variation="mediumText" style={styles.text}>
              {t('unitForm.selectUnitFeaturesAmenitiesMsg')}
            </AppText>
            <View style={styles.grid}>
              {(isHome ? amenities_residential : amenities_commercial)?.map(amenity => {
                const others = selection.filter(({ id }) => id !== amenity.id);
                const isSelected = others.length < selection.length;
                return (
                  <Pressable
                    key={amenity.id}
                    role="checkbox"
                    aria-checked={isSelected}
                    onPress={() => setSelection(isSelected ? others : [...others, amenity])}
                    style={[styles.card, isSelected && styles.selected]}
                  >
                    <RemoteIcon url={amenity.icon} size={30} />
                    <AppText variation="smallText" style={styles.name}>
                      {amenity.name}
                    </AppText>
                  </Pressable>
                );
              })}
            </View>
          </ScrollableView>
        )}
      </Loaded>
      <MainBottomButton title={t('common.save')} onPress={save} />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: gutter, marginVertical: rV(16) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingHorizontal: gutter },
  card: {
    width: Math.floor((WP(100) - 2 * gutter - 2 * GAP) / 3),
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    padding: 8,
    borderWidth: 1,
    borderRadius: rS(12),
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.kivo_grey_100,
  },
  selected: { borderColor: KivoColors.kivo_primary_main, backgroundColor: KivoColors.kivo_primary_10 },
  name: { textAlign: 'center' },
});
