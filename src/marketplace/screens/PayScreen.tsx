import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { UpdateAppContent } from '@/components/alerts/UpdateAppContent';
import { MainButton } from '@/components/buttons/MainButton';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AttachmentCard } from '@/components/media/AttachmentCard';
import { GalleryPromptModal } from '@/components/media/GalleryPromptModal';
import { AppText } from '@/components/text/AppText';
import { AlertHelper } from '@/core/alerts';
import { addCommasToPrice } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import {
  nameOf,
  openCameraGlobalFunction,
  openGalleryGlobalFunction,
  pickAFile,
  tellCancelled,
} from '@/data/picking';
import { FILE_TYPE } from '@/device/documents';
import type { PickedImage } from '@/device/photos';
import { TickInCircle } from '@/icons/general';
import { DepositDetails, PaymentMethods, ReceiptBox } from '../components/payment';
import { fetchPropertyDetailsAction } from '../data/catalogue';
import {
  areTooLarge,
  MOST_RECEIPTS,
  objectionToReceipt,
  type ReceiptAttachment,
  useConfirmMarketBooking,
  useDepositInformation,
} from '../data/payment';

/** Books a unit with the receipts of its deposit's transfer. */
export default function PayScreen({ route, navigation }: ScreenProps<'PayScreen'>) {
  const { t } = useTranslation('market');
  const dispatch = useAppDispatch();
  const { unitID, deposit } = route.params;
  const bank = useDepositInformation();
  const booking = useConfirmMarketBooking();
  const [method, setMethod] = useState(1);
  const [receipts, setReceipts] = useState<ReceiptAttachment[]>([]);
  const [isPromptOpen, setIsPromptOpen] = useState(false);
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const lastId = useRef(0);

  function take(receipt: Omit<ReceiptAttachment, 'id'>) {
    setIsPromptOpen(false);
    const objection = objectionToReceipt(receipts, receipt.mime);
    if (objection) return AlertHelper.showError(t(objection));
    lastId.current += 1;
    setReceipts([...receipts, { ...receipt, id: lastId.current }]);
  }

  const takePhoto = (photo?: PickedImage) =>
    photo && take({ url: photo.path, name: nameOf(photo), mime: photo.mime, size: photo.size });
  const photoOptions = { compressImageQuality: 0.8, maxFiles: 1, failCallback: tellCancelled };

  function confirm() {
    if (areTooLarge(receipts)) return AlertHelper.showError(t('maxSizeMsg'));
    booking.mutate({
      unitID,
      receipts,
      onSuccess: () => setIsDialogOpen(true),
      // After a lost answer too the unit may be reserved.
      onSettled: () => void dispatch(fetchPropertyDetailsAction({ id: unitID })),
    });
  }

  const leave = (go: () => void) => () => {
    setIsDialogOpen(false);
    go();
  };

  return (
    <SafeView>
      <MainHeader title={t('pay')} />
      <ScrollableView hasPaddingHorizontal customBottomPadding={30}>
        <AppText role="heading" variation="h5" style={styles.title}>
          {t('completeYourBooking')}
        </AppText>
        <AppText variation="smallText">{t('completeYourBookingSubtitle')}</AppText>
        <PaymentMethods selectedPaymentMethod={method} setSelectedPaymentMethod={setMethod} />
        <DepositDetails deposit={addCommasToPrice(deposit, t('sarAbbr'))} bankDetails={bank.data} />
        {bank.isLoadingError && <LoadFailedLine onRetry={bank.refetch} />}
        {receipts.length < MOST_RECEIPTS && <ReceiptBox onPress={() => setIsPromptOpen(true)} />}
        {receipts.length > 0 && (
          <AttachmentCard
            images={receipts}
            onRemove={id => setReceipts(receipts.filter(receipt => receipt.id !== id))}
          />
        )}
      </ScrollableView>
      <MainBottomButton
        title={t('confirmBooking')}
        disabled={receipts.length === 0}
        mainButtonLoading={booking.isPending}
        onPress={confirm}
      />
      <GalleryPromptModal
        visible={isPromptOpen}
        setVisible={setIsPromptOpen}
        openCamera={() => openCameraGlobalFunction({ ...photoOptions, successCallback: takePhoto })}
        openGallery={() =>
          openGalleryGlobalFunction({ ...photoOptions, successCallback: ([photo]) => takePhoto(photo) })
        }
        pickAFile={() =>
          pickAFile({
            fileTypes: [FILE_TYPE.PDF],
            onSuccess: ({ uri, name, type, size }) => take({ url: uri, name, mime: type, size }),
          })
        }
      />
      <CustomAlert visible={isDialogOpen}>
        <UpdateAppContent
          icon={<TickInCircle />}
          title={`${t('requestSubmitted')} !`}
          subtitle={t('bookingSuccessMsg')}
          buttonText={t('viewBooking')}
          // There is no list of bookings: the unit's page says that it is reserved.
          onButtonPress={leave(() => navigation.replace('PropertyDetailsScreen', { id: unitID }))}
          secondButton={() => (
            <MainButton
              variation="textNoFill"
              title={t('close')}
              onPress={leave(navigation.goBack)}
              styleTitle={styles.close}
            />
          )}
        />
      </CustomAlert>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: rV(12), marginBottom: 4 },
  close: { color: KivoColors.kivo_primary_main },
});
