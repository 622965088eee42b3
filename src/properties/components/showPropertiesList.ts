import type { ScreenProps } from '@/core/navigation';
import type { PropertiesKind } from '../data/propertiesList';

type Form = 'PropertiesAddCommunity' | 'PropertiesAddBuilding' | 'PropertiesAddUnit';

/** Leaves a form for the list that shows what was added. Its tab may not have been opened yet. */
export const showPropertiesList = (
  navigation: Pick<ScreenProps<Form>['navigation'], 'popTo'>,
  activeTab: PropertiesKind,
) =>
  navigation.popTo('Tabs', {
    screen: 'propertiesTab',
    params: { screen: 'PropertiesList', params: { activeTab }, pop: true },
  });
