/*
 * Shows staff the progress of a request: its type, a timer while it is under way, a row of steps
 * and a note on the latest status. The note is chosen by the last entry of request_statuses,
 * whereas the timer depends on statusIdOf and start_time, so the two are decided separately. The
 * steps come from stepsOf, and each draws its own circle and connecting lines. A request without
 * any status entries gets no card at all.
 */
import type { ParseKeys } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import { formatDate } from '@/core/dates';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS } from '@/core/theme/scale';
import { REQUEST_STATUS } from '@/data/requestStatus';
import { ClockIcon, XIconInCircle } from '@/icons/general';
import { AlarmIcon, StepperPaperPenIcon, TickInCircleIcon, TickMarkIcon, UserIcon } from '@/icons/stepper';
import { closingTimeOf, hasNoAssign, stepsOf } from '../data/progress';
import { type ServiceRequestRecord, statusIdOf } from '../data/requests';
import { Card } from './RequestCards';
import { durationText, useElapsedTime } from './useElapsedTime';

const { New, Assigned, Accept, Start, Quote_raised, Quote_accept, Resolved, Cancel, reject } = REQUEST_STATUS;
const { kivo_primary_main, kivo_secondary_lighter, kivo_system_warning_main } = KivoColors;

/**
 * Title and text are translation keys, resolved at render so that they follow the language.
 * Without a ground the note falls back to kivo_secondary_lighter.
 */
type Standing = { title: ParseKeys; text: ParseKeys; ground?: string };

const assigned: Standing = { title: 'professionalAssigned', text: 'professionalAssignedMsg' };
/**
 * Three statuses share this object, and the card compares against it by identity to choose the
 * wording for a request where hasNoAssign holds. A status given its own copy would lose that
 * wording.
 */
const started: Standing = { title: 'requestStarted', text: 'requestStartedMsg' };
/**
 * Compared by identity too: the time taken is worked out for this standing alone.
 */
const closed: Standing = {
  title: 'requestClosed',
  text: 'requestClosedMsg',
  ground: KivoColors.kivo_system_success_lighter,
};

/**
 * Looked up by status id. A status without an entry, such as reject, leaves out the note, while
 * the heading and the steps still appear.
 */
const standings: Record<number, Standing> = {
  [New.id]: { title: 'requestPending', text: 'requestPendingMsg', ground: `${kivo_system_warning_main}10` },
  [Assigned.id]: assigned,
  [Accept.id]: assigned,
  [Start.id]: started,
  [Quote_raised.id]: started,
  [Quote_accept.id]: started,
  [Resolved.id]: closed,
  [Cancel.id]: {
    title: 'requestCancelled',
    text: 'requestCancelledMsg',
    ground: KivoColors.kivo_system_error_lighter,
  },
};

/** Where a request stands, for staff. */
export function RequestDetailsStatusCard({ request }: { request: ServiceRequestRecord }) {
  const { t } = useTranslation();
  // Takes the last entry as the latest, which relies on the list running from oldest to newest.
  const latest = request.request_statuses?.at(-1);
  if (!latest) return null;

  const standing = standings[Number(latest.rf_status_id)];
  // Rejection ends a request as well, so it stops the timer even though it has no note above.
  const isOver = [Resolved.id, Cancel.id, reject.id].includes(statusIdOf(request));
  // Tested against undefined when shown, so a duration of 0 would still be printed.
  const taken = standing === closed ? closingTimeOf(request) : undefined;

  return (
    <Card>
      <View style={styles.head}>
        <View style={styles.names}>
          <AppText role="heading" variation="h5">
            {request.type?.name || t('na')}
          </AppText>
          <AppText variation="smallText">{request.sub_category?.name || t('na')}</AppText>
        </View>
        {!isOver && !!request.start_time && <RequestTimer date={request.start_time} />}
      </View>
      <RequestStepperProgress request={request} />
      {standing && (
        <View style={[styles.standing, { backgroundColor: standing.ground ?? kivo_secondary_lighter }]}>
          <AppText variation="label">{t(standing.title)}</AppText>
          <AppText variation="smallText">
            {t(standing === started && hasNoAssign(request) ? 'requestStartedManagerMsg' : standing.text)}
            {taken !== undefined && durationText(taken, { skipsNoDays: true })}
          </AppText>
        </View>
      )}
    </Card>
  );
}

