/*
 * Offers a menu with one entry per service flow and opens the same details screen for each. A
 * constant table supplies both the label and the route params.
 */
import { useTranslation } from 'react-i18next';
import { MenuItem } from '@/accounts/components/MenuItem';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import type { ScreenProps } from '@/core/navigation';
import { SERVICE_CATEGORIES } from '@/requests/data/categories';

/**
 * Everything except title is passed on as route params, so a property added here travels to the
 * details screen. The const assertion keeps flow as a literal type; the spelling of its values has
 * to match what the route type accepts.
 */
const flows = [
  { title: 'settings.homeServices', categoryID: SERVICE_CATEGORIES.HOME_SERVICE.id, flow: 'HOME' },
  {
    title: 'settings.neighbourhoodServices',
    categoryID: SERVICE_CATEGORIES.NEIGHBOURHOOD.id,
    flow: 'NEIBOURHOOD',
  },
] as const;

export default function ServiceFlowList({ navigation }: ScreenProps<'ServiceFlowList'>) {
  const { t } = useTranslation();
  return (
    <SafeView>
      <Header name={t('settings.serviceFlowSettings')} navigation={navigation} />
      {flows.map(({ title, ...params }) => (
        <MenuItem
          key={title}
          text={t(title)}
          onPress={() => navigation.navigate('ServiceFlowDetails', params)}
        />
      ))}
    </SafeView>
  );
}
