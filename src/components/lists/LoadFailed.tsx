import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { gutter, rS, rV } from '@/core/theme/scale';
import { NoDataContent, type NoDataType } from './NoDataContent';

type Retry = { onRetry?: () => unknown };

/** Takes the place of what could not be loaded, and offers another try. */
export function LoadFailed({ onRetry, type = 'noTypes' }: Retry & { type?: NoDataType }) {
  const { t } = useTranslation();
  return (
    <NoDataContent
      type={type}
      hasButton={false}
      subTitle={t('common.tryAgainError')}
      mainContainerStyle={styles.inset}
    >
      <MainButton
        variation="textSolid"
        title={t('notEnabledButtonTitle')}
        onPress={() => onRetry?.()}
        styleButton={styles.button}
      />
    </NoDataContent>
  );
}

/** The same in one line, beside what is there: under the last row, or among the fields of a form. */
export function LoadFailedLine({ onRetry, hasPadding }: Retry & { hasPadding?: boolean }) {
  const { t } = useTranslation();
  return (
    <View style={[styles.line, hasPadding && styles.inset]}>
      <AppText variation="smallText" style={styles.text}>
        {t('common.tryAgainError')}
      </AppText>
      <MainButton variation="textFill" title={t('notEnabledButtonTitle')} onPress={() => onRetry?.()} />
    </View>
  );
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: gutter },
  button: { width: rS(200), marginTop: rV(12) },
  line: { flexDirection: 'row', alignItems: 'center', gap: rS(12), paddingVertical: rV(8) },
  text: { flex: 1 },
});
