import { zodResolver } from '@hookform/resolvers/zod';
import { useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { AppDropDownController } from '@/components/forms/AppDropDownController';
import { FormHeading, FormPage } from '@/components/forms/FormPage';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInput } from '@/components/inputs/IconTextInput';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import type { ScreenProps } from '@/core/navigation';
import { FeaturesAndAmenitiesSelection } from '../components/Amenities';
import { LocationPicker } from '../components/LocationPicker';
import { PropertyFilesField } from '../components/PropertyFilesField';
import { showPropertiesList } from '../components/showPropertiesList';
import {
  AddCommunitySchema,
  communityBody,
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
  const form = useForm({
    defaultValues: communityDefaultValues(community),
    resolver: zodResolver(AddCommunitySchema(t)),
  });
  const { control, setValue } = form;
  const save = useSaveCommunityOrBuilding('communities', community?.id);
  const city = useWatch({ control, name: 'city_id' });

  const lookups = usePropertyCountriesAndCurrencies();
  const cities = usePropertyCities();
  const districts = usePropertyDistricts(city);
  const country = community?.country ?? lookups.data?.countries?.[0];
  const currency = community?.currency ?? lookups.data?.currencies?.[0];

  const leave = () => (community ? navigation.goBack() : showPropertiesList(navigation, 'communities'));

  return (
    <SafeView>
      <Header
        name={t(community ? 'communityForm.editCommunity' : 'communityForm.addCommunity')}
        navigation={navigation}
      />
      <FormPage
        form={form}
        change={save}
        onSave={values => save.mutate({ body: communityBody(values, country, currency), onSuccess: leave })}
        disabled={!lookups.data}
      >
        <PropertyFilesField
          control={control}
          name="images"
          kind="photos"
          title={t('communityForm.addPhoto')}
        />
        <FormHeading title={t('communityForm.communityInfo')} />
        <IconTextInputController
          control={control}
          name="name"
          title={`${t('communityForm.communityName')}*`}
          placeholder={`${t('enter')} ${t('communityForm.communityName')}`}
        />
        <IconTextInput
          editable={false}
          title={`${t('communityForm.propertyCurrency')}*`}
          value={currency?.name ?? ''}
        />
        <IconTextInput editable={false} title={`${t('country')}*`} value={country?.name ?? ''} />
        {lookups.isError && !lookups.data && <LoadFailedLine onRetry={lookups.refetch} />}
        <AppDropDownController
          control={control}
          name="city_id"
          title={`${t('city')}*`}
          placeholder={t('communityForm.selectCity')}
          data={cities}
          stored={community?.city}
          onChange={() => setValue('district_id', 0)}
        />
        <AppDropDownController
          key={city}
          control={control}
          name="district_id"
          disabled={city === 0}
          title={`${t('common.district')}*`}
          placeholder={t('communityForm.selectDistrict')}
          data={districts}
          stored={community?.district}
        />
        <LocationPicker form={form} title={`${t('location')}*`} />
        <IconTextInputController
          control={control}
          name="description"
          isMultiline
          title={t('communityForm.aboutThisCommunity')}
          placeholder={t('writeADescription')}
        />
        <FormHeading title={t('communityForm.communityFeaturesAmenities')} />
        <FeaturesAndAmenitiesSelection
          control={control}
          name="amenities"
          featuresAndAmenitiesData={lookups.data?.amenities}
        />
        <FormHeading title={t('communityForm.documents')} text={t('communityForm.documentsText')} />
        <PropertyFilesField
          control={control}
          name="documents"
          kind="documents"
          fileTag="community_documents"
          model_type="community"
        />
      </FormPage>
    </SafeView>
  );
}
