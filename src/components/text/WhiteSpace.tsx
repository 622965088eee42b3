import { View } from 'react-native';
import { HP } from '@/core/theme/scale';

/** A gap of two per cent of the window's height times the variant. */
export const WhiteSpace = ({ variant }: { variant: number }) => (
  <View style={{ marginVertical: HP(1) * variant }} />
);
