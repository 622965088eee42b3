import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { ChoiceMark } from '@/components/inputs/ChoiceMark';
import { AppImage } from '@/components/media/AppImage';
import { AppText } from '@/components/text/AppText';
import { leftToRight } from '@/core/format';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rS } from '@/core/theme/scale';
import { IMAGES } from '@/icons/images';
import { AVATAR_SIZE } from './Avatar';

type PortraitProps = {
  url?: string | null;
  /** Stands where there is no picture, or it can't be loaded. By default the outline of a person. */
  fallback?: ReactNode;
  size?: number;
  /** A green dot at the lower end. */
  isActive?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The round picture of a person or a company. */
export function Portrait({ url, fallback, size = AVATAR_SIZE, isActive, style }: PortraitProps) {
  const [failed, setFailed] = useState<string>();
  return (
    <View aria-hidden>
      <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, style]}>
        {url && url !== failed ? (
          <AppImage
            source={url}
            imageStyle={{ width: size, height: size }}
            imageProps={{ recyclingKey: url, onError: () => setFailed(url) }}
          />
        ) : (
          (fallback ?? <Image source={IMAGES.owner} style={styles.whole} />)
        )}
      </View>
      {isActive && <View testID="active" style={styles.dot} />}
    </View>
  );
}

/** Stands in place of a row whose person is not known. */
export function Nobody() {
  const { t } = useTranslation();
  return <AppText variation="label">{t('na')}</AppText>;
}

// In an Arabic line, the plus sign and the groups of a phone number would change places.
const readable = (text?: string | null) =>
  IS_RTL && text && /^\+?\d[\d -]*$/.test(text) && /\D/.test(text) ? leftToRight(text) : text;

type PersonRowProps = PropsWithChildren<{
  picture?: ReactNode;
  title?: string | null;
  /** Without it the title is shown whole. */
  titleLines?: number;
  subtitle?: string | null;
  /** Without it the subtitle is shown whole. */
  subtitleLines?: number;
  /** Buttons at the end, with presses of their own. */
  actions?: ReactNode;
  onPress?: () => void;
  /** The row is one of several to choose from: a mark at its end says whether it is chosen. */
  choice?: { role: 'radio' | 'checkbox'; checked: boolean };
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
}>;

/** The layout of every row for a person: a picture, the name over further lines, and what can be done. */
export function PersonRow({ picture, title, subtitle, actions, onPress, choice, ...props }: PersonRowProps) {
  const person = (
    <>
      {picture}
      <View style={styles.texts}>
        {!!title && (
          <AppText variation="label" numberOfLines={props.titleLines} style={props.titleStyle}>
            {readable(title)}
          </AppText>
        )}
        {!!subtitle && (
          <AppText variation="smallText" numberOfLines={props.subtitleLines} style={props.subtitleStyle}>
            {readable(subtitle)}
          </AppText>
        )}
        {props.children}
      </View>
    </>
  );

  // The buttons stand beside what is pressed: within it, a screen reader could not reach them.
  return (
    <View style={[styles.row, props.style]}>
      {onPress ? (
        <TouchableOpacity
          accessibilityRole={choice?.role ?? 'button'}
          aria-checked={choice?.checked}
          activeOpacity={0.8}
          onPress={onPress}
          style={styles.person}
        >
          {person}
        </TouchableOpacity>
      ) : (
        <View style={styles.person}>{person}</View>
      )}
      {actions}
      {choice && (
        <Pressable aria-hidden tabIndex={-1} onPress={onPress} style={styles.mark}>
          <ChoiceMark {...choice} round={choice.role === 'radio'} size={20} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: rS(8) },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: rS(12), minHeight: 44 },
  texts: { flex: 1, gap: 3 },
  mark: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
  circle: { overflow: 'hidden', backgroundColor: KivoColors.kivo_grey_100 },
  whole: { width: '100%', height: '100%' },
  dot: {
    position: 'absolute',
    bottom: 0,
    end: 0,
    width: 12,
    height: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: KivoColors.white,
    backgroundColor: KivoColors.kivo_system_success_main,
  },
});
