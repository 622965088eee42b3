/*
 * The shared frame of the survey screens: a scroll view that moves with the keyboard, and the
 * padded sections inside it. Taps that a child handles go through while the keyboard is open, so a
 * button needs no second tap.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';

/** The blocks of a survey, parted by grey bands, above the bar with its button. */
export const SurveyPage = ({ foot, children }: PropsWithChildren<{ foot: ReactNode }>) => (
  <KeyboardScrollView keyboardShouldPersistTaps="handled" foot={foot}>
    {children}
  </KeyboardScrollView>
);

/**
 * The grey band is the block's top border, so the first block leaves it out.
 */
export const Block = ({ isFirst, children }: PropsWithChildren<{ isFirst?: boolean }>) => (
  <View style={[styles.block, !isFirst && styles.band]}>{children}</View>
);

const styles = StyleSheet.create({
  block: { gap: rV(10), paddingHorizontal: gutter, paddingVertical: rV(20) },
  band: { borderTopWidth: 8, borderColor: KivoColors.kivo_grey_100 },
});
