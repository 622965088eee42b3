import { StyleSheet } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { CardFoot } from '@/components/buttons/ButtonRow';
import { MainButton, type MainButtonProps } from '@/components/buttons/MainButton';
import { KivoColors } from '@/core/theme/palette';

/** The foot of a card that leads on. */
export const CardButton = (props: Pick<MainButtonProps, 'title' | 'onPress' | 'disabled'>) => (
  <CardFoot>
    <MainButton
      {...props}
      variation="textFill"
      styleButton={[evenly, props.disabled && styles.off]}
      styleTitle={props.disabled && styles.offTitle}
    />
  </CardFoot>
);

const styles = StyleSheet.create({
  off: { backgroundColor: KivoColors.kivo_grey_100 },
  offTitle: { color: KivoColors.kivo_grey_600 },
});
