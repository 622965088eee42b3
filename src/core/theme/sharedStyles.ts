import { StyleSheet } from 'react-native';
import { KivoColors } from './palette';
import { gutter, IS_ANDROID, IS_IOS, PixelPerfect, rS, rV } from './scale';

/** The inset within a header or a card. A page's content keeps the `gutter`. */
export const paddingHorizontal = rS(17);

/** The scrolling content of a form, or of a page of cards. */
export const pageContent = { gap: rV(16), paddingHorizontal: gutter, paddingVertical: rV(16) };

/** What can't be pressed for now. */
export const pale = { opacity: 0.3 };

const shared = StyleSheet.create({
  centred: { justifyContent: 'center', alignItems: 'center' },
  textAlign: { textAlign: 'left' },
  paddingHorizontal: { paddingHorizontal },
  marginHorizontal: { marginHorizontal: paddingHorizontal },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});

export const SharedStyles = {
  ...shared,
  ...StyleSheet.create({
    shadow: {
      shadowColor: KivoColors.kivo_grey_300,
      shadowOffset: { width: 0, height: 2 },
      shadowOpacity: 0.23,
      shadowRadius: 2.62,
      elevation: 1,
    },
    shadowAndroid: {
      shadowColor: IS_ANDROID ? KivoColors.shadow_android : KivoColors.shadow_ios,
      shadowOffset: { width: 0, height: 0 },
      shadowOpacity: 0.8,
      shadowRadius: 10,
      elevation: 10,
    },
    shadow1: {
      shadowColor: KivoColors.kivo_grey_800,
      shadowOffset: { width: 0, height: 1 },
      shadowOpacity: 0.2,
      shadowRadius: 1.41,
      elevation: 2,
    },
    borderRadius: { borderRadius: rS(8) },
  }),
};

/** What the screen frame and the settings headers use instead. */
export const LegacySharedStyles = {
  ...shared,
  ...StyleSheet.create({
    shadow: {
      padding: 1,
      marginTop: 2,
      shadowColor: '#000',
      shadowOffset: { width: 0, height: 1 },
      shadowOpacity: 0.2,
      shadowRadius: 1.41,
      elevation: 1,
    },
    borderRadius: { borderRadius: PixelPerfect(4) },
    textSpaceIOS: { marginBottom: IS_IOS ? PixelPerfect(8) : 0 },
  }),
};

const rounded = {
  paddingHorizontal: rS(20),
  ...shared.centred,
  ...SharedStyles.borderRadius,
  height: rS(45),
} as const;

/** The box of a button. */
export const buttonStyles = StyleSheet.create({
  rounded,
  roundedBordered: { ...rounded, borderWidth: 1, borderColor: KivoColors.kivo_primary_main },
});
