import { Linking } from 'react-native';

export const initialLink = () => Linking.getInitialURL();

export function onLink(handler: (link: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => handler(url));
  return () => subscription.remove();
}
