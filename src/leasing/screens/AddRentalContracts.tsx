import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, StyleSheet } from 'react-native';
import { FormHeading } from '@/components/forms/FormPage';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { GalleryPromptModal } from '@/components/media/GalleryPromptModal';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { openCamera, openGallery, pickAFile } from '@/data/picking';
import type { PickedDocument } from '@/device/documents';
import type { PickedImage } from '@/device/photos';
import { InfoIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import { Confirmation } from '../components/dialogs';
import { type PickedContract, useUploadContract } from '../data/contractFiles';

/** Adds a photo or a document to the contract files of a lease. */
export default function AddRentalContracts({ route, navigation }: ScreenProps<'AddRentalContracts'>) {
  const { t } = useTranslation();
  const { edit, leaseId } = route.params;
  const upload = useUploadContract(leaseId);
  const [file, setFile] = useState<PickedContract>();
  const [isPicking, setIsPicking] = useState(false);
  const [isAsking, setIsAsking] = useState(false);

  const take = (picked: PickedContract) => {
    setFile(picked);
    setIsPicking(false);
  };
  const takePhoto = (photos: PickedImage | PickedImage[]) => {
    const [photo] = [photos].flat();
    if (photo) take({ ...photo, fileType: 'image' });
  };
  const takeDocument = ({ uri, name, type }: PickedDocument) =>
    take({ path: uri, filename: name, mime: type, fileType: 'file' });

  const send = () => {
    if (!file) AlertHelper.showError(t('errorChooseFile'));
    // The button can still be pressed while the screen slides away.
    else if (!upload.isSuccess) upload.mutate({ file, onSuccess: navigation.goBack });
  };

  const kind = edit ? 'editDocuments' : 'uploadDocuments';
  return (
    <SafeView>
      <Header name={edit ? undefined : t('addContract')} navigation={navigation} />
      <ScrollableView hasPaddingHorizontal customBottomPadding={20}>
        <FormHeading title={t(kind)} text={t(`${kind}Msg`).trim()} />
        <Pressable
          role="button"
          aria-label={[t('common.uploadFile'), file?.filename].filter(Boolean).join(', ')}
          onPress={() => setIsPicking(true)}
          style={styles.area}
        >
          {file?.fileType === 'image' ? (
            <Picture source={file.path} contentFit="contain" style={styles.photo} />
          ) : (
            <>
              {!file && <Image source={IMAGES.cloud} style={styles.cloud} />}
              <AppText variation="label" style={styles.centred}>
                {file ? file.filename : t('common.uploadFile')}
              </AppText>
              {!file && (
                <AppText variation="smallText" style={styles.centred}>
                  {t('newProfile.facilities.clickToUpload')}
                </AppText>
              )}
            </>
          )}
        </Pressable>
      </ScrollableView>
      <MainBottomButton
        title={t('common.save')}
        mainButtonLoading={upload.isPending}
        onPress={edit ? () => setIsAsking(true) : send}
      />
      <GalleryPromptModal
        visible={isPicking}
        setVisible={setIsPicking}
        openCamera={() => openCamera({ onSuccess: takePhoto })}
        openGallery={() => openGallery({ onSuccess: takePhoto })}
        pickAFile={() => pickAFile({ onSuccess: takeDocument })}
      />
      <Confirmation
        visible={isAsking}
        picture={<InfoIcon width={rS(60)} height={rS(60)} />}
        title={t('replacingDocument')}
        text={t('replacingDocumentMsg')}
        answer={t('common.confirm')}
        answerColor={KivoColors.kivo_primary_main}
        onClose={() => setIsAsking(false)}
        onConfirm={send}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: rV(6),
    minHeight: rS(200),
    marginTop: rV(20),
    padding: rS(16),
    borderWidth: 1.5,
    borderStyle: 'dotted',
    borderRadius: 10,
    borderColor: KivoColors.kivo_grey_500,
  },
  cloud: { width: rS(56), height: rS(56), resizeMode: 'contain' },
  photo: { width: 100, height: 100 },
  centred: { alignSelf: 'center', textAlign: 'center' },
});
