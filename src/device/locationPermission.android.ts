import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { Alert, type Rationale } from 'react-native';

const agreesTo = ({ title, message, buttonNeutral, buttonNegative, buttonPositive }: Rationale) =>
  new Promise<boolean>(resolve =>
    Alert.alert(title, message, [
      { text: buttonNeutral, onPress: () => resolve(false) },
      { text: buttonNegative, onPress: () => resolve(false) },
      { text: buttonPositive, onPress: () => resolve(true) },
    ]),
  );

/** Asks for the precise and the approximate location together; either is enough. */
export async function askForLocation(rationale: Rationale) {
  const { granted, status, canAskAgain } = await getForegroundPermissionsAsync();
  if (granted) return true;
  // Who has refused once is told why before he is asked again.
  if (status === 'denied' && canAskAgain && !(await agreesTo(rationale))) return false;
  return (await requestForegroundPermissionsAsync()).granted;
}
