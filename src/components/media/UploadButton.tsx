/*
 * Shows the first entry of `media` with a delete button, or a dashed box that asks for a picture
 * when there is none. It picks, stores and removes nothing itself: presses go to the parent, and
 * the box changes when new `media` come in. The label above and the error below appear
 * independently of which of the two is shown.
 */
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { HP } from '@/core/theme/scale';
import { TrashIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';

/**
 * `path` is preferred for display, and `url` is used when it is missing or empty.
 */
type Shown = { id?: number; path?: string | null; url?: string | null };

type UploadButtonProps = {
  /** Only the first is shown. */
  media?: Shown[] | null;
  /**
   * Called from the empty box only. Once a picture is shown, the delete button is the one thing to
   * press.
   */
  onPress?: () => void;
  hideLabel?: boolean;
  /**
   * Serves as both the visible heading and the accessible name of the empty box; an empty string
   * falls back to the translated text.
   */
  title?: string;
  subTitle?: string;
  /**
   * Gets the id of the shown entry, which is undefined for one that has none, so the handler must
   * cope with that.
   */
  onDeleteImage?: (id?: number) => void;
  /**
   * Any non-empty text is drawn under the box with the alert role, for screen readers to announce.
   */
  errors?: string;
};

/** A box for one picture, which the screen picks and keeps itself. */
export function UploadButton({
  media,
  onPress,
  hideLabel,
  title,
  subTitle,
  onDeleteImage,
  errors,
}: UploadButtonProps) {
  const { t } = useTranslation();
  const heading = title || t('common.selectPhotoText');
  // Null, undefined and an empty list all end up undefined here and lead to the empty box.
  const shown = media?.[0];
  return (
    <View>
      {!hideLabel && <AppText variation="label">{t('common.uploadPhoto')}</AppText>}
      {shown ? (
        <View style={styles.filled}>
          <Picture
            alt={t('common.photo')}
            source={shown.path || shown.url}
            contentFit="contain"
            style={styles.shown}
          />
          <Pressable
            role="button"
            aria-label={t('common.delete')}
            onPress={() => onDeleteImage?.(shown.id)}
            style={styles.delete}
          >
            <TrashIcon />
          </Pressable>
        </View>
      ) : (
        <Pressable role="button" aria-label={heading} onPress={onPress} style={styles.empty}>
          <Picture source={IMAGES.uploadNew} style={styles.picture} />
          <AppText variation="smallButton" style={styles.text}>
            {heading}
          </AppText>
          {!!subTitle && (
            <AppText variation="smallText" style={styles.text}>
              {subTitle}
            </AppText>
          )}
        </Pressable>
      )}
      {!!errors && (
        <AppText role="alert" variation="smallText" style={styles.error}>
          {errors}
        </AppText>
      )}
    </View>
  );
}

/**
 * The picture's start margin of 44 matches the width of the delete button at the other end, which
 * keeps the picture centred. Both boxes are based on `HP(18)`, but the empty one may grow with its
 * texts while the filled one is fixed.
 */
const styles = StyleSheet.create({
  empty: {
    minHeight: HP(18),
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_300,
    backgroundColor: KivoColors.white,
  },
  picture: { width: 25, height: 25 },
  text: { alignSelf: 'center', textAlign: 'center' },
  filled: {
    flexDirection: 'row',
    alignItems: 'center',
    height: HP(18),
    padding: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
  shown: { flex: 1, height: '100%', marginStart: 44 },
  delete: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  error: { color: KivoColors.kivo_system_error_main, marginTop: 5 },
});
