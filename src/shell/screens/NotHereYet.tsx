/*
 * Draws a header and one centred line for whatever route it is mounted under, so a single
 * component serves many names. The route's name is also the translation key of the title, which
 * stays empty when there is no such key.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { Text } from '@/components/Text';
import { i18n } from '@/localization/i18n';

const text = { ar: 'هذه الصفحة ليست هنا بعد', en: 'This page is not here yet' };

/** Stands under the route names of rooms that are still to come. */
export default function NotHereYet() {
  const navigation = useNavigation();
  const { name } = useRoute();
  // Index 0 means the navigator stands on its first route; a missing state counts as not being
  // there.
  const isTabRoot = navigation.getState()?.index === 0;
  return (
    <SafeView>
      <Header
        navigation={navigation}
        tabs={isTabRoot}
        name={i18n.exists(name) ? i18n.t(name as 'OffersTab') : ''}
      />
      <View testID={name} style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
        <Text>{text[i18n.language as 'ar' | 'en']}</Text>
      </View>
    </SafeView>
  );
}
