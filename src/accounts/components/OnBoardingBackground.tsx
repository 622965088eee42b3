import type { PropsWithChildren } from 'react';
import { ImageBackground, type StyleProp, View, type ViewStyle } from 'react-native';
import { EditionCodes } from '@/core/config/editions';
import BrandConfig from '@/core/config/tenant';
import { IMAGES } from '@/icons/images';

type OnBoardingBackgroundProps = PropsWithChildren<{ style?: StyleProp<ViewStyle> }>;

const isPlatformEdition = (BrandConfig.uniqueAppName as string) === EditionCodes.KIVO;

/** The ground of the welcome flow. Only the platform's own edition has a picture for it. */
export const OnBoardingBackground = ({ children, style }: OnBoardingBackgroundProps) =>
  isPlatformEdition ? (
    <ImageBackground source={IMAGES.onBoardingBackground} style={[{ flex: 1 }, style]}>
      {children}
    </ImageBackground>
  ) : (
    <View style={[{ flex: 1 }, style]}>{children}</View>
  );
