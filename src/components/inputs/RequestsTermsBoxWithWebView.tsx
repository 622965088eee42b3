import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { openSheet, SHEET_TYPES } from '@/components/sheets/SheetModal';
import { TermsSheet } from '@/components/sheets/Webview';
import { AppText } from '@/components/text/AppText';
import BrandConfig from '@/core/config/tenant';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';
import { ChoiceMark } from './ChoiceMark';

const language = IS_RTL ? 'ar' : 'en';
const terms: Record<string, string | undefined> = {
  normalRequests: BrandConfig[`maintenanceTermsLinks_${language}`],
  visitorAccessRequest: BrandConfig[`maintenanceTermsLinks_${language}`],
  facilityBooking: BrandConfig[`facilityBookingTermsAndConditions_${language}`],
};

type RequestsTermsBoxProps = { termsType: string; checkboxTermsAccepted: boolean; onPress: () => void };

/** The box that accepts the terms of a request, with a link that shows them. */
export function RequestsTermsBoxWithWebView({
  termsType,
  checkboxTermsAccepted,
  onPress,
}: RequestsTermsBoxProps) {
  const { t } = useTranslation();
  const uri = terms[termsType];
  const agree = t('requests.agreeToThe');
  const name = t('drawer.termsAndConditions');
  return (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-label={`${agree} ${name}`}
        aria-checked={checkboxTermsAccepted}
        onPress={onPress}
        style={styles.target}
      >
        <ChoiceMark role="checkbox" size={20} checked={checkboxTermsAccepted} />
        <AppText variation="mediumText">{uri ? agree : `${agree} ${name}`}</AppText>
      </Pressable>
      {!!uri && (
        <Pressable role="link" onPress={() => openSheet(SHEET_TYPES.WEBVIEW)} style={styles.target}>
          <AppText variation="mediumText" style={styles.link}>
            {name}
          </AppText>
        </Pressable>
      )}
      <TermsSheet uri={uri} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  target: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  link: { color: KivoColors.kivo_primary_main, textDecorationLine: 'underline' },
});
