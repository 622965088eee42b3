import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ScrollView } from 'react-native-actions-sheet';
import { ChoiceMark, withToggled } from '@/components/inputs/ChoiceMark';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { SheetHeading } from '@/components/sheets/SheetHeading';
import { closeSheet, SheetModal } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import type { ListState } from '@/core/lists';
import { gutter, rS } from '@/core/theme/scale';
import { useCommunityFilters, useDistrictFilters } from '../data/filters';
import { ClearOrApply } from './ClearOrApply';

export type PlaceFilter = { cityId: number | null; districts: number[] };

type MarketExploreFilterSheetProps = {
  id: string;
  onApplyFilters: (filter: PlaceFilter) => void;
  onClearFilters: () => void;
};

/** One city and some of its districts. What is chosen stays for the next opening, applied or not. */
export function MarketExploreFilterSheet({
  id,
  onApplyFilters,
  onClearFilters,
}: MarketExploreFilterSheetProps) {
  const { t } = useTranslation('market');
  const [isAllCities, setIsAllCities] = useState(true);
  const [isAllDistricts, setIsAllDistricts] = useState(false);
  const [cityId, setCityId] = useState<number | null>(null);
  // Until the user has touched one, all are chosen: also those that are yet to arrive.
  const [touched, setTouched] = useState<number[]>();

  const catalogue = useCommunityFilters();
  const ofCity = useDistrictFilters(cityId);
  const districts = touched ?? ofCity.data?.map(district => district.id) ?? [];

  const close = () => void closeSheet(id);
  const chooseCity = (city: number | null) => {
    setCityId(city);
    setTouched(undefined);
    if (city !== null) setIsAllDistricts(true);
  };
  const toggleDistrict = (district: number) => setTouched(withToggled(districts, district));

  return (
    <SheetModal id={id} gestureEnabled={false} style={styles.sheet}>
      <View style={styles.content}>
        <SheetHeading title={t('filter')} onClose={close} style={styles.heading} />
        <View style={styles.blocks}>
          <Block
            title={t('cities')}
            all={t('selectAllCities')}
            isAll={isAllCities}
            onAllPress={() => {
              setIsAllCities(!isAllCities);
              chooseCity(null);
            }}
            query={isAllCities ? {} : catalogue}
          >
            {!isAllCities &&
              catalogue.data?.cities?.map(city => (
                <Choice
                  key={city.id}
                  role="radio"
                  name={city.name}
                  checked={city.id === cityId}
                  onPress={() => chooseCity(city.id)}
                />
              ))}
          </Block>
          {cityId !== null && (
            <Block
              title={t('district')}
              all={t('selectAllDistricts')}
              isAll={isAllDistricts}
              onAllPress={() => {
                setIsAllDistricts(!isAllDistricts);
                setTouched(isAllDistricts ? [] : undefined);
              }}
              query={ofCity}
            >
              {ofCity.data?.map(district => (
                <Choice
                  key={district.id}
                  role="checkbox"
                  name={district.name}
                  checked={districts.includes(district.id)}
                  onPress={() => toggleDistrict(district.id)}
                />
              ))}
            </Block>
          )}
        </View>
        <ClearOrApply
          onClear={() => {
            chooseCity(null);
            onClearFilters();
            close();
          }}
          onApply={() => {
            onApplyFilters({ cityId, districts });
            close();
          }}
        />
      </View>
    </SheetModal>
  );
}

type BlockProps = {
  title: string;
  all: string;
  isAll: boolean;
  onAllPress: () => void;
  query: Omit<ListState<unknown>, 'data'>;
  children: ReactNode;
};

const Block = ({ title, all, isAll, onAllPress, query, children }: BlockProps) => (
  <View style={styles.block}>
    <View style={styles.blockHead}>
      <AppText role="heading" variation="web_button">
        {title}
      </AppText>
      <Choice role="checkbox" name={all} checked={isAll} onPress={onAllPress} style={styles.all} />
    </View>
    <ScrollView contentContainerStyle={styles.choices}>
      {children}
      <Loader isLoading={query.isLoading} style={styles.choice} />
      {query.isError && <LoadFailedLine onRetry={query.refetch} />}
    </ScrollView>
  </View>
);

type ChoiceProps = {
  role: 'radio' | 'checkbox';
  name?: string | null;
  checked: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

const Choice = ({ role, name, checked, onPress, style }: ChoiceProps) => (
  <Pressable
    role={role}
    aria-label={name ?? ''}
    aria-checked={checked}
    onPress={onPress}
    style={[styles.choice, style]}
  >
    <ChoiceMark role={role} round={role === 'radio'} size={rS(18)} checked={checked} />
    <AppText variation="mediumText">{name}</AppText>
  </Pressable>
);

const styles = StyleSheet.create({
  sheet: { height: '86%' },
  content: { height: '100%' },
  heading: { padding: gutter, paddingBottom: 8 },
  blocks: { flex: 1, gap: 8 },
  block: { maxHeight: '49%' },
  blockHead: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: gutter,
  },
  all: { flexDirection: 'row-reverse' },
  choices: { paddingHorizontal: gutter },
  choice: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: rS(10) },
});
