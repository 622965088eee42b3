import { zodResolver } from '@hookform/resolvers/zod';
import { useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { markFields } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { CounterField } from '../components/CounterField';
import { DropDownField } from '../components/DropDownField';
import { areUploading, FilesField } from '../components/FilesField';
import { FormHeading, FormPage } from '../components/FormPage';
import { LocationPicker } from '../components/LocationPicker';
import { showPropertiesList } from '../components/showPropertiesList';
import { tellInvalid } from '../components/tellInvalid';
import { useSearchText } from '../components/useSearchText';
import { AddBuildingSchema, buildingBody, buildingDefaultValues } from '../data/buildingForm';
import { useSaveCommunityOrBuilding } from '../data/communityOrBuilding';
import { type Named, type PropertyListRecord, usePropertiesList } from '../data/propertiesList';

const MOST_FLOORS = 50;

type Community = Named & Partial<Pick<PropertyListRecord, 'map'>>;

/** The building's own community may stand on a later page. */
const withOwn = (listed: Community[], own?: Named | null) =>
  own && !listed.some(({ id }) => id === own.id) ? [...listed, own] : listed;

/** Adds a building to a community, or changes one. */
export default function PropertiesAddBuilding({
  route: { params },
  navigation,
}: ScreenProps<'PropertiesAddBuilding'>) {
  const { t } = useTranslation();
  const building = params?.prevData;
  const fixed = params?.community;
  const form = useForm({
    defaultValues: buildingDefaultValues(building, fixed?.id),
    resolver: zodResolver(AddBuildingSchema(t)),
  });
  const { control, handleSubmit, setError, setValue, watch } = form;
  const save = useSaveCommunityOrBuilding('buildings', building?.id);

  const { search, setText } = useSearchText();
  const communities = usePropertiesList({ type: 'communities', search });
  const options: Community[] = fixed
    ? [fixed]
    : withOwn(communities.data ?? [], search ? null : building?.community);
  const community = options.find(({ id }) => id === watch('rf_community_id'));

  const submit = handleSubmit(
    values =>
      save.mutate({
        body: buildingBody(values),
        onSuccess: () => (building || fixed ? navigation.goBack() : showPropertiesList('buildings')),
        onError: failure => markFields(failure, setError),
      }),
    tellInvalid,
  );

  return (
    <SafeView>
      <Header
        name={t(building ? 'buildingForm.editBuilding' : 'buildingForm.addBuilding')}
        navigation={navigation}
      />
      <FormPage
        onSave={submit}
        isSaving={save.isPending}
        disabled={areUploading(watch(['images', 'documents']))}
      >
        <FilesField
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
        <DropDownField
          control={control}
          name="rf_community_id"
          title={`${t('newPropertyForm.selectCommuntiy')}*`}
          placeholder={t('newPropertyForm.selectCommuntiy')}
          data={{ data: options }}
          setSearchText={fixed ? undefined : setText}
          onEndReached={communities.loadMore}
          isLoading={communities.isLoading}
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
        <FilesField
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
