import { zodResolver } from '@hookform/resolvers/zod';
import { useController, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInput';
import { AppText } from '@/components/text/AppText';
import { markFields } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { rS, rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { CounterField } from '../components/CounterField';
import { DropDownField } from '../components/DropDownField';
import { DocumentsField, PhotosField, useUploads } from '../components/FileFields';
import { LocationPicker } from '../components/LocationPicker';
import { MainBottomButton } from '../components/MainBottomButton';
import { showPropertiesList } from '../components/showPropertiesList';
import { tellInvalid } from '../components/tellInvalid';
import { useSearchText } from '../components/useSearchText';
import {
  AddBuildingSchema,
  type BuildingFormValues,
  buildingBody,
  buildingDefaultValues,
} from '../data/buildingForm';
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
  const save = useSaveCommunityOrBuilding('buildings', building?.id);
  const { isUploading, setLoading } = useUploads();

  const { control, handleSubmit, setValue, setError, watch } = useForm<BuildingFormValues>({
    defaultValues: buildingDefaultValues(building, fixed?.id),
    resolver: zodResolver(AddBuildingSchema(t)),
  });
  const position = useController({ control, name: 'map' });

  const { search, setText } = useSearchText();
  const communities = usePropertiesList({ type: 'communities', search });
  const options: Community[] = fixed
    ? [fixed]
    : withOwn(communities.data ?? [], search ? null : building?.community);
  const community = options.find(({ id }) => id === watch('rf_community_id'));

  const submit = handleSubmit(
    values =>
      save.mutate(buildingBody(values), {
        onSuccess: () => (building || fixed ? navigation.goBack() : showPropertiesList('buildings')),
        onError: failure =>
          markFields(failure, (name, error) => setError(name as keyof typeof values, error)),
      }),
    tellInvalid,
  );

  return (
    <SafeView>
      <Header
        name={t(building ? 'buildingForm.editBuilding' : 'buildingForm.addBuilding')}
        navigation={navigation}
      />
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <PhotosField
          title={t('buildingForm.addPhoto')}
          noteText={t('buildingForm.photoNote')}
          stored={building?.images}
          setIds={ids => setValue('images', ids)}
          setLoading={setLoading}
        />
        <AppText role="heading" variation="h5">
          {t('buildingForm.buildingInfo')}
        </AppText>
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
        <LocationPicker
          state={[position.field.value, position.field.onChange]}
          error={position.fieldState.error}
          surroundings={community?.map}
        />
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
        <AppText role="heading" variation="h5">
          {t('buildingForm.documents')}
        </AppText>
        <AppText variation="smallText">{t('buildingForm.documentsText')}</AppText>
        <DocumentsField
          fileTag="building_documents"
          model_type="building"
          noteText={t('buildingForm.documentNote')}
          stored={building?.documents}
          setIds={ids => setValue('documents', ids)}
          setLoading={setLoading}
        />
      </KeyboardScrollView>
      <MainBottomButton
        title={t('common.save')}
        onPress={submit}
        disabled={isUploading}
        mainButtonLoading={save.isPending}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  content: { gap: rV(16), paddingHorizontal: rS(20), paddingVertical: rV(16) },
});
