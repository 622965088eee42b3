import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { ActionPair } from '@/components/buttons/ActionPair';
import { BottomBar } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { AlertHelper } from '@/core/alerts';
import { useIsDecided } from '@/core/change';
import { isUserAnAdminOrManager, useAbility } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { handleRequestActions, type RequestPopUps } from '../data/actions';
import { actionsOf, REQUEST_ACTIONS_STATUSES, type RequestAction } from '../data/actionTables';
import type { ServiceCategoryRecord } from '../data/categories';
import type { ServiceRequestRecord } from '../data/requests';
import { requestSteps, useUpdateRequestStatus } from '../data/statusChange';

type RequestsActionButtonsProps = RequestPopUps & {
  request: ServiceRequestRecord;
  /** The request's category. What depends on its rules is not offered until they are known. */
  serviceSettings?: ServiceCategoryRecord | null;
  /** Of a screen, and not of a card. */
  isAtFoot?: boolean;
};

/** What the signed-in user can do next with a request, if anything. The buttons carry it out themselves. */
export function RequestsActionButtons({
  request,
  serviceSettings,
  isAtFoot,
  ...popUps
}: RequestsActionButtonsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const role = useRole();
  const updateAPI = useUpdateRequestStatus();
  const isDecided = useIsDecided(request, requestSteps);
  const { a, b } = actionsOf(request, { role, serviceSettings }, useAbility()) ?? {};
  if (!a && !b) return null;
  if (
    serviceSettings === undefined &&
    (isUserAnAdminOrManager(role) || b === REQUEST_ACTIONS_STATUSES.START)
  ) {
    return null;
  }

  const perform = (newStatus: RequestAction) =>
    handleRequestActions({
      ...popUps,
      requestItem: request,
      newStatus,
      serviceSettings: serviceSettings ?? null,
      currentUserRole: role,
      updateAPI,
      callbackSuccess: () => AlertHelper.showMessage('success', t('alerts.success')),
      navigation,
    });

  const buttons = <ActionPair outlined={a} filled={b} isBusy={isDecided} onPress={perform} />;
  return isAtFoot ? (
    <BottomBar isRow>{buttons}</BottomBar>
  ) : (
    <ButtonRow style={styles.ruled}>{buttons}</ButtonRow>
  );
}

const styles = StyleSheet.create({
  ruled: {
    paddingTop: 12,
    borderTopWidth: 1,
    borderColor: KivoColors.kivo_grey_100,
  },
});
