import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { BottomBar, evenly } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { FormHeading } from '@/components/forms/FormPage';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { RenderList } from '@/components/lists/RenderList';
import { PersonRow, Portrait } from '@/components/people/PersonRow';
import { PopUp } from '@/components/sheets/PopUp';
import { AppText } from '@/components/text/AppText';
import BrandConfig from '@/core/config/tenant';
import type { ScreenProps } from '@/core/navigation';
import { setSelectedServiceProviderData } from '@/core/store/legacy';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';
import {
  discountedPriceOf,
  type ProviderRecord,
  type ProviderServiceRecord,
  useGetServiceProvidersListData,
  useGetServiceProvidersServicesData,
} from '../data/providers';

const ownTeam: ProviderRecord = { id: 0, name: BrandConfig.appName };
const LOGO_SIZE = 35;

/** Who is to do the work: the company's own team, or an outside company with one of its services. */
export default function ServiceProviderList({ route, navigation }: ScreenProps<'ServiceProviderList'>) {
  const { t } = useTranslation();
  const { typeID, typeData } = route.params;
  const dispatch = useAppDispatch();
  const stored = useAppSelector(state => state.serviceProvider.selectedServiceProviderData);
  const [{ selectedCompanyID, selectedServiceID }, setChoice] = useState<typeof stored>({});
  const [showsServices, setShowsServices] = useState(false);
  const providers = useGetServiceProvidersListData(typeID);
  const services = useGetServiceProvidersServicesData(typeID, selectedCompanyID);

  const close = () => setShowsServices(false);
  // A service is stored only together with its own company.
  function keep() {
    if (!navigation.isFocused()) return;
    dispatch(setSelectedServiceProviderData({ ...stored, selectedCompanyID, selectedServiceID }));
    close();
    navigation.goBack();
  }

  return (
    <SafeView>
      <Header name={t('serviceProviders')} navigation={navigation} />
      <View style={styles.heading}>
        <FormHeading title={t('selectServiceProvider')} text={t('selectServiceProviderText')} />
      </View>
      <RenderList
        data={[ownTeam, ...(providers.data ?? [])]}
        keyExtractor={({ id }) => String(id)}
        loading={providers.isLoading}
        {...(providers.isError && { ListFooterComponent: <LoadFailedLine onRetry={providers.refetch} /> })}
        renderItem={({ item }) => (
          <PersonRow
            picture={
              item === ownTeam ? (
                <Image source={IMAGES.serviceProviderLogo} style={styles.logo} />
              ) : (
                <Portrait url={item.image} size={LOGO_SIZE} />
              )
            }
            title={[item.name || t('na'), Number(item.price) && item.price].filter(Boolean).join(' -  ')}
            subtitle={typeData?.name}
            choice={{ role: 'radio', checked: item.id === selectedCompanyID }}
            onPress={() => item.id !== selectedCompanyID && setChoice({ selectedCompanyID: item.id })}
          />
        )}
      />
      <MainBottomButton
        title={t('common.next')}
        onPress={() => (selectedCompanyID === ownTeam.id ? keep() : setShowsServices(true))}
      />
      <PopUp visible={showsServices} animationType="slide" hightSize={2.5} onRequestClose={close}>
        <View style={styles.sheetHeading}>
          <FormHeading title={t('selectServiceType')} text={t('selectServiceTypeText')} />
        </View>
        <EndlessList
          list={services}
          onRefresh={null}
          customBottomPadding={gutter}
          empty={{ type: 'noTypes', hasButton: false }}
          renderItem={({ item, index }) => (
            <Service
              service={item}
              place={index + 1}
              checked={item.id === selectedServiceID}
              onPress={() => setChoice({ selectedCompanyID, selectedServiceID: item.id })}
            />
          )}
        />
        <BottomBar isRow>
          <MainButton
            variation="textNoFill"
            title={t('common.cancel')}
            onPress={close}
            styleButton={evenly}
            styleTitle={styles.primary}
          />
          <MainButton
            variation="textSolid"
            title={t('common.add')}
            disabled={selectedServiceID === undefined}
            onPress={keep}
            styleButton={evenly}
          />
        </BottomBar>
      </PopUp>
    </SafeView>
  );
}

type ServiceProps = { service: ProviderServiceRecord; place: number; checked: boolean; onPress: () => void };

function Service({ service, place, checked, onPress }: ServiceProps) {
  const { t } = useTranslation();
  const percentage = Number(service.discount?.percentage) || 0;
  const inRiyals = (amount?: number | string | null) => `${amount ?? 0} ${t('sar')}`;
  return (
    <PersonRow
      picture={
        <View style={styles.badge}>
          <AppText variation="smallButton">{place}</AppText>
        </View>
      }
      choice={{ role: 'radio', checked }}
      onPress={onPress}
    >
      <View style={styles.prices}>
        <AppText variation="label">{`${service.name || t('na')} -`}</AppText>
        <AppText variation="label" style={percentage > 0 && styles.struck}>
          {inRiyals(service.price)}
        </AppText>
        {percentage > 0 && (
          <AppText variation="label" style={styles.primary}>
            {inRiyals(discountedPriceOf(service))}
          </AppText>
        )}
      </View>
      {percentage > 0 && (
        <AppText variation="caption" style={styles.primary}>{`${percentage}% ${t('off')}`}</AppText>
      )}
      <AppText variation="smallText">{service.description}</AppText>
    </PersonRow>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: rV(8), paddingHorizontal: gutter },
  logo: { width: LOGO_SIZE, height: LOGO_SIZE, borderRadius: LOGO_SIZE / 2, resizeMode: 'contain' },
  sheetHeading: { marginTop: -8, marginStart: gutter, marginEnd: rS(56) },
  badge: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: KivoColors.kivo_primary_10,
  },
  prices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 5 },
  struck: { textDecorationLine: 'line-through' },
  primary: { color: KivoColors.kivo_primary_main },
});
