/*
 * Maps names to sample elements of three shell views; the two whole-screen ones get a parent of
 * fixed height, because they stretch to fill it.
 */
import { View } from 'react-native';
import { HP } from '@/core/theme/scale';
import ErrorComponent from './screens/ErrorComponent';
import Maintenance from './screens/Maintenance';
import { UpdatePrompt } from './UpdatePrompt';

const window = { height: HP(95) };

export default {
  Maintenance: (
    <View style={window}>
      <Maintenance />
    </View>
  ),
  ErrorComponent: (
    <View style={window}>
      <ErrorComponent resetError={() => {}} />
    </View>
  ),
  UpdatePrompt: <UpdatePrompt storeUrl="https://store.kivo.example" />,
};
