import { useState } from 'react';
import { type Control, useController } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { PhotoSourceSheet } from '@/components/media/PhotoSourceSheet';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { Labelled } from '@/components/text/headings';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';
import type { SuggestionValues } from '../data/suggestions';

/** The photo of a suggestion. Another one replaces it. */
export function UploadMedia({ control }: { control: Control<SuggestionValues> }) {
  const { t } = useTranslation();
  const { field } = useController({ control, name: 'photo' });
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <Labelled label={t('newProfile.suggestion.attachments')}>
      <Pressable
        role="button"
        aria-label={t('newProfile.suggestion.ChooseFile')}
        onPress={() => setIsChoosing(true)}
        style={styles.tile}
      >
        {field.value ? (
          <Picture source={field.value.path} contentFit="cover" style={StyleSheet.absoluteFill} />
        ) : (
          <>
            <Picture source={IMAGES.image} tintColor={KivoColors.kivo_primary_main} style={styles.mark} />
            <AppText variation="smallText">{t('newProfile.suggestion.toAddAFile')}</AppText>
            <View style={styles.framed}>
              <AppText variation="smallButton">{t('newProfile.suggestion.ChooseFile')}</AppText>
            </View>
          </>
        )}
      </Pressable>
      <PhotoSourceSheet
        isVisible={isChoosing}
        onClose={() => setIsChoosing(false)}
        onPick={field.onChange}
        galleryTitle={t('attachImage.selectFromGallery')}
      />
    </Labelled>
  );
}

const frame = { borderWidth: 1, borderRadius: rS(8), borderColor: KivoColors.kivo_primary_main };

const styles = StyleSheet.create({
  tile: {
    ...frame,
    minHeight: 140,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    overflow: 'hidden',
    borderStyle: 'dashed',
    backgroundColor: KivoColors.kivo_primary_10,
  },
  mark: { width: 32, height: 32 },
  framed: { ...frame, paddingHorizontal: rS(16), paddingVertical: 6, backgroundColor: KivoColors.white },
});
