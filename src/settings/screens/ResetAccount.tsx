/*
 * Shows the hosted terms and conditions above a bar with a checkbox and the reset control. The
 * checkbox state is held here and passed down as `approved`, so the control below learns of the
 * approval from this screen alone.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '@/components/buttons/BottomBar';
import { SafeView } from '@/components/frame/SafeView';
import { MainHeader } from '@/components/frame/SettingsHeader';
import { CheckboxRow } from '@/components/inputs/CheckboxRow';
import { HostedPage } from '@/components/sheets/HostedPage';
import BrandConfig from '@/core/config/tenant';
import { ResetAllDataContent } from '../components/ResetAllDataContent';

/** The terms, which must be approved before the company's data are deleted. */
export default function ResetAccount() {
  const { t } = useTranslation();
  // Starts as false each time the screen is mounted, so an approval is not carried over from an
  // earlier visit.
  const [approved, setApproved] = useState(false);
  return (
    <SafeView>
      <MainHeader title={t('resetAccount')} />
      <View style={styles.page}>
        <HostedPage uri={BrandConfig.termsAndConditions} title={t('drawer.termsAndConditions')} />
      </View>
      <BottomBar>
        <CheckboxRow
          title={t('approveResetTerms')}
          isChecked={approved}
          onPress={() => setApproved(!approved)}
        />
        <ResetAllDataContent approved={approved} />
      </BottomBar>
    </SafeView>
  );
}

/**
 * The page takes the height that the header and the bottom bar leave.
 */
const styles = StyleSheet.create({ page: { flex: 1 } });
