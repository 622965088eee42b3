import { navigateToScreen } from '@/core/navigation';
import type { PropertiesKind } from '../data/propertiesList';

/** Goes to the list that shows what was added. Its tab may not have been opened yet. */
export const showPropertiesList = (activeTab: PropertiesKind) =>
  navigateToScreen('propertiesTab', { screen: 'PropertiesList', params: { activeTab }, pop: true });
