/*
 * Draws a dialog at the bottom of the window, with a row for each entry in `choices` and a
 * separate cancel button beneath them. The component keeps no state: the parent shows and hides it
 * through `isVisible`, and the cancel button, a touch outside and the dialog's own close request
 * share one `onClose`. A press on a row runs only that row's `onPress`, so the sheet stays up
 * until the parent turns `isVisible` off.
 */
import { useTranslation } from 'react-i18next';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Dialog } from '@/components/alerts/Dialog';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';

/**
 * `title` is both the text of the row and its React key, so no two choices of one sheet may share
 * it. Without `onPress` the row is still drawn.
 */
type Choice = { title: string; picture: ImageSourcePropType; onPress?: () => void };

type ChoiceSheetProps = {
  isVisible: boolean;
  onClose: () => void;
  choices: Choice[];
  cancelTitle: string;
};

/** Where a file may come from, at the bottom of the dimmed screen. */
export function ChoiceSheet({ isVisible, onClose, choices, cancelTitle }: ChoiceSheetProps) {
  const { t } = useTranslation();
  // Added to the window's own padding: an inset of 34 lifts the cancel button to 34 plus `rV(12)`
  // above the edge, clear of the system's gesture area.
  const { bottom } = useSafeAreaInsets();
  return (
    <Dialog
      aria-label={t('newAnnouncement.select')}
      visible={isVisible}
      onRequestClose={onClose}
      onTouchOutside={onClose}
      style={[styles.window, { paddingBottom: bottom + rV(12) }]}
    >
      <View style={styles.card}>
        {choices.map(({ title, picture, onPress }, index) => (
          <Pressable
            key={title}
            role="button"
            onPress={onPress}
            style={[styles.row, index > 0 && styles.ruled]}
          >
            <Image source={picture} tintColor={KivoColors.kivo_primary_main} style={styles.picture} />
            <AppText variation="mediumText">{title}</AppText>
          </Pressable>
        ))}
      </View>
      <Pressable role="button" onPress={onClose} style={[styles.card, styles.row, styles.cancel]}>
        <AppText variation="button_700">{cancelTitle}</AppText>
      </Pressable>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  window: {
    alignItems: 'stretch',
    justifyContent: 'flex-end',
    gap: rV(10),
    paddingHorizontal: rS(16),
    backgroundColor: KivoColors.overlay_darker,
  },
  card: { borderRadius: rS(12), backgroundColor: KivoColors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12), minHeight: 52, paddingHorizontal: rS(16) },
  ruled: { borderTopWidth: 1, borderColor: KivoColors.kivo_grey_200 },
  picture: { width: 24, height: 24, resizeMode: 'contain' },
  cancel: { justifyContent: 'center' },
});
