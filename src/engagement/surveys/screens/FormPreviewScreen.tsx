import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { MainHeader } from '@/components/frame/MarketHeader';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loaded } from '@/components/lists/Loaded';
import { AppText } from '@/components/text/AppText';
import { leftToRight } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { gutter, rV } from '@/core/theme/scale';
import { useExportForm, useGetFormByIdData } from '../data/forms';
import { hintOf, optionsOf, QuestionTypes, type SurveyQuestion } from '../data/questions';

/** A survey as it was built, for the staff. */
export default function FormPreviewScreen({ route }: ScreenProps<'FormPreviewScreen'>) {
  const { t } = useTranslation();
  const form = useGetFormByIdData(route.params.formId);
  const download = useExportForm(route.params.formId);
  const linesOf = (question: SurveyQuestion) =>
    Number(question.type) === QuestionTypes.DATE
      ? [t('dateQuestion')]
      : [hintOf(question), ...optionsOf(question).map((option, index) => `${index + 1}. ${option}`)];

  return (
    <SafeView>
      <MainHeader title={t('Preview')} />
      <View style={styles.page}>
        <Loaded query={form}>
          {({ title, description, start_date, questions }) => (
            <ScrollableView contentContainerStyle={styles.cards}>
              <PreviewCard title={title} lines={[description, start_date && leftToRight(start_date)]} />
              {questions?.map(question => (
                <PreviewCard key={question.id} title={question.title} lines={linesOf(question)} />
              ))}
            </ScrollableView>
          )}
        </Loaded>
      </View>
      <MainBottomButton
        title={t('BulkUpload.Download')}
        mainButtonLoading={download.isPending}
        onPress={() => download.mutate()}
      />
    </SafeView>
  );
}

type Words = string | null | undefined;

const PreviewCard = ({ title, lines }: { title: Words; lines: Words[] }) => (
  <CardWithShadow style={styles.card}>
    <AppText role="heading" variation="mediumButton_black">
      {title}
    </AppText>
    {lines.filter(Boolean).map(line => (
      <AppText key={line} variation="mediumText">
        {line}
      </AppText>
    ))}
  </CardWithShadow>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  cards: { gap: rV(15), padding: gutter },
  card: { gap: rV(8) },
});
