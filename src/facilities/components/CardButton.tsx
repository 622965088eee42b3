import { StyleSheet } from 'react-native';
import { MainButton, type MainButtonProps } from '@/components/buttons/MainButton';
import { Line } from '@/components/text/Line';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';

/** The foot of a card that leads on. */
export const CardButton = (props: Pick<MainButtonProps, 'title' | 'onPress' | 'disabled'>) => (
  <>
    <Line style={styles.line} />
    <MainButton
      {...props}
      variation="textFill"
      styleButton={props.disabled && styles.off}
      styleTitle={props.disabled && styles.offTitle}
    />
  </>
);

const styles = StyleSheet.create({
  line: { marginVertical: rV(12) },
  off: { backgroundColor: KivoColors.kivo_grey_100 },
  offTitle: { color: KivoColors.kivo_grey_600 },
});
