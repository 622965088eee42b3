import png from '@assets/drawings/VoraStaticLoginImage.json';
import type { SvgProps } from 'react-native-svg';
import { Bitmap } from './illustrationsBitmap';

/** The brand's logo in light letters, for dark grounds. */
export const VoraStaticLoginImage = (props: SvgProps) => (
  <Bitmap width={242} height={166} {...props} png={png} pixels={[484, 332]} box={[242, 166]} />
);
