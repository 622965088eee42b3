import { useTranslation } from 'react-i18next';
import { useMyUnits } from '@/accounts/data/profile';
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { useMayEdit } from '@/components/lists/useMayEdit';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { AbilitySubjects, useAbility } from '@/core/permissions';
import { ParkingListItem } from '../components/ParkingListItem';
import { useParkingListData } from '../data/cars';

/** A resident's cars, of which there may be one for each unit. */
export default function ParkingList({ navigation }: ScreenProps<'MyParking'>) {
  const { t } = useTranslation();
  const list = useParkingListData();
  const mayEdit = useMayEdit(list);
  const cars = list.data?.length;
  const units = useMyUnits().data?.meta?.total;
  const mayAdd = useAbility().can('CREATE', AbilitySubjects.PARKING_CAR_SUBJECT);

  function onGoToAddCar() {
    const isFull = units != null && cars !== undefined && units <= cars;
    if (isFull) AlertHelper.showError(t('unitMustBeGreaterThanCars'));
    else navigation.navigate('ParkingAddCarDetails', { state: { source: 'PARKING' } });
  }

  return (
    <SafeView>
      <Header name={t('myCars')} navigation={navigation} />
      <EndlessList
        list={list}
        renderItem={({ item }) => (
          <ParkingListItem
            name={item.make?.title}
            vehicleNo={[item.plate_char, item.plate_number].filter(Boolean).join(',')}
            colorCode={item.color?.value}
            disabled={!mayEdit}
            onEditPress={() =>
              navigation.navigate('ParkingAddCarDetails', {
                state: { source: 'PARKING', isEdit: true, selectedCarData: item },
              })
            }
          />
        )}
        empty={{
          type: 'noTypes',
          title: t('noCarFound'),
          subTitle: t('noCarFoundSubtitle'),
          hasButton: mayAdd,
          noTypeTitle: t('addNewCar'),
          onPress: onGoToAddCar,
        }}
      />
      {mayAdd && !!cars && <Plus onPress={onGoToAddCar} />}
    </SafeView>
  );
}
