import dayjs, { type Dayjs } from 'dayjs';
import type { ParseKeys } from 'i18next';
import { type PropsWithChildren, useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loader } from '@/components/lists/Loader';
import { LoadFailed } from '@/components/lists/LoadFailed';
import { RenderList } from '@/components/lists/RenderList';
import { AppText } from '@/components/text/AppText';
import { AlertHelper } from '@/core/alerts';
import { formatDate } from '@/core/dates';
import { leftToRight } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, phoneWidth, rV } from '@/core/theme/scale';
import { leaveForRequestsList } from '../components/showRequests';
import { kindOf, needsTime, useOlderRequest } from '../data/olderRequests';

const upTo = (length: number) => Array.from({ length }, (_, index) => index);

/** The last step of the older way to raise a request: a day of the coming week, and an hour. */
export default function ReqTimeDate({ route: { params }, navigation }: ScreenProps<'ScheduleRequestTime'>) {
  const { t } = useTranslation();
  const [days] = useState(() => upTo(7).map(ahead => dayjs().startOf('day').add(ahead, 'day')));
  const [day, setDay] = useState(dayjs().startOf('day'));
  const [hour, setHour] = useState(9);
  const change = useOlderRequest(params);
  const isAhead = (one: number) => day.hour(one).isAfter(dayjs());
  const isUrgent = Boolean(params.data.is_urgent);

  function finish(id: number) {
    const kind = kindOf(params);
    const isPlain = kind === 'complaint' || kind === 'manager';
    AlertHelper.showMessage('success', isPlain ? t('common.success') : 'Request Submitted');
    if (kind === 'complaint') leaveForRequestsList(navigation, { activeTab: 'NEIGHBORHOOD' });
    else leaveForRequestsList(navigation, { activeTab: 'HOME' }, kind === 'visit' ? undefined : id);
  }

  function submit() {
    const isOver = !isUrgent && !change.isCreated && needsTime(params) && !isAhead(hour);
    if (isOver) AlertHelper.showError(t('timeBeforeNow'));
    else change.mutate({ chosen: isUrgent ? dayjs() : day.hour(hour), onSuccess: finish });
  }

  const submitAtOnce = useEffectEvent(() => isUrgent && submit());
  useEffect(() => void submitAtOnce(), []);

  if (isUrgent) {
    return (
      <SafeView>
        <Header name={t('reqTimeDate.title')} navigation={navigation} />
        {change.isError ? <LoadFailed onRetry={submit} /> : <Loader isLoading />}
      </SafeView>
    );
  }

  // The time of a request that has been sent is not changed from here.
  const disabled = change.isPending || change.isCreated;
  return (
    <SafeView>
      <Header name={t('requests.scheduleTime')} navigation={navigation} />
      <ScrollableView contentContainerStyle={styles.content}>
        <AppText variation="mediumText" style={styles.inset}>
          {t('reqTimeDate.message')}
        </AppText>
        <AppText role="heading" variation="label" style={styles.inset}>
          {t('reqTimeDate.date')}
        </AppText>
        <RenderList
          horizontal
          data={days}
          extraData={[day, disabled]}
          keyExtractor={String}
          customContentContainerStyle={styles.days}
          renderItem={({ item }) => (
            <DateItem
              date={item}
              checked={item.isSame(day)}
              disabled={disabled}
              onPress={() => setDay(item)}
            />
          )}
        />
        <AppText role="heading" variation="label" style={styles.inset}>
          {t('reqTimeDate.time')}
        </AppText>
        <View style={[styles.inset, styles.hours]}>
          {upTo(24)
            .filter(isAhead)
            .map(one => (
              <TimeItem
                key={one}
                hour={one}
                checked={one === hour}
                disabled={disabled}
                onPress={() => setHour(one)}
              />
            ))}
        </View>
      </ScrollableView>
      <MainBottomButton
        title={t('reqTimeDate.submit')}
        disabled={change.isSuccess || (!change.isCreated && needsTime(params) && !isAhead(hour))}
        mainButtonLoading={change.isPending}
        onPress={submit}
      />
    </SafeView>
  );
}

type Choice = { checked: boolean; disabled: boolean; onPress: () => void };

const Tile = ({ checked, style, ...props }: PropsWithChildren<Choice & { style: StyleProp<ViewStyle> }>) => (
  <Pressable
    {...props}
    role="radio"
    aria-checked={checked}
    style={[styles.tile, style, checked && styles.chosen]}
  />
);

function DateItem({ date, ...choice }: Choice & { date: Dayjs }) {
  const { t } = useTranslation();
  const ink = choice.checked && styles.chosenText;
  return (
    <Tile {...choice} style={styles.day}>
      <AppText variation="h5" style={ink}>
        {t(`dates.${formatDate(date, 'ddd', 'en')}` as ParseKeys)}
      </AppText>
      <AppText variation="smallText" style={ink}>
        {leftToRight(formatDate(date, 'DD MMM', 'en'))}
      </AppText>
    </Tile>
  );
}

const TimeItem = ({ hour, ...choice }: Choice & { hour: number }) => (
  <Tile {...choice} style={styles.hour}>
    <AppText variation="mediumButton_black" style={choice.checked && styles.chosenText}>
      {leftToRight(`${hour % 12 || 12} ${hour < 12 ? 'AM' : 'PM'}`)}
    </AppText>
  </Tile>
);

const hourGap = 8;

const styles = StyleSheet.create({
  content: { gap: rV(14), paddingVertical: rV(12) },
  inset: { paddingHorizontal: gutter },
  days: { gap: 15, paddingVertical: 0 },
  hours: { flexDirection: 'row', flexWrap: 'wrap', gap: hourGap },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#ddd',
    backgroundColor: KivoColors.white,
  },
  day: { width: 90, height: 70, gap: 2, borderRadius: 16 },
  hour: { width: Math.floor((phoneWidth - 2 * gutter - 3 * hourGap) / 4), height: 40, borderRadius: 8 },
  chosen: { borderColor: KivoColors.kivo_primary_main },
  chosenText: { color: KivoColors.kivo_primary_main },
});
