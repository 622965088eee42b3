import cancelPicture from '@assets/images/announcement-card/cancel.webp';
import { useTranslation } from 'react-i18next';
import { type ColorValue, Image, StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { MainText } from '@/components/text/MainText';
import { KivoFontFamily } from '@/core/theme/palette';
import { PixelPerfect, rF, rV, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { Dialog } from './Dialog';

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
export function RemoveAnyTypeModal({
  visible,
  onRequestClose,
  onRemovePress,
  header,
  subHeader,
  deleteButtonLabel,
  loading,
  loadingColor = theme.whiteColor,
}: RemoveAnyTypeModalProps) {
  const { t } = useTranslation();
  return (
    <Dialog visible={visible} animationType="none" onRequestClose={onRequestClose}>
      <View style={questionStyles.card}>
        <Image source={cancelPicture} style={styles.picture} />
        <MainText style={questionStyles.title} props={{ role: 'heading' }}>
          {header}
        </MainText>
        <MainText color={theme.black} style={questionStyles.text}>
          {subHeader}
        </MainText>
        <MainButton
          variation="textSolid"
          title={deleteButtonLabel ?? t('common.yes')}
          onPress={onRemovePress}
          loading={loading}
          loadingColor={loadingColor}
          styleButton={[questionStyles.button, { backgroundColor: theme.red }]}
        />
        <MainButton
          variation="textNoFill"
          title={t('common.cancel')}
          onPress={onRequestClose}
          styleTitle={{ color: theme.thirdColor }}
        />
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  picture: { width: PixelPerfect(70), height: PixelPerfect(70), resizeMode: 'contain' },
});

/** The card that asks one question. */
export const questionStyles = StyleSheet.create({
  card: {
    width: WP(85),
    alignItems: 'center',
    gap: rV(8),
    paddingTop: rV(24),
    paddingBottom: rV(12),
    borderRadius: 10,
    backgroundColor: theme.whiteColor,
  },
  title: {
    fontFamily: KivoFontFamily.primaryFont700,
    fontSize: rF(20),
    color: theme.blackColor,
    textAlign: 'center',
    marginHorizontal: 16,
  },
  text: { fontSize: rF(14), textAlign: 'center', marginHorizontal: 16 },
  button: { width: '90%', height: rV(45), borderRadius: 10, marginTop: rV(12) },
});
