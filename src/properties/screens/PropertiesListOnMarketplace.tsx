import { zodResolver } from '@hookform/resolvers/zod';
import { useController, useForm } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { AppText } from '@/components/text/AppText';
import { QuickDisclaimerSection } from '@/components/text/Disclaimer';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { TickInCircle } from '@/icons/general';
import { FeaturesAndAmenitiesSelection } from '../components/Amenities';
import { areUploading, FilesField } from '../components/FilesField';
import { FormHeading, FormPage } from '../components/FormPage';
import { RadioField } from '../components/RadioField';
import { TopIconWithTitleAndSubAndTwoButtons } from '../components/TopIconWithTitleAndSubAndTwoButtons';
import { tellInvalid } from '../components/tellInvalid';
import {
  AddingUnitListingValidationSchema,
  type ListingValues,
  listingBody,
  listingDefaultValues,
  useAddOrUpdateMarketPlaceInUnit,
} from '../data/marketplaceListing';
import { AmountType, calculateTotalAmount } from '../data/unitPrices';

/** Puts a unit on the marketplace, for rent or for sale. */
export default function PropertiesListOnMarketplace({
  route: { params },
  navigation,
}: ScreenProps<'PropertiesListOnMarketplace'>) {
  const { t } = useTranslation();
  const { t: market } = useTranslation('market');
  const unit = params?.unitData;
  const netArea = Number(unit?.net_area ?? 0);
  const offered = unit?.features ?? [];

  const form = useForm<ListingValues>({
    defaultValues: listingDefaultValues(unit),
    resolver: zodResolver(AddingUnitListingValidationSchema(t)),
  });
  const { control, handleSubmit, watch } = form;
  const list = useAddOrUpdateMarketPlaceInUnit();
  const features = useController({ control, name: 'features' }).field;
  const { amount_type, value, tax_rate, listing_type, floor_plans } = watch();
  const total =
    value && tax_rate
      ? calculateTotalAmount({ amountType: amount_type, priceAmount: value, taxRate: tax_rate, netArea })
      : 0;

  const save = handleSubmit(
    values => list.mutate({ body: listingBody(params?.unitID, values, offered) }),
    tellInvalid,
  );
  const showOnMarketplace = () => {
    navigation.goBack();
    navigation.navigate('MarketStack', { screen: 'PropertyDetailsScreen', params: { id: params?.unitID } });
  };

  const amount = (name: 'value' | 'tax_rate' | 'deposit', title: string, placeholder: string) => (
    <IconTextInputController
      control={control}
      name={name}
      title={`${title}*`}
      placeholder={placeholder}
      textInputProps={{ keyboardType: 'numeric' }}
    />
  );

  return (
    <SafeView>
      <MainHeader title={t('listUnit')} />
      <FormPage onSave={save} isSaving={list.isPending} disabled={areUploading([floor_plans])}>
        <FormHeading title={t('reviewListing')} />
        <AppText variation="smallText" style={styles.notice}>
          {market('reviewListingNotes')}
        </AppText>
        <RadioField
          control={control}
          name="listing_type"
          label={`${t('listingType')}*`}
          options={['rent', 'sale']}
        />
        <RadioField
          control={control}
          name="amount_type"
          label={`${t('salesPriceBasis')}*`}
          options={[AmountType.TOTAL, AmountType.SQM]}
          disabledOption={!netArea && AmountType.SQM}
        />
        {amount('value', t('unitForm.enterValue'), t('sar'))}
        {amount('tax_rate', t('unitForm.applicableTax'), '0%')}
        <QuickDisclaimerSection
          item={{
            label: t(listing_type === 'sale' ? 'unitForm.totalSale' : 'unitForm.totalRental'),
            placeholder: `${total || 0} ${t('sar')}`,
          }}
        />
        {amount('deposit', t('unitForm.bookingDeposit'), t('sar'))}
        <FormHeading title={t('description')} />
        <IconTextInputController
          control={control}
          name="description"
          isMultiline
          disabledTitle
          placeholder={t('writeADescription')}
        />
        <FormHeading title={t('unitForm.floorPlans')} />
        <FilesField
          control={control}
          name="floor_plans"
          kind="floorPlans"
          title={t('unitForm.uploadFloorPlans')}
        />
        <FormHeading title={t('featureAmenitites')} />
        <FeaturesAndAmenitiesSelection
          featuresAndAmenitiesData={offered}
          selectedValues={features.value}
          setValue={features.onChange}
        />
      </FormPage>
      <CustomAlert visible={list.isSuccess}>
        <TopIconWithTitleAndSubAndTwoButtons
          icon={<TickInCircle />}
          title={t('unitListSuccessful!')}
          subTitle={t('unitListSuccessfulSub')}
          confirmButtonTitle={t('done')}
          secondButtonTitle={t('viewOnMarketplace')}
          mainButtonStyle={styles.done}
          onMainButtonPress={navigation.goBack}
          onSecondButtonPress={showOnMarketplace}
        />
      </CustomAlert>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  notice: {
    padding: rS(12),
    borderRadius: 8,
    color: KivoColors.kivo_system_warning_darker,
    backgroundColor: KivoColors.kivo_system_warning_lighter,
  },
  done: { backgroundColor: KivoColors.kivo_system_success_main },
});
