import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useAsked } from '@/components/alerts/useAsked';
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

type Tenant = { type?: TenantUserType; userID: number };

/** The bar under a tenant's profile that deactivates or activates the account, after asking. */
export function ToggleUserStatusSheetModal({
  currentStatus,
  ...tenant
}: Tenant & {
  /** Without it the bar is off. */
  currentStatus?: ActiveType;
}) {
  const { t } = useTranslation();
  const { about, key, ask } = useAsked<ActiveType | undefined>();
  const offer = currentStatus === undefined ? undefined : offers[currentStatus];

  return (
    <BottomBar>
      <MainButton
        variation={offer?.variation ?? 'textFill'}
        title={offer && t(offer.title)}
        disabled={!offer}
        onPress={() => ask(currentStatus)}
      />
      {about !== undefined && (
        <StatusQuestion
          key={about}
          {...tenant}
          opening={key}
          status={about}
          isOutdated={currentStatus !== about}
        />
      )}
    </BottomBar>
  );
}

type StatusQuestionProps = Tenant & {
  /** The sheet opens with each new one. */
  opening: number;
  status: ActiveType;
  /** The account is no longer known to have that status. */
  isOutdated: boolean;
};

function StatusQuestion({ opening, status, isOutdated, ...tenant }: StatusQuestionProps) {
  const toggle = useToggleUserActiveStatus(tenant);
  const isActive = status === ActiveType.ACTIVE;
  const Content = isActive ? DeactivateUserContent : ActivateUserContent;
  useEffect(() => {
    if (opening) void openSheet(sheet);
  }, [opening]);
  useEffect(() => {
    if (isOutdated) close();
  }, [isOutdated]);

  return (
    <SheetModal id={sheet} gestureEnabled={false} closeOnTouchBackdrop={false}>
      <View style={styles.sheet}>
        <Content
          onYesPress={() => toggle.mutate({ to: !isActive, onSuccess: close })}
          onNoPress={close}
          isLoading={toggle.isPending}
        />
      </View>
    </SheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', paddingVertical: rV(20) },
});
