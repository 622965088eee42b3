/*
 * Renders one request of the list as a card with a pressable summary and, below it, whatever the
 * viewer may do. Pressing the summary opens the route that detailsRouteOf picks for the request.
 * The role and the category's settings decide whether the section for assigning a professional
 * appears, and the pop-up props are handed on untouched to the action buttons.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { RowText } from '@/components/text/RowText';
import { isUserAnAdminOrManager } from '@/core/permissions';
import type { RequestPopUps } from '../data/actions';
import { isInvitedToAssign, REQUEST_ACTIONS_STATUSES } from '../data/actionTables';
import type { ServiceCategoryRecord } from '../data/categories';
import { detailsRouteOf, isManagerRequest, type ServiceRequestRecord, statusIdOf } from '../data/requests';
import { AssignProfessionalToRequestSection } from './AssignProfessionalToRequestSection';
import { RequestFacts, RequestHead } from './RequestSummary';
import { RequestsActionButtons } from './RequestsActionButtons';

/**
 * Props besides item, role and serviceSettings are gathered into popUps, so a new member of
 * RequestPopUps reaches the buttons without a change here.
 */
type RequestItemCardProps = RequestPopUps & {
  item: ServiceRequestRecord;
  role?: string | null;
  /** The request's category. */
  serviceSettings?: ServiceCategoryRecord | null;
};

/** A request in the list, with what the viewer can do next. */
export function RequestItemCard({ item, role, serviceSettings, ...popUps }: RequestItemCardProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // A request to the manager shows a fixed type label and its last status. Others use RequestFacts
  // from RequestSummary, which takes the whole item, unlike its namesake in RequestCards that
  // takes rows.
  const isToManager = isManagerRequest(item);
  const open = () => navigation.navigate(detailsRouteOf(item), { requestID: item.id });

  return (
    <ShadowView hasPaddingHorizontal style={styles.card}>
      {/* The buttons stand beside what is pressed: within it, a screen reader could not reach them. */}
      <Pressable role="button" onPress={open} style={styles.summary}>
        <RequestHead item={item} />
        {isToManager ? (
          <RowText
            leftTitle={t('requests.requestType')}
            leftSubtitle={t('settings.managerRequest')}
            rightTitle={t('requests.status')}
            status={item.last_request_status}
          />
        ) : (
          <RequestFacts item={item} hasCounter={isUserAnAdminOrManager(role)} />
        )}
      </Pressable>
      {isInvitedToAssign(item, { role, serviceSettings }) && (
        <AssignProfessionalToRequestSection
          data={item}
          isReAssign={statusIdOf(item) === REQUEST_ACTIONS_STATUSES.ASSIGNED.id}
        />
      )}
      <RequestsActionButtons {...popUps} request={item} serviceSettings={serviceSettings} />
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingVertical: 14 },
  summary: { gap: 12 },
});
