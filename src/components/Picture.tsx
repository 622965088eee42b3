import { Image, type ImageProps } from 'expo-image';

export type PictureProps = ImageProps;

/** A picture that is fetched or that moves. Screen readers say its `alt`; without one it is decoration. */
export const Picture = ({ alt = '', ...props }: PictureProps) => (
  <Image accessible={alt !== ''} accessibilityLabel={alt} {...props} />
);