/**
 * Mounted only for a request that is not over and has a start time, so the hook gets a non-empty
 * date. Digits of equal width keep the text from shifting as the time changes.
 */
function RequestTimer({ date }: { date: string }) {
  const elapsed = useElapsedTime(date);
  return (
    <View role="timer" style={styles.timer}>
      <ClockIcon fill={kivo_primary_main} />
      <AppText variation="mediumButton_black" style={styles.elapsed}>
        {elapsed}
      </AppText>
    </View>
  );
}

/**
 * Used for the round ground and for the icons that cover it entirely; half of it, 15.5, is the
 * corner radius that makes the ground a circle.
 */
const circle = 31;

/**
 * A reached Resolved step has an icon as large as the circle, an unreached one a tick of 16 inside
 * it. Cancel looks the same either way. For the rest the id picks the icon, with the paper and pen
 * as fallback, and reaching the step sets its colour.
 */
function renderIcon(id: number, isReached: boolean) {
  if (id === Resolved.id) {
    return isReached ? (
      <TickInCircleIcon width={circle} height={circle} />
    ) : (
      <TickMarkIcon width={16} height={16} />
    );
  }
  if (id === Cancel.id) return <XIconInCircle width={circle} height={circle} />;
  const Icon = { [Assigned.id]: UserIcon, [Start.id]: AlarmIcon }[id] ?? StepperPaperPenIcon;
  return <Icon fill={isReached ? kivo_primary_main : undefined} />;
}

/**
 * A connection takes its colour from the step on its left. With three steps of which two are
 * reached, lineAfter(0) and lineAfter(1) are both coloured, and each is drawn twice, once by
 * either neighbour. The outer ends, lineAfter(-1) and lineAfter(2), are made transparent instead
 * of being dropped, because their width keeps the circles centred.
 */
function RequestStepperProgress({ request }: { request: ServiceRequestRecord }) {
  const { t } = useTranslation();
  const steps = stepsOf(request);
  // Each step draws its half of the lines to its neighbours.
  const lineAfter = (index: number) => (
    <View
      style={[
        styles.line,
        steps[index]?.reached && styles.passed,
        !(steps[index] && steps[index + 1]) && styles.absent,
      ]}
    />
  );

  // An unreached step has an empty date, while a reached one whose date cannot be formatted says
  // "na". The date text grows to fill the column, so the names line up at the bottom even when the
  // dates differ in height.
  return (
    <View role="list" style={styles.steps}>
      {steps.map(({ id, name, reached }, index) => (
        <View key={id} accessible role="listitem" style={styles.step}>
          <View style={styles.track}>
            {lineAfter(index - 1)}
            <View style={styles.circle}>{renderIcon(id, reached !== undefined)}</View>
            {lineAfter(index)}
          </View>
          <AppText variation="caption" style={styles.date}>
            {reached ? formatDate(reached.created_at, 'DD MMM,\nhh:mm a') || t('na') : ''}
          </AppText>
          <AppText variation="caption" style={styles.name}>
            {name}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: rS(12) },
  names: { flex: 1, gap: 2 },
  timer: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 26 },
  elapsed: { fontVariant: ['tabular-nums'] },
  standing: { gap: 4, padding: rS(12), borderRadius: rS(8) },
  steps: { flexDirection: 'row' },
  step: { flex: 1, gap: 4 },
  track: { flexDirection: 'row', alignItems: 'center' },
  line: { flex: 1, height: 1, backgroundColor: KivoColors.kivo_grey_200 },
  passed: { backgroundColor: kivo_system_warning_main },
  absent: { opacity: 0 },
  circle: {
    width: circle,
    height: circle,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: circle / 2,
    backgroundColor: kivo_secondary_lighter,
  },
  date: {
    flexGrow: 1,
    alignSelf: 'center',
    textAlign: 'center',
    fontSize: rF(8),
    color: KivoColors.kivo_grey_700,
  },
  name: { alignSelf: 'center', textAlign: 'center', color: KivoColors.kivo_text_primary },
});
