/*
 * Draws one notification as a card with its icon, title, text, time and an unread dot. Pressing
 * the card hands the whole item to onPress. A form that is still open also gets a button, which
 * sits outside the pressable row and so calls only onFormPress. Missing titles and texts are
 * replaced by translated ones.
 */
import dayjs from 'dayjs';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { AppText } from '@/components/text/AppText';
import { formatDate } from '@/core/dates';
import type { NotificationItem } from '@/core/notifications';
import { KivoColors } from '@/core/theme/palette';
import { renderIconByNotificationType } from './renderIconByNotificationType';

type NotificationCardProps = {
  item: NotificationItem;
  onPress: (item: NotificationItem) => void;
  onFormPress: (item: NotificationItem) => void;
};

export function NotificationCard({ item, onPress, onFormPress }: NotificationCardProps) {
  const { t } = useTranslation();
  const { notify_type, title, date } = item.data ?? {};
  // The empty string stands in for a missing date because dayjs reads undefined as the present
  // moment. It reads '' as an invalid date, and comparing with that gives false, so a form without
  // a date gets no button.
  const isOpenForm = notify_type === 'FORM' && dayjs().isBefore(date ?? '');
  // An empty result leaves the line of the time out altogether.
  const sentAt = formatDate(item.created_at, 'DD MMM, YYYY hh:mmA');

  return (
    <CardWithShadow>
      <Pressable role="button" onPress={() => onPress(item)} style={styles.row}>
        {renderIconByNotificationType(notify_type)}
        <View style={styles.texts}>
          <AppText variation="mediumButton_black">{title || t('notifications.newNotofication')}</AppText>
          <AppText variation="mediumText">{item.text || t('notifications.oneNew')}</AppText>
          {sentAt !== '' && <AppText variation="smallText">{sentAt}</AppText>}
        </View>
        {!item.read && <View role="img" aria-label={t('notifications.unread')} style={styles.unread} />}
      </Pressable>
      {isOpenForm && (
        <MainButton
          variation="textFill"
          title={t('Survey.applyForm')}
          onPress={() => onFormPress(item)}
          styleButton={styles.form}
        />
      )}
    </CardWithShadow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  unread: {
    width: 8,
    height: 8,
    borderRadius: 4,
    marginTop: 6,
    backgroundColor: KivoColors.kivo_primary_main,
  },
  form: { marginTop: 12 },
});
