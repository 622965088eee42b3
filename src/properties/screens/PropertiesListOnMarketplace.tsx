import { zodResolver } from '@hookform/resolvers/zod';
import { type Control, useForm, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { FormHeading, FormPage } from '@/components/forms/FormPage';
import { RadioField } from '@/components/forms/RadioField';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { QuickDisclaimerSection } from '@/components/text/Disclaimer';
import { WarningView } from '@/components/text/WarningView';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { TickInCircle } from '@/icons/general';
import { FeaturesAndAmenitiesSelection } from '../components/Amenities';
import { PropertyFilesField } from '../components/PropertyFilesField';
import { TopIconWithTitleAndSubAndTwoButtons } from '../components/TopIconWithTitleAndSubAndTwoButtons';
import {
  AddingUnitListingValidationSchema,
  type ListingValues,
  listingBody,
  listingDefaultValues,
  useAddOrUpdateMarketPlaceInUnit,
} from '../data/marketplaceListing';
import { amountTypeOptions, calculateTotalAmount } from '../data/unitPrices';

/** Puts a unit on the marketplace, for rent or for sale. */
export default function PropertiesListOnMarketplace({
  route: { params },
  navigation,
}: ScreenProps<'PropertiesListOnMarketplace'>) {
  const { t } = useTranslation();
  const unit = params?.unitData;
  const netArea = Number(unit?.net_area ?? 0);
  const offered = unit?.features ?? [];

  const form = useForm<ListingValues>({
    defaultValues: listingDefaultValues(unit),
    resolver: zodResolver(AddingUnitListingValidationSchema(t)),
  });
  const { control } = form;
  const list = useAddOrUpdateMarketPlaceInUnit();

  const save = (values: ListingValues) => list.mutate({ body: listingBody(params?.unitID, values, offered) });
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
      <FormPage form={form} change={list} onSave={save} disabled={list.isSuccess}>
        <FormHeading title={t('reviewListing')} />
        <WarningView
          text="reviewListingNotes"
          color={KivoColors.kivo_system_warning_lighter}
          textColor={KivoColors.kivo_system_warning_darker}
        />
        <RadioField
          control={control}
          name="listing_type"
          title={`${t('listingType')}*`}
          options={(['rent', 'sale'] as const).map(value => ({ value, title: t(`unitForm.${value}`) }))}
        />
        <RadioField
          control={control}
          name="amount_type"
          title={`${t('salesPriceBasis')}*`}
          options={amountTypeOptions(t, netArea > 0)}
        />
        {amount('value', t('unitForm.enterValue'), t('sar'))}
        {amount('tax_rate', t('unitForm.applicableTax'), '0%')}
        <Total control={control} netArea={netArea} />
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
        <PropertyFilesField
          control={control}
          name="floor_plans"
          kind="floorPlans"
          title={t('unitForm.uploadFloorPlans')}
        />
        <FormHeading title={t('featureAmenitites')} />
        <FeaturesAndAmenitiesSelection control={control} name="features" featuresAndAmenitiesData={offered} />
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

function Total({ control, netArea }: { control: Control<ListingValues>; netArea: number }) {
  const { t } = useTranslation();
  const [listingType, amountType, priceAmount, taxRate] = useWatch({
    control,
    name: ['listing_type', 'amount_type', 'value', 'tax_rate'],
  });
  const total = priceAmount && taxRate && calculateTotalAmount({ amountType, priceAmount, taxRate, netArea });
  return (
    <QuickDisclaimerSection
      item={{
        label: t(listingType === 'sale' ? 'unitForm.totalSale' : 'unitForm.totalRental'),
        placeholder: `${total || 0} ${t('sar')}`,
      }}
    />
  );
}

const styles = StyleSheet.create({
  done: { backgroundColor: KivoColors.kivo_system_success_main },
});
