import { requestForegroundPermissionsAsync } from 'expo-location';
import type { Rationale } from 'react-native';

/** Why the application asks, for Android; other systems tell it themselves. */
export async function askForLocation(_rationale: Rationale) {
  return (await requestForegroundPermissionsAsync()).granted;
}
