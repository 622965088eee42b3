/*
 * Shows a record's attachments as a strip of tiles, or a single PDF preview in their place. File
 * records and bare addresses are first brought to one shape. The card keeps whether the slider is
 * open and at which picture it starts, and its tiles set both when pressed. In details mode a
 * press opens the file's link instead, and the slider stays closed.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rvMatch } from '@/core/theme/scale';
import { type FileRecord, isPdf } from '@/data/fileRequests';
import { openLink } from '@/device/openLink';
import { Pdf } from '@/device/Pdf';
import { TrashIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import { ImageSlider } from './ImageSlider';

/**
 * A record is returned as it is, not copied, and the card relies on that when it looks up a
 * picture by identity.
 */
const asRecord = (file: Partial<FileRecord> | string): Partial<FileRecord> =>
  typeof file === 'string' ? { url: file } : file;

type AttachmentCardProps = {
  /** File records, or with `isDetails` just addresses. */
  images?: (FileRecord | string)[] | null;
  title?: string;
  noTitle?: boolean;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * The trash button appears only when this is given. For a file without an id, such as a bare
   * address, pressing it does nothing.
   */
  onRemove?: (id: number) => void;
  /**
   * Turns the tiles into links, which also makes PDF files pressable.
   */
  isDetails?: boolean;
  /** One document in place of the files. */
  pdf?: { url: string };
};

/** The files of a record in a strip; pictures open over the whole screen. */
export function AttachmentCard({
  images,
  title,
  noTitle,
  textStyle,
  containerStyle,
  onRemove,
  isDetails,
  pdf,
}: AttachmentCardProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const [start, setStart] = useState(0);
  // Anything but an array counts as no files.
  const files = (Array.isArray(images) ? images : []).map(asRecord);
  // The slider shows no PDFs, so its positions differ from those of the strip. With a.jpg, b.pdf
  // and c.jpg, the last tile has index 2 but is picture 1. The filter keeps the same objects, so
  // indexOf finds them; a PDF, which would give -1, can't be pressed outside details mode.
  const pictures = files.filter(file => !isPdf(file));

  return (
    <View style={[styles.card, containerStyle]}>
      {!noTitle && (
        <AppText variation="label" style={textStyle}>
          {title || t('requests.attachments')}
        </AppText>
      )}
      {pdf ? (
        <Pressable role="link" aria-label="PDF" onPress={() => openLink(pdf.url)} style={styles.document}>
          <Pdf uri={pdf.url} preview style={styles.document} />
        </Pressable>
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
          {files.map((file, index) => (
            <ImagePlaceholder
              key={file.id ?? index}
              img={file}
              idx={index}
              isDetails={isDetails}
              onRemove={onRemove}
              setIsModalVisible={setIsOpen}
              setSliderIndex={() => setStart(pictures.indexOf(file))}
            />
          ))}
        </ScrollView>
      )}
      <ImageSlider
        media={pictures}
        imageIndex={start}
        isModalVisible={isOpen}
        setIsModalVisible={setIsOpen}
      />
    </View>
  );
}

type ImagePlaceholderProps = {
  /** A file record, or with `isDetails` just an address. */
  img: Partial<FileRecord> | string;
  /**
   * The place in the strip, counted from 0; a file without a name is captioned with the number
   * after it, so the first one reads "1".
   */
  idx: number;
  isDetails?: boolean;
  onRemove?: (id: number) => void;
  setIsModalVisible?: (isVisible: boolean) => void;
  setSliderIndex?: (index: number) => void;
};

/** One file of a strip. */
export function ImagePlaceholder({
  img,
  idx,
  isDetails = false,
  onRemove,
  setIsModalVisible,
  setSliderIndex,
}: ImagePlaceholderProps) {
  const { t } = useTranslation();
  const file = asRecord(img);
  // In details mode "pdf" anywhere in the address makes a document, since a bare address brings no
  // other field to judge by. A missing address counts as a picture.
  const isDocument = isDetails ? Boolean(file.url?.includes('pdf')) : isPdf(file);
  const caption = file.name || String(idx + 1);

  // Details mode leaves before the slider is touched. Otherwise the index is set along with the
  // opening; the card's own callback ignores the idx passed here and counts among the pictures.
  function open() {
    if (isDetails) return openLink(file.url);
    setSliderIndex?.(idx);
    setIsModalVisible?.(true);
  }

  // Outside details mode a document is disabled, as the slider has no page for it. In details mode
  // it also loses its foot, and with it the caption and the trash button, so the mark fills the
  // tile.
  return (
    <View style={styles.tile}>
      <Pressable
        role={isDetails ? 'link' : 'button'}
        aria-label={caption}
        disabled={isDocument && !isDetails}
        onPress={open}
        style={styles.picture}
      >
        {isDocument ? (
          <View style={styles.documentGround}>
            <Picture
              source={IMAGES.pdf}
              tintColor={KivoColors.kivo_primary_main}
              style={styles.documentMark}
            />
          </View>
        ) : (
          <Picture source={file.url} contentFit="cover" style={StyleSheet.absoluteFill} />
        )}
      </Pressable>
      {!(isDetails && isDocument) && (
        <View style={styles.foot}>
          <AppText variation="caption" numberOfLines={1} ellipsizeMode="middle" style={styles.caption}>
            {caption}
          </AppText>
          {onRemove && (
            <IconButton
              label={`${t('common.delete')} ${caption}`}
              onPress={() => file.id !== undefined && onRemove(file.id)}
              style={styles.trash}
            >
              <TrashIcon width={rS(15)} height={rS(15)} />
            </IconButton>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * Picture and foot share the tile two parts to one. The caption may shrink below its text's width,
 * which keeps a long name from pushing the trash button out.
 */
const styles = StyleSheet.create({
  card: { marginTop: rvMatch(12, 20) },
  document: { width: 100, height: 100, backgroundColor: KivoColors.kivo_grey_100 },
  strip: { gap: 10, paddingVertical: 8 },
  tile: {
    width: rS(100),
    height: rS(120),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_100,
    backgroundColor: KivoColors.white,
    overflow: 'hidden',
  },
  picture: { flex: 2 },
  documentGround: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.kivo_primary_10,
  },
  documentMark: { width: rS(32), height: rS(32) },
  foot: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 8 },
  caption: { flex: 1, minWidth: 0, alignSelf: 'center' },
  trash: { flexShrink: 0 },
});
