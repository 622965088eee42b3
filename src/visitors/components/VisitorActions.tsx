import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import { PopUp } from '@/components/alerts/PopUp';
import { useIsDecided } from '@/core/change';
import { goTo } from '@/core/navigation';
import { isUserAProfessional } from '@/core/permissions';
import { visitorDetailsOf } from '@/core/pushRouting';
import { useRole } from '@/core/store/store';
import { VISITOR_ACTIONS_STATUSES, type VisitorAction } from '../data/statuses';
import {
  useUpdateVisitorStatus,
  type VisitorRequestRecord,
  type VisitorStatusChange,
  visitSteps,
} from '../data/visitorRequests';
import { VisitorActionButtons } from './VisitorActionButtons';

const { APPROVE, REJECT, CANCEL, CHECKED_IN, CHECKED_OUT, VIEW_DETAILS } = VISITOR_ACTIONS_STATUSES;

export type VisitorActionsProps = {
  item: VisitorRequestRecord;
  /** A professional cancels with a reason, which the host asks for: see `CancelVisitSheet`. */
  onCancelRequest?: (item: VisitorRequestRecord) => void;
  history?: boolean;
  /** Within the contacts: the details open in the requests tab. */
  fromActiveRequests?: boolean;
  isDetailsScreen?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The buttons of the user's role, and what they do. */
export function VisitorActions({ item, onCancelRequest, fromActiveRequests, ...bar }: VisitorActionsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const role = useRole();
  const [isAsking, setIsAsking] = useState(false);
  const close = () => setIsAsking(false);
  const update = useUpdateVisitorStatus();
  const { id } = item;
  const isDecided = useIsDecided(item, visitSteps);

  const send = (type: VisitorStatusChange['type']) =>
    update.mutate({ requestID: id, type, onSettled: close });

  const handlers = {
    [APPROVE.id]: () => send('approve'),
    [CHECKED_IN.id]: () => send('check-in'),
    [CHECKED_OUT.id]: () => send('check-out'),
    [REJECT.id]: () => send('reject'),
    [CANCEL.id]: () => (isUserAProfessional(role) ? onCancelRequest?.(item) : setIsAsking(true)),
    [VIEW_DETAILS.id]: () =>
      navigation.dispatch(goTo(fromActiveRequests ? visitorDetailsOf(id) : ['VisitorDetails', { id }])),
  };
  const handleVisitorActions = (action: VisitorAction) => handlers[action.id]?.();

  return (
    <>
      <VisitorActionButtons
        {...bar}
        role={role}
        status={{ id: item.status_value }}
        isLoading={isDecided}
        onLeftClick={handleVisitorActions}
        onRightClick={handleVisitorActions}
      />
      <PopUp
        visible={isAsking}
        variation="cancel"
        isCentered
        translation="translation"
        title={t('cancelVisit')}
        subtitle={t('cancelVisitMsg')}
        isLoading={update.isPending}
        onConfirm={() => send('cancel')}
        onRequestClose={close}
      />
    </>
  );
}
