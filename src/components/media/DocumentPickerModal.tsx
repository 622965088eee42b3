/*
 * Draws a pressable box that takes documents or photos, depending on `pickerType`. For documents a
 * press starts the document picker at once; for photos it opens a `ChoiceSheet` with camera and
 * library. Every route receives the same limits and hands its result to `setDocumentValue`. The
 * parent holds the files, and the only state kept here is whether the sheet is open.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { IS_IOS, rS, rV } from '@/core/theme/scale';
import type { PickedFile } from '@/data/heldFiles';
import { openCameraGlobalFunction, openGalleryGlobalFunction, pickDocuments } from '@/data/picking';
import { FILE_TYPE } from '@/device/documents';
import { IMAGES } from '@/icons/images';
import { ChoiceSheet } from './ChoiceSheet';

export type PickerType = 'images' | 'file';

/**
 * Translation keys, not finished texts. They apply when the matching prop is missing or empty.
 */
const defaultTexts = {
  images: { title: 'common.uploadPhoto', note: 'imageSpecs' },
  file: { title: 'uploadDocuments', note: 'uploadDocumentsMsg' },
} as const;

type DocumentPickerModalProps = {
  title?: string;
  subTitle?: string;
  noteTitle?: string;
  pickerType?: PickerType;
  /** What is held already; it counts toward the limit. */
  documentValue?: readonly unknown[] | null;
  /** Given the files that were picked; a camera's one photo comes alone unless `isRequests` is set. */
  setDocumentValue: (picked: PickedFile | PickedFile[]) => void;
  /** Content types of the documents on offer. */
  filesTypes?: string[];
  /**
   * Like `maxSize`, only handed on to the picking functions; nothing is counted or measured in
   * this component.
   */
  maxFiles?: number;
  maxSize?: number;
  /**
   * Concerns the library alone; the document picker and the camera are not given it.
   */
  pickMultiImages?: boolean;
  /**
   * Besides going to the camera function, it keeps the texts in the box while something is held.
   * Without it any `documentValue` but null or undefined, even an empty array, leaves only the
   * picture.
   */
  isRequests?: boolean;
  /**
   * A minimum, so longer texts can still make the box grow.
   */
  customHeight?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The dashed box that takes photos or documents. */
export function DocumentPickerModal({
  title,
  subTitle,
  noteTitle,
  pickerType = 'images',
  documentValue,
  setDocumentValue,
  filesTypes = [FILE_TYPE.PDF],
  maxFiles,
  maxSize,
  pickMultiImages,
  isRequests = false,
  customHeight = rV(180),
  containerStyle,
}: DocumentPickerModalProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const isFile = pickerType === 'file';
  const texts = defaultTexts[pickerType];
  const heading = title || t(texts.title);
  const limits = { documentValue, maxFiles, maxSize };

  // An empty result is dropped, so the parent is not called when nothing came back. What it does
  // receive is always an array here.
  async function attachFile() {
    const documents = await pickDocuments(filesTypes, true, limits);
    if (documents.length > 0) setDocumentValue(documents);
  }

  // `ChoiceSheet` does not close itself on a choice, so the camera function is handed the state
  // setter as `setShowModal`.
  const takePhoto = () =>
    openCameraGlobalFunction({ ...limits, setDocumentValue, isRequests, setShowModal: setIsOpen });

  const choosePhotos = () =>
    openGalleryGlobalFunction({
      ...limits,
      pickMultiImages,
      successCallback: setDocumentValue,
      // The library route closes the sheet through this callback, apart from the one that delivers
      // the photos.
      finallyCallback: () => setIsOpen(false),
    });

  return (
    <>
      <Pressable
        role="button"
        aria-label={heading}
        onPress={isFile ? attachFile : () => setIsOpen(true)}
        style={[styles.box, isFile && styles.fileBox, { minHeight: customHeight }, containerStyle]}
      >
        <Image source={IMAGES.uploadNew} style={styles.picture} />
        {(!documentValue || isRequests) && (
          <>
            <AppText variation="button_700" style={[styles.text, isFile && styles.fileTitle]}>
              {heading}
            </AppText>
            <AppText variation="smallText" style={styles.text}>
              {subTitle || t('newAnnouncement.clickToUpload')}
            </AppText>
            <AppText variation="caption" style={styles.text}>
              {(noteTitle || t(texts.note)).trim()}
            </AppText>
          </>
        )}
      </Pressable>
      <ChoiceSheet
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        choices={[
          { title: t('attachImage.takePhoto'), picture: IMAGES.camera, onPress: takePhoto },
          {
            title: t(IS_IOS ? 'attachImage.selectFromLibrary' : 'attachImage.selectFromGallery'),
            picture: IMAGES.image,
            onPress: choosePhotos,
          },
        ]}
        cancelTitle={t('common.cancel')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: rV(6),
    padding: rS(12),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_300,
    backgroundColor: KivoColors.kivo_secondary_10,
  },
  fileBox: { backgroundColor: KivoColors.white },
  picture: { width: rS(32), height: rS(32), resizeMode: 'contain' },
  text: { alignSelf: 'center', textAlign: 'center' },
  fileTitle: { color: KivoColors.kivo_text_primary },
});
