import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { Text } from '@/components/Text';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { rF, rS, rV } from '@/core/theme/scale';
import { FaceIDLogo } from '@/icons/stepper';

type FaceIDDynamicAlertProps = {
  title: string;
  subTitle: string;
  confirmBtnTitle?: string;
  cancelTitle: string;
  noConfirmButton?: boolean;
  onConfirmPress?: () => void;
  onCancelPress: () => void;
};

/** The card of every question and notice about face recognition. */
export const FaceIDDynamicAlert = (props: FaceIDDynamicAlertProps) => (
  <View style={styles.card}>
    <FaceIDLogo width={rS(48)} height={rS(48)} fill={KivoColors.kivo_primary_main} />
    <Text role="heading" style={styles.title}>
      {props.title}
    </Text>
    <Text style={styles.text}>{props.subTitle}</Text>
    {!props.noConfirmButton && (
      <MainButton
        variation="textSolid"
        title={props.confirmBtnTitle}
        onPress={props.onConfirmPress}
        styleButton={styles.button}
      />
    )}
    <MainButton
      title={props.cancelTitle}
      onPress={props.onCancelPress}
      styleButton={styles.button}
      styleTitle={styles.cancel}
    />
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: '100%',
    alignItems: 'center',
    gap: rV(10),
    padding: rS(20),
    paddingBottom: rV(8),
    borderRadius: 12,
    backgroundColor: KivoColors.white,
  },
  title: { fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(18), textAlign: 'center' },
  text: { fontSize: rF(14), color: KivoColors.kivo_text_secondary, textAlign: 'center' },
  button: { alignSelf: 'stretch', minHeight: 44 },
  cancel: { fontFamily: KivoFontFamily.primaryFont700 },
});
