/*
 * Turns up to three handlers into the rows of a `ChoiceSheet`, keeping no state of its own. The
 * parent controls `visible` and is told through `setVisible` when the user dismisses the prompt.
 */
import { useTranslation } from 'react-i18next';
import { IMAGES } from '@/icons/images';
import { ChoiceSheet } from './ChoiceSheet';

type GalleryPromptModalProps = {
  openCamera?: () => void;
  openGallery?: () => void;
  pickAFile?: () => void;
  visible?: boolean;
  /**
   * Only ever called with false. Without it the cancel button has no effect.
   */
  setVisible?: (isVisible: boolean) => void;
  /**
   * Leaves out the file row; the two photo rows stay, whether or not they have handlers.
   */
  disableFilePicker?: boolean;
};

/** Camera, library or file. A choice leaves the prompt open: its handler closes it. */
export function GalleryPromptModal({
  openCamera,
  openGallery,
  pickAFile,
  visible = false,
  setVisible,
  disableFilePicker = false,
}: GalleryPromptModalProps) {
  const { t } = useTranslation();
  const photos = [
    { title: t('propertyDetails1.Takephoto'), picture: IMAGES.camera, onPress: openCamera },
    { title: t('propertyDetails1.Choosefromlibrary'), picture: IMAGES.image, onPress: openGallery },
  ];
  const file = { title: t('common.chooseFile'), picture: IMAGES.docs, onPress: pickAFile };
  return (
    <ChoiceSheet
      isVisible={visible}
      onClose={() => setVisible?.(false)}
      choices={disableFilePicker ? photos : [...photos, file]}
      cancelTitle={t('propertyDetails1.Cancel')}
    />
  );
}
