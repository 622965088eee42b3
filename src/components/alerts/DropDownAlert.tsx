import { type PropsWithChildren, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { AccessibilityInfo, Animated, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/components/Text';
import { ALERT_MS, AlertHelper, type AlertType, type DropDown } from '@/core/alerts';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { IS_ANDROID, IS_IOS, rF } from '@/core/theme/scale';
import { asBack } from '@/device/doubleTap';

/** What is said as a question is answered waits until its window has gone, which would take the words along. */
const PAUSE_MS = 50;

type Alert = { id: number; type: AlertType; title: string; message: string };

// Sheets and modals are windows of their own above the screens. Each holds a place for the banner; the alert
// is drawn in the one that opened last.
let state = { alerts: [] as Alert[], places: [] as symbol[] };
const watchers = new Set<() => void>();
let timer: ReturnType<typeof setTimeout>;
let lastId = 0;

function update(change: Partial<typeof state>) {
  state = { ...state, ...change };
  for (const watcher of watchers) watcher();
}

function watch(watcher: () => void) {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

function startTimer() {
  clearTimeout(timer);
  if (state.alerts.length > 0) timer = setTimeout(showNext, ALERT_MS);
}

function showNext() {
  update({ alerts: state.alerts.slice(1) });
  startTimer();
}

function add({ type, title, message }: Omit<Alert, 'id'>) {
  // Somebody who presses five times without a connection needs to be told once.
  const isSame = (alert: Alert) => alert.title === title && alert.message === message;
  if (!state.alerts.some(isSame)) {
    lastId += 1;
    update({ alerts: [...state.alerts, { id: lastId, type, title, message }] });
  }
  if (state.alerts.findIndex(isSame) === 0) startTimer();
  if (IS_IOS) AccessibilityInfo.announceForAccessibility(`${title}\n${message}`);
}

const banner: DropDown = {
  alertWithType: (type, title, message) => void setTimeout(add, PAUSE_MS, { type, title, message }),
};

function SlideIn({ children }: PropsWithChildren) {
  const [height] = useState(() => new Animated.Value(-120));
  useEffect(
    () => Animated.spring(height, { toValue: 0, bounciness: 0, useNativeDriver: true }).start(),
    [height],
  );
  return (
    <Animated.View style={[styles.place, { transform: [{ translateY: height }] }]}>{children}</Animated.View>
  );
}

/** A place where the banner can appear, above everything else in its window. */
export function AlertPlace() {
  const [place] = useState(() => Symbol('place'));
  const { alerts, places } = useSyncExternalStore(watch, () => state);
  const { top } = useSafeAreaInsets();
  useLayoutEffect(() => {
    update({ places: [...state.places, place] });
    return () => update({ places: state.places.filter(other => other !== place) });
  }, [place]);

  const [alert] = alerts;
  if (!alert || places.at(-1) !== place) return null;
  return (
    <SlideIn key={alert.id}>
      <Pressable
        role="alert"
        aria-live="assertive"
        onPress={showNext}
        style={[styles.banner, styles[alert.type], { paddingTop: top + (IS_ANDROID ? 0 : 10) }]}
      >
        {alert.title !== '' && (
          <Text numberOfLines={5} style={styles.title}>
            {alert.title}
          </Text>
        )}
        {alert.message !== '' && (
          <Text numberOfLines={5} style={styles.message}>
            {alert.message}
          </Text>
        )}
      </Pressable>
      {/* On a screen this end lies over "Back", for which the finger may have come. */}
      {places.length === 1 && (
        <Pressable aria-hidden tabIndex={-1} onPress={asBack(showNext)} style={styles.overBack} />
      )}
    </SlideIn>
  );
}

/** The banner that `AlertHelper` speaks through. The shell mounts it once, above the screens. */
export function DropDownAlert() {
  useEffect(() => {
    AlertHelper.setDropDown(banner);
    return () => AlertHelper.setDropDown(null);
  }, []);
  return <AlertPlace />;
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1, elevation: 20 },
  banner: { padding: 10, gap: 4, borderBottomWidth: 3 },
  overBack: { position: 'absolute', top: 0, bottom: 0, start: 0, width: 64 },
  success: {
    backgroundColor: KivoColors.kivo_system_success_lighter,
    borderColor: KivoColors.kivo_system_success_main,
  },
  error: {
    backgroundColor: KivoColors.kivo_system_error_lighter,
    borderColor: KivoColors.kivo_system_error_main,
  },
  title: {
    fontFamily: KivoFontFamily.primaryFont700,
    fontSize: rF(16),
    color: KivoColors.kivo_text_primary,
  },
  message: { fontSize: rF(14), color: KivoColors.kivo_text_primary },
});
