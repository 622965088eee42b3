/*
 * Shows the entry menu of the service settings, leading to the categories, the flows and, where
 * the configuration allows it, the service providers.
 */
import { useTranslation } from 'react-i18next';
import { MenuItem } from '@/accounts/components/MenuItem';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import BrandConfig from '@/core/config/tenant';
import type { ScreenProps } from '@/core/navigation';

/**
 * Worked out once when the module loads, so it does not change while the app runs. Both conditions
 * must hold: the base URL contains "dev" and the provider setting is enabled. With either one
 * missing, the third menu entry is not rendered.
 */
const hasProviders = BrandConfig.baseURL.includes('dev') && BrandConfig.enableServiceProviderSettings;

export default function ServiceSettingsList({ navigation }: ScreenProps<'ServiceSettingsList'>) {
  const { t } = useTranslation();
  return (
    <SafeView>
      <Header name={t('settings.serviceSettings')} navigation={navigation} />
      <MenuItem
        text={t('common.serviceCategories')}
        onPress={() => navigation.navigate('ServiceCategoriesList')}
      />
      <MenuItem text={t('common.serviceFlow')} onPress={() => navigation.navigate('ServiceFlowList')} />
      {hasProviders && (
        <MenuItem
          text={t('settings.serviceProviderSettings')}
          onPress={() => navigation.navigate('ServicesProvidersSettings')}
        />
      )}
    </SafeView>
  );
}
