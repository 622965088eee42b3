import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { FormHeading } from '@/components/forms/FormPage';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { CustomSearchBar } from '@/components/inputs/CustomSearchBar';
import { RadioButton } from '@/components/inputs/RadioButton';
import { EndlessList } from '@/components/lists/EndlessList';
import { AlertHelper } from '@/core/alerts';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { changeSelectedTenant } from '@/core/session';
import { useAppDispatch } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { PropertiesTypes } from '@/data/catalogs';
import { UnitStatusNames } from '@/data/unitStatus';
import { BuildingIcon, HomeIconInUnitDetails, HouseIcon } from '@/icons/property';
import { fact } from '@/properties/components/PropertiesListItem';
import { PropertyCard } from '@/properties/components/PropertyCard';
import { type UnitListRecord, usePropertiesList } from '@/properties/data/propertiesList';
import { ComingSoon } from '../components/dialogs';

/** The first step of a new lease: its unit. */
export default function MoveIn({ navigation }: ScreenProps<'MoveIn'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [unit, setUnit] = useState<UnitListRecord>();
  const [isComingSoon, setIsComingSoon] = useState(false);

  const choose = (chosen: UnitListRecord) => {
    setUnit(chosen);
    dispatch(changeSelectedTenant({}));
  };
  const next = () =>
    unit ? setIsComingSoon(true) : AlertHelper.showError(t('dashboard.movein.step1_error'));

  return (
    <SafeView>
      <Header name={t('dashboard.movein.header')} navigation={navigation} />
      <View style={styles.head}>
        <View role="progressbar" aria-label={t('common.stepOf', { step: 1, steps: 3 })} style={styles.track}>
          <View style={styles.progress} />
        </View>
        <FormHeading
          title={t('dashboard.movein.step1_title')}
          text={t('dashboard.movein.step1_description')}
        />
      </View>
      <MoveInItems selectedUnit={unit} onSelect={choose} />
      <MainBottomButton title={t('common.next')} onPress={next} />
      <ComingSoon visible={isComingSoon} onClose={() => setIsComingSoon(false)} />
    </SafeView>
  );
}

type Choice = { selectedUnit?: UnitListRecord; onSelect: (unit: UnitListRecord) => void };

/** The vacant units. What is typed is searched for once it is submitted. */
function MoveInItems(choice: Choice) {
  const [typed, setTyped] = useState('');
  const { search, setText: submit, clear } = useSearchText();
  const list = usePropertiesList({ type: PropertiesTypes.UNITS, search, status: [UnitStatusNames.VACANT] });
  useRefetchOnFocus(list.refetch);

  return (
    <>
      <CustomSearchBar
        value={typed}
        handleOnChangeText={setTyped}
        onSubmitEditing={() => submit(typed)}
        onSearchPress={() => {
          setTyped('');
          clear();
        }}
        style={styles.search}
      />
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        renderItem={({ item }) => <RenderItems item={item} {...choice} />}
        empty={<View />}
      />
    </>
  );
}

function RenderItems({ item, selectedUnit, onSelect }: Choice & { item: UnitListRecord }) {
  const { t } = useTranslation();
  const kind = `${item.category_name || t('na')} - ${item.type_name || t('na')}`;
  const nameOf = (place: 'community' | 'building') => `${t('properties.nameOf')} ${t(`properties.${place}`)}`;
  return (
    <PropertyCard
      name={item.name}
      mark={
        <RadioButton
          aria-label={item.name ?? undefined}
          item={item.id}
          checked={selectedUnit?.id}
          setChecked={() => onSelect(item)}
        />
      }
      facts={[
        fact(t('properties.typeSubtype'), HomeIconInUnitDetails, kind),
        fact(nameOf('community'), BuildingIcon, item.community_name || t('na')),
        fact(nameOf('building'), HouseIcon, item.building_name || t('na')),
      ]}
    />
  );
}

const styles = StyleSheet.create({
  head: { gap: rV(16), paddingHorizontal: gutter, paddingBottom: rV(12) },
  track: { height: 6, borderRadius: 3, backgroundColor: KivoColors.kivo_primary_10 },
  progress: { width: '33%', height: 6, borderRadius: 3, backgroundColor: KivoColors.kivo_primary_main },
  search: { marginHorizontal: gutter },
});
