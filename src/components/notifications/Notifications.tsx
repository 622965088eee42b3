/*
 * Shows the notifications in a full-screen window, grouped under a heading for each day. The
 * loaded items are turned into one flat run of rows, where a string is a day's heading and an
 * object is a card. Pressing a card marks it as read, follows its target and closes the window,
 * while the form button goes straight to the survey. The list itself comes from the caller, which
 * also decides whether the window is visible.
 */
import dayjs from 'dayjs';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { Modal } from '@/components/alerts/Modal';
import { SafeView } from '@/components/frame/SafeView';
import { TopBar } from '@/components/frame/TopBar';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { Spinner } from '@/components/Spinner';
import { AppText } from '@/components/text/AppText';
import { formatDate } from '@/core/dates';
import type { ListState } from '@/core/lists';
import { navigateIfThere } from '@/core/navigation';
import { type NotificationItem, useMarkAllAsRead, useMarkAsRead } from '@/core/notifications';
import { handleNotificationNavigation } from '@/core/pushRouting';
import { gutter } from '@/core/theme/scale';
import { NotificationCard } from './NotificationCard';

type NotificationsProps = {
  list: ListState<NotificationItem>;
  isVisible: boolean;
  onBackdropPress: () => void;
  isMarketNotifications?: boolean;
};

/**
 * Takes the part before the space, so '2025-03-09 14:20:00' gives '2025-03-09'. Items without a
 * time share the day ''.
 */
const dayOf = ({ created_at }: NotificationItem) => created_at?.split(' ')[0] ?? '';

/** Each day's heading followed by its notifications. */
const rowsOf = (items: readonly NotificationItem[]) =>
  [...new Set(items.map(dayOf))].flatMap(day => [day, ...items.filter(item => dayOf(item) === day)]);

/** The list of the user's notifications, over the whole screen. */
export default function Notifications({
  list,
  isVisible,
  onBackdropPress: close,
  isMarketNotifications = false,
}: NotificationsProps) {
  const { t } = useTranslation();
  const markAsRead = useMarkAsRead(isMarketNotifications);
  // Days come in the order of their first item, and items keep their order within a day. While
  // there is no data the rows stay undefined too, so the list can tell this from an empty result.
  const rows = useMemo(() => list.data && rowsOf(list.data), [list.data]);

  // Reading is started but not awaited, so moving on doesn't depend on the server's answer.
  const onNotificationPress = (item: NotificationItem) => {
    markAsRead.mutate(item);
    handleNotificationNavigation(
      { type: item.type, data: item.data ?? {} },
      navigateIfThere,
      isMarketNotifications,
    );
    close();
  };

  // Unlike a press on the card, this doesn't mark the item as read.
  const answerForm = (item: NotificationItem) => {
    navigateIfThere('SurveyFormDetails', { formID: item.data?.id });
    close();
  };

  const heading = (day: string) => {
    // Counting starts from midnight because diff drops fractions. From 15:00, tomorrow's date
    // would be nine hours ahead, cut to 0, and be headed as today; from midnight it gives -1 and
    // is written as a date.
    const daysAgo = dayjs().startOf('day').diff(day, 'day');
    if (daysAgo === 0) return t('accounting.today');
    if (daysAgo === 1) return t('common.yesterday');
    return formatDate(day, 'LL');
  };

  // The list keeps its own state, with only data replaced by the rows. Headings are keyed by their
  // day and cards by their id, so a day must not occur twice among the rows, which the Set in
  // rowsOf ensures.
  return (
    <Modal visible={isVisible} animationType="slide" onRequestClose={close}>
      <SafeView>
        <TopBar name={t('notifications.title')} showNavigate isNotification bakcButtonPress={close} />
        <View style={styles.tools}>
          <MarkAllAsRead isMarket={isMarketNotifications} onSettled={close} />
        </View>
        <EndlessList
          list={{ ...list, data: rows }}
          empty={<NoData />}
          onRefresh={null}
          keyExtractor={row => (typeof row === 'string' ? row : String(row.id))}
          getItemType={row => typeof row}
          renderItem={({ item: row }) =>
            typeof row === 'string' ? (
              <AppText role="heading" variation="label">
                {heading(row)}
              </AppText>
            ) : (
              <NotificationCard item={row} onPress={onNotificationPress} onFormPress={answerForm} />
            )
          }
          customBottomPadding={50}
          onEndReachedThreshold={0.2}
        />
      </SafeView>
    </Modal>
  );
}

/** Within the window: when that has been opened anew, the answer doesn't close it. */
function MarkAllAsRead({ isMarket, onSettled }: { isMarket: boolean; onSettled: () => void }) {
  const { t } = useTranslation();
  const { isPending, mutate } = useMarkAllAsRead(isMarket);
  // The spinner takes the button's place, so a second request can't be started while one is
  // pending.
  if (isPending) return <Spinner />;
  return (
    <Pressable role="button" hitSlop={14} onPress={() => mutate({ onSettled })}>
      <AppText variation="smallButton">{t('notifications.markAllAsRead')}</AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tools: { alignItems: 'flex-end', paddingHorizontal: gutter, paddingVertical: 8 },
});
