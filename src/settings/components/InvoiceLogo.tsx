import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { DocumentPickerModal } from '@/components/media/DocumentPickerModal';
import { PhotoSourceSheet } from '@/components/media/PhotoSourceSheet';
import { Picture } from '@/components/Picture';
import { Spinner } from '@/components/Spinner';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import type { PickedImage } from '@/device/photos';

type InvoiceLogoProps = { uri?: string | null; isLoading: boolean; onPick: (logo: PickedImage) => void };

const height = 220;

/** The logo, which a press replaces; without one, the box that takes it. */
export function InvoiceLogo({ uri, isLoading, onPick }: InvoiceLogoProps) {
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  const title = t('settings.invoiceSetting.uploadInvoicePhoto');

  if (isLoading) return <Spinner style={{ height }} />;
  if (!uri) {
    return (
      <DocumentPickerModal
        title={title}
        maxFiles={1}
        customHeight={height}
        setDocumentValue={picked => onPick([picked].flat()[0] as PickedImage)}
      />
    );
  }
  return (
    <>
      <Pressable role="button" aria-label={title} onPress={() => setIsChoosing(true)} style={styles.box}>
        <Picture source={uri} contentFit="contain" style={styles.picture} />
      </Pressable>
      <PhotoSourceSheet
        isVisible={isChoosing}
        galleryTitle={t('attachImage.selectFromGallery')}
        onClose={() => setIsChoosing(false)}
        onPick={onPick}
      />
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    height,
    padding: rS(12),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: rS(8),
    borderColor: KivoColors.kivo_grey_300,
  },
  picture: { flex: 1 },
});
