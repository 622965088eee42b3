import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { StatusBadge } from '@/components/text/StatusBadge';
import { logFailure } from '@/core/log';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rS } from '@/core/theme/scale';
import { getRequestStatusColors, REQUEST_STATUS } from '@/data/requestStatus';
import { openLink } from '@/device/openLink';
import { share } from '@/device/share';
import { ShareIcon } from '@/icons/general';
import { i18n } from '@/localization/i18n';
import { sumOf } from '../data/quotation';
import { amountDueOf, type ServiceRequestRecord, statusIdOf } from '../data/requests';
import { Card } from './RequestCards';

const states: Record<number, 'pending' | 'approved' | 'declined'> = {
  [REQUEST_STATUS.Quote_raised.id]: 'pending',
  [REQUEST_STATUS.Quote_accept.id]: 'approved',
  [REQUEST_STATUS.Resolved.id]: 'approved',
  [REQUEST_STATUS.Quote_rejected.id]: 'declined',
};

const withCurrency = (amount?: number | string | null) =>
  (IS_RTL ? [amount, i18n.t('sar')] : [i18n.t('sar'), amount]).join(' ').trim();

const onSharePress = (url: string) =>
  share({ title: 'Request Invoice', message: 'request invoice details', url }).catch(logFailure);

/** What the work costs, from the quotation on; and its invoice, once there is one. */
export function QuotationCard({ request }: { request: ServiceRequestRecord }) {
  const { t } = useTranslation();
  const id = statusIdOf(request);
  const state = states[id];
  if (!state) return null;

  const total = amountDueOf(request);
  const invoice = request.invoice_url;
  return (
    <Card>
      <View style={[styles.row, styles.centred]}>
        <AppText role="heading" variation="h5" style={styles.texts}>
          {t('quotation')}
        </AppText>
        <StatusBadge
          status={{ id, name: t(`requests.${state}`) }}
          renderStatusColors={getRequestStatusColors}
        />
      </View>
      <Charge title={t('serviceFees')} amount={request.service_cost} />
      <Lines title={t('spareParts')} lines={request.spare_parts} />
      <Lines title={t('additionalFees')} lines={request.additional_fees} />
      {Boolean(Number(total)) && (
        <View style={[styles.row, styles.centred, styles.ruled]}>
          <AppText variation="mediumButton_black" style={styles.texts}>
            {t('totalAmount')} <AppText variation="caption">{t('vatInc')}</AppText>
          </AppText>
          <AppText variation="h5">{withCurrency(total)}</AppText>
        </View>
      )}
      {!!invoice && (
        <ButtonRow style={styles.ruled}>
          <MainButton
            variation="textBordered"
            title={t('LocationMapComponent.share')}
            buttonIcon={<ShareIcon fill={KivoColors.black} />}
            onPress={() => onSharePress(invoice)}
            styleButton={evenly}
          />
          <MainButton
            variation="textFill"
            title={t('transactionOverview.viewInvoice')}
            onPress={() => openLink(invoice)}
            styleButton={evenly}
          />
        </ButtonRow>
      )}
    </Card>
  );
}

type ChargeProps = { title: string; amount?: number | string | null; details?: string };

const Charge = ({ title, amount, details }: ChargeProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <AppText variation="mediumText">{title}</AppText>
      {!!details && <AppText variation="smallText">{details}</AppText>}
    </View>
    <AppText variation="label">{withCurrency(amount)}</AppText>
  </View>
);

const Lines = ({ title, lines }: { title: string; lines: ServiceRequestRecord['spare_parts'] }) =>
  lines && (
    <Charge
      title={title}
      amount={sumOf(lines).toFixed(2)}
      details={lines.flatMap(({ description }) => description || []).join('\n')}
    />
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: rS(12) },
  centred: { alignItems: 'center' },
  ruled: { paddingTop: 12, borderTopWidth: 1, borderColor: KivoColors.kivo_grey_100 },
  texts: { flex: 1, gap: 2 },
});
