import { useTranslation } from 'react-i18next';
import { IS_IOS } from '@/core/theme/scale';
import { openCameraGlobalFunction, openGalleryGlobalFunction } from '@/data/picking';
import type { PickedImage } from '@/device/photos';
import { IMAGES } from '@/icons/images';
import { ChoiceSheet } from './ChoiceSheet';

type PhotoSourceSheetProps = {
  isVisible: boolean;
  /** Also called when the picker has ended, with or without a photo. */
  onClose: () => void;
  onPick: (photo: PickedImage) => void;
  /** The user crops the photo to this shape, in pixels. */
  crop?: { width: number; height: number };
  /** In place of the phone's own word for its photos. */
  galleryTitle?: string;
};

/** One photo from the camera or the library, for a form that sends it itself. */
export function PhotoSourceSheet({ isVisible, onClose, onPick, crop, galleryTitle }: PhotoSourceSheetProps) {
  const { t } = useTranslation();
  const options = { ...crop, cropping: Boolean(crop), compressImageQuality: 0.8, finallyCallback: onClose };
  return (
    <ChoiceSheet
      isVisible={isVisible}
      onClose={onClose}
      cancelTitle={t('common.cancel')}
      choices={[
        {
          title: t('attachImage.takePhoto'),
          picture: IMAGES.camera,
          onPress: () => openCameraGlobalFunction({ ...options, successCallback: onPick }),
        },
        {
          title:
            galleryTitle ?? t(IS_IOS ? 'attachImage.selectFromLibrary' : 'attachImage.selectFromGallery'),
          picture: IMAGES.image,
          onPress: () =>
            openGalleryGlobalFunction({ ...options, successCallback: ([photo]) => photo && onPick(photo) }),
        },
      ]}
    />
  );
}
