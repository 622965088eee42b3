import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { useIsDecided } from '@/core/change';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import type { ServiceRequestRecord } from '../data/requests';
import { requestSteps } from '../data/statusChange';

type Props = { data: ServiceRequestRecord; isReAssign?: boolean; containerStyle?: StyleProp<ViewStyle> };

/** Offers a manager who could do the work himself to hand it to a professional. */
export function AssignProfessionalToRequestSection({ data, isReAssign, containerStyle }: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <View style={[styles.row, containerStyle]}>
      <AppText variation="smallText" style={styles.question}>
        {t('wantToAssign')}
      </AppText>
      <MainButton
        variation="textSolid"
        title={t(isReAssign ? 'reAssign' : 'assign')}
        loading={useIsDecided(data, requestSteps)}
        onPress={() => navigation.navigate('AssignToReq', { requestID: data.id })}
        styleButton={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(12),
    padding: rS(12),
    borderRadius: rS(8),
    backgroundColor: KivoColors.kivo_secondary_lighter,
  },
  question: { flex: 1, color: KivoColors.kivo_text_primary },
  button: { width: 'auto', minWidth: rS(88), paddingHorizontal: rS(12) },
});
