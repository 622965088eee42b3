/*
 * Holds small pieces for forms that store a record and its files: a wrapper that locks fields, a
 * note and a box to press for an upload. They keep no state, so the form decides when each is
 * shown or locked. A locked group stays mounted and in place: 'box-only' keeps touches from its
 * children, `aria-hidden` takes it from screen readers, and half opacity shows it.
 */
import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';

/** The fields of a record that can't be changed once it is stored. */
export const Lockable = ({ isLocked, children }: PropsWithChildren<{ isLocked: boolean }>) => (
  <View
    pointerEvents={isLocked ? 'box-only' : 'auto'}
    aria-hidden={isLocked}
    style={[styles.fields, isLocked && styles.locked]}
  >
    {children}
  </View>
);

/** Says what another press on Save will do. */
export function FilesMissingNote() {
  // The note doesn't check whether files are missing, so it has to be rendered only when they are.
  const { t } = useTranslation();
  return (
    <AppText variation="smallText" style={styles.note}>
      {t('recordTransaction.sendFilesAgain')}
    </AppText>
  );
}

export function UploadBox({ onPress }: { onPress: () => void }) {
  // The box opens no picker itself; `onPress` has to. Its label replaces the texts inside for
  // screen readers, so the hint isn't read out.
  const { t } = useTranslation();
  return (
    <Pressable role="button" aria-label={t('recordTransaction.upload')} onPress={onPress} style={styles.box}>
      <Picture source={IMAGES.uploadNew} contentFit="contain" style={styles.cloud} />
      <AppText variation="button_700">{t('recordTransaction.upload')}</AppText>
      <AppText variation="smallText" style={styles.centred}>
        {t('recordTransaction.clickToUpload')}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  fields: { gap: rV(16) },
  locked: { opacity: 0.5 },
  note: {
    paddingHorizontal: gutter,
    paddingVertical: rV(8),
    color: KivoColors.kivo_text_primary,
    backgroundColor: KivoColors.kivo_system_warning_lighter,
  },
  box: {
    alignItems: 'center',
    gap: rV(6),
    padding: rS(20),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_400,
  },
  cloud: { width: 40, height: 40 },
  centred: { textAlign: 'center' },
});
