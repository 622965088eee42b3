/*
 * Supplies examples of the map picker and of the address card under three names. The picker
 * example runs in a navigation container of its own, where a small calling screen opens the map
 * and prints its own params as JSON. What the map hands back arrives in those params, so the
 * exchange can be read on the screen. The two cards are ready elements fed with the same sample
 * place.
 */
import {
  NavigationContainer,
  NavigationIndependentTree,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { View } from 'react-native';
import { DropDownAlert } from '@/components/alerts/DropDownAlert';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { defineRoutes } from '@/core/navigation';
import { IS_RTL } from '@/core/theme/scale';
import type { MapPosition } from '@/data/position';
import { LocationMap } from './LocationMap';

const position: MapPosition = {
  latitude: 24.7617,
  longitude: 46.6402,
  latitudeDelta: 0.02,
  longitudeDelta: 0.0092,
  formattedAddress: '7210 King Fahd Road, Al Aqiq, Riyadh 13519, Saudi Arabia',
  districtName: 'Al Aqiq, Riyadh',
  mapsLink: 'https://www.google.com/maps/search/?api=1&query=24.7617,46.6402',
  place_id: 'aqiq',
};

const Stack = createNativeStackNavigator();
const { GoogleMap } = defineRoutes({ GoogleMap: () => import('./GoogleMap') });

function Caller() {
  const navigation = useNavigation();
  const params = useRoute().params as { position?: MapPosition; kept?: string } | undefined;
  // Without a location the map opens with nothing stored. The buttons call this from arrows,
  // because a press event passed straight on would count as the location.
  const open = (location?: MapPosition) =>
    navigation.navigate('GoogleMap', {
      prevScreenName: 'Caller',
      location,
      prevScreenState: { kept: 'yes' },
    });
  return (
    <View style={{ gap: 12, padding: 12 }}>
      <MainButton variation="textSolid" title="Choose" onPress={() => open()} />
      <MainButton variation="textFill" title="Change" onPress={() => open(position)} />
      <AppText>{JSON.stringify(params, null, 1)}</AppText>
    </View>
  );
}

/**
 * The independent tree lets this container stand inside another one, which React Navigation
 * otherwise refuses.
 */
const Picker = () => (
  <View style={{ height: 760, margin: -12 }}>
    <NavigationIndependentTree>
      <NavigationContainer direction={IS_RTL ? 'rtl' : 'ltr'} documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Caller" component={Caller} initialParams={{ own: 1 }} />
          <Stack.Screen name="GoogleMap" component={GoogleMap} />
        </Stack.Navigator>
      </NavigationContainer>
    </NavigationIndependentTree>
    <DropDownAlert />
  </View>
);

/**
 * The empty district name of the last card makes it show "--" instead.
 */
export default {
  picker: Picker,
  card: <LocationMap position={position} shouldRerender />,
  'directions only': <LocationMap position={{ ...position, districtName: '' }} buttonGroup="directions" />,
};
