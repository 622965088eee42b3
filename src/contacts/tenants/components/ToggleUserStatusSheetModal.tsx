import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { closeSheet, openSheet, SHEET_TYPES, SheetModal } from '@/components/sheets/SheetModal';
import { rV } from '@/core/theme/scale';
import { ActiveType } from '@/data/contacts';
import { ActivateUserContent, DeactivateUserContent } from '../../components/activationPanels';
import { useToggleUserActiveStatus } from '../data/tenants';
import type { TenantUserType } from '../data/tenantTypes';

const sheet = SHEET_TYPES.CONTACTS_TOGGLE_TENANT;
const close = () => void closeSheet(sheet);

const offers = {
  [ActiveType.ACTIVE]: { title: 'contacts.tenant.deactivateAccount', variation: 'textBordered_red' },
  [ActiveType.DE_ACTIVE]: { title: 'contacts.tenant.activateAccount', variation: 'textSolid' },
} as const;

type Props = {
  type?: TenantUserType;
  userID: number;
  /** Without it the bar is off. */
  currentStatus?: ActiveType;
  /** The status is being read again, and may turn out to be the other. */
  isReading?: boolean;
};

/** The bar under a tenant's profile that deactivates or activates the account, after asking. */
export function ToggleUserStatusSheetModal({ currentStatus, isReading, ...tenant }: Props) {
  const { t } = useTranslation();
  const toggle = useToggleUserActiveStatus(tenant);
  const offer = currentStatus === undefined ? undefined : offers[currentStatus];

  // The question stays as it was asked, and goes once it is settled: after a lost answer, Yes would undo the change.
  const [askedAt, setAskedAt] = useState(currentStatus);
  useEffect(() => {
    if (currentStatus !== askedAt) close();
  }, [currentStatus, askedAt]);
  const ask = () => {
    setAskedAt(currentStatus);
    void openSheet(sheet);
  };
  const Question = askedAt === ActiveType.ACTIVE ? DeactivateUserContent : ActivateUserContent;

  return (
    <BottomBar>
      <MainButton
        variation={offer?.variation ?? 'textFill'}
        title={offer && t(offer.title)}
        disabled={!offer}
        onPress={ask}
      />
      <SheetModal id={sheet} gestureEnabled={false} closeOnTouchBackdrop={false}>
        <View style={styles.sheet}>
          <Question
            onYesPress={() => toggle.mutate({ to: askedAt !== ActiveType.ACTIVE, onSuccess: close })}
            onNoPress={close}
            isLoading={toggle.isPending || isReading}
          />
        </View>
      </SheetModal>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', paddingVertical: rV(20) },
});
