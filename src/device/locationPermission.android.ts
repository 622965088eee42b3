import { PermissionsAndroid, type Rationale } from 'react-native';

export async function askForLocation(rationale: Rationale) {
  const { ACCESS_FINE_LOCATION } = PermissionsAndroid.PERMISSIONS;
  return (await PermissionsAndroid.request(ACCESS_FINE_LOCATION, rationale)) === 'granted';
}
