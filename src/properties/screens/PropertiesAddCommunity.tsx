import { zodResolver } from '@hookform/resolvers/zod';
import { useController, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInput';
import { LoadFailed } from '@/components/lists/Loaded';
import { AppText } from '@/components/text/AppText';
import { markFields } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { rS, rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { FeaturesAndAmenitiesSelection } from '../components/Amenities';
import { DropDownField } from '../components/DropDownField';
import { DocumentsField, PhotosField, useUploads } from '../components/FileFields';
import { LocationPicker } from '../components/LocationPicker';
import { MainBottomButton } from '../components/MainBottomButton';
import { showPropertiesList } from '../components/showPropertiesList';
import { tellInvalid } from '../components/tellInvalid';
import {
  AddCommunitySchema,
  type CommunityFormValues,
  communityDefaultValues,
  usePropertyCities,
  usePropertyCountriesAndCurrencies,
  usePropertyDistricts,
} from '../data/communityForm';
import { useSaveCommunityOrBuilding } from '../data/communityOrBuilding';

/** Adds a community, or changes one. */
export default function PropertiesAddCommunity({
  route: { params },
  navigation,
}: ScreenProps<'PropertiesAddCommunity'>) {
  const { t } = useTranslation();
  const community = params?.prevData;
  const save = useSaveCommunityOrBuilding('communities', community?.id);
  const { isUploading, setLoading } = useUploads();

  const { control, handleSubmit, setValue, setError, watch } = useForm<CommunityFormValues>({
    defaultValues: communityDefaultValues(community),
    resolver: zodResolver(AddCommunitySchema(t)),
  });
  const city = watch('city_id');
  const position = useController({ control, name: 'map' });
  const amenities = useController({ control, name: 'amenities' }).field;

  const lookups = usePropertyCountriesAndCurrencies();
  const cities = usePropertyCities();
  const districts = usePropertyDistricts(city);

  const submit = handleSubmit(
    values =>
      save.mutate(values, {
        onSuccess: () => (community ? navigation.goBack() : showPropertiesList('communities')),
        onError: failure =>
          markFields(failure, (name, error) => setError(name as keyof typeof values, error)),
      }),
    tellInvalid,
  );

  return (
    <SafeView>
      <Header
        name={t(community ? 'communityForm.editCommunity' : 'communityForm.addCommunity')}
        navigation={navigation}
      />
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <PhotosField
          title={t('communityForm.addPhoto')}
          stored={community?.images}
          setIds={ids => setValue('images', ids)}
          setLoading={setLoading}
        />
        <AppText role="heading" variation="h5">
          {t('communityForm.communityInfo')}
        </AppText>
        <IconTextInputController
          control={control}
          name="name"
          title={`${t('communityForm.communityName')}*`}
          placeholder={`${t('enter')} ${t('communityForm.communityName')}`}
        />
        <DropDownField
          control={control}
          name="currency_id"
          disabled
          title={`${t('communityForm.propertyCurrency')}*`}
          placeholder={t('communityForm.enterPropertyCurrency')}
          data={{ data: lookups.data?.currencies }}
        />
        <DropDownField
          control={control}
          name="country_id"
          disabled
          title={`${t('country')}*`}
          placeholder={t('communityForm.enterCountry')}
          data={{ data: lookups.data?.countries }}
        />
        <DropDownField
          control={control}
          name="city_id"
          title={`${t('city')}*`}
          placeholder={t('communityForm.selectCity')}
          data={{ data: cities.data }}
          isLoading={cities.isLoading}
          onChange={() => setValue('district_id', 0)}
        />
        <DropDownField
          key={city}
          control={control}
          name="district_id"
          disabled={city === 0}
          title={`${t('common.district')}*`}
          placeholder={t('communityForm.selectDistrict')}
          data={{ data: districts.data }}
          isLoading={districts.isLoading}
        />
        <LocationPicker
          title={`${t('location')}*`}
          state={[position.field.value, position.field.onChange]}
          error={position.fieldState.error}
        />
        <IconTextInputController
          control={control}
          name="description"
          isMultiline
          title={t('communityForm.aboutThisCommunity')}
          placeholder={t('writeADescription')}
        />
        <AppText role="heading" variation="h5">
          {t('communityForm.communityFeaturesAmenities')}
        </AppText>
        <FeaturesAndAmenitiesSelection
          featuresAndAmenitiesData={lookups.data?.amenities}
          selectedValues={amenities.value}
          setValue={amenities.onChange}
        />
        <AppText role="heading" variation="h5">
          {t('communityForm.documents')}
        </AppText>
        <AppText variation="smallText">{t('communityForm.documentsText')}</AppText>
        <DocumentsField
          fileTag="community_documents"
          model_type="community"
          stored={community?.documents}
          setIds={ids => setValue('documents', ids)}
          setLoading={setLoading}
        />
        {(lookups.isError || cities.isError || districts.isError) && (
          <LoadFailed
            onRetry={() => {
              for (const lookup of [lookups, cities, districts]) if (lookup.isError) void lookup.refetch();
            }}
          />
        )}
      </KeyboardScrollView>
      <MainBottomButton
        title={t('common.save')}
        onPress={submit}
        disabled={isUploading || !lookups.data}
        mainButtonLoading={save.isPending}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  content: { gap: rV(16), paddingHorizontal: rS(20), paddingVertical: rV(16) },
});
