import { useController } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { Labelled } from '@/components/text/headings';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { openGalleryGlobalFunction } from '@/data/picking';
import { IMAGES } from '@/icons/images';
import type { FacilityForm } from '../data/facilityForm';

/** The one photo of a facility. A picked one is sent after the facility; taking one away sends nothing. */
export function FacilityImagePicker({ control }: Pick<FacilityForm, 'control'>) {
  const { t } = useTranslation();
  const { value: photo, onChange } = useController({ control, name: 'photo' }).field;
  const [source, name] =
    photo && 'path' in photo ? [photo.path, photo.modificationDate] : [photo?.url, photo?.name];
  const title = t('newProfile.facilities.facilityPhoto');

  return (
    <Labelled label={title}>
      {photo ? (
        <View style={styles.tile}>
          <Picture alt={title} source={source} contentFit="cover" style={styles.photo} />
          <View style={styles.foot}>
            <AppText variation="smallText">{name ? `${name.slice(0, 6)}...` : ''}</AppText>
            <IconButton label={t('common.delete')} onPress={() => onChange(null)}>
              <Picture source={IMAGES.deleteIcon} contentFit="contain" style={styles.bin} />
            </IconButton>
          </View>
        </View>
      ) : (
        <Pressable
          role="button"
          aria-label={t('newProfile.facilities.uploadFacility')}
          onPress={() => openGalleryGlobalFunction({ successCallback: ([picked]) => onChange(picked) })}
          style={styles.area}
        >
          <Picture source={IMAGES.uploadNew} contentFit="contain" style={styles.sign} />
          <AppText variation="mediumButton_black">{t('newProfile.facilities.uploadFacility')}</AppText>
          <AppText variation="smallText" style={styles.centred}>
            {t('newProfile.facilities.clickToUpload')}
          </AppText>
          <AppText variation="caption" style={styles.centred}>
            {t('imageSpecs')}
          </AppText>
        </Pressable>
      )}
    </Labelled>
  );
}

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    gap: rV(6),
    padding: rS(16),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_300,
  },
  sign: { width: rS(28), height: rS(28) },
  centred: { alignSelf: 'center', textAlign: 'center' },
  tile: {
    width: rS(120),
    borderWidth: 1,
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_200,
    overflow: 'hidden',
  },
  photo: { height: rS(84) },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: rS(10) },
  bin: { width: rS(18), height: rS(18) },
});
