/*
 * Lists a lease's transactions from the route, one card for each, with rent, tax, fees and total
 * above a strip with the due date. The figures are shown as they stand in the record: the total is
 * its own field and is not added up here, so it need not be recalculated when a row changes.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { priceOf } from '@/accounting/data/amounts';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { RenderList } from '@/components/lists/RenderList';
import { AppText } from '@/components/text/AppText';
import { RowDataCard } from '@/components/text/RowDataCard';
import { leftToRight } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';

/** What a lease's transactions are made of, and when they are due. */
export default function LeasePaymentDetails({ route, navigation }: ScreenProps<'LeasePaymentDetails'>) {
  const { t } = useTranslation();
  // A null empty component leaves the page blank under its header when there are no transactions,
  // where the escalation list shows a notice instead.
  return (
    <SafeView>
      <Header name={t('leasing.paymentDetails')} navigation={navigation} />
      <RenderList
        data={route.params.data}
        ListEmptyComponent={null}
        renderItem={({ item }) => (
          <RowDataCard
            paddingHeight={0}
            data={[
              { title: t('transactionOverview.rentAmount'), subtitle: priceOf(item.rental_amount) },
              { title: t('transactionOverview.taxAmount'), subtitle: priceOf(item.tax_amount) },
              {
                title: t('transactionOverview.additionalFees'),
                subtitle: priceOf(item.additional_fees_amount),
              },
              { title: t('transactionOverview.totalAmount'), subtitle: priceOf(item.amount) },
            ]}
            postRowsComponent={<DueDate day={item.due_on} />}
          />
        )}
      />
    </SafeView>
  );
}

/**
 * The closing strip of a card. Null, undefined and an empty string all give the not-available
 * text, and leftToRight is applied only to an actual date, keeping its parts in order within a
 * line of Arabic.
 */
function DueDate({ day }: { day?: string | null }) {
  const { t } = useTranslation();
  return (
    <View style={styles.strip}>
      <AppText variation="smallButton_black">
        {`${t('transactionOverview.dueDate')}: ${day ? leftToRight(day) : t('na')}`}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { marginTop: rV(12), padding: 12, borderRadius: 8, backgroundColor: KivoColors.kivo_primary_10 },
});
