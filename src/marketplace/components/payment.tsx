import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { CopyableText } from '@/components/text/CopyableText';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';
import { BankCardIcon, UploadIcon } from '@/icons/general';
import { DollarInSquareIcon } from '@/icons/menu';
import type { MarketplaceBankDetailsRecord } from '../data/payment';

const primary = KivoColors.kivo_primary_main;

const methods = [
  { id: 1, label: 'bankTransfer', canBeChosen: true, Icon: DollarInSquareIcon, flex: 1 },
  { id: 99999, label: 'morePaymentSoon', canBeChosen: false, Icon: BankCardIcon, flex: 2 },
] as const;

type PaymentMethodsProps = { selectedPaymentMethod: number; setSelectedPaymentMethod: (id: number) => void };

export function PaymentMethods({ selectedPaymentMethod, setSelectedPaymentMethod }: PaymentMethodsProps) {
  const { t } = useTranslation('market');
  return (
    <View style={styles.block}>
      <AppText role="heading" variation="label">
        {t('selectPaymentMethod')}
      </AppText>
      <View role="radiogroup" style={styles.methods}>
        {methods.map(({ id, label, canBeChosen, Icon, flex }) => {
          const isChosen = id === selectedPaymentMethod;
          return (
            <Pressable
              key={id}
              role="radio"
              aria-checked={isChosen}
              disabled={!canBeChosen}
              onPress={() => setSelectedPaymentMethod(id)}
              style={[styles.method, { flex }, isChosen && styles.chosen, !canBeChosen && styles.greyed]}
            >
              <Icon width={24} height={24} fill={isChosen ? primary : KivoColors.kivo_grey_500} />
              <AppText variation={isChosen ? 'smallButton_black' : 'smallText'} style={styles.centred}>
                {t(label)}
              </AppText>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const bankRows = [
  ['beneficiaryName', 'beneficiary_name'],
  ['bankName', 'bank_name'],
  ['accountNumber', 'account_number'],
  ['IBAN', 'iban'],
] as const;

type DepositDetailsProps = { deposit: string; bankDetails?: MarketplaceBankDetailsRecord };

/** How much is to be transferred, and where. */
export function DepositDetails({ deposit, bankDetails }: DepositDetailsProps) {
  const { t } = useTranslation('market');
  if (!bankDetails) return null;
  return (
    <View style={[styles.block, styles.deposit]}>
      <AppText variation="label">{t('bookingDeposit')}</AppText>
      <View style={styles.row}>
        <AppText variation="h4">{deposit}</AppText>
        <AppText variation="smallButton">{t('nonRefundable')}</AppText>
      </View>
      <AppText variation="label">{t('bankDetails')}</AppText>
      {bankRows.map(([label, field]) => (
        <View key={field} style={styles.row}>
          <AppText variation="caption" style={styles.label}>
            {t(label)}
          </AppText>
          <CopyableText
            text={bankDetails[field] || '-'}
            containerStyle={styles.value}
            style={styles.valueText}
          />
        </View>
      ))}
    </View>
  );
}

export function ReceiptBox({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('market');
  const title = t('uploadTransferReceipt');
  return (
    <View style={styles.block}>
      <AppText variation="label">{`${title}*`}</AppText>
      <Pressable role="button" aria-label={title} onPress={onPress} style={styles.box}>
        <UploadIcon />
        <AppText variation="mediumButton_black">{title}</AppText>
        <AppText variation="smallText" style={styles.centred}>
          {t('newProfile.facilities.clickToUpload', { ns: 'translation' })}
        </AppText>
        <AppText variation="caption" style={styles.centred}>
          {t('uploadFilesMsg')}
        </AppText>
      </Pressable>
    </View>
  );
}

const tile = {
  alignItems: 'center',
  justifyContent: 'center',
  gap: 6,
  padding: rS(12),
  borderWidth: 1,
  borderRadius: rS(12),
  borderColor: KivoColors.kivo_grey_200,
  backgroundColor: KivoColors.white,
} as const;

const styles = StyleSheet.create({
  block: { gap: rV(10), marginTop: rV(20) },
  methods: { flexDirection: 'row', gap: rS(12) },
  method: tile,
  chosen: { borderColor: primary },
  greyed: { backgroundColor: KivoColors.kivo_grey_100 },
  centred: { alignSelf: 'center', textAlign: 'center' },
  deposit: { padding: rS(16), borderRadius: rS(12), backgroundColor: KivoColors.kivo_primary_10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1, alignSelf: 'center' },
  value: { flex: 2.4, minHeight: 32, marginBottom: 0, paddingHorizontal: 8 },
  valueText: { fontSize: rF(11) },
  box: { ...tile, paddingVertical: rV(20), borderStyle: 'dashed', borderColor: primary },
});
