import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  type ColorValue,
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { MainText } from '@/components/text/MainText';
import { useAppSelector } from '@/core/store/store';
import { KivoFontFamily } from '@/core/theme/palette';
import { IS_RTL, PixelPerfect, WP } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import { theme } from '@/core/theme/theme';
import { asBack } from '@/device/doubleTap';
import { icon } from '@/icons/Drawing';
import { CloseIcon } from '@/icons/general';
import { UserAvatar } from '@/icons/illustrationsUserAvatar';
import { FocusAwareStatusBar } from './FocusAwareStatusBar';
import { useFreeEdges } from './freeEdges';
import { TitleArea } from './TitleArea';

type RightIconPress =
  | {
      rightIconOnPress?: () => void;
      /** What a press on the icon does, for those who can't see it. */
      rightIconLabel: string;
    }
  | { rightIconOnPress?: undefined; rightIconLabel?: undefined };

export type TopBarProps = {
  /** The title. */
  name?: string;
  textColor?: ColorValue;
  /** The screen's own; with it the header has a back control. */
  navigation?: { goBack(): void };
  /** Shows the back control without `navigation`. */
  showNavigate?: boolean;
  /** Replaces going back. */
  bakcButtonPress?: () => void;
  backIconStyle?: StyleProp<ViewStyle>;
  /** The back control is a cross, for what lies above the screen. */
  isNotification?: boolean;
  /** The main screen of a tab has the user's picture in place of the back control, and the bell. */
  tabs?: boolean;
  rightIcon?: ReactNode;
  rightStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
} & RightIconPress;

const BackIcon = icon({
  size: [PixelPerfect(20), PixelPerfect(20)],
  ink: theme.blackColor,
  draw: IS_RTL ? 'caret-right' : 'caret-left',
});

const backControls = {
  back: { label: 'common.back', picture: style => <BackIcon style={[styles.chevron, style]} /> },
  close: {
    label: 'dashboard.ownerFlow.close',
    picture: style => <CloseIcon width={20} height={20} style={style} />,
  },
  profile: { label: 'profile', picture: () => <UserPicture /> },
} as const satisfies Record<string, { label: string; picture: (style: StyleProp<ViewStyle>) => ReactNode }>;

/** The header without the controls of a tab, for the pages that these controls open themselves. */
export function TopBar({
  name,
  textColor = theme.blackColor,
  navigation,
  showNavigate,
  bakcButtonPress,
  backIconStyle,
  isNotification,
  tabs,
  rightIcon,
  rightIconOnPress,
  rightIconLabel,
  rightStyle,
  style,
  containerStyle,
  children,
}: PropsWithChildren<TopBarProps>) {
  const { t } = useTranslation();
  const screen = useNavigation();
  const { paddingTop } = useFreeEdges();
  const control = tabs ? 'profile' : isNotification ? 'close' : 'back';
  const { label, picture } = backControls[control];

  const goBack = () => {
    if (bakcButtonPress) bakcButtonPress();
    else if (tabs) screen.navigate('NewProfile');
    else (navigation ?? screen).goBack();
  };

  return (
    <View style={[styles.container, { paddingTop }, containerStyle]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor={theme.whiteColor} />
      <View style={[styles.bar, style]}>
        <View style={[styles.side, tabs && styles.wide]}>
          {(navigation || showNavigate) && (
            <Pressable
              role="button"
              aria-label={t(label)}
              hitSlop={4}
              onPress={control === 'back' ? asBack(goBack) : goBack}
              style={styles.back}
            >
              {picture(backIconStyle)}
            </Pressable>
          )}
        </View>
        <TitleArea style={styles.title}>
          {!!name && (
            <MainText
              key={name}
              size={18}
              family={KivoFontFamily.primaryFont700}
              color={textColor}
              style={styles.name}
              props={{ role: 'heading', numberOfLines: 1, adjustsFontSizeToFit: true }}
            >
              {name}
            </MainText>
          )}
        </TitleArea>
        <View style={[styles.side, styles.end, tabs && styles.wide]}>
          {children}
          {rightIcon && (
            <Pressable
              role={rightIconOnPress && 'button'}
              aria-label={rightIconLabel}
              disabled={!rightIconOnPress}
              hitSlop={14}
              onPress={rightIconOnPress}
              style={rightStyle}
            >
              {rightIcon}
            </Pressable>
          )}
        </View>
      </View>
    </View>
  );
}

/** The signed-in user's picture, or the default one while there is none. */
function UserPicture() {
  const image = useAppSelector(state => state.user.data?.image);
  const [hasFailed, setHasFailed] = useState(false);
  if (!image || hasFailed) return <UserAvatar width={WP(8)} height={WP(8)} />;
  return <Image source={{ uri: image }} onError={() => setHasFailed(true)} style={styles.picture} />;
}

const styles = StyleSheet.create({
  container: { backgroundColor: theme.whiteColor },
  bar: { flexDirection: 'row', alignItems: 'center', height: 60, paddingHorizontal },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  wide: { flex: 2.1 },
  end: { justifyContent: 'flex-end' },
  back: { width: 40, height: 40, justifyContent: 'center' },
  // The drawing has space around the chevron.
  chevron: { marginStart: -PixelPerfect(6) },
  title: { flex: 3.5 },
  name: { textAlign: 'center' },
  picture: { width: WP(8), height: WP(8), borderRadius: WP(4) },
});
