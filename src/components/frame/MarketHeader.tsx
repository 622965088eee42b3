import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { NotificationCentre } from '@/components/notifications/NotificationCentre';
import { NotificationsBellIcon } from '@/components/notifications/NotificationsBellIcon';
import { AppText } from '@/components/text/AppText';
import { useAppSelector } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rV } from '@/core/theme/scale';
import { LegacySharedStyles } from '@/core/theme/sharedStyles';
import { asBack } from '@/device/doubleTap';
import type { IconProps } from '@/icons/Drawing';
import { ArrowLeftHeaderIcon, FilledHeart, OutlineHeart } from '@/icons/marketplace';
import { TitleArea } from './TitleArea';

type MainHeaderProps = {
  title?: string;
  styleTitle?: StyleProp<TextStyle>;
  hasBack?: boolean;
  /** Replaces going back. */
  onBackPress?: () => void;
  /** For the arrow's drawing. */
  iconProps?: IconProps;
  leftCont?: ReactNode;
  rightCont?: ReactNode;
  /** What stands at the end: the bell of the marketplace account, or the heart of a favourite. */
  variationRight?: 'none' | 'notification' | 'favouriteFilled' | 'favouriteUnFilled';
  /** A press on the heart. */
  onVariantPress?: () => void;
  hasPadding?: boolean;
  style?: StyleProp<ViewStyle>;
};

const heart = { width: rV(30), height: rV(30) };

/** The top bar of the marketplace screens. */
export function MainHeader({
  title,
  styleTitle,
  hasBack = true,
  onBackPress,
  iconProps,
  leftCont,
  rightCont,
  variationRight = 'none',
  onVariantPress,
  hasPadding = true,
  style,
}: MainHeaderProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();

  return (
    <View style={[styles.bar, hasPadding && LegacySharedStyles.paddingHorizontal, style]}>
      <View style={styles.side}>
        {hasBack && (
          <Pressable
            role="button"
            aria-label={t('common.back')}
            hitSlop={18}
            onPress={asBack(onBackPress ?? (() => navigation.goBack()))}
            style={IS_RTL && styles.turned}
          >
            <ArrowLeftHeaderIcon {...iconProps} />
          </Pressable>
        )}
        {leftCont}
      </View>
      <TitleArea style={styles.title}>
        <AppText role="heading" variation="h5" numberOfLines={1} style={[styles.centred, styleTitle]}>
          {title}
        </AppText>
      </TitleArea>
      <View style={[styles.side, styles.end]}>
        {rightCont}
        {variationRight === 'notification' && <MarketBell />}
        {variationRight.startsWith('favourite') && (
          <Pressable
            role="switch"
            aria-label={t('favourite', { ns: 'market' })}
            aria-checked={variationRight === 'favouriteFilled'}
            hitSlop={8}
            onPress={onVariantPress}
          >
            {variationRight === 'favouriteFilled' ? (
              <FilledHeart {...heart} />
            ) : (
              <OutlineHeart {...heart} fill={KivoColors.kivo_grey_1000} />
            )}
          </Pressable>
        )}
      </View>
    </View>
  );
}

/** The notifications of the marketplace account, while somebody is signed in to it. */
function MarketBell() {
  const isSignIn = useAppSelector(state => state.authSlice.isSignIn);
  const [isListOpen, setIsListOpen] = useState(false);
  if (!isSignIn) return null;
  return (
    <>
      <NotificationsBellIcon isVisible={isListOpen} onPress={() => setIsListOpen(true)} />
      <NotificationCentre
        isVisible={isListOpen}
        onBackdropPress={() => setIsListOpen(false)}
        isMarketNotifications
      />
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingVertical: rV(10),
    marginBottom: rV(2),
    backgroundColor: KivoColors.white,
  },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  end: { justifyContent: 'flex-end' },
  turned: { transform: [{ rotate: '180deg' }] },
  title: { flex: 2 },
  centred: { textAlign: 'center' },
});
