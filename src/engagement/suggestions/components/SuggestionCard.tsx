import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { RowText } from '@/components/text/RowText';
import { rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import type { SuggestionRecord } from '../data/suggestions';

export function SuggestionCard({ item, onPress }: { item: SuggestionRecord; onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={styles.card}>
      <AppText variation="web_button" style={styles.name}>
        {item.initiator?.name?.trim() || 'AN'}
      </AppText>
      <RowText
        leftTitle={t('suggestions.suggestionDetails.title')}
        leftSubtitle={item.title}
        rightTitle={t('suggestions.suggestionDetails.creationDate')}
        rightSubtitle={item.date}
      />
      <RowText
        leftTitle={t('suggestions.suggestionDetails.description')}
        leftSubtitle={item.description}
        leftSubtitleStyle={textStyles.mediumText}
        noLeftSubtitleLimit
      />
      <Line />
      <MainButton variation="textFill" title={t('suggestions.viewDetails')} onPress={onPress} />
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  card: { gap: rV(12) },
  name: { alignSelf: 'flex-start', marginHorizontal: rS(2) },
});
