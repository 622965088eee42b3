import cancelPicture from '@assets/images/announcement-card/cancel.webp';
import { type ColorValue, Image, StyleSheet } from 'react-native';
import { PixelPerfect } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { Question } from './Question';

type RemoveAnyTypeModalProps = {
  visible: boolean;
  onRequestClose?: () => void;
  onRemovePress?: () => void;
  header?: string;
  subHeader?: string;
  deleteButtonLabel?: string;
  loading?: boolean;
  loadingColor?: ColorValue;
};

/** Asks before something is removed for good. */
export const RemoveAnyTypeModal = ({
  visible,
  onRequestClose,
  onRemovePress,
  header,
  subHeader,
  deleteButtonLabel,
  loading,
  loadingColor,
}: RemoveAnyTypeModalProps) => (
  <Question
    visible={visible}
    animationType="none"
    onRequestClose={onRequestClose}
    picture={<Image source={cancelPicture} style={styles.picture} />}
    title={header}
    text={subHeader}
    textStyle={{ color: theme.black }}
    answer={{
      variation: 'textSolid',
      title: deleteButtonLabel,
      onPress: onRemovePress,
      loading,
      loadingColor,
      styleButton: { backgroundColor: theme.red },
    }}
    cancel={{ onPress: onRequestClose, styleTitle: { color: theme.thirdColor } }}
  />
);

const styles = StyleSheet.create({
  picture: { width: PixelPerfect(70), height: PixelPerfect(70), resizeMode: 'contain' },
});
