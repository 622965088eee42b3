import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { ParseKeys } from 'i18next';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { setTourModalStatus, setTourStep, startTour } from '@/core/session';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rF, rS } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';
import { Greeting } from './Greeting';

/** "left" and "right" are those of an English screen. */
type Direction = 'top-left' | 'bottom-left' | 'bottom-center' | 'bottom-right';

type Step = {
  style: ViewStyle;
  text: ParseKeys;
  direction: Direction;
  /** Where the home scrolls to when the step is left. */
  leavesAt?: number;
};

const overTabs = { bottom: '3%', start: '20%' } as const;

const steps: Step[] = [
  {
    style: { top: '50%', start: '20%' },
    text: 'dashboard.tutorials.title1',
    direction: 'bottom-left',
    leavesAt: 300,
  },
  {
    style: { top: '60%', start: '20%' },
    text: 'dashboard.tutorials.title2',
    direction: 'bottom-left',
    leavesAt: 650,
  },
  {
    style: { top: '10%', start: '14%' },
    text: 'dashboard.tutorials.title4',
    direction: 'top-left',
    leavesAt: 0,
  },
  { style: { bottom: '3%', end: '5%' }, text: 'dashboard.tutorials.title5', direction: 'bottom-right' },
  { style: { bottom: '3%', end: '25%' }, text: 'dashboard.tutorials.title6', direction: 'bottom-right' },
  { style: overTabs, text: 'dashboard.tutorials.title7', direction: 'bottom-center' },
  { style: overTabs, text: 'dashboard.tutorials.title8', direction: 'bottom-left' },
  { style: overTabs, text: 'dashboard.tutorials.title6', direction: 'bottom-left' },
];

/** The step at which the tour stands, from 1; nothing while it doesn't run. */
export const useTourStep = () =>
  useAppSelector(({ user }) => (user.isTourActive ? user.activeStep : undefined));

/** The dialog that offers the tour of the staff's home, and the bubble that leads through it. */
export function GuidedTour({ scrollTo }: { scrollTo: (offset: number) => void }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isWanted = useAppSelector(state => state.user.isTourModalVisible);
  const [isOffered, setIsOffered] = useState(isWanted);
  useEffect(() => setIsOffered(isWanted), [isWanted]);
  const count = useTourStep() ?? 0;
  const step = steps[count - 1];

  const start = () => {
    setIsOffered(false);
    dispatch(startTour(true));
  };

  const next = () => {
    dispatch(setTourStep(count + 1));
    if (step?.leavesAt !== undefined) scrollTo(step.leavesAt);
  };

  const finish = () => {
    dispatch(startTour(false));
    dispatch(setTourStep(1));
    dispatch(setTourModalStatus(false));
    navigation.navigate('propertiesTab', { screen: 'PropertiesList', pop: true });
  };

  return (
    <>
      <Greeting
        visible={isOffered && isFocused}
        picture={<Image source={IMAGES.logo} resizeMode="contain" style={styles.logo} />}
        title={t('dashboard.dashboardMenu.welcome')}
        text={t('dashboard.dashboardMenu.title')}
        accept={{ title: t('dashboard.dashboardMenu.start'), onPress: start }}
        dismiss={{
          title: t('dashboard.dashboardMenu.skip'),
          onPress: () => dispatch(setTourModalStatus(false)),
        }}
      />
      {step && (
        <TutorialPopup
          count={count}
          getProps={{ style: step.style, title: t(step.text), direction: step.direction }}
          onPress={count < steps.length ? next : finish}
        />
      )}
    </>
  );
}

type TutorialPopupProps = {
  count: number;
  getProps: { style: ViewStyle; title: string; direction: Direction };
  onPress: () => void;
};

function TutorialPopup({ count, getProps: { style, title, direction }, onPress }: TutorialPopupProps) {
  const { t } = useTranslation();
  return (
    <View style={[styles.bubble, style]}>
      <View style={[styles.pointer, pointers[direction]]} />
      <AppText aria-live="polite" variation="mediumButton_black" style={styles.text}>
        {title}
      </AppText>
      <View style={styles.foot}>
        <View style={styles.pill}>
          <AppText variation="smallButton" style={styles.text}>
            {`${count}/${steps.length}`}
          </AppText>
        </View>
        <MainButton
          variation="textNoFill"
          title={t(count === steps.length ? 'common.goToProperties' : 'common.next')}
          onPress={onPress}
          styleButton={styles.button}
          styleTitle={styles.buttonTitle}
        />
      </View>
    </View>
  );
}

const turned = (degrees: number) => ({ transform: [{ rotate: `${IS_RTL ? -degrees : degrees}deg` }] });

const pointers: Record<Direction, ViewStyle> = {
  'top-left': { top: 10, start: -1, ...turned(45) },
  'bottom-right': { bottom: -8, end: 20, ...turned(45) },
  'bottom-center': { bottom: -8, end: '50%', ...turned(45) },
  'bottom-left': { bottom: -8, start: 20, ...turned(135) },
};

const { kivo_primary_main, white } = KivoColors;

const styles = StyleSheet.create({
  logo: { width: rS(120), height: rS(64), marginBottom: 8 },
  bubble: {
    position: 'absolute',
    zIndex: 2,
    width: 250,
    gap: 12,
    padding: 14,
    borderRadius: 10,
    backgroundColor: kivo_primary_main,
  },
  pointer: { position: 'absolute', width: 15, height: 20, backgroundColor: kivo_primary_main },
  text: { color: white },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  pill: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12, backgroundColor: `${white}33` },
  button: { flexShrink: 1, height: 36, paddingHorizontal: 16 },
  buttonTitle: { fontSize: rF(13), color: kivo_primary_main },
});
