/*
 * Renders the first group of a unit's fields and keeps those that depend on each other consistent.
 * The watched ids of category, community and building are looked up in the loaded lists, and the
 * records found there feed the other fields: the unit types, the map's surroundings and the
 * building year. Changing a parent choice clears what was chosen under it. When a community or
 * building is given from outside, the lists shrink to that one entry and select it automatically.
 */
import { useEffect, useEffectEvent } from 'react';
import { useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import type { ListState } from '@/core/lists';
import { isMapPosition } from '@/data/position';
import type { Named, PropertyListRecord } from '../data/propertiesList';
import type { UnitDetailsModel } from '../data/unitDetails';
import {
  type CommunityBuilding,
  type UnitForm,
  type UnitFormMetadata,
  useCommunityBuildings,
} from '../data/unitForm';
import { LocationPicker } from './LocationPicker';
import { PropertyFilesField } from './PropertyFilesField';

/** What each step of the unit's form is given. */
export type UnitStepProps = {
  form: UnitForm;
  metadata: UnitFormMetadata;
  /** The unit that is edited. */
  unit?: UnitDetailsModel;
  /** Where a new unit can stand only. */
  community?: PropertyListRecord;
  building?: PropertyListRecord;
};

/** The first step: what the unit is called and where it stands. */
export function AddUnitGeneralSpecifications({ form, metadata, unit, ...given }: UnitStepProps) {
  const { t } = useTranslation();
  const { control, setValue } = form;
  const [categoryId, communityId, buildingId] = useWatch({
    control,
    name: ['category_id', 'rf_community_id', 'rf_building_id'],
  });
  // Loaded for the chosen community, so the list follows each change of `communityId`.
  const buildings = useCommunityBuildings(communityId);

  const category = metadata.categories?.find(({ id }) => id === categoryId);
  const community = metadata.communities?.find(({ id }) => id === communityId);
  const building = buildings.data?.find(({ id }) => id === buildingId);

  // An effect event reads the current `unit` and `setValue` without making them dependencies, so
  // the effect below reruns for another building only.
  const takeYear = useEffectEvent(({ id, year_build }: CommunityBuilding) => {
    // The unit's own year wins only in the building it is stored in. If it stands in building 7
    // with 1998 and that building says 2001, 1998 is kept; picking building 8 with 2005 sets 2005.
    const own = id === unit?.rf_building_id ? unit.yearBuild : undefined;
    // A building without a year leaves the field as it is, and the year input then stays editable.
    if (year_build) setValue('year_build', own ?? year_build, { shouldValidate: true });
  });
  useEffect(() => {
    if (building) takeYear(building);
  }, [building]);

  // A given building takes precedence over a given community, since it already names the community
  // it belongs to.
  const givenCommunity: Named | undefined = given.building
    ? { id: given.building.community_id ?? 0, name: given.building.community_name }
    : given.community;
  const communities = givenCommunity ? [givenCommunity] : metadata.communities;
  const inCommunity: ListState<Named> = given.building ? { data: [given.building] } : buildings;

  // The building, once it is known, says more exactly where the unit is.
  const surroundings = isMapPosition(building?.map) ? building.map : community?.map;

  // The keys of the type and building lists contain the parent's id, so React mounts them afresh
  // when the parent changes and no list state carries over. While the buildings of a chosen
  // building are loading, the picker gets no surroundings, rather than first those of the
  // community and then those of the building.
  return (
    <>
      <PropertyFilesField control={control} name="photos_preview" kind="photos" />
      <AppDropDownController
        control={control}
        name="category_id"
        title={`${t('unitCategory')}*`}
        placeholder={`${t('unitCategory')}*`}
        data={{ data: metadata.categories }}
        onChange={() => setValue('type', null, { shouldValidate: true })}
      />
      <AppDropDownController
        key={`type ${categoryId}`}
        control={control}
        name="type"
        disabled={!category}
        title={`${t('unitForm.unitType')}*`}
        placeholder={t('propertyDetails.selectUnit')}
        data={{ data: category?.options }}
      />
      <IconTextInputController
        control={control}
        name="name"
        title={`${t('unitForm.unitName')}*`}
        placeholder={t('enterName')}
      />
      <AppDropDownController
        control={control}
        name="rf_community_id"
        autoSelect={Boolean(givenCommunity)}
        title={`${t('unitForm.community')}*`}
        placeholder={t('newPropertyForm.selectCommuntiy')}
        data={{ data: communities }}
        onChange={() => {
          // The old building belongs to the previous community, so it may not survive the change.
          setValue('rf_building_id', null);
          // The position was picked for the old place and is dropped along with it.
          setValue('map', null);
        }}
      />
      <AppDropDownController
        key={`building ${communityId}`}
        control={control}
        name="rf_building_id"
        autoSelect={Boolean(given.building)}
        disabled={!communityId}
        title={t('unitForm.building')}
        placeholder={t('newProfile.facilities.selectBuilding')}
        data={inCommunity}
        stored={unit?.rf_building_id ? { id: unit.rf_building_id, name: unit.buildingName } : null}
        onChange={() => setValue('map', null)}
      />
      <LocationPicker
        form={form}
        surroundings={buildingId && buildings.isLoading ? undefined : surroundings}
      />
      <IconTextInputController
        control={control}
        name="year_build"
        editable={!building?.year_build}
        title={t('editForm.year')}
        placeholder={t('unitForm.enterYear')}
        textInputProps={{ keyboardType: 'decimal-pad' }}
      />
    </>
  );
}
