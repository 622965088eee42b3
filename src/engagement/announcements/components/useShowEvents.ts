import { StackActions, useNavigation } from '@react-navigation/native';
import { navigateToScreen } from '@/core/navigation';

/** Leaves the screen for the list of events: the one that it was opened from, or a new one in its place. */
export function useShowEvents() {
  const navigation = useNavigation();
  return () => {
    const params = { screen: 'EventCalendar' } as const;
    if (navigation.getState()?.routeNames.includes('EventCalendarStack')) {
      navigation.dispatch(StackActions.popTo('EventCalendarStack', params));
      return;
    }
    // In a stack without the list, the one around it would give up all the tabs for it.
    const isInFront = navigation.isFocused();
    navigation.goBack();
    if (isInFront) navigateToScreen('EventCalendarStack', params);
  };
}
