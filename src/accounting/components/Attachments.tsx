/*
 * Shows the files that a form holds as tiles, with a sheet to add more from the camera, the
 * gallery or the documents, and a slider to view the pictures. The list belongs to the caller;
 * here are only the open sheet and the viewed picture. Changes go through functions of the held
 * list, so a picker that answers late adds to what is there by then.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { ChoiceSheet } from '@/components/media/ChoiceSheet';
import { ImageSlider } from '@/components/media/ImageSlider';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { AlertHelper, alertsSoFar } from '@/core/alerts';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import type { PickedFile } from '@/data/heldFiles';
import { nameOf, openCameraGlobalFunction, openGalleryGlobalFunction, pickDocuments } from '@/data/picking';
import { icon } from '@/icons/Drawing';
import { FileIcon, PlusIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import { UploadBox } from './formParts';

/** Documents count towards them, but have no limit themselves. */
const MOST_PHOTOS = 5;

const DeleteMark = icon({ size: [16, 16], ink: 'white', draw: 'trash' });

const addressOf = (file: PickedFile) => ('uri' in file ? file.uri : file.path);
/**
 * An entry without `uri` has a `path` and counts as a picture. One with `uri` goes by its type:
 * 'image/png' is a picture, 'application/pdf' is not.
 */
const isPicture = (file: PickedFile) => !('uri' in file) || file.type.includes('image');

type Props = {
  /**
   * The held files and their setter, which must accept a function as React's own does.
   */
  state: [PickedFile[], (change: (files: PickedFile[]) => PickedFile[]) => void];
  /** Of the documents on offer. */
  fileTypes: string[];
};

/** Photos and documents that stay on the phone until their record is stored. */
export function Attachments({ state: [files, setFiles], fileTypes }: Props) {
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  // The file itself; while it is undefined the slider stays closed.
  const [viewed, setViewed] = useState<PickedFile>();
  // The slider counts in this list, not in `files`: with a PDF and then two photos held, the
  // second photo is 2 there but 1 here.
  const pictures = files.filter(isPicture);

  const attachMedia = () => setIsChoosing(true);
  const close = () => setIsChoosing(false);
  // concat takes a single file or an array alike.
  const add = (picked: PickedFile | PickedFile[]) => setFiles(held => held.concat(picked));

  // Both ways to a photo share the limit and the callbacks. `more` is spread first, so it can't
  // override them.
  function addPhotos(open: typeof openCameraGlobalFunction | typeof openGalleryGlobalFunction, more = {}) {
    // Three files held, documents among them, leave room for two photos. Documents have no limit,
    // so this can fall below zero: seven files give -2. Hence the test for more than zero, and the
    // plain 0 in the message.
    const maxFiles = MOST_PHOTOS - files.length;
    if (maxFiles > 0) {
      return open({
        ...more,
        maxFiles,
        compressImageQuality: 0.8,
        successCallback: add,
        finallyCallback: close,
      });
    }
    AlertHelper.showError(`${t('reachedMaxNumberOfFiles')}: 0`);
    close();
  }

  // Unlike photos, documents are added without a look at how many are held.
  async function attachFile() {
    // Counted before the picker opens: a higher count afterwards means that an alert came up
    // meanwhile, and then the sheet closes even without a file.
    const alerts = alertsSoFar();
    const picked = await pickDocuments(fileTypes, true, {});
    add(picked);
    // Who has only changed his mind may want a photo instead.
    if (picked.length > 0 || alertsSoFar() > alerts) close();
  }

  return (
    <>
      {files.length === 0 ? (
        <UploadBox onPress={attachMedia} />
      ) : (
        <View style={styles.tiles}>
          {files.map((file, index) => (
            <Thumbnail
              // biome-ignore lint/suspicious/noArrayIndexKey: the same file may be picked twice
              key={index}
              file={file}
              onPress={() => setViewed(file)}
              onDelete={() => setFiles(held => held.filter(other => other !== file))}
            />
          ))}
          <Pressable
            role="button"
            aria-label={t('recordTransaction.upload')}
            onPress={attachMedia}
            style={styles.tile}
          >
            <PlusIcon width={24} height={24} fill={KivoColors.kivo_grey_600} />
          </Pressable>
        </View>
      )}
      <ChoiceSheet
        isVisible={isChoosing}
        onClose={close}
        cancelTitle={t('common.cancel')}
        choices={[
          {
            title: t('attachImage.takePhoto'),
            picture: IMAGES.camera,
            onPress: () => addPhotos(openCameraGlobalFunction),
          },
          {
            title: t('attachImage.selectFromGallery'),
            picture: IMAGES.image,
            onPress: () => addPhotos(openGalleryGlobalFunction, { pickMultiImages: true }),
          },
          { title: t('attachImage.addFile'), picture: IMAGES.newFile, onPress: attachFile },
        ]}
      />
      <ImageSlider
        media={pictures.map(file => ({ uri: addressOf(file) }))}
        imageIndex={viewed && pictures.indexOf(viewed)}
        isModalVisible={viewed !== undefined}
        setIsModalVisible={() => setViewed(undefined)}
      />
    </>
  );
}

type ThumbnailProps = { file: PickedFile; onPress: () => void; onDelete: () => void };

/**
 * Only a picture can be pressed to view it; a document shows its icon and name. The delete button
 * stands beside the tile and not in it, because the tile hides what overflows and would cut off a
 * badge that sticks out by 7.
 */
function Thumbnail({ file, onPress, onDelete }: ThumbnailProps) {
  const { t } = useTranslation();
  const name = nameOf(file);
  return (
    <View>
      {isPicture(file) ? (
        <Pressable role="button" aria-label={name} onPress={onPress} style={styles.tile}>
          <Picture source={addressOf(file)} contentFit="cover" style={StyleSheet.absoluteFill} />
        </Pressable>
      ) : (
        <View style={styles.tile}>
          <FileIcon />
          <AppText variation="caption" numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
            {name}
          </AppText>
        </View>
      )}
      <Pressable
        role="button"
        aria-label={`${t('common.delete')} ${name}`}
        hitSlop={9}
        onPress={onDelete}
        style={styles.badge}
      >
        <DeleteMark />
      </Pressable>
    </View>
  );
}

/**
 * Without `as const` the values would widen to string, which the style types refuse.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The badge measures 26, and its hitSlop of 9 on each side gives the finger 44.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: rS(12) },
  tile: {
    ...centred,
    width: 70,
    height: 70,
    gap: 4,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#eeeeee',
  },
  name: { alignSelf: 'center', maxWidth: 62 },
  badge: {
    ...centred,
    position: 'absolute',
    top: -7,
    end: -7,
    width: 26,
    height: 26,
    borderRadius: 13,
    backgroundColor: '#f56767',
  },
});
