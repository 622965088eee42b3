import { Image, type ImageProps } from 'expo-image';

export type PictureProps = ImageProps;

/** A picture that is fetched or that moves. Screen readers say its `alt`; without one it is decoration. */
export const Picture = ({ alt = '', ...props }: PictureProps) => (
  <Image
    // Else a phone shows the old picture until the new one has arrived.
    recyclingKey={typeof props.source === 'string' ? props.source : undefined}
    accessible={alt !== ''}
    accessibilityLabel={alt}
    {...props}
  />
);

/** Deletes the fetched pictures that the phone has kept to show them again. */
export const deleteKeptPictures = () => Image.clearDiskCache();
