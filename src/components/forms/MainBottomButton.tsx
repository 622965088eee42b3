import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { SharedStyles } from '@/components/text/SharedStyles';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rvMatch } from '@/core/theme/scale';

type MainBottomButtonProps = {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  mainButtonLoading?: boolean;
  /** Stands before the button. */
  children?: ReactNode;
};

/** The bar at the foot of a form, under its scrolling content. */
export const MainBottomButton = ({
  title,
  onPress,
  disabled,
  mainButtonLoading,
  children,
}: MainBottomButtonProps) => (
  <View style={styles.bar}>
    {children}
    <MainButton
      variation="textSolid"
      title={title}
      onPress={onPress}
      disabled={disabled}
      loading={mainButtonLoading}
      styleButton={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: rS(12),
    paddingHorizontal: gutter,
    paddingTop: 12,
    paddingBottom: rvMatch(12, 20),
    backgroundColor: KivoColors.white,
    ...SharedStyles.shadowAndroid,
  },
  button: { flex: 1 },
});
