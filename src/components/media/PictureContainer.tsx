/*
 * Draws one file of a list as a square tile, in one of two forms chosen by `isStored`. A file
 * still being sent shows a loader, a progress bar and a cancel badge; a stored one shows its
 * picture or a paper icon, its name and a delete badge. The list, the sending and the deleting
 * belong to the parent. The tile itself remembers only that a removal is running or that its
 * picture could not be loaded.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { Loader } from '@/components/lists/Loader';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { type HeldFile, isStored } from '@/data/heldFiles';
import { nameOf } from '@/data/picking';
import { icon } from '@/icons/Drawing';
import { PaperIcon } from '@/icons/menu';
import { AppImage } from './AppImage';
import type { PickerType } from './DocumentPickerModal';

const DeleteMark = icon({ size: [16, 16], ink: 'white', draw: 'trash' });
const CancelMark = icon({ size: [16, 16], ink: KivoColors.kivo_text_primary, draw: 'x' });

type PictureContainerProps = {
  /** Which of the held files the tile shows. */
  idx: number;
  media: HeldFile[];
  /**
   * Receives the id of the stored file and its place in `media`. If it returns a promise, the tile
   * shows as loading until that resolves.
   */
  onRemoveHandler?: (id: number, idx: number) => Promise<void> | void;
  pickerType?: PickerType;
  /** How much of the file has been sent, from 0 to 1. */
  progress?: number;
  /**
   * Offered only while the file is not stored yet; afterwards the badge deletes instead.
   */
  onCancel?: () => void;
};

/** A held file: on its way to the platform, or stored there. */
export function PictureContainer({
  idx,
  media,
  onRemoveHandler,
  pickerType,
  progress = 0,
  onCancel,
}: PictureContainerProps) {
  const { t } = useTranslation();
  const [isRemoving, setIsRemoving] = useState(false);
  const [isUnreadable, setIsUnreadable] = useState(false);
  const file = media[idx];
  // An index past the end of the list, as after a removal, draws nothing. The hooks come first so
  // that their order does not depend on it.
  if (!file) return null;

  // `progress` is a fraction: 0.42 makes the bar 42% wide and is announced as 42. Everything below
  // this branch deals with stored files, whose id `remove` needs.
  if (!isStored(file)) {
    return (
      <View style={styles.tile}>
        <Loader isLoading />
        <View
          role="progressbar"
          aria-label={nameOf(file)}
          aria-valuenow={Math.round(progress * 100)}
          style={[styles.progress, { width: `${progress * 100}%` }]}
        />
        <Badge label={`${t('common.cancel')} ${nameOf(file)}`} onPress={onCancel} />
      </View>
    );
  }

  // The flag surrounds the wait, so the loader covers the whole removal. Taking the tile away is
  // left to the parent, through a new `media`.
  async function remove({ id }: { id: number }) {
    setIsRemoving(true);
    await onRemoveHandler?.(id, idx);
    setIsRemoving(false);
  }

  // Unless the type is `file`, everything is treated as a picture. With `file`, only addresses
  // ending in .svg or .webp are: `logo.svg` is drawn, `plan.pdf` gets the paper icon.
  const isPicture = pickerType !== 'file' || /\.(svg|webp)$/.test(file.url ?? '');
  // Pictures and named files use the upper 70% of the tile, which leaves room for the caption;
  // only a document without a name fills the full height.
  return (
    <View style={styles.tile}>
      <Loader isLoading={isRemoving}>
        <View style={[styles.content, (isPicture || file.name) && styles.upperPart]}>
          {isUnreadable ? (
            <AppText variation="caption" style={styles.words}>
              {t('documentPicker.unreadable')}
            </AppText>
          ) : isPicture ? (
            <AppImage source={file.url} imageProps={{ onError: () => setIsUnreadable(true) }} />
          ) : (
            <View style={styles.document}>
              <PaperIcon width={rS(32)} height={rS(32)} />
            </View>
          )}
        </View>
        {!!file.name && (
          <AppText variation="web_caption" numberOfLines={1} ellipsizeMode="middle" style={styles.caption}>
            {file.name}
          </AppText>
        )}
        <Badge
          isDeleting
          label={`${t('common.delete')} ${file.name ?? idx + 1}`}
          onPress={() => remove(file)}
        />
      </Loader>
    </View>
  );
}

/**
 * `isDeleting` picks the look of the delete badge, its colour and its trash mark. It does not mean
 * that a removal is under way.
 */
type BadgeProps = { label: string; isDeleting?: boolean; onPress?: () => void };

/**
 * The badge is 26 wide, and the slop of 9 on each side brings the touch area to 44.
 */
const Badge = ({ label, isDeleting, onPress }: BadgeProps) => (
  <Pressable
    role="button"
    aria-label={label}
    hitSlop={9}
    onPress={onPress}
    style={[styles.badge, isDeleting && styles.deletingBadge]}
  >
    {isDeleting ? <DeleteMark /> : <CancelMark />}
  </Pressable>
);

/**
 * The content's corner radius is 1 less than the tile's, to follow the inside of the border, which
 * is 1 wide. The badge hangs 8 over the corner, within the tile's margins if those are at least as
 * large.
 */
const styles = StyleSheet.create({
  tile: {
    width: rS(100),
    height: rS(100),
    marginHorizontal: rS(10),
    marginVertical: rS(5),
    borderWidth: 1,
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  content: {
    height: '100%',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopStartRadius: rS(8) - 1,
    borderTopEndRadius: rS(8) - 1,
  },
  upperPart: { height: '70%' },
  words: { alignSelf: 'center', textAlign: 'center', paddingHorizontal: rS(16) },
  document: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.kivo_primary_10,
  },
  caption: { alignSelf: 'center', maxWidth: '90%', marginTop: rS(6) },
  progress: { height: 3, borderRadius: 2, backgroundColor: KivoColors.kivo_primary_main },
  badge: {
    position: 'absolute',
    top: -8,
    end: -8,
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.kivo_grey_200,
  },
  deletingBadge: { backgroundColor: KivoColors.kivo_system_error_main },
});
