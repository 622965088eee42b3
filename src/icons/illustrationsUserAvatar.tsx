import png from '@assets/drawings/UserAvatar.json';
import type { SvgProps } from 'react-native-svg';
import { rS } from '@/core/theme/scale';
import { Bitmap } from './illustrationsBitmap';

/** The picture of a user who has none, in a circle. */
export const UserAvatar = (props: SvgProps) => (
  <Bitmap width={rS(28)} height={rS(28)} {...props} png={png} pixels={[340, 340]} box={[100, 100]} rx={50} />
);
