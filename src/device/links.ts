import { initial } from 'expo-quick-actions';
import { Linking } from 'react-native';

/** The link that started the application, or that of the home-screen shortcut that did. */
export const initialLink = async () => {
  const chosen = initial?.params?.link;
  return typeof chosen === 'string' ? chosen : Linking.getInitialURL();
};

export function onLink(handler: (link: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => handler(url));
  return () => subscription.remove();
}
