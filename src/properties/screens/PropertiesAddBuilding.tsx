/*
 * Shows one form for both adding and editing a building. The route's parameters decide which:
 * `prevData` supplies a building to change, and `community` fixes where a new one goes. The chosen
 * community steers the map through its own position, and changing it discards the building's. A
 * valid form is turned into a request body, and a successful save leaves the screen.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { CounterField } from '@/components/forms/CounterField';
import { FormHeading, FormPage } from '@/components/forms/FormPage';
import { useSearchText } from '@/components/forms/useSearchText';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import type { ListState } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { LocationPicker } from '../components/LocationPicker';
import { PropertyFilesField } from '../components/PropertyFilesField';
import { showPropertiesList } from '../components/showPropertiesList';
import { AddBuildingSchema, buildingBody, buildingDefaultValues } from '../data/buildingForm';
import { useSaveCommunityOrBuilding } from '../data/communityOrBuilding';
import { type Named, type PropertyListRecord, usePropertiesList } from '../data/propertiesList';

/**
 * Limits only the counter in this form.
 */
const MOST_FLOORS = 50;

/**
 * The map is optional, so the picker must manage without surroundings.
 */
type Community = Named & Partial<Pick<PropertyListRecord, 'map'>>;

/** Adds a building to a community, or changes one. */
export default function PropertiesAddBuilding({
  route: { params },
  navigation,
}: ScreenProps<'PropertiesAddBuilding'>) {
  const { t } = useTranslation();
  const building = params?.prevData;
  const fixed = params?.community;
  // react-hook-form takes the default values from the first render. Parameters that change later,
  // such as a position added by the map picker, therefore do not reset what was typed.
  const form = useForm({
    defaultValues: buildingDefaultValues(building, fixed?.id),
    resolver: zodResolver(AddBuildingSchema(t)),
  });
  const { control, setValue } = form;
  // Without a building the id is undefined, which makes this the save of a new one.
  const save = useSaveCommunityOrBuilding('buildings', building?.id);

  const { search, setText } = useSearchText();
  // Called even when the community is fixed, because hooks must run in the same order on each
  // render; the result is then set aside.
  const communities = usePropertiesList({ type: 'communities', search });
  // A given community is offered as the only option, and the drop-down below then gets no search.
  const options: ListState<Community> = fixed ? { data: [fixed] } : communities;
  // Watching the field renders the screen again on a new choice, so the surroundings on the map
  // follow it.
  const communityId = useWatch({ control, name: 'rf_community_id' });
  // Undefined while the list loads, before a choice, or when a search has narrowed the chosen
  // community out of the options.
  const community = options.data?.find(({ id }) => id === communityId);

  // After an edit, or from a given community, the way leads back to the screen that opened this
  // one. Otherwise the list of buildings is shown.
  const leave = () => (building || fixed ? navigation.goBack() : showPropertiesList(navigation, 'buildings'));

  // Changing the community sets `map` to null, since a position picked within the former one would
  // otherwise be saved with the new one. `stored` hands the drop-down the building's present
  // community, which the loaded options may lack.
  return (
    <SafeView>
      <Header
        name={t(building ? 'buildingForm.editBuilding' : 'buildingForm.addBuilding')}
        navigation={navigation}
      />
      <FormPage
        form={form}
        change={save}
        onSave={values => save.mutate({ body: buildingBody(values), onSuccess: leave })}
      >
        <PropertyFilesField
          control={control}
          name="images"
          kind="photos"
          title={t('buildingForm.addPhoto')}
          noteText={t('buildingForm.photoNote')}
        />
        <FormHeading title={t('buildingForm.buildingInfo')} />
        <IconTextInputController
          control={control}
          name="name"
          title={`${t('buildingForm.buildingName')}*`}
          placeholder={`${t('enter')} ${t('buildingForm.buildingName')}`}
        />
        <AppDropDownController
          control={control}
          name="rf_community_id"
          title={`${t('newPropertyForm.selectCommuntiy')}*`}
          placeholder={t('newPropertyForm.selectCommuntiy')}
          data={options}
          stored={building?.community}
          setSearchText={fixed ? undefined : setText}
          onChange={() => setValue('map', null)}
        />
        <LocationPicker form={form} surroundings={community?.map} />
        <CounterField
          control={control}
          name="no_floors"
          title={t('buildingForm.noOfFloors')}
          max={MOST_FLOORS}
        />
        <IconTextInputController
          control={control}
          name="year_build"
          title={t('editForm.year')}
          placeholder={t('unitForm.enterYear')}
          textInputProps={{ keyboardType: 'decimal-pad' }}
        />
        <FormHeading title={t('buildingForm.documents')} text={t('buildingForm.documentsText')} />
        <PropertyFilesField
          control={control}
          name="documents"
          kind="documents"
          noteText={t('buildingForm.documentNote')}
          fileTag="building_documents"
          model_type="building"
        />
      </FormPage>
    </SafeView>
  );
}
