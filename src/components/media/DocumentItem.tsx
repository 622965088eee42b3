/*
 * Shows documents as tiles, singly or in a grid of three a row. Normally a press on a tile opens
 * the document's address; with `enableEdit` it reports the opposite of the current selection and
 * leaves it to the parent to pass the new value back. The grid gives its tiles an icon and a width
 * but no edit props, so they only open links.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ChoiceMark } from '@/components/inputs/ChoiceMark';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, HP, rS, rV, WP } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import { openLink } from '@/device/openLink';
import { FileIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';

type DocumentItemProps = {
  /**
   * A missing or empty `date` is shown as the current day in UTC, cut to its first ten characters,
   * as in 2024-05-01.
   */
  item: { name?: string | null; url?: string | null; date?: string | null; selected?: boolean };
  /** In place of the picture of the file's kind. */
  icon?: ReactNode;
  /** Without it three tiles fill a row. */
  width?: number;
  /** A press selects the document instead of opening it. */
  enableEdit?: boolean;
  /**
   * Called only with `enableEdit`, and given the value to take next: a tile with `selected` true
   * reports false.
   */
  onSelectedChange?: (isSelected: boolean) => void;
  onLongPress?: () => void;
};

/**
 * Goes by the end of the address, in lower case: `a.pdf` and `a.xlsx` get their own pictures, and
 * everything else, a missing address included, gets the Word one.
 */
const pictureOf = (url?: string | null) => {
  if (url?.endsWith('pdf')) return IMAGES.pdf;
  return url?.endsWith('xlsx') ? IMAGES.excel : IMAGES.word;
};

/** The tile of a document. */
export const DocumentItem = ({
  item: { selected = false, ...item },
  icon,
  width = WP(27),
  enableEdit = false,
  onSelectedChange,
  onLongPress,
}: DocumentItemProps) => (
  <Pressable
    role={enableEdit ? 'checkbox' : 'link'}
    aria-checked={enableEdit ? selected : undefined}
    aria-label={item.name ?? undefined}
    onPress={() => (enableEdit ? onSelectedChange?.(!selected) : openLink(item.url))}
    onLongPress={onLongPress}
    style={[styles.tile, { width }, selected && styles.selected]}
  >
    <View style={styles.picture}>
      {icon ?? (
        <Image
          aria-hidden
          source={pictureOf(item.url)}
          tintColor={KivoColors.kivo_primary_main}
          style={styles.icon}
        />
      )}
    </View>
    <View style={styles.texts}>
      <AppText variation="smallButton_black" numberOfLines={1}>
        {item.name}
      </AppText>
      <AppText variation="caption">{item.date || new Date().toISOString().slice(0, 10)}</AppText>
    </View>
    {enableEdit && (
      <View style={styles.mark}>
        <ChoiceMark role="checkbox" size={18} checked={selected} />
      </View>
    )}
  </Pressable>
);

const tileGap = rS(8);
/**
 * Three tiles have two gaps between them, and gutter and card padding count on both sides, hence
 * the factor 2. If the screen were 390 wide, gutter and padding 16 each and the gap 8, this gives
 * (390 - 80) / 3, rounded down to 103. Rounding up could push the third tile onto the next line.
 */
const tileWidth = Math.floor((WP(100) - 2 * (gutter + paddingHorizontal + tileGap)) / 3);

/**
 * No list or an empty one draws nothing. The length is turned into a boolean first, because React
 * Native would try to render a bare 0 outside a text element.
 */
type DocumentGridProps = { documents?: DocumentItemProps['item'][] | null; style?: StyleProp<ViewStyle> };

/** Documents within a card, three a row. */
export const DocumentGrid = ({ documents, style }: DocumentGridProps) =>
  !!documents?.length && (
    <View style={[styles.grid, style]}>
      {documents.map((document, index) => (
        <DocumentItem key={document.url ?? index} item={document} icon={<FileIcon />} width={tileWidth} />
      ))}
    </View>
  );

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: tileGap },
  tile: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  selected: { backgroundColor: KivoColors.kivo_grey_200 },
  picture: {
    height: HP(13),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: KivoColors.kivo_primary_10,
  },
  icon: { width: 25, height: 25, resizeMode: 'contain' },
  texts: { gap: rV(4), padding: rS(8) },
  mark: { position: 'absolute', top: 6, end: 6 },
});
