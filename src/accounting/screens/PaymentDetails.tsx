import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { ShadowView } from '@/components/frame/ShadowView';
import { Loaded } from '@/components/lists/Loaded';
import { DocumentGrid } from '@/components/media/DocumentItem';
import { AppText } from '@/components/text/AppText';
import { RowDataCard } from '@/components/text/RowDataCard';
import type { ScreenProps } from '@/core/navigation';
import { rV } from '@/core/theme/scale';
import { NothingYet } from '../components/NothingYet';
import { priceOf } from '../data/amounts';
import { useDownloadReceipt, usePaymentDetailsData } from '../data/payments';

/** One payment with its files, and the way to its receipt. */
export default function PaymentDetails({ route, navigation }: ScreenProps<'PaymentDetails'>) {
  const { t } = useTranslation();
  const payment = usePaymentDetailsData(route.params.id);
  const downloadReceipt = useDownloadReceipt(route.params.id);

  return (
    <SafeView>
      <Header name={t('transactionOverview.paymentDetails')} navigation={navigation} />
      <Loaded query={payment}>
        {({ paid_at, amount, method, details, images }) => (
          <>
            <ScrollableView hasPaddingHorizontal customBottomPadding={16}>
              <RowDataCard
                title={t('transactionOverview.summary')}
                data={[
                  { title: t('transactionOverview.paidOn'), subtitle: paid_at || t('na') },
                  { title: t('common.amount'), subtitle: priceOf(amount || null) },
                  { title: t('transactionOverview.paymentMethod'), subtitle: method?.name || t('na') },
                ]}
              />
              <ShadowView hasPaddingHorizontal hasPaddingVertical hasMarginBottom style={styles.card}>
                <AppText role="heading" variation="label">
                  {t('transactionOverview.description')}
                </AppText>
                <AppText variation="mediumText">{details || t('transactionOverview.noDescription')}</AppText>
              </ShadowView>
              <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
                <AppText role="heading" variation="label">
                  {t('transactionOverview.attachments')}
                </AppText>
                {images?.length ? (
                  <DocumentGrid documents={images} />
                ) : (
                  <NothingYet
                    title={t('transactionOverview.noAttachmentTitle')}
                    subTitle={t('transactionOverview.noAttachmentSubtitle')}
                  />
                )}
              </ShadowView>
            </ScrollableView>
            <MainBottomButton
              title={t('transactionOverview.viewReceipt')}
              mainButtonLoading={downloadReceipt.isPending}
              onPress={() => downloadReceipt.mutate()}
            />
          </>
        )}
      </Loaded>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  card: { gap: rV(8) },
});
