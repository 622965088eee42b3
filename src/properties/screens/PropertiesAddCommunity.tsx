import { zodResolver } from '@hookform/resolvers/zod';
import { useController, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInput } from '@/components/inputs/IconTextInput';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { LoadFailed } from '@/components/lists/Loaded';
import { markFields } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { FeaturesAndAmenitiesSelection } from '../components/Amenities';
import { DropDownField } from '../components/DropDownField';
import { areUploading, FilesField } from '../components/FilesField';
import { FormHeading, FormPage } from '../components/FormPage';
import { LocationPicker } from '../components/LocationPicker';
import { showPropertiesList } from '../components/showPropertiesList';
import { tellInvalid } from '../components/tellInvalid';
import {
  AddCommunitySchema,
  communityBody,
  communityDefaultValues,
  usePropertyCities,
  usePropertyCountriesAndCurrencies,
  usePropertyDistricts,
} from '../data/communityForm';
import { useSaveCommunityOrBuilding } from '../data/communityOrBuilding';
import type { Named } from '../data/propertiesList';

/** Until a list is there, the field shows what the community has. */
const own = (place?: Named | null | false) => (place ? [place] : undefined);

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
  const { control, handleSubmit, setError, setValue, watch } = form;
  const save = useSaveCommunityOrBuilding('communities', community?.id);
  const city = watch('city_id');
  const amenities = useController({ control, name: 'amenities' }).field;

  const lookups = usePropertyCountriesAndCurrencies();
  const cities = usePropertyCities();
  const districts = usePropertyDistricts(city);
  const country = community?.country ?? lookups.data?.countries[0];
  const currency = community?.currency ?? lookups.data?.currencies[0];

  const submit = handleSubmit(
    values =>
      save.mutate({
        body: communityBody(values, country, currency),
        onSuccess: () => (community ? navigation.goBack() : showPropertiesList('communities')),
        onError: failure => markFields(failure, setError),
      }),
    tellInvalid,
  );

  return (
    <SafeView>
      <Header
        name={t(community ? 'communityForm.editCommunity' : 'communityForm.addCommunity')}
        navigation={navigation}
      />
      <FormPage
        onSave={submit}
        isSaving={save.isPending}
        disabled={areUploading(watch(['images', 'documents'])) || !lookups.data}
      >
        <FilesField control={control} name="images" kind="photos" title={t('communityForm.addPhoto')} />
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
        <DropDownField
          control={control}
          name="city_id"
          title={`${t('city')}*`}
          placeholder={t('communityForm.selectCity')}
          data={{ data: cities.data ?? own(community?.city) }}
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
          data={{ data: districts.data ?? own(city === community?.city?.id && community.district) }}
          isLoading={districts.isLoading}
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
          featuresAndAmenitiesData={lookups.data?.amenities}
          selectedValues={amenities.value}
          setValue={amenities.onChange}
        />
        <FormHeading title={t('communityForm.documents')} text={t('communityForm.documentsText')} />
        <FilesField
          control={control}
          name="documents"
          kind="documents"
          fileTag="community_documents"
          model_type="community"
        />
        {(lookups.isError || cities.isError || districts.isError) && (
          <LoadFailed
            onRetry={() => {
              for (const lookup of [lookups, cities, districts]) if (lookup.isError) void lookup.refetch();
            }}
          />
        )}
      </FormPage>
    </SafeView>
  );
}
