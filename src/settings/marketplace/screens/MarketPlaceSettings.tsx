import { useTranslation } from 'react-i18next';
import { MenuItem } from '@/accounts/components/MenuItem';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';

const rows = [
  ['bankDetailsTitle', 'MarketPlaceBankDetails'],
  ['visitSettingsTitle', 'MarketPlaceVisitsSettings'],
] as const;

export default function MarketPlaceSettings({ navigation }: ScreenProps<'MarketPlaceSettings'>) {
  const { t } = useTranslation();
  return (
    <SafeView>
      <Header name={t('settings.marketplaceSettings')} navigation={navigation} />
      {rows.map(([title, route]) => (
        <MenuItem
          key={route}
          text={t(title)}
          arrowColor={KivoColors.black}
          onPress={() => navigation.navigate(route)}
        />
      ))}
    </SafeView>
  );
}
