import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Stands in a screen that was opened without what it needs, and leaves it. */
export function GoBack() {
  const navigation = useNavigation();
  useEffect(() => {
    if (navigation.canGoBack()) navigation.goBack();
  }, [navigation]);
  return null;
}
